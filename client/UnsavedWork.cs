using System.Text.Json;
using Corvane3.Loop;
using Corvane3.UI;
using Corvane3.UI.Popup;
using Kestrel.Tournament;

namespace Corvane3;

/// <summary>
/// No end of the program takes unsaved work along. Closing the window asks, also in a match and in a room with guests. For every other end, from that of the
/// desktop session to a power cut, the work in the editors is written to files all the while, and offered at the next start.
/// </summary>
public sealed class UnsavedWork(Program game)
{
    private const string Folder = "Data/Unsaved";
    private const double Interval = 2, RestoreTimeout = 10, AnswerTimeout = 1;

    /// <summary>In seconds. Clicks that follow each other faster are a double or triple click, and no answer to the question.</summary>
    private const double TimeToRead = 2 * UserInput.DoubleClickSeconds;

    private readonly string session = Guid.NewGuid().ToString("N");
    private readonly Dictionary<string, string> written = [];
    private double nextKeep;

    /// <summary>The last try has failed, and the log says so.</summary>
    private bool isFailing;

    /// <summary>How often the window was to be closed since the player last went on with something else, and when last.</summary>
    private int attempts;
    private double attemptedAt;

    private UIManager.PendingPopup? question;

    /// <summary>How often something else than the player had closed panels when the question was asked.</summary>
    private int interruptions;

    private IEnumerable<IEditor> Editors => game.servants.OfType<IEditor>();

    private bool IsDueling => game.kelcore is { showing: true, Setup.IsContest: true, Session.State.duelEnded: false }
        && !RoomServant.FromHandTest;

    private Action? Question =>
        Editors.FirstOrDefault(editor => editor.UnsavedName is not null) is { } open ? () => open.AskToSave(then: GoOnClosing)
        : IsDueling ? AskToLeave
        : game.room.IsDuelWaiting ? () => game.room.AskToGiveUp(then: Leave)
        : game.room is { HasGuests: true, duelEnded: false } ? () => game.room.AskToClose(then: Program.GameQuit)
        : null;

    /// <summary>
    /// False when the player has been asked; the program then ends after the answer. Who closes the window again while the question stands there is not asked
    /// again, and a third time always ends it at once: a server can cover the question, or take it away, without end.
    /// </summary>
    public bool MayClose()
    {
        if (attempts > 0 && Frame.Clock.RealTime < attemptedAt + TimeToRead) return false;
        attempts++;
        attemptedAt = Frame.Clock.RealTime;
        if (attempts < 3 && question is not { IsOpen: true } && Question is { } ask)
        {
            ask();
            (question, interruptions) = (game.ui_.Holders.Top as UIManager.PendingPopup, game.ui_.Holders.Interruptions);
            return false;
        }
        if (attempts < 3 && question is { IsOpen: true, Popup: not { inTransition: false } }) return false; // it is hardly to be seen
        if (attempts < 3 && IsDueling)
        {
            SurrenderAndLeave().Forget();
            return false;
        }
        TournamentSession.LeaveMatch(IsDueling);
        return true;
    }

    public void Step()
    {
        // Who has backed out of the question is asked anew, and so is who plays on after something else has closed it.
        var isLeftToPlayer = question?.Popup is not null && game.ui_.Holders.Interruptions == interruptions;
        if (question is not { IsOpen: true } && (isLeftToPlayer || UserInput.WasSkipPressed)) BeginAnew();
        if (Frame.Clock.RealTime < nextKeep) return;
        nextKeep = Frame.Clock.RealTime + Interval;
        Keep();
    }

    /// <summary>Brings the files up to date.</summary>
    public void Keep()
    {
        foreach (var editor in Editors)
        {
            var screen = editor.GetType().Name;
            var text = editor.UnsavedName is { } name ? Json.Compact(new Kept(Environment.ProcessId, screen, name, editor.Keep(), editor.UnsavedFile)) : "";
            if (written.GetValueOrDefault(screen, "") == text) continue;
            var file = DataFolder.Current.PathOf($"{Folder}/{session}-{screen}.json");
            Try(() =>
            {
                if (text == "") SafeFile.OnceFree(() => File.Delete(file));
                else SafeFile.WriteText(file, text);
                written[screen] = text; // what has failed is tried again
            });
        }
    }

    /// <summary>Asks about work from before, one after another. Who ends the game in place of an answer is asked again at the next start.</summary>
    public void Offer()
    {
        var folder = DataFolder.Current.PathOf(Folder);
        if (!Directory.Exists(folder)) return;
        var left = new Queue<(string File, Kept Work)>(
            from file in Directory.GetFiles(folder, "*.json").Order()
            where !Path.GetFileName(file).StartsWith(session, StringComparison.Ordinal)
            let work = Read(file)
            where work is not null && !IsOpenElsewhere(work.Process)
            select (file, work));
        OfferNext();

        void OfferNext()
        {
            if (!left.TryDequeue(out var next)) return;
            game.ui_.Confirm(
                Loc.Text("Unsaved Work"),
                Loc.Text(
                    IsOlderThanOriginal(next.File, next.Work)
                        ? "“[?]” had unsaved changes when the game ended, but it has been changed since. Go on with the older changes?"
                        : "“[?]” had changes that were not saved when the game ended. Go on with them?",
                    next.Work.Name),
                Loc.Text("Go On"), Loc.Text("Discard"),
                canWait: false, // or the old work would come back later, over a newer deck
                onYes: () => Restore(next.File, next.Work).Forget(),
                onNo: () =>
                {
                    Try(() => File.Delete(next.File));
                    OfferNext();
                });
        }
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

    /// <summary>Gives the kept work back to its editor. The old file goes when the editor has the work, which then has a file of this session.</summary>
    private async Task Restore(string file, Kept work)
    {
        if (Editors.FirstOrDefault(editor => editor.GetType().Name == work.Screen) is not { } editor) return;
        editor.Restore(work.Text);
        var deadline = Frame.Clock.RealTime + RestoreTimeout;
        await Frame.Until(() => editor.UnsavedName is not null || Frame.Clock.RealTime > deadline);
        if (editor.UnsavedName is null) return;
        Keep();
        Try(() => File.Delete(file));
    }

    private static bool IsOlderThanOriginal(string file, Kept work) =>
        work.Original is not null && FileTime.Of(file) < FileTime.Of(DataFolder.Current.PathOf(work.Original));

    /// <summary>True if another running copy of the game may have the work open. Process numbers are given again, so the own number says nothing.</summary>
    private static bool IsOpenElsewhere(int process)
    {
        if (process == Environment.ProcessId) return false;
        try
        {
            using var own = System.Diagnostics.Process.GetCurrentProcess();
            using var other = System.Diagnostics.Process.GetProcessById(process);
            return own.ProcessName == other.ProcessName;
        }
        catch (Exception failure) when (failure is ArgumentException or InvalidOperationException)
        {
            return false; // it has ended
        }
    }

    private static Kept? Read(string file)
    {
        try
        {
            return Json.Read<Kept>(File.ReadAllText(file));
        }
        catch (Exception failure) when (failure is JsonException or IOException or UnauthorizedAccessException)
        {
            Log.Warn($"The unsaved work in {file} cannot be read: {failure.Message}");
            return null;
        }
    }

    private void Try(Action change)
    {
        try
        {
            change();
            isFailing = false;
        }
        catch (Exception failure) when (failure is IOException or UnauthorizedAccessException)
        {
            if (!isFailing) Log.Warn($"Unsaved work cannot be kept: {failure.Message}");
            isFailing = true;
        }
    }

    /// <param name="Original">See <see cref="IEditor.UnsavedFile"/>.</param>
    private sealed record Kept(int Process, string Screen, string Name, string Text, string? Original);
}
