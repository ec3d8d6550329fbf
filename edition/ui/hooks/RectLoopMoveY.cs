/*
 * Moves the node's rectangle vertically with a chain of two tweens: a lead-in to one end, then an
 * endless swing between both ends. The first frame records the center height and may take settings
 * from tweens already on the node. After that, enabling starts the motion from wherever the
 * rectangle stands and disabling kills it. The running tween is kept in one field, so a restart
 * can stop it first.
 */
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.UI;

namespace Corvane3.UI;

/// <summary>Lets a rectangle float up and down about the height at which it began.</summary>
public sealed class RectLoopMoveY : Component, IFlat
{
    private float centerY;
    /// <summary>
    /// Keeps OnEnabled from starting the loop before the first frame has measured the center.
    /// </summary>
    private bool started;
    private Loop.Tween? way;

    /// <summary>Half of the way between the ends.</summary>
    public float range { get; set; }

    /// <summary>Seconds from one end to the other.</summary>
    public float time { get; set; }

    public Ease ease { get; set; } = Ease.InOutSine;

    public bool ignoreTimeScale { get; set; } = true;

    private bool Moves => time > 0 && range != 0;

    /// <summary>Moves first to the nearer end, then from end to end forever.</summary>
    public void StartSmoothLoop()
    {
        KillTweens();
        var (top, bottom) = (centerY + range, centerY - range);
        var y = Rect!.AnchoredPosition.Y;
        // With center 0, range 10 and y at 4, the top is 6 away and the bottom 14, so the top
        // comes first. A tie also goes to the top.
        var (first, second) = MathF.Abs(y - bottom) < MathF.Abs(y - top) ? (bottom, top) : (top, bottom);
        // The lead-in takes its share of the time: 6 of 20 units at 2 seconds a way is 0.6
        // seconds. The swing then replaces it in the field, so KillTweens reaches whichever one
        // runs.
        way = Lead(first, MathF.Abs((y - first) / (top - bottom)) * time).OnComplete(() => way = Lead(second, time).Repeated(Loop.Tween.Forever, yoyo: true));
    }

    public void KillTweens()
    {
        var moving = way;
        way = null;
        TweenLifecycle.Kill(moving);
    }

    protected override void OnFirstFrame()
    {
        centerY = Rect!.AnchoredPosition.Y;
        foreach (var tween in Node.Components.OfType<TweenAlpha>().Where(tween => tween.label == "Show"))
            if (Node.Get<Graphic>() is { } image) image.Tint = Rgba.White.WithAlpha(tween.to);
        // A position tween labelled "Loop" overrides the range and time set on this component.
        if (Node.Components.OfType<TweenPosition>().FirstOrDefault(tween => tween.label == "Loop") is { } loop)
            (range, time) = (loop.from.Y - loop.to.Y, loop.duration);
        started = true;
        if (Moves) StartSmoothLoop();
    }

    protected override void OnEnabled()
    {
        if (started && Moves) StartSmoothLoop();
    }

    protected override void OnDisabled() => KillTweens();

    private Loop.Tween Lead(float end, float seconds)
    {
        var tween = Rect!.AnchoredYTo(end, seconds).Eased(ease);
        return ignoreTimeScale ? tween.OnRealTime() : tween;
    }
}
