/*
 * Parses the text of a type into a tree and writes it back. Parse strips the outer array brackets
 * or angle brackets, and ParseList splits what stood inside and calls Parse on each piece.
 */
namespace Corvane3.Edition;

/// <summary>A type as the tables write it: "int32", "Engine.Phase", "list&lt;string&gt;". "X[]" is read as "array&lt;X&gt;".</summary>
public sealed record TypeName(string Name, IReadOnlyList<TypeName> Arguments)
{
    public static TypeName Parse(string text)
    {
        // Tested before "<", so "list<int32>[]" becomes an array of lists.
        if (text.EndsWith("[]", StringComparison.Ordinal)) return new TypeName("array", [Parse(text[..^2])]);
        var open = text.IndexOf('<');
        return open < 0 ? new TypeName(text, []) : new TypeName(text[..open], ParseList(text[(open + 1)..^1]));
    }

    public static List<TypeName> ParseList(string text)
    {
        var (types, start, depth) = (new List<TypeName>(), 0, 0);
        // Runs one step past the end to add the last type. Commas inside angle brackets do not
        // split: "map<a,b>,c" gives two types.
        for (var i = 0; text.Length > 0 && i <= text.Length; i++)
        {
            if (i < text.Length && (text[i] != ',' || depth > 0))
            {
                depth += text[i] switch { '<' => 1, '>' => -1, _ => 0 };
                continue;
            }
            types.Add(Parse(text[start..i]));
            start = i + 1;
        }
        return types;
    }

    public override string ToString() =>
        Name == "array" ? $"{Arguments[0]}[]" : Arguments.Count == 0 ? Name : $"{Name}<{string.Join(',', Arguments)}>";
}
