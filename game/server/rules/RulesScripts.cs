using Corvane3.Data;
using Corvane3.Rules;

namespace Corvane3.Server;

/// <summary>Card scripts as players have them: loose files first, then the archives. Puzzles lie in folders of their own.</summary>
public sealed class RulesScripts(Func<DataFolder> data) : IScriptSource
{
    private static readonly string[] LooseFolders = ["Puzzle/", "TempFolder/"];

    public int Version => data().GameData.Files.Loads;

    public byte[]? Read(string name)
    {
        var path = DataPath.Normalize(name);
        if (path.Contains("..", StringComparison.Ordinal) || Path.IsPathRooted(path)) return null;
        var file = data().PathOf(path);
        return DataPath.StartsWithAny(path, LooseFolders) && File.Exists(file) ? File.ReadAllBytes(file) : data().GameData.Files.GetFile(path);
    }
}
