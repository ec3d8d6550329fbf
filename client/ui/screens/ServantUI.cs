using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>
/// The view of a screen. One with a left and a right part pushes them in from the sides; any other swings in as a whole,
/// to one side when it is covered by a deeper screen, to the other when it is the deeper one.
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

    /// <summary>Where keys and pad begin.</summary>
    public Control? defaultSelectable { get; set; }

    [NotCopied]
    public Servant? parentServant { get; private set; }

    public ElementObjectManager? Manager => m_Manager ??= Node.Get<ElementObjectManager>();

    public RectTransform? Root => m_Root ??= Manager?.GetElement(LABEL_RT_ROOT)?.Rect;

    public Label? Title => m_Title ??= Manager?.GetElement<Label>(LABEL_TXT_TITLE);

    public RectTransform? LeftPart => m_LeftPart ??= Manager?.GetElement(LABEL_RT_LEFTPART)?.Rect;

    public RectTransform? RightPart => m_RightPart ??= Manager?.GetElement(LABEL_RT_RIGHTPART)?.Rect;

    public virtual CanvasGroup? CG => m_CG ??= Root?.Node.Get<CanvasGroup>();

    /// <summary>Whether the view can be looked at. One that has to start something first says so later.</summary>
    public virtual bool IsPageReady => true;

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

    /// <summary>The other layout holds from now on: lists have rows of another height. Hidden views hear of it too.</summary>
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
