/*
 * Turns rows of tokens into object bytes. The constructor looks up the row of the class, and
 * WriteAll walks its tokens, entering a block in braces only if one of its ranges holds for the
 * file's version or platform. Write resolves the marks of a token, repeats it or descends into
 * another row, until WriteValue puts a plain value. Values come from a running counter, and those
 * not marked "~" are also collected as text in Kept, for comparison with what a reader returns.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Oxbrill.Samples;

/// <summary>
/// Writes an object of any class for any engine version from its row in "layouts.txt", with a different value in every field. It shares
/// nothing with the readers, so that each checks the other.
/// </summary>
public sealed partial class SampleLayout
{
    /// <summary>
    /// Rows by name, both of classes and of the records nested in them.
    /// </summary>
    private static readonly Dictionary<string, string[]> Layouts = Load();

    private readonly SampleFile file;
    private readonly int[] version;
    private readonly ByteWriter to;
    private readonly List<string> kept = [];
    private int counter;

    public SampleLayout(SampleFile file, ClassIDType type)
    {
        (this.file, version, to) = (file, Numbers(file.Version), new ByteWriter(file.BigEndian));
        // Throws if the class has no row, so a new member of ClassIDType needs one.
        WriteAll(Layouts[type.ToString()], keep: true);
        Object = new SampleObject(type, to.ToArray());
    }

    /// <summary>
    /// Leaves out UnknownType and Object, which are not above Object.
    /// </summary>
    public static IEnumerable<ClassIDType> Classes => Enum.GetValues<ClassIDType>().Where(type => type > ClassIDType.Object);

    /// <summary>Every version at which a layout changes, and the one before it.</summary>
    public static IEnumerable<string> Versions => Layouts.Values.SelectMany(tokens => tokens).Where(token => token[0] == '{')
        .SelectMany(token => Limit().Matches(token)).Select(limit => Numbers(limit.Value))
        .SelectMany(v => new[] { v, v[2] > 0 ? [v[0], v[1], v[2] - 1] : v[1] > 0 ? [v[0], v[1] - 1, 9] : [v[0] == 2017 ? 5 : v[0] - 1, 9, 9] })
        .Where(v => v[0] >= 2).Select(v => $"{v[0]}.{v[1]}.{v[2]}f1").Distinct();

    public SampleObject Object { get; }

    /// <summary>The values that a reader must keep, in their stored order.</summary>
    public IReadOnlyList<string> Kept => kept;

    private void WriteAll(ReadOnlySpan<string> tokens, bool keep)
    {
        while (tokens is [var token, .. var rest])
        {
            // The length takes in the closing brace, which the recursive call leaves out. A block
            // that does not hold is passed over whole, nested blocks included, and uses up no
            // counter values.
            var length = token[0] == '{' ? BlockLength(rest) : 0;
            if (token[0] != '{') Write(token, keep);
            else if (token[1..].Split(',').Any(Holds)) WriteAll(rest[..(length - 1)], keep);
            tokens = rest[length..];
        }
    }

    private static int BlockLength(ReadOnlySpan<string> tokens)
    {
        var length = 0;
        // Starts inside the block, at depth 1. For "a", "{5-", "b", "}", "c", "}" the depth goes
        // 1, 2, 2, 1, 1, 0, and the length is 6.
        for (var depth = 1; depth > 0; length++) depth += tokens[length][0] switch { '{' => 1, '}' => -1, _ => 0 };
        return length;
    }

    /// <summary>
    /// A range includes its start but not its end, and an empty side is open: "5.6-2018" holds for
    /// 5.6.0 and 2017.4.1 but not for 2018.1.0.
    /// </summary>
    private bool Holds(string range) => range == "editor" ? file.Platform == BuildTarget.NoTarget
        : range.Split('-') is [var from, var below] && (from == "" || IsFrom(from)) && (below == "" || !IsFrom(below));

    /// <summary>
    /// Compares the first three numbers from left to right, so the build number behind the letter
    /// plays no part.
    /// </summary>
    private bool IsFrom(string limit) => version.AsSpan(0, 3).SequenceCompareTo(Numbers(limit).AsSpan(0, 3)) >= 0;

    /// <summary>
    /// The tests go from the outer mark to the inner: "~i*" drops keep, then writes the count 3,
    /// then "i" three times. A count is not added to Kept. A value that is not kept is still
    /// written, since WriteValue runs before keep is looked at.
    /// </summary>
    private void Write(string token, bool keep)
    {
        if (token == "|") to.Align();
        else if (token[0] == '~') Write(token[1..], keep: false);
        else if (token[^1] == '*')
        {
            // Three of a plain value leave the stream unaligned; one of a record keeps nested layouts small.
            var count = char.IsUpper(token[0]) ? 1 : 3;
            to.Put(count);
            Write($"{token[..^1]}#{count}", keep);
        }
        else if (token.LastIndexOf('#') is > 0 and var mark)
            for (var left = int.Parse(token[(mark + 1)..], CultureInfo.InvariantCulture); left > 0; left--) Write(token[..mark], keep);
        else if (Layouts.TryGetValue(token, out var layout)) WriteAll(layout, keep);
        else if (WriteValue(token) is var value && keep) kept.Add(Convert.ToString(value, CultureInfo.InvariantCulture)!);
    }

    private object WriteValue(string token)
    {
        var parts = token.Split('=');
        // A value given as in "i=5" is used as it is and leaves the counter alone.
        var n = parts is [_, var given] ? int.Parse(given, CultureInfo.InvariantCulture) : ++counter;
        return parts[0] switch
        {
            "b" => Put(true),
            "u8" => Put((byte)(parts.Length > 1 ? n : n % 100 + 1)),
            "u16" => Put((ushort)n),
            "i" => Put(n),
            "i64" => Put<long>(n),
            "id" => file.Format < 14 ? Put(n) : Put<long>(n),
            "f" => Put(n + 0.5f),
            "s" => Text(to.Text),
            "z" => Text(to.TextToNull),
            _ => throw new InvalidDataException($"layouts.txt: \"{token}\" is no value and no layout."),
        };

        // Writes the value and returns it in its own type, so that Kept shows what was stored,
        // after any cast to a smaller type.
        object Put<T>(T value) where T : unmanaged => (to.Put(value), value).value;
        string Text(Func<string, ByteWriter> write) => (write("t" + n), text: "t" + n).text;
    }

    /// <summary>
    /// The two zeros at the end let a short version be compared by three numbers: "5.6" gives 5, 6,
    /// 0, 0.
    /// </summary>
    private static int[] Numbers(string text) => [.. Number().Matches(text).Select(n => int.Parse(n.ValueSpan, CultureInfo.InvariantCulture)), 0, 0];

    private static Dictionary<string, string[]> Load()
    {
        // A line that starts with a space continues the row above. Closing braces are set apart as
        // tokens of their own, while an opening brace stays joined to its ranges. Lines that start
        // with "#" are dropped, and a name used twice throws.
        using var reader = new StreamReader(typeof(SampleLayout).Assembly.GetManifestResourceStream("layouts.txt")!);
        return reader.ReadToEnd().ReplaceLineEndings("\n").Replace("\n ", " ").Replace("}", " } ").Split('\n', StringSplitOptions.RemoveEmptyEntries)
            .Where(line => line[0] != '#').Select(line => line.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            .ToDictionary(words => words[0].TrimEnd(':'), words => words[1..]);
    }

    /// <summary>
    /// Finds whole versions in the opening token of a block: 5.6 and 2018.2 in "{5.6-2018.2".
    /// </summary>
    [GeneratedRegex("[0-9][0-9.]*")]
    private static partial Regex Limit();

    [GeneratedRegex("[0-9]+")]
    private static partial Regex Number();
}
