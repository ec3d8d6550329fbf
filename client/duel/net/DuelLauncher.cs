using System.Globalization;
using System.Security.Cryptography;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Server;
using Corvane3.UI;
using Kestrel.Services;

namespace Corvane3;

/// <summary>Starts solo duels, joins and AI seats, for every screen that wants one.</summary>
public static partial class DuelLauncher
{
    internal const string PortTakenText = "The duel's network port is in use. Close the other copy of the game, or choose another port.";

    internal const string HandTestGroup = "Ai Decks";

    private const string DefaultDialog = "default";
    private const int PortTries = 128;
    private const int AnyFreePort = 0;
    private const int PasswordLength = 16;

    private static DuelLink Link => Program.instance.Link;

    /// <summary>Removes the hooks of the last duel. Every launch calls this, so callers add their own afterwards.</summary>
    public static void ClearDuelHooks()
    {
        SoloReturnTarget.Override = null;
        Link.ClearHooks();
    }

    /// <summary>Opens a local room, joins it and seats the AI; the room then starts by itself. On false the player has been told why.</summary>
    public static bool LaunchSolo(AiCommand command, SoloOptions? options = null)
    {
        options ??= new SoloOptions();
        Link.LastSolo = (command, options);
        ClearDuelHooks();
        if (OpenRoom(options.Port ?? AnyFreePort, options.Room, options.Server ?? Link.SoloServerOptions) is not { } room) return false;
        Link.AnnouncePlayerDeck(DeckKey.InUse.ToString());
        var count = DeckStore.TryRead(DeckKey.InUse)?.Main.Count(code => CardsManager.Find(code) is not null);
        if (options.Room.NoCheckDeck && count < DeckLimits.MainDeckMin && count >= options.Room.FewestCards)
            Notify.Warn(Loc.Text("Your deck has only {0} cards. If they run out, you lose.", $"{count}"));
        RoomServant.SoloLockHand = options.LockHand;
        return Join(room, RoomOrigin.Solo, () => StartAuton(command, room.Address, room.Port, room.Password, options.LockHand));
    }

    /// <summary>Opens a local room in which the player goes first with this deck, against the AI. On false the player has been told why.</summary>
    public static bool LaunchHandTest(RoomOptions options, Deck deck, DeckKey key)
    {
        ClearDuelHooks();
        if (OpenRoom(AnyFreePort, options, new ServerOptions { FirstSeat = 0 }) is not { } room) return false;
        return Join(room, RoomOrigin.HandTest, () =>
        {
            TcpHelper.CtosMessage_UpdateDeck(deck, key);
            TcpHelper.CtosMessage_HsReady();
            StartHandTestAI(room.Port, room.Password);
        });
    }

    internal static void StartHandTestAI(int port, string password)
    {
        var deck = DeckStore.GetDeckNames(HandTestGroup) is [var first, ..] ? new DeckKey(HandTestGroup, first).ToString() : "";
        StartAuton(BotRoster.CommandFor(BotRoster.ForDeck(deck), deck), JoinRequest.Loopback, port, password, lockHand: true);
    }

    /// <summary>Joins a room on another server. False while an earlier join is under way.</summary>
    public static bool JoinRemote(JoinRequest room)
    {
        if (!Link.Connection.CanJoin(room)) return false;
        ClearDuelHooks();
        Link.Close();
        return Join(room, RoomOrigin.Remote);
    }

    /// <summary>For a screen that is left: a room that came later would take the player out of whatever they have gone to do.</summary>
    internal static void GiveUpJoin()
    {
        if (Link.Connection.IsWaitingForSeat && Program.instance.currentServant != Program.instance.room) TcpHelper.CloseConnection();
    }

    /// <summary>Starts one AI seat. It ends with its duel, or when the player leaves the room.</summary>
    public static Thread StartAuton(AiCommand command, string host, int port, string password, bool lockHand, int delayMs = 0) =>
        Link.Ai.Start(SeatCommand(command, host, port, password, lockHand), delayMs);

    internal static AiCommand SeatCommand(AiCommand command, string host, int port, string password, bool lockHand)
    {
        if (lockHand) command = command.With("Hand", "1");
        if (command["Dialog"] is { } dialog && !HasDialog(dialog))
            command = command.With("Dialog", HasDialog(Language.GetConfig()) ? Language.GetConfig() : DefaultDialog);
        return command.With("Host", host).With("Port", port.ToString(CultureInfo.InvariantCulture)).With("HostInfo", password);
    }

    /// <summary>Makes a password for rooms that nobody else may enter, not even from this machine.</summary>
    internal static string NewPassword() => RandomNumberGenerator.GetHexString(PasswordLength);

    /// <summary>Ends whatever room was open, so a port of our own is never in the way.</summary>
    internal static bool StartServer(int port, RoomOptions options, ServerOptions extras)
    {
        Link.Close();
        DataFolder.Current.GameData.Files.NoticeEditedScripts();
        var (loop, duel) = (Frame.Loop, Program.instance.kelcore);
        var telling = extras with { ScriptProblem = problem => loop.Post(() => duel.ShowProblem(problem)) };
        return TcpHelper.IsPortAvailable(port) && Link.Server.Start(port, options, telling);
    }

    internal static bool StartServerOnFreePort(RoomOptions options, ServerOptions extras) =>
        Enumerable.Range(Link.LocalPort, PortTries).Any(port => StartServer(port, options, extras));

    internal static bool Join(JoinRequest room, RoomOrigin origin, Action? joined = null)
    {
        RoomServant.Origin = origin;
        Program.instance.room.JoinRefusal.Forget();
        if (origin != RoomOrigin.Solo) RoomServant.SoloLockHand = false;
        return TcpHelper.LinkStart(room, joined);
    }

    /// <summary>Opens a local room that nobody else can enter. Null if its port is taken, which the player has been told.</summary>
    private static JoinRequest? OpenRoom(int port, RoomOptions options, ServerOptions extras)
    {
        var password = NewPassword();
        if (StartServer(port, options, extras with { Password = password }))
            return new JoinRequest(JoinRequest.Loopback, Link.Server.Port, MultiplayerService.PlayerName, password);
        Notify.Warn(Loc.Text(PortTakenText));
        return null;
    }

    private static bool HasDialog(string name) => File.Exists(DataFolder.Current.PathOf($"Data/Auton/Dialogs/{name}.json"));
}
