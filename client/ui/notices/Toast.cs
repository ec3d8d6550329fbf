using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>One notice on its way in, at rest or on its way out. A click sends it away.</summary>
public sealed class Toast : Component, IFlat, IPointerClick
{
    private const float Width = 520;
    private const float MinHeight = 72;
    private const float TextWidth = 476;
    private const float PadY = 16;
    private const float OffScreenX = 560;
    private const double DwellTime = 4.5;
    private const double SlideTime = 0.28;
    private const double QuickTime = 0.14;

    private ToastQueue? pile;
    private Tween? slide;
    private Tween? move;
    private double seenFor;
    private bool dismissed;

    public float Height { get; private set; }

    internal void Build(ToastQueue owner, string message, ToastLevel level)
    {
        pile = owner;
        owner.Blur?.Invoke(true);
        Node.Get<ChamferedPanel>()!.Tint = ToastStack.AccentFor(level);
        var label = Node.GetInChildren<Label>().First();
        label.Text = message;
        Height = MathF.Max(MinHeight, label.PreferredSize(TextWidth).Y + 2 * PadY);
        Rect!.SizeDelta = new Vector2(Width, Height);
        Rect.AnchoredPosition = new Vector2(OffScreenX, owner.StartOf(this));
    }

    internal void SlideIn()
    {
        slide?.Kill();
        slide = Rect!.AnchoredXTo(pile!.RestingX, SlideTime).Eased(Ease.OutCubic).OnRealTime();
    }

    internal void MoveTo(float y)
    {
        if (dismissed) return;
        move?.Kill();
        move = Rect!.AnchoredYTo(y, SlideTime).Eased(Ease.OutCubic).OnRealTime();
    }

    public void Dismiss(bool immediate)
    {
        if (dismissed) return;
        dismissed = true;
        pile?.Forget(this);
        slide?.Kill();
        var seconds = immediate ? QuickTime : SlideTime;
        Node.Get<CanvasGroup>()!.FadeTo(0, seconds).Eased(Ease.InCubic).OnRealTime();
        slide = Rect!.AnchoredXTo(OffScreenX, seconds).Eased(Ease.InCubic).OnRealTime().OnComplete(() => Node.Destroy());
    }

    public void OnPointerClick(PointerEvent e) => Dismiss(immediate: true);

    /// <summary>Behind a curtain, nobody reads it.</summary>
    protected override void OnFrame()
    {
        if (Program.instance.ui_.IsCurtainSeen) return;
        seenFor += Frame.Clock.RealDelta;
        if (seenFor >= DwellTime) Dismiss(immediate: false);
    }

    protected override void OnDestroyed()
    {
        pile?.Forget(this);
        pile?.Blur?.Invoke(false);
    }
}
