using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>
/// The view of a screen. If it has a left and a right part, they slide in from the sides; otherwise the whole view swings in, from a side
/// that depends on which of the two screens is deeper.
/// </summary>
public partial class ServantUI : Component, IFlat
{
    public const string LABEL_RT_ROOT = "Root";
    public const string LABEL_TXT_TITLE = "TextTitle";
    public const string LABEL_RT_LEFTPART = "LeftPart";
    public const string LABEL_RT_RIGHTPART = "RightPart";

    private ElementObjectManager? m_Manager;
    private RectTransform? m_Root, m_LeftPart, m_RightPart;
    private CanvasGroup? m_CG;
    private Label? m_Title;

    /// <summary>The control that keys and pad select first.</summary>
    public Control? defaultSelectable { get; set; }

    /// <summary>The golden button for the next step, where the view has one. Enter presses it as long as nothing is selected.</summary>
    public virtual Control? MainControl => null;

    [NotCopied]
    public Servant? parentServant { get; private set; }

    public ElementObjectManager? Manager => m_Manager ??= Node.Get<ElementObjectManager>();

    public RectTransform? Root => m_Root ??= Manager?.GetElement(LABEL_RT_ROOT)?.Rect;

    public Label? Title => m_Title ??= Manager?.GetElement<Label>(LABEL_TXT_TITLE);

    public RectTransform? LeftPart => m_LeftPart ??= Manager?.GetElement(LABEL_RT_LEFTPART)?.Rect;

    public RectTransform? RightPart => m_RightPart ??= Manager?.GetElement(LABEL_RT_RIGHTPART)?.Rect;

    public virtual CanvasGroup? CG => m_CG ??= Root?.Node.Get<CanvasGroup>();

    /// <summary>Whether the view is ready to be shown. False while a script page is still mounting.</summary>
    public virtual bool IsPageReady => true;

    /// <summary>Whether something that the view shows is still being loaded or painted. Flows wait for it before a shot.</summary>
    public virtual bool IsLoadingPictures => false;

    /// <summary>Whether a dialog of its own lies over the view.</summary>
    public virtual bool HasDialog => false;

    public bool HaveTwoParts() => LeftPart is not null && RightPart is not null;

    public T? GetServant<T>() where T : Servant => parentServant as T;

    public virtual void Initialize(Servant servant)
    {
        parentServant = servant;
        UIManager.Translate(Node);
    }

    public virtual void OnBack() => Program.instance.ExitCurrentServant();

    public virtual void SelectDefaultSelectable()
    {
        if (defaultSelectable.Alive()) defaultSelectable.Select();
    }

    /// <summary>Called on a switch between the desktop and mobile layouts, on hidden views too.</summary>
    public virtual void LayoutEvent()
    {
    }

    public virtual void ShowEvent()
    {
    }

    public virtual void AfterShowEvent()
    {
    }

    public virtual void HideEvent()
    {
    }

    public virtual void AfterHideEvent()
    {
    }

    protected override void OnDestroyed() => KillTransitionTweens();
}
