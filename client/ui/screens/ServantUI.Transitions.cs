using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

public partial class ServantUI
{
    private const float PartWay = 1500;
    private const double InPlaceSeconds = 0.15;
    private static readonly SwingPose Rest = new(Vector3.Zero, 0);
    private static readonly SwingPose Covered = new(new Vector3(-240, 0, -360), 15);
    private static readonly SwingPose Uncovered = new(new Vector3(240, 0, 360), -15);

    /// <summary>Plays the show transition. The argument is true if this screen has the lower depth of the two.</summary>
    public virtual void Show(bool cover)
    {
        if (HaveTwoParts()) Show_Push();
        else if (cover) Show_Cover();
        else Show_Uncover();
        ShowEvent();
    }

    public virtual void Hide(bool cover)
    {
        if (HaveTwoParts()) Hide_Pop();
        else if (cover) Hide_Cover();
        else Hide_Uncover();
        HideEvent();
    }

    public virtual void Show_Push()
    {
        BeginShow(delay: 0.2, fade: 0.4);
        Push(LeftPart!, -PartWay);
        Push(RightPart!, PartWay);
    }

    public virtual void Show_Cover() => SwingIn(Covered);

    public virtual void Show_Uncover() => SwingIn(Uncovered);

    public virtual void Hide_Pop()
    {
        BeginHide(fade: 0.25);
        Pop(LeftPart!, -PartWay);
        Pop(RightPart!, PartWay);
    }

    public virtual void Hide_Cover() => SwingOut(Covered);

    public virtual void Hide_Uncover() => SwingOut(Uncovered);

    /// <summary>Shows this screen in place over another with the same scene, which leaves by <see cref="HideInPlace"/>.</summary>
    protected void ShowInPlace()
    {
        BeginShow(delay: 0, InPlaceSeconds);
        if (Root is { } root) Rest.Give(root);
    }

    protected void HideInPlace()
    {
        BeginHide(InPlaceSeconds, delay: InPlaceSeconds);
        if (Root is { } root) Rest.Give(root);
    }

    /// <summary>Cancels any transition and shows the view in its final state.</summary>
    public virtual void ResetUI()
    {
        KillTransitionTweens();
        if (Root is { } root) Rest.Give(root);
        if (CG is { } group) (group.Opacity, group.CatchesPointer) = (1, true);
        ResetLeftAndRightParts();
    }

    public virtual void ShutDown()
    {
        KillTransitionTweens();
        PutAway();
    }

    public virtual void ResetLeftAndRightParts()
    {
        if (HaveTwoParts()) LeftPart!.AnchoredPosition = RightPart!.AnchoredPosition = Vector2.Zero;
    }

    public virtual void KillTransitionTweens()
    {
        TweenLifecycle.KillTarget(Node);
        TweenLifecycle.KillTarget(m_Root);
        TweenLifecycle.KillTarget(m_CG);
        TweenLifecycle.KillTarget(m_LeftPart);
        TweenLifecycle.KillTarget(m_RightPart);
    }

    /// <summary>Called when the view is fully hidden.</summary>
    protected virtual void PutAway() => Node.Active = false;

    private void BeginShow(double delay, double fade)
    {
        KillTransitionTweens();
        Node.Active = true;
        if (CG is not { } group) return;
        (group.Opacity, group.CatchesPointer) = (0, false);
        Own(group.FadeTo(1, fade).Eased(Ease.Linear)).Delayed(delay).OnComplete(() =>
        {
            group.CatchesPointer = true;
            AfterShowEvent();
        });
    }

    private void BeginHide(double fade, double delay = 0)
    {
        KillTransitionTweens();
        if (CG is not { } group)
        {
            PutAway();
            return;
        }
        group.CatchesPointer = false;
        Own(group.FadeTo(0, fade).Eased(Ease.Linear)).Delayed(delay).OnComplete(() =>
        {
            PutAway();
            AfterHideEvent();
        });
    }

    private void SwingIn(SwingPose from)
    {
        BeginShow(delay: 0.15, fade: 0.3);
        if (Root is not { } root) return;
        from.Give(root);
        Own(from.Lead(root, Rest, 0.5)).Delayed(0.15).Eased(Ease.OutQuart);
    }

    private void SwingOut(SwingPose to)
    {
        BeginHide(fade: 0.2);
        if (Root is { } root) Own(SwingPose.Of(root).Lead(root, to, 0.2)).Eased(Ease.InCubic);
    }

    private void Push(RectTransform part, float from)
    {
        part.AnchoredPosition = new Vector2(from, 0);
        Own(part.AnchoredXTo(0, 0.4)).Delayed(0.2).Eased(Ease.OutQuart);
    }

    private void Pop(RectTransform part, float to) => Own(part.AnchoredXTo(to, 0.25)).Eased(Ease.InCubic);

    /// <summary>Binds a transition tween to the view's node and to the real-time clock.</summary>
    private T Own<T>(T tween) where T : Tween => tween.For(Node).OnRealTime();
}
