using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.UI;

/// <summary>
/// A dialog of the older family, as duels use them: its window rises to a given height over a darkened screen, and the way
/// back of the screen below it leads out of the popup.
/// </summary>
public abstract class PopupBase : Component, IFlat, IInputHolder, IFocusScope
{
    private const float ScreenFoot = -540;
    private Servant? screen;
    private Action? wayOut;
    private float hideY;
    private double openedAt;

    public Graphic? shadow { get; set; }
    public RectTransform? window { get; set; }
    public Label? title { get; set; }
    public float transitionTime { get; set; } = 0.3f;
    public Button? btnConfirm { get; set; }
    public Button? btnCancel { get; set; }

    /// <summary>How far the two buttons stand from the middle.</summary>
    public float buttomOffest { get; set; } = 180;

    public float maxUIScale { get; set; } = 1.5f;

    /// <summary>Where the window stands when it is shown.</summary>
    public float showY { get; set; }

    /// <summary>The window's height, which has to fit below the screen.</summary>
    public float height { get; set; } = 195;

    public Control? defaultSelect { get; set; }

    /// <summary>The texts, the title first.</summary>
    [NotCopied]
    public List<string> selections { get; set; } = [];

    /// <summary>Runs when the popup has gone.</summary>
    public Action? whenQuitDo { get; set; }

    /// <summary>The popup of this family below this one.</summary>
    public PopupBase? lastPopup => Ui.Holders.Below(this);

    /// <summary>It slides away, and takes no more answers.</summary>
    public bool IsClosing { get; private set; }

    bool IInputHolder.TakesInput => !IsClosing && Ui.Holders.Top == this && !UserInput.InputFieldActivating;

    protected static UIManager Ui => Program.instance.ui_;

    /// <summary>The second click of the double click that has opened it may still come.</summary>
    protected bool IsNew => Frame.Clock.RealTime - openedAt < UserInput.DoubleClickSeconds;

    protected virtual float ShadowAlpha => 0.8f;

    /// <summary>What the way back of the screen below does while the popup is open.</summary>
    protected virtual Action WayOut => Hide;

    public virtual void Initialize()
    {
        if (shadow.Alive()) shadow.Tint = Rgba.Clear;
        var scale = Config.GetUIScale(maxUIScale);
        hideY = ScreenFoot - scale * height;
        if (window.Alive())
        {
            window.Scale = new Vector3(scale);
            window.AnchoredPosition = new Vector2(0, hideY);
        }
        UIManager.Translate(Node);
        if (btnConfirm.Alive() && btnCancel.Alive() && !Config.Get(ClientOptions.Confirm))
        {
            var y = btnConfirm.Rect!.AnchoredPosition.Y;
            btnConfirm.Rect.AnchoredPosition = new Vector2(buttomOffest, y);
            btnCancel.Rect!.AnchoredPosition = new Vector2(-buttomOffest, y);
        }
        btnConfirm?.Clicked.Add(_ => Answer(OnConfirm));
        btnCancel?.Clicked.Add(_ => Answer(OnCancel));
        TakeInput();
        InitializeSelections();
    }

    public virtual void InitializeSelections()
    {
        if (title.Alive() && selections.Count > 0) title.Text = selections[0];
    }

    public virtual void Show()
    {
        Initialize();
        openedAt = Frame.Clock.RealTime;
        Slide(showY, TakeWayBack);
        if (shadow.Alive())
        {
            shadow.CatchesPointer = true;
            shadow.FadeTo(ShadowAlpha, transitionTime).OnRealTime();
        }
        if (defaultSelect.Alive() && Ui.Holders.Top == this && !Ui.Holders.HasOpenLine) defaultSelect.Select();
    }

    public virtual void Hide()
    {
        if (IsClosing) return;
        IsClosing = true;
        if (shadow.Alive())
        {
            TweenLifecycle.KillTarget(shadow);
            shadow.FadeTo(0, transitionTime).OnRealTime();
        }
        Slide(hideY, Leave);
    }

    public virtual void OnConfirm() => Sounds.PlaySE("SE_MENU_DECIDE");

    public virtual void OnCancel() => Sounds.PlaySE("SE_MENU_CANCEL");

    public virtual void GoBack()
    {
        Sounds.PlaySE("SE_MENU_CANCEL");
        Hide();
    }

    public void Select(bool forced)
    {
        if ((forced || UserInput.NeedDefaultSelect()) && defaultSelect.Alive()) defaultSelect.Select();
    }

    protected virtual void TakeInput() => Ui.Holders.Open(this);

    protected override void OnDestroyed() => TweenLifecycle.KillFor(Node);

    /// <summary>
    /// Runs the answer, unless the popup closes already: only the first answer counts. While it rises nobody has read it, and a key was meant for the table.
    /// </summary>
    protected void Answer(Action answer)
    {
        if (!IsClosing && Frame.Clock.RealTime - openedAt >= transitionTime) answer();
    }

    /// <summary>Takes over Back, so that it closes the popup before it leaves the screen.</summary>
    protected void TakeWayBack()
    {
        screen = Program.instance.currentServant;
        if (screen is null || IsClosing) return;
        screen.returnAction = wayOut = WayOut;
    }

    private void Slide(float y, Action end)
    {
        TweenLifecycle.KillTarget(window);
        if (window.Alive()) window.AnchoredTo(new Vector2(0, y), transitionTime).OnRealTime().OnComplete(end);
        else end();
    }

    private void Leave()
    {
        Node.Destroy();
        var below = lastPopup;
        Ui.Holders.Close(this);
        if (screen.Alive() && screen.returnAction == wayOut) screen.returnAction = null;
        if (below is not null) below.TakeWayBack();
        else if (Ui.Holders.Top is null) Ui.Holders.Select();
        whenQuitDo?.Invoke();
    }
}
