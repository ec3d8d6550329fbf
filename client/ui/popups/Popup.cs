using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.UI.Popup;

/// <summary>A dialog that slides up from the bottom of the screen. Popups stack: the top one has the input until it closes.</summary>
public abstract class Popup : Component, IFlat, IInputHolder, IFocusScope
{
    private const float HiddenHeight = -1080;
    private const float CloseButtonAlpha = 0.8f;
    private ElementObjectManager? m_Manager;
    private double openedAt;

    /// <summary>The control that was last selected by keys or pad, or the initial one.</summary>
    public Control? lastSelectable { get; set; }

    /// <summary>The texts, the title first.</summary>
    [NotCopied]
    public List<string> args { get; set; } = [];

    public float transitionTime { get; set; } = 0.2f;

    /// <summary>Runs after the popup has closed, for any reason.</summary>
    public Action? quitAction { get; set; }

    /// <summary>True while it slides in or out; input is ignored meanwhile.</summary>
    public bool inTransition { get; private set; } = true;

    /// <summary>Whether Back, or a click beside it, closes it. To be set before it is shown.</summary>
    public bool cancelCallHide { get; set; } = true;

    /// <summary>The popup below this one.</summary>
    [Contract] public Popup? lastPopup => Ui.Holders.Below(this);

    public ElementObjectManager? Manager => m_Manager ??= Node.Get<ElementObjectManager>();

    bool IInputHolder.TakesInput => NeedResponseInput();

    protected static UIManager Ui => Program.instance.ui_;

    protected bool IsClosing { get; private set; }

    /// <summary>The second click of the double click that has opened it may still come.</summary>
    protected bool IsNew => Frame.Clock.RealTime - openedAt < UserInput.DoubleClickSeconds;

    /// <summary>The brass button. Enter presses it while keys have not chosen another.</summary>
    protected virtual Button? DefaultButton => Manager!.GetElement<Button>("DecideButton");

    private RectTransform Content => Manager!.GetElement("Content")!.Rect!;

    private CanvasGroup? CloseLight => Manager!.GetElement<CanvasGroup>("CloseButton");

    public virtual void Initialize()
    {
        if (Manager!.GetElement<Button>("CloseButton") is { } close)
        {
            close.Clicked.Add(_ =>
            {
                if (!IsNew) Answer(Hide);
            });
            close.Interactable &= cancelCallHide;
        }
        if (CloseLight is { } light) light.Opacity = 0;
        Content.AnchoredPosition = new Vector2(0, HiddenHeight);
        UIManager.Translate(Node);
        SetButtonsLayout();
        Ui.Holders.Open(this);
        InitializeSelections();
    }

    public virtual void InitializeSelections()
    {
        if (args.Count > 0) SetText("TitleText", args[0]);
    }

    public virtual void Show()
    {
        Initialize();
        openedAt = Frame.Clock.RealTime;
        KillTransitionTweens();
        Content.AnchoredYTo(0, transitionTime).Eased(Ease.OutCubic).OnRealTime().OnComplete(() =>
        {
            inTransition = false;
            Arrive();
        });
        CloseLight?.FadeTo(CloseButtonAlpha, transitionTime).OnRealTime();
    }

    public virtual void Hide()
    {
        if (IsClosing) return;
        IsClosing = inTransition = true;
        KillTransitionTweens();
        CloseLight?.FadeTo(0, transitionTime).OnRealTime();
        Content.AnchoredYTo(HiddenHeight, transitionTime).Eased(Ease.InCubic).OnRealTime().OnComplete(Leave);
    }

    public virtual void OnDecide() => Hide();

    public virtual void OnCancel() => Hide();

    /// <summary>Binds the confirm and cancel buttons, and orders them as the user's settings say.</summary>
    public virtual void SetButtonsLayout()
    {
        var (cancel, decide) = (Manager!.GetElement<Button>("CancelButton"), Manager.GetElement<Button>("DecideButton"));
        cancel?.Clicked.Add(_ => Answer(OnCancel));
        decide?.Clicked.Add(_ => Answer(OnDecide));
        if (cancel is not null && decide is not null && Config.Get(ClientOptions.Confirm)) decide.Node.Order = cancel.Node.Order;
    }

    /// <summary>Selects the remembered control, or else the first usable one.</summary>
    public virtual void SelectLastSelected()
    {
        if (lastSelectable is not { IsActive: true })
            lastSelectable = Content.Node.GetInChildren<Control>()
                .FirstOrDefault(control => control.CanBeUsed && control.Navigation.Mode != NavigationMode.None);
        lastSelectable?.Select();
    }

    public virtual bool NeedResponseInput() => !inTransition && Ui.Holders.Top == this && !UserInput.InputFieldActivating;

    public void GoBack()
    {
        if (!cancelCallHide) return;
        Sounds.PlaySE("SE_MENU_CANCEL");
        Hide();
    }

    public void Select(bool forced)
    {
        if (forced || UserInput.NeedDefaultSelect() && !Ui.Holders.HasOpenLine) SelectLastSelected();
    }

    /// <summary>It is in place and takes input.</summary>
    protected virtual void Arrive() => Select(forced: false);

    protected override void OnEnabled() => UserInput.OnMouseCursorHide += SelectWhenUsed;

    protected override void OnDisabled() => UserInput.OnMouseCursorHide -= SelectWhenUsed;

    protected override void OnFrame()
    {
        if (!NeedResponseInput() || !UserInput.WasSubmitPressed || Node.Tree!.Events.Focus.Selected?.IsInside(Node) == true) return;
        if (DefaultButton is { CanBeUsed: true } button) button.Press();
    }

    protected override void OnDestroyed() => TweenLifecycle.KillFor(Node);

    /// <summary>Runs the action if the popup is in place: the second click of a double click must not meet it, and only the first answer counts.</summary>
    protected void Answer(Action answer)
    {
        if (!inTransition) answer();
    }

    protected void SetText(string label, string text)
    {
        if (Manager!.GetElement<Label>(label) is { } found) found.Text = text;
    }

    private void SelectWhenUsed()
    {
        if (NeedResponseInput()) SelectLastSelected();
    }

    private void Leave()
    {
        Node.Destroy();
        var hadInput = Ui.Holders.Top == this;
        Ui.Holders.Close(this);
        quitAction?.Invoke();
        if (hadInput) Ui.Holders.Select();
    }

    private void KillTransitionTweens()
    {
        TweenLifecycle.KillTarget(Content);
        TweenLifecycle.KillTarget(CloseLight);
    }
}
