using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>The badge that counts the effects attached to the players. It pulses when the count changes.</summary>
public sealed class AttachedEffectNumHint : Component, IFlat
{
    private const int MaxShown = 99;
    private const double FadeSeconds = 0.1, PulseSeconds = 0.3;

    public Label text { get; set; } = null!;

    public Graphic ring { get; set; } = null!;

    public int num { get; private set; }

    public static string FormatNum(int count) => count > MaxShown ? $"{MaxShown}+" : $"{count}";

    public void SetNum(int count)
    {
        if (count == num) return;
        num = count;
        var group = Node.Get<CanvasGroup>()!;
        Tween.KillTarget(group);
        if (count == 0)
        {
            group.FadeTo(0, FadeSeconds);
            return;
        }
        group.Opacity = 0;
        group.FadeTo(1, FadeSeconds);
        text.Text = FormatNum(count);
        Pulse();
    }

    private void Pulse()
    {
        Tween.KillTarget(this);
        ring.Tint = ring.Tint.WithAlpha(0.7f);
        ring.Rect!.Scale = new Vector3(0.1f, 0.1f, 1);
        new Sequence()
            .Append(text.Rect!.ScaleTo(new Vector3(1.5f, 1.5f, 1), PulseSeconds / 2).Eased(Ease.OutQuad))
            .Append(text.Rect!.ScaleTo(Vector3.One, PulseSeconds / 2).Eased(Ease.InQuad))
            .Insert(0, ring.FadeTo(0, PulseSeconds).Eased(Ease.InCubic))
            .Insert(0, ring.Rect.ScaleTo(new Vector3(0.9f, 0.9f, 1), PulseSeconds).Eased(Ease.OutCubic))
            .For(this);
    }
}
