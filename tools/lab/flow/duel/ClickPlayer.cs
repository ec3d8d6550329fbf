using System.Diagnostics;
using System.Numerics;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.UI;

namespace Corvane3.Tools.Lab;

/// <summary>
/// Plays the running solo duel to its result with the pointer alone, at random among what the screen offers. At every prompt the table
/// has to agree with the engine, and no answer may be refused.
/// </summary>
/// <param name="followsGold">Presses a golden phase button whenever there is one, and none of the others. That may never cost it a summon.</param>
/// <param name="shoot">Takes a picture under the name of a situation.</param>
internal sealed partial class ClickPlayer(SceneTree tree, FlowInput hands, FlowErrors errors, int seed, bool followsGold, Action<string>? shoot)
{
    /// <summary>A message that takes longer waits for a worker: time then passes at its real pace, or the duel would give the message up.</summary>
    private const double LongestMessageSeconds = 15;

    private const double FrameSeconds = 1 / 30.0, SettleSeconds = 5, PopupSeconds = 0.35, ButtonSeconds = 0.15;
    private const int MaxTriesPerPrompt = 400, MaxPrompts = 5000;

    /// <summary>Real time without a prompt or a result after which the duel counts as hanging.</summary>
    private static readonly TimeSpan Timeout = TimeSpan.FromMinutes(3);

    private readonly Random random = new(seed);
    private readonly TableFinder eyes = new(tree);
    private readonly HashSet<string> pictured = [];

    private static DuelSession Session => Program.instance.kelcore.Session;

    private static KelCoreUI Hud => Program.instance.kelcore.GetUI<KelCoreUI>()!;

    private static bool IsOnTable => Program.instance.kelcore is { showing: true, Session.Stage.loaded: true };

    private static bool IsAsked => Session.IsPromptOpen || Hud.currentPopup is not null;

    public void Play()
    {
        WaitFor(() => Program.instance.BootScreen is null && IsOnTable, "the table");
        for (var prompts = 0; prompts < MaxPrompts; prompts++)
        {
            WaitFor(() => IsAsked || Hud.Result.Node.Active, "a prompt or the result");
            if (Hud.Result.Node.Active) return;
            if (Session.IsRetry) throw new FlowException($"the answer to {Session.currentMessage} was refused");
            if (Session.IsPromptOpen) CompareWithEngine();
            AnswerPrompt();
        }
        throw new FlowException($"the duel is not over after {MaxPrompts} prompts");
    }

    private void WaitFor(Func<bool> condition, string what)
    {
        var (message, since) = (default(RunningMessage), 0.0);
        for (var watch = Stopwatch.StartNew(); !condition(); Step())
        {
            if (watch.Elapsed > Timeout) throw new FlowException($"the duel hangs in {Session.currentMessage}, waiting for {what}");
            if (Program.instance.BootScreen is not null || !IsOnTable || Session.IsIdle) Thread.Sleep(1); // other threads have to work
            else if (message != Session.Current) (message, since) = (Session.Current, tree.Loop.Clock.Time);
            else if (tree.Loop.Clock.Time - since > LongestMessageSeconds) Thread.Sleep(TimeSpan.FromSeconds(FrameSeconds));
        }
    }

    private void Step()
    {
        tree.Loop.Step(FrameSeconds);
        errors.Check();
    }

    private void Wait(double seconds)
    {
        for (var end = tree.Loop.Clock.RealTime + seconds; tree.Loop.Clock.RealTime < end;) Step();
    }

    private void CompareWithEngine()
    {
        var room = ((SeededServer)Program.instance.Link.Server).Room;
        var differences = room?.ReadDuel(duel => EngineComparison.Differences(Session.State, duel, Session.Setup.LocalPlayer(0))) ?? [];
        for (var end = tree.Loop.Clock.RealTime + SettleSeconds; differences.Count == 0; Step())
        {
            var shown = TableComparison.Differences(Session, Hud);
            if (shown.Count == 0) return;
            if (tree.Loop.Clock.RealTime > end) differences = shown;
        }
        throw new FlowException($"at {Session.currentMessage} in turn {Session.State.turns}: {string.Join("; ", differences)}");
    }

    private void AnswerPrompt()
    {
        var prompt = Session.Current;
        for (var tries = 0; Session.Current == prompt && IsAsked; tries++)
        {
            if (tries == MaxTriesPerPrompt) throw new FlowException($"no clicks answer {Session.currentMessage} in turn {Session.State.turns}");
            if (Hud.currentPopup is { } popup) UsePopup(popup);
            else if (Hud.RectPopup.Node.Children.Count > 0) Wait(PopupSeconds); // the last one still slides away
            else if (Session.currentMessage is GameMessage.SelectIdleCmd or GameMessage.SelectBattleCmd) Command();
            else PickOnField();
            Step();
        }
    }

    private void Click(Vector2? pixel)
    {
        if (pixel is { } at) hands.Click(at, MouseButton.Left);
    }

    private bool Chance(double probability) => random.NextDouble() < probability;

    private T? Any<T>(IEnumerable<T> things) => things.ToList() is { Count: > 0 } all ? all[random.Next(all.Count)] : default;

    /// <summary>Takes a picture of each situation, once.</summary>
    private void Shoot(string situation)
    {
        if (shoot is not null && pictured.Add($"{Session.currentMessage}-{situation}")) shoot($"{Session.currentMessage}-{situation}");
    }
}
