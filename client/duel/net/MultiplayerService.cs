using System.Globalization;
using System.Net;
using System.Text.RegularExpressions;
using Corvane3.Duel;
using Corvane3.Net;
using Corvane3.Server;
using Corvane3.UI;
using Corvane3.Utility;
using Kestrel.Services;

namespace Corvane3;

/// <summary>Hosts and joins rooms, and acts for the player in them. Whatever returns false has told the player why.</summary>
public static partial class MultiplayerService
{
    internal const string NamelessPlayer = "Duelist";

    public static string PlayerName => ConfigOr(SeatOptions.OwnName, Loc.Text(NamelessPlayer));

    public static string LastJoinAddress => ConfigOr(ClientOptions.KSTRJoinAddress, JoinRequest.Loopback);

    public static string LastJoinPort => ConfigOr(ClientOptions.KSTRJoinPort, $"{DuelLink.StandardPort}");

    public static string[] HostAddresses => [.. Tools.GetLocalIPv4()];

    /// <summary>0 when no room is hosted.</summary>
    public static int HostedPort => RoomServant.FromLocalHost && Link.Server.IsRunning ? Link.Server.Port : 0;

    public static bool SelfReady => Room[Room.Self] is { ready: true };

    private static DuelLink Link => Program.instance.Link;

    private static RoomState Room => Program.instance.room.State;

    /// <summary>Returns the player's own seat; -1 for an observer.</summary>
    public static int SelfSeat() => Room.Self.IsDuelist ? Room.Self.Number : -1;

    [Contract] public static void StopHostedServer() => Link.Server.Stop();

    /// <summary>Opens a room that others can reach, on the first free port, and joins it.</summary>
    /// <param name="joined">Runs once the host is seated.</param>
    public static bool HostLocal(string joinPassword, RoomOptions? options = null, Action? joined = null)
    {
        DuelLauncher.ClearDuelHooks();
        var open = new ServerOptions { IsOpenToOthers = true, Password = joinPassword };
        if (!DuelLauncher.StartServerOnFreePort(options ?? new RoomOptions(), open))
            return Refuse(DuelLauncher.PortTakenText);
        var room = new JoinRequest(JoinRequest.Loopback, Link.Server.Port, Duelist.NameForRoom(PlayerName), joinPassword);
        return DuelLauncher.Join(room, RoomOrigin.LocalHost, joined);
    }

    /// <summary>Joins under the player's name, and remembers the address for the online page.</summary>
    public static bool Join(string address, string port)
    {
        if (Request(PlayerName, address, port, "") is not { } room) return false;
        Config.Set(ClientOptions.KSTRJoinAddress, room.Address);
        Config.Set(ClientOptions.KSTRJoinPort, $"{room.Port}");
        Config.Save();
        return DuelLauncher.JoinRemote(room);
    }

    public static bool JoinAs(string name, string address, string port, string password) =>
        Request(name, address, port, password) is { } room && DuelLauncher.JoinRemote(room);

    /// <summary>Makes it the deck in use and shows it to the room. Its cards are sent when the player gets ready.</summary>
    public static bool SubmitDeck(string? group, string deckName)
    {
        var key = DeckKey.Of(group, deckName);
        if (!Program.instance.room.CanChangeDeck() || Load(key) is not { } deck) return false;
        Config.SetConfigDeck(key.ToString(), needCheck: false);
        Config.Save();
        Link.Submitted = null;
        TcpHelper.SendAppearance(deck, key);
        return true;
    }

    public static bool SetReady(bool ready)
    {
        if (Room[Room.Self] is null) return false;
        if (!ready)
        {
            TcpHelper.CtosMessage_HsNotReady();
            return true;
        }
        if (Load(DeckKey.InUse) is not { } deck) return false;
        TcpHelper.CtosMessage_UpdateDeck(deck, DeckKey.InUse);
        TcpHelper.CtosMessage_HsReady();
        return true;
    }

    public static void AdvertiseConfiguredDeck()
    {
        Link.Submitted = null; // or whoever comes next would be shown the deck of the last time that the player was ready
        if (DeckStore.TryRead(DeckKey.InUse) is { } deck) TcpHelper.SendAppearance(deck, DeckKey.InUse);
    }

    public static void StartDuel() => TcpHelper.CtosMessage_HsStart();

    private static JoinRequest? Request(string name, string address, string port, string password)
    {
        (address, port) = (address.Trim(), port.Trim());
        if (AddressWithPort().Match(address) is { Success: true } both) (address, port) = (both.Groups["address"].Value, both.Groups["port"].Value);
        if (name == "") Refuse("Enter a name.");
        else if (address == "" || port == "") Refuse("Enter the host's address and port.");
        else if (!int.TryParse(port, NumberStyles.None, CultureInfo.InvariantCulture, out var number) || number is < 1 or > IPEndPoint.MaxPort)
            Refuse("Enter a port between 1 and 65535.");
        else return new JoinRequest(address, number, Duelist.NameForRoom(name), password);
        return null;
    }

    private static Duel.ArcanSharp.Deck? Load(DeckKey key)
    {
        var deck = DeckStore.TryRead(key);
        if (!key.Exists) Refuse("Pick a valid deck first.");
        else if (deck is null) Refuse("That deck could not be read.");
        return deck;
    }

    private static bool Refuse(string reason)
    {
        Notify.Warn(Loc.Text(reason));
        return false;
    }

    /// <summary>An address pasted with its port. A bare IPv6 address has more than one colon.</summary>
    [GeneratedRegex(@"^(\[(?<address>.+)\]|(?<address>[^:]+)):(?<port>[^:]*)$")]
    private static partial Regex AddressWithPort();

    private static string ConfigOr(Option<string> option, string fallback) => Config.Get(option) is { Length: > 0 } value ? value : fallback;
}
