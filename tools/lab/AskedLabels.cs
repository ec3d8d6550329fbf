using System.Text.RegularExpressions;

namespace Corvane3.Tools.Lab;

/// <summary>The labels and names by which the client looks up parts of its views. A missing one would only show once its screen opens.</summary>
internal static partial class AskedLabels
{
    /// <summary>Each lookup that no view can answer, with its file and line.</summary>
    public static IEnumerable<string> Missing()
    {
        var known = Directory.EnumerateFiles(Path.Combine(Places.Content, "views"), "*.xml", SearchOption.AllDirectories)
            .SelectMany(file => Given().Matches(File.ReadAllText(file))).Select(given => given.Groups["label"].Value).ToHashSet();
        // A label may hold the parameter of a piece, as in "{range}From".
        var patterns = known.Where(label => label.Contains('{')).Select(label => new Regex($"^{Parameter().Replace(Regex.Escape(label), ".+")}$")).ToList();
        return from file in Directory.EnumerateFiles(Path.Combine(Places.Root, "client"), "*.cs", SearchOption.AllDirectories)
               let text = File.ReadAllText(file)
               from call in Lookup().Matches(text)
               from label in call.Groups["label"].Value.Split('/', StringSplitOptions.RemoveEmptyEntries)
               where !known.Contains(label) && !patterns.Exists(pattern => pattern.IsMatch(label))
               select $"{Path.GetRelativePath(Directory.GetCurrentDirectory(), file)}:{text.AsSpan(0, call.Index).Count('\n') + 1}: no view has \"{label}\"";
    }

    [GeneratedRegex(@"\b(label|name|of|range)=""(?<label>[^""]+)""")]
    private static partial Regex Given();

    [GeneratedRegex(@"\\\{[^}]*\}")]
    private static partial Regex Parameter();

    [GeneratedRegex(@"(\b(Element|GetElement|GetNestedElement|Find|FindPath)(<[\w.]+\??>)?\(|\bLABEL_\w+ = )""(?<label>[^""]+)""")]
    private static partial Regex Lookup();
}
