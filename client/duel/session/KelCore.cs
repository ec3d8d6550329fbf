using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Loop;
using Corvane3.Net.FromServer;
using Kestrel.Tournament;

namespace Corvane3.UI;

/// <summary>The duel screen. A host fills in the <see cref="Setup"/>, shows the screen, and then hands it the duel's messages.</summary>
public sealed partial class KelCore : Servant
{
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
        SessionStarted += Stats.Watch;
        SessionStarted += session =>
        {
            session.Score.Arm(new DuelStatLine());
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
    }

    public override void Hide(int nextDepth)
    {
        if (!showing) return;
        base.Hide(nextDepth);
        Session.End();
        Setup.quillnetDuel = false;
    }

    /// <summary>Queues a message of the running duel. While the screen is hidden it is dropped.</summary>
    public void AddPackage(Package package)
    {
        if (!showing) return;
        TcpHelper.AddRecordLine(package);
        Session.TakeSeatAhead(package);
        Session.NoteAsked(package);
        if (package.Id == GameMessage.Start) TcpHelper.RecordLooks(Setup);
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
        ShowErrorMessageAsync(text).Forget();
    }

    protected override void OnDestroyed()
    {
        Session.End();
        base.OnDestroyed();
    }

    private async Task ShowErrorMessageAsync(string text)
    {
        await Frame.Until(() => !showing || Session.Stage.loaded, owner: this);
        if (showing) Hud.DuelErrorLog.Show(text);
    }
}
