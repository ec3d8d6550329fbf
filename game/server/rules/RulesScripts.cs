using Corvane3.Data;
using Corvane3.Loop;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>Card scripts as players have them: loose files first, then the archives. Puzzles lie in folders of their own.</summary>
public sealed class RulesScripts(Func<DataFolder> data) : IScriptSource
{
    private static readonly string[] LooseFolders = ["Puzzle/", "TempFolder/"];

    public int Version => data().GameData.Files.Loads;

    /// <summary>A script that cannot be read counts as missing, which costs its card and not the duel.</summary>
    public byte[]? Read(string name)
    {
        var path = DataPath.Normalize(name);
        if (path.Contains("..", StringComparison.Ordinal) || Path.IsPathRooted(path)) return null;
        try
        {
            return LoosePathOf(path) is { } file && File.Exists(file) ? File.ReadAllBytes(file) : data().GameData.Files.GetFile(path);
        }
        catch (Exception failure) when (failure is IOException or InvalidDataException or UnauthorizedAccessException or ArgumentException)
        {
            Log.Warn($"Script {path} cannot be read: {failure.Message}");
            return null;
        }
    }

    private string? LoosePathOf(string path) =>
        DataPath.StartsWithAny(path, LooseFolders) ? data().PathOf(path)
        : data().Config.GetBool("Expansions") ? data().PathOf("Expansions/" + path)
        : null;
}
