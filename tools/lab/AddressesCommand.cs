using System.Text.RegularExpressions;
using Corvane3.Media;
using Corvane3.Media.Synth;

namespace Corvane3.Tools.Lab;

/// <summary>Tells of every asset that the code names whether it is there.</summary>
public sealed partial class AddressesCommand : ILabCommand
{
    private static readonly (string Folder, string Files)[] Sources =
        [("client", "*.cs"), ("engine", "*.cs"), ("content/pages", "*.js"), ("content/views", "*.xml")];

    public string Name => "addresses";

    public string Help => "[FILE] [--missing]  lists what code, pages and views, or a file, name: present, shared with others, or missing";

    public int Run(LabArguments arguments)
    {
        foreach (var file in arguments.Words) LabUsageException.ThrowIfNoFile(file);
        var assets = new GameAssets(LabViews.Open(), Places.LabData);
        var names = arguments.Words.Count > 0 ? File.ReadLines(arguments.Word(0)).Select(line => line.Split('\t')[0]) : NamedInCode();
        var missing = 0;
        foreach (var name in names.Distinct().Order(StringComparer.Ordinal))
        {
            var state = StateOf(assets, name);
            if (state == "missing") missing++;
            if (state == "missing" || !arguments.Has("missing")) Console.WriteLine($"{state,-8} {name}");
        }
        Console.WriteLine($"{missing} missing");
        return missing == 0 ? 0 : 1;
    }

    /// <summary>Sounds are shared when a line for a whole family makes them, packs when they stand in a pack with others.</summary>
    private static string StateOf(GameAssets assets, string name)
    {
        var sounds = SoundLibrary.Shared;
        if (sounds.Names.Contains(name)) return "present";
        if (sounds.Has(name) || sounds.Names.Any(known => known.StartsWith(name, StringComparison.Ordinal))) return "shared";
        var address = name.EndsWith(".prefab", StringComparison.Ordinal) ? name[..^".prefab".Length] : name;
        return assets.Has(address) ? "present" : assets.HasFamily(address) ? "shared" : "missing";
    }

    private static IEnumerable<string> NamedInCode() =>
        from source in Sources
        from file in Directory.EnumerateFiles(Path.Combine(Places.Root, source.Folder), source.Files, SearchOption.AllDirectories)
        from Match match in Address().Matches(File.ReadAllText(file))
        select match.Groups[1].Value;

    [GeneratedRegex("\"((?:SE|BGM)_\\w+|(?:Aetherfall|MonsterCutin|Popup|ServantUI|UI|UIWidges|Prefab|KestrelUI|Legends|VOICE)/[^\"{}]*)\"")]
    private static partial Regex Address();
}
