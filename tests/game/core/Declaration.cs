using System.Text.RegularExpressions;

namespace Corvane3.Tests.Game;

/// <summary>A type or member that has a modifier, found in a C# file by its usual form, without a compiler.</summary>
/// <param name="Text">From its attributes to its base types or parameters.</param>
/// <param name="IsContract">It has the mark <see cref="ContractAttribute"/>, or stands in a type that has it.</param>
public sealed partial record Declaration(string Name, string Text, int Line, bool IsContract)
{
    private const string Start =
        @"^(?<indent> *)(?:\[.*\]\s+)*(?:(?:public|internal|protected|private|static|sealed|abstract|virtual|override|readonly|const|required"
        + @"|partial|async|extern|unsafe|new|volatile|file|ref|event|delegate)\s+)+";

    private const string TypeOfMember = @"(?:\([^;={}]*?\)|[\w.:]+(?:<(?:[^<>;={}()]|<(?:[^<>]|<[^<>]*>)*>|\([^()]*\))*>)?)(?:\?|\[,*\]|\*)*";

    /// <summary>All declarations of a file whose comments are gone.</summary>
    public static IEnumerable<Declaration> In(string code)
    {
        var (line, index, contractIndent) = (1, 0, int.MaxValue);
        foreach (var match in Types().Matches(code).Concat(Members().Matches(code)).OrderBy(match => match.Index))
        {
            var indent = match.Groups["indent"].Length;
            if (indent <= contractIndent) contractIndent = int.MaxValue;
            var isContract = indent > contractIndent || match.Value.Contains("[Contract]");
            if (isContract && match.Groups["type"].Success) contractIndent = Math.Min(contractIndent, indent);
            foreach (Capture name in match.Groups["name"].Captures)
            {
                line += code.AsSpan(index, name.Index - index).Count('\n');
                index = name.Index;
                yield return new Declaration(name.Value, match.Value, line, isContract);
            }
        }
    }

    [GeneratedRegex(Start + @"(?<type>class|struct|interface|enum|record(?: struct)?) (?<name>\w+)[^{;]*", RegexOptions.Multiline)]
    private static partial Regex Types();

    [GeneratedRegex(
        Start + "(?!(?:class|struct|interface|enum|record|implicit|explicit|operator) )" + TypeOfMember
        + @"\s+(?<name>\w+)\s*(?:<[\w, ]+>)?\s*(?:[({;]|=>?|$|(?:,\s*(?<name>\w+))+\s*[;=])", RegexOptions.Multiline)]
    private static partial Regex Members();
}
