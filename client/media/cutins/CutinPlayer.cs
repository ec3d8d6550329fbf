using System.Numerics;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.Media;

/// <summary>Plays one cut-in at a time: the monster's art over its attribute's background, with a name bar and a flash.</summary>
public sealed class CutinPlayer
{
    public const double Seconds = 1.6;

    private static readonly (CardAttribute Attribute, string Name)[] Backgrounds =
    [
        (CardAttribute.Dark, "dak"), (CardAttribute.Light, "lit"), (CardAttribute.Earth, "eah"),
        (CardAttribute.Water, "wtr"), (CardAttribute.Fire, "fie"), (CardAttribute.Wind, "wid"),
    ];

    private List<int>? editionCodes, customCodes;
    private CutinList? list;

    /// <summary>Built on first use. The folders are read once a run.</summary>
    public CutinList List => list ??= new(editionCodes ??= [.. ABLoader.MonsterCutins()], customCodes ??= [.. ABLoader.CustomCutins()]);

    public bool IsPlaying { get; private set; }

    /// <summary>Forgets the list when the card records have changed, as with the language.</summary>
    public void InvalidateList() => list = null;

    public Task Preload(int code) => Load(SpecialCards.GetOriginalCutinCode(code), instantiate: false);

    /// <param name="controller">0 for the near side.</param>
    /// <param name="started">Runs when the cut-in has appeared.</param>
    public async Task Play(int code, int controller, Action? started = null, CancellationToken token = default)
    {
        if (IsPlaying)
        {
            Log.Warn("A cutin is already playing. Ignoring the new cutin request.");
            return;
        }
        IsPlaying = true;
        var root = new Node("Cut-in", Program.instance.container_2D);
        try
        {
            code = SpecialCards.GetOriginalCutinCode(code);
            var art = await Load(code, instantiate: true) ?? throw new FileNotFoundException($"The cut-in of {code} cannot be loaded.");
            art.SetParent(root);
            if (List.Codes.Contains(code))
            {
                art.Transform.Position = Vector3.Zero;
                art.Get<Director>()?.Time = 0;
            }
            AddSurroundings(root, CardsManager.Get(code), controller);
            started?.Invoke();
            await UserInput.DelayOrClick(Seconds, token);
        }
        finally
        {
            root.Destroy();
            IsPlaying = false;
        }
    }

    private static void AddSurroundings(Node root, Card card, int controller)
    {
        var background = Array.Find(Backgrounds, row => card.IsAttribute(row.Attribute)).Name ?? "dve";
        var bar = ABLoader.LoadAetherfallOutDuelObject(controller == 0 ? "SummonMonster_Name_near" : "SummonMonster_Name_far");
        if (bar?.Get<ElementObjectManager>() is { } parts) CutinNameBar.Fill(parts, card);
        ABLoader.LoadAetherfallOutDuelObject($"SummonMonster_Bg{background}_S2")?.SetParent(root);
        bar?.SetParent(root);
        ABLoader.LoadAetherfallOutDuelObject("SummonMonster_Thunder_power")?.SetParent(root);
    }

    /// <summary>Loads a cut-in. Only a preload is cached, since the viewer plays hundreds in a row.</summary>
    private Task<Node?> Load(int code, bool instantiate) => List.Codes.Contains(code)
        ? ABLoader.LoadMonsterCutinAsync(code, cache: !instantiate, instantiate)
        : ABLoader.LoadFromFileAsync($"{PackLoader.CustomCutinFolder}/{code}", cache: !instantiate, instantiate);
}
