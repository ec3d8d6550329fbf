using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3.UI;
using LumoSystem.ElementSystem;
using LumoSystem.Timeline;

namespace Corvane3.Duel;

/// <summary>Shows the two scales of a pendulum summon, with the pendulum swinging between them.</summary>
internal sealed class PendulumStaging(DuelStage stage)
{
    private const double SwingSeconds = 3.5, ExitSeconds = 0.5;

    public async Task PlayAsync()
    {
        if (stage.State.cardsBeTarget is not [var left, var right, ..] || !stage.Root.Alive()) return;
        var scene = stage.Make("SummonPendulum01");
        var beams = stage.Session.Setup.MasterRule >= 4 ? stage.Make("SummonPendulumScaleSet") : null;
        try
        {
            var parts = scene.Get<ElementObjectManager>()!;
            var tint = KelCoreUI.SideColor(left.p.InMyControl());
            Dress(parts, "01", left, left.data.LScale, tint);
            Dress(parts, "02", right, right.data.RScale, tint);
            beams?.Transform.Angles = new(0, left.p.InMyControl() ? 0 : 180, 0);
            await UserInput.DelayOrClick(SwingSeconds, stage.Session.Token);
            beams?.Get<LoopTrackManager>()?.StopLoop();
            await stage.Session.Delay(ExitSeconds);
        }
        finally
        {
            scene.Destroy();
            beams?.Destroy();
        }
    }

    private static void Dress(ElementObjectManager parts, string number, GameCard card, int scale, Rgba tint)
    {
        parts.GetElement<CardRawImageHandler>($"DummyCard{number}")!.SetCard(card.data.Id);
        var digits = parts.GetElement<Label>($"Scale{number}")!;
        (digits.Text, digits.Tint) = ($"{scale}", tint);
    }
}
