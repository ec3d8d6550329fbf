using Corvane3.Server;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The online screen's page: hosting and joining a room, and duels between two bots.</summary>
public sealed class OnlineReactUI : DeckLibraryReactUI
{
    private RoomServant? room;

    public override void Initialize(Servant servant)
    {
        base.Initialize(servant);
        room = Program.instance.room;
        room.LaunchFailed += OnLaunchFailed;
    }

    /// <summary>Ends what an earlier visit has left running. A server that the classic view has just started is not ours to stop.</summary>
    public override void ShowEvent()
    {
        BotDuelService.Cancel();
        TagDuelService.Cancel();
        if (launchedFromHere && MultiplayerService.HostedPort != 0) TcpHelper.CloseConnection();
        base.ShowEvent();
    }

    public void OnLaunchFailed()
    {
        launchedFromHere = false;
        BumpData();
    }

    protected override CommonBridge CreateBridge() => new Bridge(this);

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        if (room is not null) room.LaunchFailed -= OnLaunchFailed;
    }

    public sealed class Bridge(OnlineReactUI ui) : DeckLibraryBridge(ui)
    {
        public string GetPlayerName() => MultiplayerService.PlayerName;

        public string GetJoinAddress() => MultiplayerService.LastJoinAddress;

        public string GetJoinPort() => MultiplayerService.LastJoinPort;

        /// <summary>True while a join is under way. The page reads it again to show that.</summary>
        public bool IsJoining() => Program.instance.Link.Connection.IsWaitingForSeat;

        public bool Host(int mode) => Launch(() => MultiplayerService.HostLocal("", new RoomOptions { Mode = (RoomMode)mode }));

        public bool Join(string address, string port) => Launch(() => MultiplayerService.Join(address, port));

        public bool StartBotDuel() => Launch(BotDuelService.Start);

        [Contract] public string ListBotsJson() => Json.Compact(new[] { new { BotRoster.Default.id, BotRoster.Default.displayName } });

        public string GetBotSeatJson(int seat)
        {
            var (json, bot) = (SeatJson(BotDuelService.SeatDeckPath(seat)), BotDuelService.SeatBot(seat));
            (json["botId"], json["botName"], json["seatName"]) = (bot.id, bot.displayName, BotDuelService.SeatBotName(seat));
            return Json.Compact(json);
        }

        public void SetBotSeatDeck(int seat, string? group, string deckName)
        {
            BotDuelService.SetSeatDeckPath(seat, DeckKey.Of(group, deckName).ToString());
            ui.BumpData();
        }

        /// <summary>Called when the page chooses a bot. The bot follows the deck, so there is nothing to store.</summary>
        [Contract] public void SetBotSeatBrain(int seat, string botId) => ui.BumpData();

        public void SwapBotSeats()
        {
            BotDuelService.SwapSeatDecks();
            ui.BumpData();
        }

        public bool RandomizeBotSeat(int seat, string? group)
        {
            if (DrawDeck(group, BotDuelService.SeatDeckPath(seat)) is not { } deck) return false;
            SetBotSeatDeck(seat, deck.Group, deck.Name);
            return true;
        }

        /// <summary>Starts a room. A second press while the screen slides away must not replace it.</summary>
        private bool Launch(Func<bool> start)
        {
            if (ui.parentServant is not { showing: true }) return false;
            ui.launchedFromHere = start();
            ui.BumpData();
            return ui.launchedFromHere;
        }
    }
}
