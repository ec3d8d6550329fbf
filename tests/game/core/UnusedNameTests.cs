using System.Text.RegularExpressions;

namespace Corvane3.Tests.Game;

/// <summary>Finds dead code by counting words. That is quick, but misses a dead member that shares its name with a living one.</summary>
public partial class UnusedNameTests
{
    /// <summary>Their classes mirror the files of other programs, field by field.</summary>
    private static readonly string[] Mirrors = ["edition/", "tools/oxbrill/"];

    /// <summary>What a declaration says whose caller does not write its name: the compiler, a base class, or a search by reflection.</summary>
    private static readonly string[] CalledByOthers =
    [
        "AwaitUnsafeOnCompleted", "SetStateMachine", "UnsafeOnCompleted", "override ", "static class ", "static partial class ", ": Attribute",
        "Executor", "ILabCommand", "ILabScene", "GameScene", "DuelScene",
    ];

    [Fact]
    public void Every_name_is_used_or_marked_as_contract()
    {
        var sources = Repository.Sources().AsParallel().AsOrdered()
            .Select(source => (source.Path, Code: Constructor().Replace(WithoutComments(source.Text), "(")))
            .Select(source => (source.Path, Words: Words(source.Code), Declarations: Declaration.In(source.Code).ToList())).ToList();
        var uses = sources.SelectMany(source => source.Words).CountBy(word => word).ToDictionary();
        foreach (var declaration in sources.SelectMany(source => source.Declarations)) uses[declaration.Name]--;
        var content = WordsIn(["content", "client", "rules"], ".xml", ".js", ".lua");
        var tests = WordsIn(["tests", "bench"], ".cs");

        var unused = string.Join('\n',
            from source in sources
            where !Mirrors.Any(source.Path.StartsWith)
            from declaration in source.Declarations
            where uses[declaration.Name] <= 0 && !content.Contains(declaration.Name) && !declaration.IsContract
            where !CalledByOthers.Any(declaration.Text.Contains)
            where !(declaration.Text.Contains("internal ") && tests.Contains(declaration.Name))
            select $"{source.Path}:{declaration.Line} {declaration.Name}");
        if (unused.Length > 0) Assert.Fail($"Nothing uses these names. Remove them, or mark with [Contract] what is given from outside.\n{unused}");
    }

    private static string WithoutComments(string code) =>
        CommentOrText().Replace(code, static match => match.Value[0] == '/' ? "" : match.Value);

    private static List<string> Words(string text) => [.. Word().Matches(text).Select(static match => match.Value)];

    private static HashSet<string> WordsIn(string[] folders, params string[] endings) => folders
        .SelectMany(folder => Directory.EnumerateFiles(Path.Combine(Repository.Root, folder), "*", SearchOption.AllDirectories))
        .Where(path => endings.Contains(Path.GetExtension(path))).AsParallel().SelectMany(path => Words(File.ReadAllText(path)))
        .ToHashSet(StringComparer.OrdinalIgnoreCase);

    [GeneratedRegex(""" "{3}[\s\S]*?"{3}|@"(?:[^"]|"")*"|"(?:[^"\\\n]|\\.)*"|'(?:[^'\\\n]|\\.)+'|//.*|/\*[\s\S]*?\*/ """, RegexOptions.IgnorePatternWhitespace)]
    private static partial Regex CommentOrText();

    [GeneratedRegex(@"\b(?:public|internal|protected|private|static) \w+\(")]
    private static partial Regex Constructor();

    [GeneratedRegex(@"\b[^\W\d]\w*")]
    private static partial Regex Word();
}
