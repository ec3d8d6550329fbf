using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Loop;
using Corvane3.Net;
using Corvane3.Net.FromServer;
using Corvane3.Rules.Messages;
using Kestrel.Tournament;

namespace Corvane3.UI;

/// <summary>The duel screen. A host fills in the <see cref="Setup"/>, shows the screen, and then hands it the duel's messages.</summary>
public sealed partial class KelCore : Servant
{
    /// <summary>What went wrong in card scripts before the duel was shown.</summary>
    private readonly List<string> earlyProblems = [];

    public KelCore() => Session = new DuelSession(Setup);

    /// <summary>Takes an encoded answer to a prompt.</summary>
    public delegate void ResponseHandler(byte[] answer);

    /// <summary>A showing begins: the time to add processors to its dispatcher and to subscribe to its events.</summary>
    public event Action<DuelSession>? SessionStarted;

    public enum Condition { N, Duel, Watch, Replay }

    public enum DuelResult { DisLink, Win, Lose, Draw }

    /// <summary>When the player is asked to chain: never, always, or when it matters.</summary>
    public enum ChainCondition { No, All, Smart }

    public DuelSetup Setup { get; } = new();

    /// <summary>The current showing; between two, the last one.</summary>
    public DuelSession Session { get; private set; }

    public PuzzleRun Puzzles { get; } = new();

    internal Kestrel.Duel.DuelStats Stats { get; } = new();

    [Contract] public MessageDispatcher messageDispatcher => Session.Dispatcher;

    public override int Depth => DuelDepth;

    public override bool NeedExitButton => false;

    public override void Initialize()
    {
        base.Initialize();
        Game.Link.HooksCleared += Setup.DeclaredDecks.Clear;
        Game.Link.HooksCleared += Kestrel.Duel.DuelFieldOverride.Clear;
        Game.Link.HooksCleared += Stats.Disarm;
        Game.Link.HooksCleared += earlyProblems.Clear;
        SessionStarted += Stats.Watch;
        SessionStarted += Puzzles.EndHostWith;
        SessionStarted += WarnOfMissingPack;
        SessionStarted += session =>
        {
            session.Dispatcher.MessageArrived += message =>
            {
                if (message.Id != GameMessage.Start) return;
                session.Score.Arm(new DuelStatLine()); // several duels of a match can share a showing
                if (session.State.duelEnded) session.surrendered = session.tagSurrendered = false; // else it is still the duel that was given up
            };
            session.Score.Watch(session);
        };
    }

    /// <summary>Shows the duel. The session is there at once, so that it takes messages while the view still loads.</summary>
    public override void Show(int preDepth)
    {
        if (showing) return;
        Session.End();
        Session = new DuelSession(Setup);
        returnAction = null;
        SessionStarted?.Invoke(Session);
        base.Show(preDepth);
        foreach (var problem in earlyProblems) ShowErrorMessageAsync(problem).Forget();
        earlyProblems.Clear();
    }

    public override void Hide(int nextDepth)
    {
        if (!showing) return;
        base.Hide(nextDepth);
        Session.End();
        Setup.quillnetDuel = false;
    }

    /// <summary>
    /// Until the result is there, the table's cursor leads keys and pad: without its frame, a press would go to a button that nobody sees selected.
    /// </summary>
    public override void Select(bool forced)
    {
        if (Session.State.duelEnded) base.Select(forced);
    }

    /// <summary>Queues a message of the running duel. While the screen is hidden it is dropped.</summary>
    public void AddPackage(Package package)
    {
        if (!showing) return;
        TcpHelper.AddRecordLine(package);
        Session.TakeSeatAhead(package);
        Session.NoteAsked(package);
        if (package.TryRead(out Start start)) TcpHelper.RecordLooks(Setup, start);
        Session.Queue.Add(package);
    }

    /// <inheritdoc cref="DuelSession.FlushPackages"/>
    public void FlushPackages(IEnumerable<Package> record) => Session.FlushPackages(record);

    /// <summary>Ends the duel after the messages that are queued already.</summary>
    public void ForceMSquit()
    {
        if (showing) Session.Queue.Add(new Package(GameMessage.augur_quit));
    }

    /// <summary>The message with the names that stands first in a duel record.</summary>
    public Package GetNamePacket() => Package.Of(Setup.Names);

    /// <inheritdoc cref="DuelSession.SendReturn(ReadOnlySpan{byte}, float)"/>
    [Contract] public void SendReturn(ReadOnlySpan<byte> answer, float delay = 0) => Session.SendReturn(answer, delay);

    public void StocMessage_TimeLimit(TimeLimit notice) => Session.TimeConfirmAsync(notice).Forget();

    /// <summary>Shows a line that the rules engine of an in-process host logs.</summary>
    public void StocMessage_Error(string text)
    {
        Log.Warn("[KelCore Message]: " + text);
        ShowProblem(text);
    }

    /// <summary>Shows a line on what went wrong in the rules engine, as soon as there is a duel to see.</summary>
    internal void ShowProblem(string text)
    {
        if (showing) ShowErrorMessageAsync(text).Forget();
        else earlyProblems.Add(text);
    }

    protected override void OnDestroyed()
    {
        Session.End();
        Puzzles.Dispose();
        base.OnDestroyed();
    }

    /// <summary>Cards of a pack that only the host has are played, but nobody can read them here.</summary>
    private static void WarnOfMissingPack(DuelSession session)
    {
        if (!session.Setup.IsOfRoom || RoomServant.Origin != RoomOrigin.Remote) return;
        session.Cards.Identified += WarnOnce;

        void WarnOnce(GameCard card)
        {
            if (CardsManager.Find(card.GetData().Id) is not null) return;
            session.Cards.Identified -= WarnOnce;
            Notify.Warn(Loc.Text("This room plays with a card pack that you don't have. Ask the host for it: card [?] is unknown here.", card.GetData().Id));
        }
    }

    private async Task ShowErrorMessageAsync(string text)
    {
        await Frame.Until(() => !showing || Session.Stage.loaded, owner: this);
        if (showing) Hud.DuelErrorLog.Show(text);
    }
}
