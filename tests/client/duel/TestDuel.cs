using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Rules.Messages;
using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>The whole game with the duel screen open and the test as its host: it sends typed messages and reads the answers.</summary>
internal sealed class TestDuel : IDisposable
{
    /// <summary>Game seconds after which a duel counts as hanging.</summary>
    private const double MaxSeconds = 3600;

    public TestDuel(KelCore.Condition condition = KelCore.Condition.Duel, string? viewFolder = null)
    {
        Game.Start(viewFolder);
        (Core.Setup.condition, Core.Setup.isFirst, Core.Setup.timeLimit, Core.Setup.handler) = (condition, true, 0, Answers.Add);
    }

    public StartedGame Game { get; } = new();

    public List<byte[]> Answers { get; } = [];

    public KelCore Core => Game.Program.kelcore;

    public DuelSession Session => Core.Session;

    public DuelState State => Session.State;

    public KelCoreUI Hud => Core.GetUI<KelCoreUI>()!;

    /// <summary>Shows the screen and waits for the table.</summary>
    public void Open()
    {
        Game.Program.ShiftToServant(Core);
        WaitUntil(() => Session.Stage.loaded, Step);
        Session.Adviser.Patience = TimeSpan.FromMinutes(1); // a busy machine may need longer than a player would wait
    }

    /// <summary>Opens the screen and starts a duel with full decks, for the engine's player who is given.</summary>
    public void Start(int player = 0)
    {
        Open();
        Send(new Start(player, IsObserver: false, Generation: 5, 8000, 8000, 40, 15, 40, 15));
        Send(new NewTurn(0));
        Send(new NewPhase(DuelPhase.Main1));
        CatchUp();
    }

    public void Send<T>(in T message) where T : IMessage<T>, allows ref struct => Core.AddPackage(Package.Of(message));

    public void Send(GameMessage message) => Core.AddPackage(new Package(message));

    /// <summary>Runs until all that was sent has been shown, or a prompt waits for the player.</summary>
    public void CatchUp() => RunUntil(() => Session.IsIdle || Session.IsPromptOpen);

    /// <summary>Runs until an answer has left, and takes it.</summary>
    public byte[] NextAnswer()
    {
        RunUntil(() => Answers.Count > 0);
        var answer = Answers[0];
        Answers.RemoveAt(0);
        return answer;
    }

    /// <summary>Turns frames without sleeping, for what needs no other thread.</summary>
    public void RunUntil(Func<bool> condition, double frameSeconds = 1 / 60.0)
    {
        var loop = Game.Program.Tree.Loop;
        for (var end = loop.Clock.RealTime + MaxSeconds; !condition(); loop.Step(frameSeconds))
            if (loop.Clock.RealTime > end) Assert.Fail($"The duel hangs in {Session.currentMessage}.");
    }

    public void Step() => Game.Program.Tree.Loop.Step();

    public void Dispose() => Game.Dispose();
}
