/*
 * Turns the lines of a table into ClassRow objects, using indentation to tell what belongs to
 * what. Read cuts each line into words and keeps a stack of open classes; a class line goes to
 * ReadClass, which pushes a new row, and other lines add members to the innermost open row. The
 * rows, the stack and the namespace stay in the reader between calls, so each table needs a reader
 * of its own.
 */
using System.Globalization;
using System.Text.Json;
using System.Text.RegularExpressions;

namespace Corvane3.Edition;

/// <summary>Reads one table; README.md tells the form.</summary>
internal sealed partial class TableReader(string table)
{
    private readonly List<ClassRow> rows = [];

    /// <summary>The classes that the present line stands in, the outermost first.</summary>
    private readonly List<ClassRow> open = [];

    /// <summary>
    /// Holds until the next namespace line, and nested classes receive it too.
    /// </summary>
    private string space = "";

    public List<ClassRow> Read(TextReader text)
    {
        for (var number = 1; text.ReadLine() is { } line; number++)
        {
            var words = Word().Matches(line).Select(match => match.Value).ToArray();
            if (words.Length == 0) continue;
            // Two spaces make one level: four spaces give depth 2, which keeps two open classes
            // and makes the second the owner.
            var depth = (line.Length - line.TrimStart().Length) / 2;
            if (depth > open.Count) throw new InvalidDataException($"{table}, line {number}: indented too far.");
            // Closes deeper classes before the line is read, because ReadClass takes the last open
            // class as the outer one.
            open.RemoveRange(depth, open.Count - depth);
            if (words[0] == "namespace") space = words.ElementAtOrDefault(1) ?? "";
            else if (Enum.TryParse<ClassKind>(words[0].Replace("-", "", StringComparison.Ordinal), ignoreCase: true, out var kind)) ReadClass(kind, words);
            else if (depth == 0 || !ReadMembers(open[^1], words[0], words[1..]))
                throw new InvalidDataException($"{table}, line {number}: what is \"{words[0]}\"?");
        }
        return rows;
    }

    private void ReadClass(ClassKind kind, string[] words)
    {
        var row = new ClassRow(kind, space, open.LastOrDefault(), TypeName.Parse(words[1]));
        if (words is [_, _, ":", var parent, ..]) row.Base = TypeName.Parse(parent);
        // With a base, the words from index 4 on remain, after kind, name, colon and base; without
        // one, those from index 2.
        foreach (var word in words[(row.Base is null ? 2 : 4)..])
        {
            if (row.IsEnumeration) AddMember(row, word);
            else if (word[0] == '+') row.Interfaces.Add(TypeName.Parse(word[1..]));
            else row.Modifiers.Add(word);
        }
        rows.Add(row);
        open.Add(row);
    }

    private static bool ReadMembers(ClassRow row, string keyword, string[] words)
    {
        switch (keyword)
        {
            case "stored" or "field":
                // The last word is the type and those before it are names: "stored a b int32" adds
                // a and b, both int32.
                row.Fields.AddRange(words[..^1].Select(name => new FieldRow(name, TypeName.Parse(words[^1]), keyword == "stored")));
                return true;
            case "state":
                row.Fields.AddRange(words.Select(name => new FieldRow(name, null, IsStored: false)));
                return true;
            case "const":
                // Splits at the first "=" only, so a string constant may contain more of them.
                foreach (var pair in words.Select(word => word.Split('=', 2))) row.Constants.Add(pair[0], Constant(pair[1]));
                return true;
            case "members":
                foreach (var word in words) AddMember(row, word);
                return true;
            case "unnamed":
                row.UnnamedMembers = int.Parse(words[0], CultureInfo.InvariantCulture);
                return true;
            default:
                if (!Enum.TryParse<OperationKind>(keyword, ignoreCase: true, out var kind)) return false;
                row.Operations.AddRange(words.Select(word => Operation(kind, word)));
                return true;
        }
    }

    private static void AddMember(ClassRow row, string word)
    {
        var pair = word.Split('=');
        // A member without a number follows the one before it: "A B=5 C" gives 0, 5, 6. A repeated
        // name throws.
        var next = row.Members.Count == 0 ? 0 : row.Members.GetAt(row.Members.Count - 1).Value + 1;
        row.Members.Add(pair[0], pair.Length > 1 ? long.Parse(pair[1], CultureInfo.InvariantCulture) : next);
    }

    private static object Constant(string text)
    {
        // The spelling picks the type: quotes give a string, a dot a float, anything else a long,
        // so 2.0 and 2 are stored differently.
        if (text[0] == '"') return JsonSerializer.Deserialize<string>(text)!;
        if (text.Contains('.')) return float.Parse(text, CultureInfo.InvariantCulture);
        return long.Parse(text, CultureInfo.InvariantCulture);
    }

    private static OperationRow Operation(OperationKind kind, string word)
    {
        var parts = word.Split(':');
        // "Foo" has one part and gets null for unknown parameters; "Foo()" has an empty second
        // part and gets an empty list.
        var head = parts[0].TrimEnd(')').Split('(');
        return new OperationRow(kind, head[0], head.Length > 1 ? TypeName.ParseList(head[1]) : null, parts.Length > 1 ? TypeName.Parse(parts[1]) : null);
    }

    /// <summary>
    /// A quoted stretch counts as part of its word, so the spaces in a string constant do not split
    /// it.
    /// </summary>
    [GeneratedRegex("""(?:"[^"]*"|\S)+""")]
    private static partial Regex Word();
}
