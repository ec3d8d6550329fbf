using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Kestrel.Duel;

/// <summary>The bubble in which a side's character speaks. It stays long enough to be read, whatever the speed of the duel.</summary>
public sealed class DuelChatBubble : Component, IFlat
{
    private const double SlideSeconds = 0.22, HoldSeconds = 3.2, HoldSecondsPerChar = 0.045, MaxHoldSeconds = 7;

    private double hideAt;

    public Label Line { get; set; } = null!;

    /// <summary>Where it slides in from, in units to the right of its place.</summary>
    public float SlideFrom { get; set; }

    public double SecondsLeft => hideAt - Frame.Clock.RealTime;

    public static double ReadingTime(string text) => Math.Min(HoldSeconds + HoldSecondsPerChar * text.Length, MaxHoldSeconds);

    public void Show(string text)
    {
        if (string.IsNullOrWhiteSpace(text)) return;
        Reset();
        (Line.Text, Node.Active, hideAt) = (text, true, Frame.Clock.RealTime + ReadingTime(text));
        Rect!.Shift = new Vector2(SlideFrom, 0);
        Tween.Between(SlideFrom, 0f, SlideSeconds, x => Rect.Shift = new Vector2(x, 0)).Eased(Ease.OutCubic).OnRealTime().For(this);
    }

    public void HoldFor(double seconds) => hideAt = Math.Max(hideAt, Frame.Clock.RealTime + seconds);

    public void Reset()
    {
        Tween.KillTarget(this);
        if (this.Alive()) Node.Active = false;
    }

    protected override void OnFrame()
    {
        if (SecondsLeft <= 0) Reset();
    }
}
