using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Rules.Messages;

namespace Corvane3.Duel;

/// <summary>Takes one message to the listeners, into the state, and to the processors that show it or ask the player.</summary>
public sealed class MessageDispatcher(DuelSession session)
{
    private Package? lastPrompt;
    private string lastSelectHint = "";

    /// <summary>A message arrives, before anything else sees it.</summary>
    public event Action<Package>? MessageArrived;

    /// <summary>A message is in the state, and about to be shown.</summary>
    public event Action<Package, StateChange>? MessageApplied;

    /// <summary>The log, voices, chat and the like. They see each message in turn with the board as it was, and their failures are only logged.</summary>
    public List<MessageProcessor> Listeners { get; } = [];

    /// <summary>Shows each message after it was applied. Null while there is no table.</summary>
    public MessageProcessor? duel { get; set; }

    /// <summary>Gets the prompts that the local player has to answer. Its handlers only make the controls: the dispatcher does the waiting.</summary>
    public MessageProcessor? prompts { get; set; }

    /// <summary>What the last message changed. A handler that needs it after an await keeps it first.</summary>
    public StateChange Change { get; private set; } = new();

    /// <summary>False from the start of each message until the player has answered it.</summary>
    public bool playerResponed { get; set; }

    /// <summary>The side that the current prompt asks; -1 for other messages. Only the sandbox asks the far side.</summary>
    public int PromptController { get; private set; } = -1;

    /// <summary>The prompt that is being shown again after a refused answer.</summary>
    internal Package? Retried { get; private set; }

    public async Task Process(Package package)
    {
        playerResponed = false;
        PromptController = AskedSide(package);
        Guarded(() => MessageArrived?.Invoke(package), nameof(MessageArrived));
        foreach (var listener in Listeners.ToArray()) await Tell(listener, package);
        session.Token.ThrowIfCancellationRequested();
        Apply(package);
        if (package.Id.IsPrompt()) await Ask(package);
        else if (duel is not null) await duel.Process(package);
        if (package.Id == GameMessage.Retry) await RetryMessage();
    }

    /// <summary>Applies a message without showing it: only the score, the state and the log get it, and the names if it changes who plays.</summary>
    public async Task Skip(Package package)
    {
        Guarded(() => MessageArrived?.Invoke(package), nameof(MessageArrived));
        foreach (var log in Listeners.OfType<LogMessage>()) await Tell(log, package);
        Change = session.State.Apply(package);
        var tellsWhoPlays = package.Id is GameMessage.Start or GameMessage.ReloadField or GameMessage.TagSwap or GameMessage.AiName or GameMessage.augur_name;
        if (duel is not null && (tellsWhoPlays || package.Id == GameMessage.PlayerHint)) await duel.Process(package);
    }

    public void Dispose()
    {
        foreach (var processor in (MessageProcessor?[])[.. Listeners, prompts, duel]) Guarded(() => processor?.Dispose(), nameof(Dispose));
    }

    private static void Guarded(Action action, string name)
    {
        try
        {
            action();
        }
        catch (Exception failure)
        {
            Log.Error($"{nameof(MessageDispatcher)}.{name} failed", failure);
        }
    }

    private static async Task Tell(MessageProcessor listener, Package package)
    {
        try
        {
            await listener.Process(package);
        }
        catch (OperationCanceledException)
        {
            // The showing has ended, which the caller tests, or the listener's own picture has gone.
        }
        catch (Exception failure)
        {
            Log.Error($"{listener.GetType().Name} failed on {package.Id}", failure);
        }
    }

    private void Apply(Package package)
    {
        Change = session.State.Apply(package);
        session.Current.IsApplied = true;
        foreach (var problem in Change.Problems)
        {
            Log.Error(problem);
            MessageManager.Cast(problem);
        }
        Guarded(() => MessageApplied?.Invoke(package, Change), nameof(MessageApplied));
    }

    private async Task Ask(Package prompt)
    {
        if (session.Setup.InIgnoranceReplay || session.Queue.IsEndQueued) return;
        (lastPrompt, lastSelectHint) = (prompt, session.State.ES_selectHint);
        session.OpenPrompt();
        try
        {
            await Task.WhenAll(prompts?.Process(prompt) ?? Task.CompletedTask, session.WaitForPlayer());
        }
        finally
        {
            session.ClosePrompt();
        }
    }

    /// <summary>Asks the player again after the engine has refused the answer.</summary>
    private async Task RetryMessage()
    {
        if (lastPrompt is null) return;
        (Retried, playerResponed, PromptController) = (lastPrompt, false, AskedSide(lastPrompt));
        session.State.ES_selectHint = lastSelectHint;
        try
        {
            await Ask(lastPrompt);
        }
        finally
        {
            Retried = null;
        }
    }

    private int AskedSide(Package package)
    {
        if (!package.Id.IsPrompt() || package.Body.Length < 2) return -1;
        var player = GameMessages.AskedPlayer([(byte)package.Function, package.Body[0], package.Body[1]]);
        return player > 1 ? -1 : session.Setup.LocalPlayer(player);
    }
}
