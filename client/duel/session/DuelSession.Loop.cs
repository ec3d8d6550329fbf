using System.Diagnostics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>The message loop.</content>
public sealed partial class DuelSession
{
    /// <summary>
    /// How much waits for the table at most. A server can send thousands of lines to be said, a puzzle as many hints, and all would come in one frame.
    /// A duel of AIs is played in seconds and shown in minutes: all that they say waits, which is some fifty lines, and many more in a long duel.
    /// </summary>
    public const int MaxWaiting = 200;

    /// <summary>Seconds of duel time after which a picture counts as stuck. Voices that come before it may take longer.</summary>
    private const double PictureTimeout = 60;

    /// <summary>How long messages keep the window from being drawn. No honest duel takes longer, but a server can send them without end.</summary>
    private static readonly TimeSpan TimePerFrame = TimeSpan.FromSeconds(0.5);

    private readonly List<RunningMessage> running = [];
    private int waiting;
    private List<Package> record = [];
    private int soughtTurn;
    private bool replayPlaybackEndedNotified;

    /// <summary>A jump has come to its end, and the table shows nothing yet of what lies between.</summary>
    public event Action? Jumped;

    /// <summary>The message whose turn it is, or the last one while the queue is empty.</summary>
    public RunningMessage Current { get; private set; } = new(new Package(GameMessage.Waiting));

    public GameMessage currentMessage => Dispatcher.Retried?.Id ?? Current.Package.Id;

    public GameMessage lastMessage { get; private set; } = GameMessage.Waiting;

    /// <summary>Holds the loop before the next message.</summary>
    public bool pause { get; set; }

    /// <summary>Something hides the table, and the messages can wait until it is seen again.</summary>
    public bool IsHidden { get; set; }

    /// <summary>Messages pass unseen: up to another turn of a replay, to the turn in which an observer joins, or to the end after a surrender.</summary>
    public bool IsJumping => soughtTurn > 0;

    /// <summary>The turn in which an observer has joined the duel. It is shown next after the start.</summary>
    public int JoinedTurn { get; set; }

    /// <summary>The opening of the duel was long ago, so nobody shows or says anything for it.</summary>
    public bool JoinsLate => JoinedTurn > 1;

    /// <summary>No message is being shown and none waits.</summary>
    public bool IsIdle => running.Count == 0 && Queue.packages.Count == 0;

    /// <summary>
    /// The player has surrendered, and moves that came before that still wait to be shown. In a team he plays on until his partner agrees.
    /// </summary>
    private bool IsPlayedOutForNobody =>
        surrendered && !IsJumping && !State.duelEnded && !Queue.NextMessageIs(GameMessage.Win) && (Setup.isTag ? Queue.IsSurrenderQueued : Queue.IsEndQueued);

    /// <summary>Takes the queued messages one by one until the showing ends. Those that show nothing pass within one frame.</summary>
    public async Task ProcessMessage()
    {
        var (frame, begun) = (0L, 0L);
        while (!IsOver)
        {
            if (frame != Frame.Clock.Frame) (frame, begun) = (Frame.Clock.Frame, Stopwatch.GetTimestamp());
            if (IsPlayedOutForNobody) GoToTurn(int.MaxValue);
            var waits = (pause || IsHidden) && !IsJumping;
            if (waits || Stopwatch.GetElapsedTime(begun) > TimePerFrame || Queue.Take() is not { } package)
            {
                await Frame.Next(Token);
                continue;
            }
            if (IsJumping && !EndsJump(package))
            {
                await Pass(package);
                continue;
            }
            Current = new RunningMessage(package);
            await WaitForTurnToEnd(Current, Run(Current));
            lastMessage = package.Id;
            if (package.Id == GameMessage.Start && JoinsLate) GoToTurn(JoinedTurn);
            if (Queue.packages.Count == 0 && !IsOver) NotifyReplayPlaybackEnded();
        }
    }

    /// <summary>Waits until all that is queued now has had its turn, or the showing is over. Returns false at once if too much waits already.</summary>
    public Task<bool> CatchUp()
    {
        var place = Queue.Taken + Queue.packages.Count;
        return WaitUntil(() => Queue.Taken >= place);
    }

    /// <summary>Waits until the player is asked, or the showing is over. Returns false at once if too much waits already.</summary>
    public Task<bool> WaitForPrompt() => WaitUntil(() => IsPromptOpen);

    /// <summary>Plays a record back in place of whatever is queued. The list stays as it is.</summary>
    public void FlushPackages(IEnumerable<Package> record)
    {
        this.record = [.. record];
        Queue.Clear();
        replayPlaybackEndedNotified = false;
        foreach (var package in this.record) Queue.Add(package);
    }

    /// <summary>Goes on with the beginning of another turn of the record; with its end if there is no such turn.</summary>
    public void GoToTurn(int turn)
    {
        if (turn <= State.turns) FlushPackages(record);
        soughtTurn = Math.Max(1, turn);
        Current.noMoreWait = true;
    }

    public void NotifyReplayPlaybackEnded()
    {
        if (Setup.condition != KelCore.Condition.Replay || replayPlaybackEndedNotified) return;
        replayPlaybackEndedNotified = true;
        MessageManager.Cast(Loc.Text("End of the replay."));
    }

    private async Task<bool> WaitUntil(Func<bool> condition)
    {
        if (waiting == MaxWaiting) return false;
        waiting++;
        await Frame.Until(() => IsOver || condition());
        waiting--;
        return true;
    }

    private bool EndsJump(Package next)
    {
        var isThere = next.Id is GameMessage.Win or GameMessage.augur_quit || (next.Id == GameMessage.NewTurn && State.turns + 1 >= soughtTurn);
        if (!isThere) return false;
        soughtTurn = 0;
        Settle();
        RaiseGuarded(Jumped, nameof(Jumped));
        return true;
    }

    /// <summary>Takes a message that a jump goes over. A damaged one is left out, as where it is shown.</summary>
    private async Task Pass(Package package)
    {
        try
        {
            await Dispatcher.Skip(package);
        }
        catch (Exception failure) when (failure is not OperationCanceledException)
        {
            Log.Error($"Duel message {package.Id} failed", failure);
        }
    }

    private async Task Run(RunningMessage message)
    {
        running.Add(message);
        try
        {
            await Dispatcher.Process(message.Package);
        }
        catch (OperationCanceledException)
        {
            if (!IsOver) Settle(); // a tween went with its node
        }
        catch (Exception failure)
        {
            Log.Error($"Duel message {message.Package.Id} failed", failure);
            if (!IsOver) Settle();
        }
        finally
        {
            running.Remove(message);
        }
    }

    private async Task WaitForTurnToEnd(RunningMessage message, Task shown)
    {
        var deadline = Frame.Clock.Time + PictureTimeout;
        while (!shown.IsCompleted && !(message.noMoreWait && message.IsApplied))
        {
            await Frame.Next(Token);
            if (message.WaitsForPlayer || !message.IsApplied) deadline = Frame.Clock.Time + PictureTimeout;
            if (Frame.Clock.Time < deadline) continue;
            Log.Error($"Duel message {message.Package.Id} timed out.");
            running.Remove(message);
            Settle();
            return;
        }
    }
}
