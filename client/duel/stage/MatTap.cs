using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoGame.Bg;

namespace Corvane3.Duel;

/// <summary>Lets a mat answer a click, at most once a second.</summary>
internal sealed class MatTap : Component, IPointerClick
{
    private double lastTap = double.NegativeInfinity;

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button != MouseButton.Left || e.Over != Node || Frame.Clock.Time - lastTap < 1) return;
        lastTap = Frame.Clock.Time;
        Node.Get<BgEffectManager>()!.PlayTapAnimation();
    }
}
