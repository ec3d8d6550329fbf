using Corvane3.Engine.Drawing;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Media;

/// <summary>The packs that stay open as long as the program runs.</summary>
internal sealed partial class PackLoader
{
    private const string BuiltIn = "Aetherfall/Built-in/";

    private readonly Dictionary<string, IPack> groups = [];
    private readonly Dictionary<string, Sprite> sprites = [];
    private readonly HashSet<string> reported = [];

    public float Progress { get; private set; }

    /// <summary>What menus need is there, or was looked for.</summary>
    public bool HasMenus { get; private set; }

    public bool HasDuel { get; private set; }

    /// <summary>Shaders come first: the materials behind them find theirs.</summary>
    public async Task OpenMenus()
    {
        Progress = 0;
        await OpenGroup("shaders");
        Progress = 0.3f;
        await OpenGroup("sprites");
        Progress = 0.6f;
        await OpenGroup("materials");
        Progress = 0.9f;
        await OpenGroup("outduel");
        Progress = 1;
        HasMenus = true;
    }

    public async Task OpenDuel()
    {
        if (HasDuel) return;
        await OpenGroup("textures");
        await OpenGroup("duel");
        HasDuel = true;
    }

    /// <summary>A new object of that name.</summary>
    public Node? Object(string group, string name) => Look(group, name, "", pack =>
        TemplatesOf(pack).FirstOrDefault(asset => asset.Name == name) is { } asset ? assets.Build(pack, asset) : null);

    public T? Asset<T>(string group, string name, string word) where T : class => Look(group, name, word, pack => pack.Load<T>(name));

    /// <summary>Returns the same object to all callers.</summary>
    public Sprite? SharedSprite(string name)
    {
        if (sprites.TryGetValue(name, out var known)) return known;
        return Asset<Texture>("sprites", name, "sprite ") is { } texture ? sprites[name] = new Sprite(texture) : null;
    }

    private async Task OpenGroup(string group)
    {
        if (!groups.ContainsKey(group) && await OpenAsync(BuiltIn + group) is { } pack) groups[group] = pack;
    }

    /// <summary>A group that could not be opened is tried again, so that one bad moment does not spoil the run.</summary>
    private T? Look<T>(string group, string name, string word, Func<IPack, T?> find) where T : class
    {
        var title = group switch { "outduel" => "OutDuel", _ => char.ToUpperInvariant(group[0]) + group[1..] };
        if (!groups.TryGetValue(group, out var pack))
        {
            if (!(group is "duel" or "textures" ? HasDuel : HasMenus) || assets.Catalog.Load<IPack>(BuiltIn + group) is not { } late)
            {
                Report($"Aetherfall AssetBundle [{title}] is not cached!");
                return null;
            }
            groups[group] = pack = late;
        }
        var found = find(pack);
        if (found is null) Report($"Aetherfall AssetBundle [{title}] does not contain {word}[{name}]!");
        return found;
    }

    private void Report(string problem)
    {
        if (reported.Add(problem)) Log.Error(problem);
    }
}
