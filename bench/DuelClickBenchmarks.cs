using ArcanSharp.KelWrapper.Enums;
using BenchmarkDotNet.Attributes;
using Corvane3.Engine.Input;

namespace Corvane3.Bench;

/// <summary>Measures the time from releasing the button over a hand card to the picture with its text. Fails if that takes more than one frame.</summary>
[WarmupCount(0), IterationCount(40), RunOncePerIteration, MedianColumn, MaxColumn]
public class DuelClickBenchmarks
{
    private const double SettleSeconds = 1;

    private BenchDuel duel = null!;
    private int clicks;

    [GlobalSetup]
    public void Open()
    {
        duel = new BenchDuel();
        duel.Show();
        duel.Until(() => duel.Game.kelcore.Session.State.turns > 0);
        duel.Hud.OnStop();
    }

    [GlobalCleanup]
    public void Close() => duel.Dispose();

    [IterationSetup]
    public void PressNextCard()
    {
        var session = duel.Game.kelcore.Session;
        var hand = session.Cards.GCS_GetLocationCards(0, CardLocation.Hand);
        duel.Step(SettleSeconds);
        duel.Hud.CardDescription.Hide();
        duel.Input.MovePointer(duel.Game.camera_!.cameraMain.ToScreen(session.Table.PositionOf(hand[clicks++ % hand.Count].p))!.Value);
        duel.Input.SetMouse(MouseButton.Left, true);
        duel.Step();
    }

    [Benchmark]
    public void Click()
    {
        duel.Input.SetMouse(MouseButton.Left, false);
        duel.Step();
        if (!duel.Hud.CardDescription.showing) throw new InvalidOperationException("The click has not shown in its frame.");
    }
}
