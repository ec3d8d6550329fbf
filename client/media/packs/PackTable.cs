using System.Text;
using System.Text.RegularExpressions;
using Corvane3.Engine.Packs;
using Corvane3.Engine.Views;

namespace Corvane3.Media;

/// <summary>
/// The game's own packs, listed in "content/assets.txt" by address. One line serves many addresses if its address has words in braces; a pack without views is
/// missing.
/// </summary>
internal sealed partial class PackTable : IAssetSource
{
    private const string All = "all ", Template = "template ";

    private readonly List<(string Address, Regex Form, string[] Assets)> packs = [];
    private readonly ViewLibrary views;

    public PackTable(IEnumerable<string> lines, ViewLibrary views)
    {
        this.views = views;
        foreach (var line in lines.Select(line => line.Trim()))
        {
            if (line.Length == 0 || line[0] == '#') continue;
            var colon = line.IndexOf(':');
            if (colon < 0) throw new FormatException($"\"{line}\" has no colon.");
            packs.Add(
                (line[..colon], FormOf(line[..colon]), line[(colon + 1)..].Split('|', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries)));
        }
    }

    public bool Has(string address) => Find(address) is not null;

    public bool HasFamily(string start) => packs.Exists(pack => pack.Address.StartsWith(start, StringComparison.Ordinal));

    public Stream? Open(string address) => Find(address) is { } text ? new MemoryStream(Encoding.UTF8.GetBytes(text)) : null;

    /// <summary>What a folder holds, for packs that are views by number: "1001" where there is a view for it.</summary>
    public IEnumerable<string> NamesIn(string folder)
    {
        foreach (var (address, _, assets) in packs)
        {
            if (Path.GetDirectoryName(address) != folder || !address.Contains('{')) continue;
            var form = FormOf(AddressOf(assets[0]));
            foreach (var view in views.Addresses)
                if (form.Match(view) is { Success: true } match) yield return FillIn(Path.GetFileName(address), match);
        }
    }

    private string? Find(string address)
    {
        foreach (var (_, form, assets) in packs)
        {
            if (form.Match(address) is not { Success: true } match) continue;
            var lines = assets.SelectMany(asset => Expand(FillIn(asset, match))).ToList();
            return lines.TrueForAll(line => !line.StartsWith(Template, StringComparison.Ordinal) || views.Has(AddressOf(line)))
                ? $"pack\n{string.Join('\n', lines)}"
                : null;
        }
        return null;
    }

    private IEnumerable<string> Expand(string asset) => !asset.StartsWith(All, StringComparison.Ordinal)
        ? [asset]
        : from view in views.Addresses.Order(StringComparer.Ordinal)
          where view.StartsWith(asset[All.Length..] + "/", StringComparison.Ordinal)
          select $"{Template}{Path.GetFileName(view)} = {view}";

    private static string FillIn(string text, Match match) => BracedWord().Replace(text, word => match.Groups[word.Groups[1].Value].Value);

    private static string AddressOf(string asset) => asset[(asset.IndexOf('=') + 1)..].Trim();

    private static Regex FormOf(string address) =>
        new($"^{EscapedWord().Replace(Regex.Escape(address), "(?<$1>[^/]+)")}$", RegexOptions.CultureInvariant);

    [GeneratedRegex(@"\{(\w+)\}")]
    private static partial Regex BracedWord();

    [GeneratedRegex(@"\\\{(\w+)\}")]
    private static partial Regex EscapedWord();
}
