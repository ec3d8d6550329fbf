using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A small part of the interface that its root starts and steps itself.</summary>
public class UIHandler : Component
{
    public CanvasGroup? cg { get; set; }

    /// <summary>Darkens what lies behind it.</summary>
    public Graphic? shadow { get; set; }

    public RectTransform? window { get; set; }
    public float transitionTime { get; set; } = 0.3f;
    public float shadowColor { get; set; } = 0.75f;

    public bool showing { get; private set; }
    public bool inTransition { get; private set; }

    public virtual void Initialize()
    {
        showing = inTransition = false;
        SetSeen(false);
        if (shadow.Alive()) shadow.Tint = Rgba.Clear;
    }

    public virtual void PerframeFunction()
    {
    }

    public virtual void Show()
    {
        showing = true;
        SetSeen(true);
        Turn(shadowColor, () => { });
    }

    public virtual void Hide() => Turn(0, () =>
    {
        SetSeen(false);
        showing = false;
    });

    private void Turn(float alpha, Action end)
    {
        inTransition = true;
        TweenLifecycle.KillTarget(this);
        TweenLifecycle.KillTarget(shadow);
        if (shadow.Alive()) shadow.FadeTo(alpha, transitionTime);
        Tween.Wait(transitionTime).For(this).OnComplete(() =>
        {
            end();
            inTransition = false;
        });
    }

    private void SetSeen(bool seen)
    {
        if (cg.Alive()) (cg.Opacity, cg.CatchesPointer) = (seen ? 1 : 0, seen);
    }
}
