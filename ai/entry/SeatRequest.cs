using System.Globalization;

namespace Auton;

/// <summary>A request for a seat as an HTTP path: "/?name=Auton&amp;host=127.0.0.1&amp;port=7911".</summary>
public static class SeatRequest
{
    /// <summary>Parses a request. Null if name, host or port are missing, or if a file name has a folder. Throws if a value does not parse.</summary>
    public static AutonInfo? Read(string target)
    {
        var query = QueryStringParser.ParseQueryString(target[(target.LastIndexOf('/') + 1)..].TrimStart('?'));
        var info = new AutonInfo { Name = query["name"], Deck = query["deck"], Host = query["host"], DeckFile = query["deckfile"] };
        if (query["port"] is { } port) info.Port = Number(port);
        if (query["dialog"] is { } dialog) info.Dialog = dialog;
        if (query["version"] is { } version) info.Version = short.Parse(version, CultureInfo.InvariantCulture);
        if (query["password"] is { } password) info.HostInfo = password;
        if (query["hand"] is { } hand) info.Hand = Number(hand);
        if (query["debug"] is { } debug) info.Debug = bool.Parse(debug);
        if (query["chat"] is { } chat) info.Chat = bool.Parse(chat);
        var isWhole = info.Name != null && info.Host != null && query["port"] != null;
        return isWhole && IsPlainName(info.DeckFile) && IsPlainName(info.Dialog) ? info : null;
    }

    private static int Number(string text) => int.Parse(text, CultureInfo.InvariantCulture);

    /// <summary>True if the name has no folder in it, so that a request cannot reach files outside of the AI's folders.</summary>
    private static bool IsPlainName(string? name) => name == null || (name == Path.GetFileName(name) && name.IndexOfAny(['\\', ':']) < 0);
}
