using System.Net;
using Corvane3.Data;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Net;
using Corvane3.Utility;

namespace Corvane3.UI;

/// <summary>A room's options in words, from the system strings.</summary>
public static class RoomTexts
{
    private const int FirstPool = RoomServant.FirstPoolText, PoolCount = 6, FirstMode = 1244, ModeCount = 3, RuleZero = 1259, NoCheck = 1229, NoShuffle = 1230;
    private const string LineEnd = "\r\n";
    private const char LineMayBreak = '\u200B';

    /// <summary>The captions of the card pools, by number.</summary>
    public static List<string> Pools => [.. Enumerable.Range(FirstPool, PoolCount).Select(code => StringHelper.GetUnsafe(code))];

    /// <summary>The captions of the room modes, by number.</summary>
    public static List<string> Modes => [.. Enumerable.Range(FirstMode, ModeCount).Select(code => StringHelper.GetUnsafe(code))];

    /// <summary>One option a line, after the addresses of a room that is hosted here.</summary>
    public static string Describe(RoomState room)
    {
        var rules = room.Settings;
        (int Label, object Value)[] options =
        [
            (1227, StringHelper.GetUnsafe(FirstMode + rules.Mode)),
            (1236, StringHelper.GetUnsafe(RuleZero + rules.Rule)),
            (1225, StringHelper.GetUnsafe(FirstPool + rules.CardPool)),
            (1226, BanlistName(rules.BanlistHash)),
            (1231, rules.StartLp),
            (1232, rules.StartHand),
            (1233, rules.DrawCount),
            (1237, rules.TimeLimit == 0 ? Loc.Text("No limit") : rules.TimeLimit),
            (1253, room.ObserverCount),
        ];
        return (RoomServant.FromLocalHost ? Addresses() : "")
            + string.Concat(options.Select(option => Line(StringHelper.GetUnsafe(option.Label), option.Value)))
            + (rules.NoCheckDeck ? StringHelper.GetUnsafe(NoCheck) + LineEnd : "")
            + (rules.NoShuffleDeck ? StringHelper.GetUnsafe(NoShuffle) : "");
    }

    /// <summary>Returns the name of a banlist. For the empty list, our own server sends its hash where others send 0.</summary>
    public static string BanlistName(uint hash) =>
        hash == 0 || hash == DataFolder.Current.GameData.Banlists.Empty.Hash ? Loc.Text("No Banlist") : Loc.NameTitle(BanlistManager.GetName(hash));

    /// <summary>Returns what players read for a banlist. The empty one has a name only for the program.</summary>
    public static string NameOf(Banlist list) => list == DataFolder.Current.GameData.Banlists.Empty ? Loc.Text("No Banlist") : Loc.NameTitle(list.Name);

    private static string Addresses()
    {
        var all = MultiplayerService.HostAddresses;
        var reachable = Array.FindAll(all, address => !IPAddress.IsLoopback(IPAddress.Parse(address)));
        var lines = (reachable.Length > 0 ? reachable : all).Select(address => Line(Loc.Text("My address: "), address));
        var distant = Tools.GetPublicIPv6() is { } found ? Line(Loc.Text("My address (IPv6): "), found.Replace(":", $":{LineMayBreak}")) : "";
        return string.Concat(lines) + distant + Line(Loc.Text("Port: "), TcpHelper.joinedPort);
    }

    private static string Line(string label, object value) => $"{label.TrimEnd()}{Language.GetBlankIfNeed()}{value}{LineEnd}";
}
