using System.Globalization;
using Birchen;
using Birchen.InGameField;
using Corvane3.Engine.Motion;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;

namespace Corvane3.Media;

/// <summary>Companions, and the short scenes in which great monsters come to the table.</summary>
internal sealed partial class PackLoader
{
    public const string CustomCutinFolder = "MonsterCutin2";

    private const string CutinFolder = "MonsterCutin", GuestFolder = "Starfold", GuestEnding = ".bundle";

    public async Task<Mate> MateAsync(int code)
    {
        var guest = $"{GuestFolder}/{code}{GuestEnding}";
        var isGuest = !items.mates.Exists(mate => mate.id == code) && assets.Catalog.Has(guest);
        var mate = (isGuest ? await GuestAsync(guest) : await FigureAsync($"{code}")).Add<Mate>();
        mate.type = isGuest ? Mate.MateType.Starfold : Mate.MateType.Aetherfall;
        mate.code = code;
        return mate;
    }

    /// <summary>The codes of the second edition's companions, which are in no catalog.</summary>
    public IEnumerable<int> Guests() => NumbersIn(GuestFolder, GuestEnding);

    public Task<Node?> CutinAsync(int code, bool cache, bool instantiate) => FromFolderAsync<Director>($"{CutinFolder}/{code}", cache, instantiate, null);

    public IEnumerable<int> Cutins() => NumbersIn(CutinFolder, "");

    public IEnumerable<int> CustomCutins() => NumbersIn(CustomCutinFolder, "");

    private IEnumerable<int> NumbersIn(string folder, string ending) =>
        from name in assets.NamesIn(folder)
        where name.EndsWith(ending, StringComparison.Ordinal)
        let number = int.TryParse(name[..^ending.Length], NumberStyles.None, CultureInfo.InvariantCulture, out var code) ? code : 0
        where number > 0
        select number;

    private async Task<Node> FigureAsync(string code)
    {
        const string folder = "_Folder";
        var path = "Aetherfall/" + items.GetAssetPath(code, Items.ItemType.Mate, 0);
        var figure = path.EndsWith(folder, StringComparison.Ordinal)
            ? await FromFolderAsync<CharacterCollision>(path.Replace(folder, "", StringComparison.Ordinal), cache: false, instantiate: true, null)
            : await FromFileAsync(path, cache: false, instantiate: true);
        return figure ?? throw Missing(path);
    }

    /// <summary>A companion of the second edition: a figure, and a timeline for each thing that it can do.</summary>
    private async Task<Node> GuestAsync(string path)
    {
        using var pack = await OpenAsync(path) ?? throw Missing(path);
        var parts = pack.LoadAll<NamedAssetContainer>().LastOrDefault();
        var figure = parts?.Get<Node>("prefab")?.Clone() ?? throw new InvalidDataException($"{path} has no figure.");
        await Painted(figure);
        figure.Add<FieldParamEventController_AnimationEventReceiver>();
        var deeds = parts.Get<NamedAssetContainer>("Timelines");
        foreach (var name in deeds?.AllNamedAssetNames ?? [])
            if (deeds!.Get<Node>(name) is { } deed) AddEffects(figure, deed.Clone(figure));
        return figure;
    }

    private static void AddEffects(Node figure, Node deed)
    {
        deed.Active = true;
        foreach (var sign in deed.Children.Where(child => child.Name == "UIBattleDownAni").ToList()) sign.Destroy();
        if (deed.Get<CustomTimelineController>() is not { } controller
            || deed.Children.FirstOrDefault()?.Get<Director>() is not { Timeline: { } timeline } director) return;
        foreach (var bound in controller.checkReplacer.m_bindTrackInfo)
            if (timeline.Track(bound.m_name) is { Target: "" }) director.Bind(bound.m_name, figure);
    }
}
