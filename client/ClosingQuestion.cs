using Corvane3.Loop;
using Corvane3.UI;
using Kestrel.Tournament;

namespace Corvane3;

/// <summary>
/// Asks before the window closes over unsaved work, a duel, or a room with guests. Who closes it again while the question stands there is not asked again,
/// and a third time always ends the program at once: a server can cover the question, or take it away, without end.
/// </summary>
public sealed class ClosingQuestion(Program game)
{
    private const int LastAttempt = 3;
    private const double AnswerTimeout = 1;

    /// <summary>In seconds. Clicks that follow each other faster are a double or triple click, and no answer to the question.</summary>
    private const double TimeToRead = 2 * UserInput.DoubleClickSeconds;

    /// <summary>How often the window was to be closed since the player last went on with something else, and when last.</summary>
    private int attempts;
    private double attemptedAt;

    private UIManager.PendingPopup? question;

    /// <summary>How often something else than the player had closed panels when the question was asked.</summary>
    private int interruptions;

    private bool IsDueling => game.kelcore is { showing: true, Setup.IsContest: true, Session.State.duelEnded: false }
        && !RoomServant.FromHandTest;

    private Action? Question =>
        game.servants.OfType<IEditor>().FirstOrDefault(editor => editor.UnsavedName is not null) is { } open ? () => open.AskToSave(then: GoOnClosing)
        : IsDueling ? AskToLeave
        : game.room.IsDuelWaiting ? () => game.room.AskToGiveUp(then: Leave)
        : game.room is { HasGuests: true, duelEnded: false } ? () => game.room.AskToClose(then: Program.GameQuit)
        : null;

    /// <summary>False when the player has been asked; the program then ends after the answer.</summary>
    public bool MayClose()
    {
        if (attempts > 0 && Frame.Clock.RealTime < attemptedAt + TimeToRead) return false;
        (attempts, attemptedAt) = (attempts + 1, Frame.Clock.RealTime);
        if (attempts < LastAttempt)
        {
            if (question is not { IsOpen: true } && Question is { } ask)
            {
                ask();
                (question, interruptions) = (game.ui_.Holders.Top as UIManager.PendingPopup, game.ui_.Holders.Interruptions);
                return false;
            }
            if (question is { IsOpen: true, Popup: not { inTransition: false } }) return false; // it is hardly to be seen
            if (IsDueling)
            {
                SurrenderAndLeave().Forget();
                return false;
            }
        }
        TournamentSession.LeaveMatch(IsDueling);
        return true;
    }

    /// <summary>Who has backed out of the question is asked anew, and so is who plays on after something else has closed it.</summary>
    public void Step()
    {
        var isLeftToPlayer = question?.Popup is not null && game.ui_.Holders.Interruptions == interruptions;
        if (question is not { IsOpen: true } && (isLeftToPlayer || UserInput.WasSkipPressed)) BeginAnew();
    }

    private void BeginAnew() => (attempts, question) = (0, null);

    private void GoOnClosing()
    {
        BeginAnew();
        if (MayClose()) Program.GameQuit();
    }

    private void AskToLeave() => game.ui_.Confirm(
        Loc.Text("Leave the Duel"), Loc.Text("The duel is not over. If you leave the game now, you lose."), Loc.Text("Leave"), Loc.Text("Play On"),
        warning: true, onYes: () => SurrenderAndLeave().Forget());

    /// <summary>The server answers with the winner and, unless a match goes on, both decks. The list of replays shows them.</summary>
    private async Task SurrenderAndLeave()
    {
        TournamentSession.LeaveMatch(isRunning: true);
        if (TcpHelper.Connected) // else that would leave the table, and lose the replay
        {
            if (game.kelcore.IsPartnerAsked) TcpHelper.CtosMessage_LeaveGame(); // to surrender would only ask the partner
            else game.kelcore.ActionSurrender();
        }
        var deadline = Frame.Clock.RealTime + AnswerTimeout;
        await Frame.Until(() => game.room.duelEnded || RoomServant.NeedSide || Frame.Clock.RealTime > deadline);
        Program.GameQuit();
    }

    private static void Leave()
    {
        TournamentSession.LeaveMatch(isRunning: true);
        Program.GameQuit();
    }
}
