using System.Text.RegularExpressions;

namespace Corvane3.Engine.Packs;

/// <summary>The name of a file that serves many addresses: "mats/mat_{code}" serves "mats/mat_0042".</summary>
internal sealed class NamePattern(string name)
{
    private readonly Regex form = new(
        $"^{Regex.Replace(Regex.Escape(name), @"\\\{(\w+)}", "(?<$1>[^/]+)")}$", RegexOptions.CultureInvariant);

    public string Name => name;

    public static bool Is(string name) => name.Contains('{');

    /// <summary>What the words in braces stand for. Null if the address has another form.</summary>
    public Dictionary<string, string>? Match(string address)
    {
        var match = form.Match(address);
        return match.Success ? form.GetGroupNames().Where(group => group != "0").ToDictionary(group => group, group => match.Groups[group].Value) : null;
    }
}
