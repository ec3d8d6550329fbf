using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A panel that slides in from the right. It comes and goes as a whole: while it slides it takes no orders.</summary>
public abstract class SidePanel : UIWidget, IInputHolder, IFocusScope
{
    private Tween? windowTween, bgTween;

    public bool showing { get; private set; }

    /// <summary>A slide is running.</summary>
    public bool shifting { get; private set; }

    public virtual float TransitionTime => 0.2f;

    public virtual float Width => Window!.Width;

    /// <summary>True if the panel is only hidden when closed, and kept for its next use.</summary>
    public virtual bool Permanent => false;

    /// <summary>It has the user's input while it is shown.</summary>
    public virtual bool TakeOverInput => true;

    bool IInputHolder.TakesInput => !shifting && NeedResponse() && !UserInput.InputFieldActivating;

    public virtual bool NeedResponse() => showing && TakeOverInput && Ui.Holders.Top == this;

    public virtual void OnMouseCursorHide()
    {
        if (NeedResponse() && Node.Tree!.Events.Focus.Selected?.IsInside(Node) != true) Select(false);
    }

    public virtual void Show()
    {
        if (showing || shifting) return;
        showing = shifting = true;
        Sounds.PlaySE("SE_MENU_SLIDE_01");
        if (Permanent) Node.Active = true;
        KillTransitionTweens();
        windowTween = Slide(0, ShowCompleteCallback);
        if (BG is not { } background) return;
        background.CatchesPointer = true;
        bgTween = background.FadeTo(1, TransitionTime).OnRealTime();
    }

    /// <summary>Takes the input. An earlier side panel does not get it back.</summary>
    public virtual void ShowCompleteCallback()
    {
        if (!TakeOverInput) return;
        while (Ui.currentSidePanel is { } other && other != this) Ui.Holders.Close(other);
        Ui.Holders.Open(this);
        Select(false);
    }

    public virtual void Hide()
    {
        if (!showing || shifting) return;
        showing = false;
        shifting = true;
        KillTransitionTweens();
        windowTween = Slide(Width + SafeAreaAdapter.GetSafeAreaRightOffset(), HideCompleteCallback);
        if (BG is { } background) bgTween = background.FadeTo(0, TransitionTime).OnRealTime().OnComplete(() => background.CatchesPointer = false);
    }

    public virtual void HideCompleteCallback()
    {
        var hadInput = Ui.Holders.Top == this;
        Ui.Holders.Close(this);
        if (Permanent) Node.Active = false;
        else Node.Destroy();
        if (hadInput) Ui.Holders.Select(forced: true);
    }

    public virtual void HideWithSound()
    {
        Sounds.PlaySE("SE_MENU_SLIDE_02");
        Hide();
    }

    public virtual void GoBack() => HideWithSound();

    protected override void OnCreated()
    {
        if (manager?.GetElement<Button>(LABEL_CG_BG) is { } background) background.Clicked.Add(_ => Hide());
        if (!Permanent) return;
        Node.Active = false;
        if (CG is { } group) group.Opacity = 1;
    }

    protected override void OnEnabled() => UserInput.OnMouseCursorHide += OnMouseCursorHide;

    protected override void OnDisabled() => UserInput.OnMouseCursorHide -= OnMouseCursorHide;

    protected override void OnDestroyed()
    {
        KillTransitionTweens();
        base.OnDestroyed();
    }

    private Tween Slide(float x, Action end) => Window!.AnchoredXTo(x, TransitionTime).Eased(Ease.OutQuart).OnRealTime().OnComplete(() =>
    {
        windowTween = null;
        shifting = false;
        end();
    });

    private void KillTransitionTweens()
    {
        TweenLifecycle.Kill(windowTween);
        TweenLifecycle.Kill(bgTween);
        windowTween = bgTween = null;
        TweenLifecycle.KillTarget(Window);
        TweenLifecycle.KillTarget(BG);
    }
}
