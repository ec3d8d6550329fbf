using Auton;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Server;
using Kestrel.Services;

namespace Corvane3.UI;

/// <summary>The room screen, and the client side of the room protocol: from the join to the first message of a duel, and out again.</summary>
public sealed partial class RoomServant : Servant, IRoomHandler, IStanding
{
    private RoomOrigin origin;
    private Stage stage;
    private bool wasReadySent;
    private bool wasStartSent;
    private double toggledAt = double.NegativeInfinity;

    /// <summary>Settings or seats have changed.</summary>
    public event Action? Changed;

    public event Action? Left;

    /// <summary>A room could not be hosted or joined, which the player has been told.</summary>
    public event Action? LaunchFailed;

    /// <summary>
    /// What the room is busy with. A duel opens from its announcement to its first message, and is called off if somebody leaves before that. Only matches
    /// know the last two stages.
    /// </summary>
    private enum Stage { Lobby, FirstOpening, Dueling, CalledOff, SideDecking, NextOpening }

    public RoomState State { get; } = new();

    /// <summary>The server has ended the duel or the match, or has gone.</summary>
    public bool duelEnded { get; set; }

    /// <summary>The host has started: seats and decks are fixed.</summary>
    public bool HasBegun => stage != Stage.Lobby;

    /// <summary>True from the end of a match's duel to the first message of the next. The duel screen may still show the result.</summary>
    public bool IsBetweenDuels => stage is Stage.SideDecking or Stage.NextOpening;

    /// <summary>Somebody has left before the duel had begun, so that it does not count.</summary>
    public bool IsCalledOff => stage == Stage.CalledOff;

    /// <summary>A duel has begun, and may be over. Servers then number the players in chat by who moves first.</summary>
    public bool HasOpener => stage == Stage.Dueling;

    /// <summary>What the room waits for, in words.</summary>
    public string Status => Awaited is { } name ? Loc.Text("Waiting for [?]", name) : Loc.Text(this switch
    {
        { duelEnded: true } => "The duel is over",
        { stage: Stage.SideDecking } => "Changing Side Decks",
        { stage: Stage.NextOpening, State.Self.IsDuelist: true, IsAwaited: false } => "Waiting for your opponent",
        { HasBegun: true, origin: not RoomOrigin.Solo } => "The duel is about to begin",
        { State.Self.IsDuelist: false } => "You are watching",
        { origin: RoomOrigin.Solo } => DeckKey.InUse.Exists ? "Shuffling…" : "Choose a deck",
        { State: { AllReady: true, IsHost: true } } => "Everyone is ready",
        { State.AllReady: true } => "Waiting for the host",
        _ => "Waiting until all are ready",
    });

    public override int Depth => 2;

    public override string Label_UI => "ServantUI/RoomReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/RoomServantUI.prefab";

    protected override string ClassicViewCaption => "Room Details";

    protected override ScreenFace? FixedFace => State.IsTag ? ScreenFace.Classic : origin == RoomOrigin.Solo ? ScreenFace.Page : null;

    /// <summary>Why the last connection ended, if that was our doing.</summary>
    private static string? Refusal =>
        Game.Link.Connection.WasRefused ? Loc.Text("The server sent something that the game can't read, so the connection was closed.") : null;

    /// <summary>Why a connection ended, if that is known.</summary>
    /// <remarks>A room of our own hangs up on us only when it has lost its guests while the computer slept.</remarks>
    private string? LossReason =>
        Refusal ?? (isClosedByHost ? Loc.Text("The host has closed the room.")
            : Game.Link.Connection.WasCut || origin == RoomOrigin.LocalHost ? Loc.Text("The connection to the room was lost.") : null);

    /// <summary>A duel is about to begin. Whoever leaves a room of several people now has lost it, and a match as a whole.</summary>
    public bool IsDuelWaiting =>
        (IsBetweenDuels || stage == Stage.FirstOpening && origin is RoomOrigin.Remote or RoomOrigin.LocalHost)
        && !duelEnded && State.Self.IsDuelist && TcpHelper.Connected;

    /// <summary>Whether others than this program's own AIs are in the room that it hosts.</summary>
    public bool HasGuests =>
        origin == RoomOrigin.LocalHost && TcpHelper.Connected
        && State.Players.Count(player => player is not null) + State.ObserverCount > 1 + Game.Link.Ai.Running;

    bool IStanding.IsStanding => TcpHelper.Connected;

    /// <summary>What to ask before the player leaves the room.</summary>
    private Action<Action>? LeavingQuestion => IsDuelWaiting ? AskToGiveUp : HasGuests ? AskToClose : null;

    /// <summary>Where leaving the room or its duel leads.</summary>
    private Servant ReturnScreen => origin switch
    {
        RoomOrigin.Solo => SoloReturnTarget.Resolve(Game.solo),
        RoomOrigin.HandTest => Game.deckEditor,
        _ => Game.online,
    };

    public override void Initialize()
    {
        returnServant = Game.online;
        base.Initialize();
        Game.Link.Connection.JoinFailed += OnJoinFailed;
        Game.Link.Connection.Lost += OnConnectionLost;
        Game.Link.Ai.Failed += OnAiFailed;
        new ChatKeys().Install();
    }

    public override void ApplyShowArrangement(int preDepth)
    {
        base.ApplyShowArrangement(preDepth);
        coreShowing = 0;
        if (Game.lastServant != Game.deckSelector) LoadLooksAsync().Forget();
        else if (State.Self.IsDuelist && !HasBegun) MultiplayerService.AdvertiseConfiguredDeck();
    }

    /// <summary>Back closes the chat first, also where it lies beside the room, which keeps the keys.</summary>
    public override void PerFrameFunction()
    {
        if (Game.ui_.chatPanel.showing && NeedResponseInput() && UserInput.TakeBack()) Game.ui_.chatPanel.HideWithSound();
        else base.PerFrameFunction();
    }

    public override void OnReturn()
    {
        if (returnAction is null && !IsBehindMore && LeavingQuestion is { } ask) ask(OnExit);
        else base.OnReturn();
    }

    public void LeaveFrom(Action then)
    {
        if (LeavingQuestion is { } ask) ask(Go);
        else Go();

        void Go()
        {
            Disconnect();
            then();
        }
    }

    public void AskToGiveUp(Action then) => Game.ui_.Confirm(
        Loc.Text("Leave the Duel"),
        Loc.Text(State.Settings.Mode == (int)RoomMode.Match
            ? "The match is not over. If you leave the game now, you lose."
            : "The duel is about to begin. If you leave the game now, you lose."),
        Loc.Text("Leave"), Loc.Text("Play On"), warning: true, onYes: then);

    public void AskToClose(Action then) => Game.ui_.Confirm(
        Loc.Text("Close Room"), Loc.Text("Others are in your room. It closes when you leave."), Loc.Text("Close"), Loc.Text("Cancel"),
        warning: true, onYes: then);

    /// <summary>Leaves the room. A server that this program runs ends with it.</summary>
    public override void OnExit()
    {
        Disconnect();
        returnServant = ReturnScreen;
        base.OnExit();
    }

    public void Realize()
    {
        StartWhenReady();
        Changed?.Invoke();
    }

    /// <summary>Removes a player. Asks first if that is final: only an AI can be added again.</summary>
    public void Kick(int seat)
    {
        if (State.Players[seat] is not { } player) return;
        if (!PersonPicture.IsPerson(seat)) Remove();
        else
            Game.ui_.Confirm(Loc.Text("Kick"), Loc.Text("[?] won't be able to join this room again.", player.name), Loc.Text("Kick"), Loc.Text("Cancel"),
                warning: true, onYes: Remove);

        void Remove()
        {
            if (State.Players[seat]?.name == player.name) TcpHelper.CtosMessage_HsKick(seat); // another may sit there by now
        }
    }

    /// <summary>Leads to the choice of an AI for a free seat.</summary>
    public void AddBot()
    {
        if (State.IsFull)
        {
            Notify.Warn(Loc.Text("The room is full. There is no seat for another AI."));
            return;
        }
        Nav.ToOpponents();
    }

    public void SwitchChat()
    {
        Game.ui_.chatPanel.Switch();
        Changed?.Invoke();
    }

    /// <summary>Marks the player as ready, or takes that back, which the second click of a double click does not mean.</summary>
    public bool ToggleReady()
    {
        if (Frame.Clock.RealTime - toggledAt < UserInput.DoubleClickSeconds) return true;
        toggledAt = Frame.Clock.RealTime;
        return MultiplayerService.SetReady(!MultiplayerService.SelfReady);
    }

    public bool CanChangeDeck()
    {
        if (State[State.Self] is not { ready: true }) return true;
        if (!IsDuelWaiting) Notify.Warn(Loc.Text("You are marked as ready. Undo that first, then choose a deck."));
        return false;
    }

    private void Disconnect()
    {
        TcpHelper.CtosMessage_LeaveGame();
        TcpHelper.CloseConnection();
        CancelQuestion();
        Left?.Invoke();
    }

    private async Task LoadLooksAsync()
    {
        await Appearance.LoadSettingAssets();
        await Frame.Until(() => Appearance.loaded, owner: this); // somebody else may be loading them
        if (Game.currentServant == this) Realize();
    }

    /// <summary>Starts solo rooms and hand tests by themselves, whether or not the page has loaded.</summary>
    private void StartWhenReady()
    {
        if (origin is not (RoomOrigin.Solo or RoomOrigin.HandTest) || !TcpHelper.Connected) return;
        var isOpponentReady = State.Players.Any(player => player is { ready: true });
        if (origin == RoomOrigin.Solo && !wasReadySent && isOpponentReady) wasReadySent = MultiplayerService.SetReady(true);
        if (wasStartSent || !State.IsHost || !State.AllReady) return;
        wasStartSent = true;
        MultiplayerService.StartDuel();
    }

    /// <summary>Leaves the room, which the player has not asked for, and shows why until that is read. The program stays open meanwhile.</summary>
    private void Abort(string reason)
    {
        Program.exitOnReturn = false;
        Game.ui_.Holders.Interrupt();
        var title = origin is RoomOrigin.Solo or RoomOrigin.HandTest ? Loc.Text("No Duel") : Loc.Text("No Longer in the Room");
        OnExit();
        ShowEnd(title, reason);
    }

    private static void ShowEnd(string title, string reason)
    {
        Log.Info($"{title}: {reason}");
        Game.ui_.Alert(title, reason);
    }

    private void OnJoinFailed()
    {
        TcpHelper.CloseConnection();
        JoinRefusal.Tell(otherwise: Refusal ?? Loc.Text("Could not reach that host."));
        LaunchFailed?.Invoke();
    }

    private void OnConnectionLost()
    {
        if (Game.kelcore.showing) EndDuelByDisconnect();
        else Abort(LossReason ?? Loc.Text("The connection to the room was lost."));
    }

    private void OnAiFailed(SeatProblem problem)
    {
        var reason = problem switch
        {
            SeatProblem.NoDeck => Loc.Text("The opponent can't play: its deck is missing, empty or too large."),
            SeatProblem.NoCardDatabase => Loc.Text("The opponent can't play: the card database is missing."),
            SeatProblem.NoDialog => Loc.Text("The opponent can't play: its dialogue file can't be read."),
            SeatProblem.DeckRefused => Loc.Text("The opponent can't play: this room doesn't allow its deck."),
            SeatProblem.RoomFull => Loc.Text("The room is full. There is no seat for another AI."),
            _ => Loc.Text("The opponent could not be started. The log says more."),
        };
        if (origin is RoomOrigin.Solo or RoomOrigin.HandTest && !Game.kelcore.showing) Abort(reason);
        else Notify.Warn(reason);
    }
}
