using Corvane3.Net;
using Kestrel.Duel;

namespace Corvane3.UI;

/// <summary>The screen from which a duel against the AI is started, or an AI is added to a room.</summary>
public sealed partial class SoloSelector : Servant
{
    private const int RoomSeatDelayMs = 600;

    public enum Condition { ForSolo, ForRoom }

    public Condition condition { get; private set; }

    public override int Depth => 3;

    public override string Label_UI => "ServantUI/SoloReactUI.prefab";

    public override string Label_ClassicUI => "ServantUI/SoloSelectorUI.prefab";

    protected override string ClassicViewCaption => "House Rules";

    protected override ScreenFace? FixedFace => condition == Condition.ForRoom ? ScreenFace.Classic : null;

    public override void Initialize()
    {
        returnServant = Game.menu;
        base.Initialize();
        SystemEvent.OnLanguageChange += LoadBots;
    }

    /// <summary>Says what the opponent is chosen for, and so where the way back leads.</summary>
    public void SwitchCondition(Condition purpose)
    {
        condition = purpose;
        returnServant = purpose == Condition.ForRoom ? Game.room : Game.menu;
    }

    /// <summary>Other screens lead back here, too, when the room for which an opponent was chosen has long been left.</summary>
    public override void Show(int preDepth)
    {
        if (!TcpHelper.HasRoom) SwitchCondition(Condition.ForSolo);
        base.Show(preDepth);
    }

    public override void ApplyHideArrangement(int nextDepth)
    {
        DuelLauncher.GiveUpJoin();
        base.ApplyHideArrangement(nextDepth);
    }

    /// <inheritdoc cref="DuelLauncher.LaunchSolo"/>
    public bool Launch(AiCommand command, SoloOptions? options = null) => DuelLauncher.LaunchSolo(command, options);

    /// <param name="aiCode">The index in <see cref="bots"/>.</param>
    [Contract] public bool StartAIForSolo(int aiCode, string? diyDeck, SoloOptions options) => StartAIForSolo(bots[aiCode], diyDeck, options);

    /// <param name="diyDeck">A deck of the library for the AI to play in place of its own.</param>
    public bool StartAIForSolo(BotInfo bot, string? diyDeck, SoloOptions options) =>
        CommandOf(bot, diyDeck) is { IsEmpty: false } command && Launch(command, options);

    public void StartAIForRoom(int aiCode, string? diyDeck, bool lockHand)
    {
        if (GetAutonCommand(aiCode, diyDeck) is not { IsEmpty: false } command || Game.Link.Connection.Joined is not { } room) return;
        command = WithFreeName(command);
        Game.Link.Server.Expect(command["Name"] ?? "");
        DuelLauncher.StartAuton(command, room.Address, room.Port, room.Password, lockHand, RoomSeatDelayMs);
        Game.room.GetUI<RoomReactUI>()?.ForgetFocus(); // the button of the free seat goes
        Game.ShiftToServant(Game.room);
    }

    [Contract] public void StartAIForHandTest(int port, string password = "") => DuelLauncher.StartHandTestAI(port, password);

    [Contract] public bool CanRetryLastSoloDuel() => Game.Link.LastSolo is not null;

    /// <summary>Repeats the last launch once, when the screen is shown next.</summary>
    [Contract] public void QueueRetryLastSoloDuel() => Game.Link.PlaysAgain = CanRetryLastSoloDuel();

    public override void AfterShowingEvent()
    {
        base.AfterShowingEvent();
        var wantsRetry = Game.Link.PlaysAgain;
        Game.Link.PlaysAgain = false;
        if (!wantsRetry || Game.Link.LastSolo is not var (command, options)) return;
        var opponentDeck = DuelSeats.OpponentDeck; // the launch clears it, and with it the opponent's portrait
        if (DuelLauncher.LaunchSolo(command, options)) DuelSeats.DeclareOpponentDeck(opponentDeck);
    }

    /// <summary>A bot that has a seat in the room already joins again as "Name 2".</summary>
    private static AiCommand WithFreeName(AiCommand command)
    {
        if (command["Name"] is not { } name) return command;
        var names = Enumerable.Range(2, RoomSeat.MaxDuelists).Select(number => $"{name} {number}").Prepend(name);
        return command.With("Name", names.FirstOrDefault(free => !IsTaken(free), name));
    }

    private static bool IsTaken(string name) => Game.Link.Ai.Has(name) || Game.room.State.Players.Any(player => player?.name == name);
}
