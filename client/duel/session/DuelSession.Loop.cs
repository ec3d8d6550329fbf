using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <content>The message loop.</content>
public sealed partial class DuelSession
{
    /// <summary>Seconds of duel time after which a picture counts as stuck.</summary>
    private const double PictureTimeout = 60;

    private readonly List<RunningMessage> running = [];
    private bool replayPlaybackEndedNotified;

    /// <summary>The message whose turn it is, or the last one while the queue is empty.</summary>
    public RunningMessage Current { get; private set; } = new(new Package(GameMessage.Waiting));

    public GameMessage currentMessage => Dispatcher.Retried?.Id ?? Current.Package.Id;

    public GameMessage lastMessage { get; private set; } = GameMessage.Waiting;

    /// <summary>Holds the loop before the next message.</summary>
    public bool pause { get; set; }

    /// <summary>No message is being shown and none waits.</summary>
    public bool IsIdle => running.Count == 0 && Queue.packages.Count == 0;

    /// <summary>Takes the queued messages one by one until the showing ends. Those that show nothing pass within one frame.</summary>
    public async Task ProcessMessage()
    {
        while (!IsOver)
        {
            if (pause || Queue.Take() is not { } package)
            {
                await Frame.Next(Token);
                continue;
            }
            Current = new RunningMessage(package);
            await WaitForTurnToEnd(Current, Run(Current));
            lastMessage = package.Id;
            if (Queue.packages.Count == 0 && !IsOver) NotifyReplayPlaybackEnded();
        }
    }

    /// <summary>Plays a record back in place of whatever is queued. The list stays as it is.</summary>
    public void FlushPackages(IEnumerable<Package> record)
    {
        Queue.Clear();
        replayPlaybackEndedNotified = false;
        foreach (var package in record) Queue.Add(package);
    }

    public void NotifyReplayPlaybackEnded()
    {
        if (Setup.condition != KelCore.Condition.Replay || replayPlaybackEndedNotified) return;
        replayPlaybackEndedNotified = true;
        MessageManager.Cast(Loc.Text("End of the replay."));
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
        while (!shown.IsCompleted && !message.noMoreWait)
        {
            await Frame.Next(Token);
            if (message.WaitsForPlayer) deadline = Frame.Clock.Time + PictureTimeout;
            if (Frame.Clock.Time < deadline) continue;
            Log.Error($"Duel message {message.Package.Id} timed out.");
            running.Remove(message);
            Settle();
            return;
        }
    }
}
