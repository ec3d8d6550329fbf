using ArcanSharp.KelWrapper.Enums;
using Corvane3.Loop;
using Corvane3.Rules.Messages;
using Corvane3.UI;
using Kestrel.Duel.Recipe;

namespace Corvane3.Duel;

/// <summary>One showing of the duel screen. Whatever awaits in a duel gives up when <see cref="Token"/> is canceled.</summary>
public sealed partial class DuelSession
{
    private readonly CancellationTokenSource ending = new();

    public DuelSession(DuelSetup setup)
    {
        Setup = setup;
        State = new DuelState(setup);
        Queue = new MessageQueue(setup, InFlight);
        Dispatcher = new MessageDispatcher(this);
        Cast = new DuelCast(this);
        Pace = new TurnPace(this);
        Dispatcher.MessageApplied += Pace.OnMessage;
        Adviser = new SeatAdviser(setup);
        Dispatcher.MessageApplied += Adviser.OnMessage;
    }

    /// <summary>Every view is to jump to where the state says: before a prompt, and after a picture has failed.</summary>
    public event Action? Settling;

    public DuelSetup Setup { get; }

    public DuelState State { get; }

    public CardRegistry Cards => State.Cards;

    public MessageQueue Queue { get; }

    public MessageDispatcher Dispatcher { get; }

    public DuelCast Cast { get; }

    public Kestrel.Duel.RemoteLineInbox RemoteLines { get; } = new();

    /// <summary>What both sides have done, for the end of the duel.</summary>
    internal Kestrel.Duel.DuelStats Score { get; } = new();

    public CardsInFlight InFlight { get; } = new();

    public TurnPace Pace { get; }

    public SeatAdviser Adviser { get; }

    /// <summary>The table. Its calls do nothing until the screen has built it.</summary>
    public DuelBGManager Stage => field ??= new DuelBGManager(this);

    /// <summary>The views of the cards; there from the moment the stage is built.</summary>
    public CardTable Table { get; internal set; } = null!;

    /// <summary>What answers prompts on the table; there from the same moment.</summary>
    public PromptControls Controls { get; internal set; } = null!;

    public RecipeHighlighter Highlighter => field ??= new RecipeHighlighter(this);

    public CancellationToken Token => ending.Token;

    public bool IsOver => ending.IsCancellationRequested;

    /// <summary>When the player wants to be asked to chain.</summary>
    public KelCore.ChainCondition chainCondition { get; set; } = KelCore.ChainCondition.Smart;

    public bool surrendered { get; set; }

    public bool tagSurrendered { get; set; }

    /// <summary>True while fast play is on.</summary>
    public bool Accing { get; set; }

    /// <summary>Why the connection ended before the duel did, if that is known.</summary>
    public string LossReason { get; set; } = "";

    /// <summary>A text input of the duel is open, so keys are no commands.</summary>
    public bool inputMode { get; set; }

    /// <summary>The last line that was meant for the duel's log.</summary>
    [Contract] public string lastDuelLog { get; set; } = "";

    /// <summary>Waits in duel time, which fast play shortens.</summary>
    public Task Delay(double seconds) => Frame.Delay(seconds, Token);

    public void Settle() => RaiseGuarded(Settling, nameof(Settling));

    /// <summary>Shows a line over the table, where the player wants that. The log in the duel has entries of its own.</summary>
    public void PrintDuelLog(string text)
    {
        lastDuelLog = text;
        if (Setup.IsOn(ModeOptions.SystemMessage)) MessageManager.Cast(text, wanted: true);
    }

    /// <summary>
    /// Takes the seats from the start message while the table is still being built, since clock and chat ask who moves first. Later duels seat the players in
    /// their turn.
    /// </summary>
    internal void TakeSeatAhead(Package package)
    {
        if (package.TryRead(out Start start) && !Queue.allPackages.Any(earlier => earlier.Id == GameMessage.Start)) Setup.TakeSeat(start);
    }

    /// <summary>Ends the showing. The state can still be read.</summary>
    public void End()
    {
        if (IsOver) return;
        ClosePrompt();
        Queue.Clear();
        ending.Cancel();
        Dispatcher.Dispose();
    }

    /// <summary>Calls all listeners, also if one of them fails.</summary>
    private static void RaiseGuarded(Action? listeners, string name)
    {
        foreach (var listener in Delegate.EnumerateInvocationList(listeners))
        {
            try
            {
                listener();
            }
            catch (Exception failure)
            {
                Log.Error($"A listener of {name} failed", failure);
            }
        }
    }
}
