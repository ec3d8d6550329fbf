using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>Card scripts as players have them: loose files first, then the archives. Puzzles lie in folders of their own.</summary>
public sealed class RulesScripts : IScriptSource
{
    private const string OwnArchive = "Data/script.zip";

    private static readonly string[] LooseFolders = ["Puzzle/", "TempFolder/"];

    private readonly Func<DataFolder> data;
    private readonly string packaged;
    private volatile CheckedArchive archive = new(-1, false);

    public RulesScripts(Func<DataFolder> data) : this(data, PackagedFiles.Folder) { }

    /// <param name="packaged">Where the archives lie that the program brings along.</param>
    internal RulesScripts(Func<DataFolder> data, string packaged) => (this.data, this.packaged) = (data, packaged);

    public int Version => data().GameData.Files.Loads;

    /// <summary>A script that cannot be read counts as missing, which costs its card and not the duel.</summary>
    public byte[]? Read(string name)
    {
        var path = DataPath.Normalize(name);
        if (path.Contains("..", StringComparison.Ordinal) || Path.IsPathRooted(path)) return null;
        try
        {
            return LoosePathOf(path) is { } file && File.Exists(file) ? DataFile.ReadBytes(file) : data().GameData.Files.GetFile(path);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warn($"Script {path} cannot be read: {failure.Message}");
            return null;
        }
    }

    /// <summary>True for the game's own scripts, which were tried in many thousands of duels; what players change or add was not.</summary>
    public bool IsTrusted(string name)
    {
        var path = DataPath.Normalize(name);
        var files = data().GameData.Files;
        return files.LooseFileOf(path) is null && !File.Exists(LoosePathOf(path)) && files.ArchiveOf(path) == OwnArchive && IsUnchanged();
    }

    public string Describe(string mistake, params ReadOnlySpan<object?> values) => Loc.Text(mistake, values);

    public string? WhyMissing(string name) =>
        name + DataPath.HiddenEnding is var hidden && Read(hidden) is not null ? DataPath.HiddenEndingMistake(hidden) : null;

    private bool IsUnchanged()
    {
        var (folder, now) = (data(), Version);
        if (archive.Version != now) archive = new(now, new PackagedArchives(folder, packaged).Bring(folder.PathOf(OwnArchive)));
        return archive.IsUnchanged;
    }

    private string? LoosePathOf(string path) =>
        DataPath.StartsWithAny(path, LooseFolders) ? data().PathOf(path)
        : data().Config.Get(GameOptions.Expansions) ? data().PathOf("Expansions/" + path)
        : null;

    private sealed record CheckedArchive(int Version, bool IsUnchanged);
}
