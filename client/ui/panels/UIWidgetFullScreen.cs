using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>A panel that fills the screen and keeps all input from what lies below it.</summary>
public abstract class UIWidgetFullScreen : UIWidget, IInputBlocker, IFocusScope
{
    public bool showing { get; private set; }

    /// <summary>The panel below this one.</summary>
    [Contract] public IInputBlocker? lastInputBlocker => Ui.Holders.Below<IInputBlocker>(this);

    public virtual float TransitionTime => 0.1f;

    public virtual Vector3 HideScale => new(0.95f, 0.95f, 1);

    public virtual string Label_SE_Show => "SE_DECK_WINDOW_OPEN";

    public virtual string Label_SE_Hide => "SE_MENU_CANCEL";

    public virtual bool DestroyOnHide => true;

    public virtual Control? DefaultSelectable => defaultSelectable;

    bool IInputHolder.TakesInput => NeedResponse();

    public virtual void Show()
    {
        if (showing) return;
        showing = true;
        ShowEvent();
        KillTransitionTweens();
        if (CG is { } group)
        {
            (group.Opacity, group.CatchesPointer) = (0, true);
            group.FadeTo(1, TransitionTime).OnRealTime();
        }
        Rect!.Scale = HideScale;
        Rect.ScaleTo(Vector3.One, TransitionTime).Eased(Ease.OutQuart).OnRealTime().OnComplete(AfterShowEvent);
    }

    public virtual void Hide()
    {
        if (!showing) return;
        showing = false;
        HideEvent();
        KillTransitionTweens();
        CG?.FadeTo(0, TransitionTime).OnRealTime();
        Rect!.ScaleTo(HideScale, TransitionTime).Eased(Ease.InCubic).OnRealTime().OnComplete(() =>
        {
            if (CG is { } group) group.CatchesPointer = false;
            AfterHideEvent();
        });
    }

    public virtual bool NeedResponse() => showing && Ui.Holders.Top == this && !UserInput.InputFieldActivating;

    public virtual void ShowEvent()
    {
        Sounds.PlaySE(Label_SE_Show);
        Ui.Holders.Open(this);
    }

    public virtual void AfterShowEvent() => Select(false);

    public virtual void HideEvent() => Sounds.PlaySE(Label_SE_Hide);

    public virtual void AfterHideEvent()
    {
        var hadInput = Ui.Holders.Top == this;
        Ui.Holders.Close(this);
        if (hadInput) Ui.Holders.Select();
        if (DestroyOnHide) Node.Destroy();
    }

    public virtual void GoBack() => Hide();

    public override void Select(bool forced)
    {
        if ((forced || UserInput.NeedDefaultSelect()) && DefaultSelectable is { } control && control.Alive()) control.Select();
    }

    private void KillTransitionTweens()
    {
        TweenLifecycle.KillTarget(CG);
        TweenLifecycle.KillTarget(Rect);
    }
}
