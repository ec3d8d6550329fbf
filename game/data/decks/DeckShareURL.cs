using System.Buffers.Text;
using System.Text;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.Data;

/// <summary>Turns a deck's cards into a link to the deck-sharing site, and back. The cards travel bit-packed, as runs of up to three copies.</summary>
public static class DeckShareURL
{
    public const string URL_SCHEME_HTTP = "http";
    public const string ARG_DECK = "deck";
    public const string QUERY_VERSION = "v";
    public const string QUERY_ARCAN_TYPE = "arcantype";
    public const string QUERY_DECK = "d";

    /// <summary>What a link is recognized by.</summary>
    public const string Marker = $"{QUERY_ARCAN_TYPE}={ARG_DECK}&{QUERY_VERSION}=1&{QUERY_DECK}=";

    private const int CopiesBits = 2, CodeBits = 27, MaxCopies = 3;

    /// <summary>The width of the group counts of main, extra and side deck.</summary>
    private static readonly int[] CountBits = [8, 4, 4];

    /// <summary>The host of links to decks; empty if no site is set, or if the setting is not a host name. Then there are no links.</summary>
    public static string URL_HOST_DECK =>
        DataFolder.Current.Services.DeckSharing is var host && Uri.CheckHostName(host) != UriHostNameType.Unknown ? host.ToLowerInvariant() : "";

    /// <exception cref="ArgumentException">The deck has more different cards, or higher codes, than a link can hold.</exception>
    /// <exception cref="InvalidOperationException">No site is set.</exception>
    public static Uri DeckToUri(IEnumerable<int> main, IEnumerable<int> extra, IEnumerable<int> side, IReadOnlyDictionary<string, string>? parameters = null)
    {
        if (URL_HOST_DECK == "") throw new InvalidOperationException("No deck-sharing site is set.");
        var extras = parameters?.Select(pair => $"{Uri.EscapeDataString(pair.Key)}={Uri.EscapeDataString(pair.Value)}&") ?? [];
        return new UriBuilder(URL_SCHEME_HTTP,
            URL_HOST_DECK) { Query = string.Concat(extras) + Marker + Encode([Groups(main), Groups(extra), Groups(side)]) }.Uri;
    }

    /// <exception cref="ArgumentException">The link leads elsewhere, or its data is cut off.</exception>
    /// <exception cref="FormatException">The data is no Base64.</exception>
    public static Deck UriToDeck(Uri uri)
    {
        if (URL_HOST_DECK == "" || uri.Host != URL_HOST_DECK || !uri.Query.Contains($"{QUERY_DECK}=", StringComparison.Ordinal))
            throw new ArgumentException("Invalid URI format or host");
        var data = uri.Query[1..].Split('&').Select(piece => piece.Split('=')).LastOrDefault(pair => pair is [QUERY_DECK, _])?[1] ?? "";
        var lists = Decode(Uri.UnescapeDataString(data));
        return new Deck(lists[0], lists[1], lists[2]);
    }

    private static List<(int Code, int Copies)> Groups(IEnumerable<int> codes)
    {
        var groups = new List<(int Code, int Copies)>();
        foreach (var code in codes.Where(code => code > 0))
        {
            if (groups is [.., { Copies: < MaxCopies } last] && last.Code == code) groups[^1] = (code, last.Copies + 1);
            else groups.Add((code, 1));
        }
        return groups;
    }

    private static string Encode(List<(int Code, int Copies)>[] lists)
    {
        var bits = new StringBuilder();
        foreach (var (list, width) in lists.Zip(CountBits)) Write(list.Count, width);
        foreach (var (code, copies) in lists.SelectMany(list => list))
        {
            Write(copies, CopiesBits);
            Write(code, CodeBits);
        }
        return Base64Url.EncodeToString([.. bits.ToString().Chunk(8).Select(digits => Convert.ToByte(new string(digits).PadRight(8, '0'), 2))]);

        void Write(int value, int width)
        {
            if (value >= 1 << width) throw new ArgumentException("The deck is beyond the limits of a share link.");
            bits.Append(value.ToString($"B{width}"));
        }
    }

    private static List<int>[] Decode(string data)
    {
        var bytes = Convert.FromBase64String(data.Replace('-', '+').Replace('_', '/').PadRight((data.Length + 3) / 4 * 4, '='));
        var bits = string.Concat(bytes.Select(value => value.ToString("B8")));
        var position = 0;
        int[] counts = [.. CountBits.Select(Read)];
        return [.. counts.Select(ReadList)];

        int Read(int width) => Convert.ToInt32(bits.Substring((position += width) - width, width), 2);

        List<int> ReadList(int groups)
        {
            var codes = new List<int>();
            for (var group = 0; group < groups; group++)
            {
                var copies = Math.Max(1, Read(CopiesBits));
                codes.AddRange(Enumerable.Repeat(Read(CodeBits), copies));
            }
            return codes;
        }
    }
}
