using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>A panel over a screen, with its parts by label.</summary>
public abstract class UIWidget : Component, IFlat
{
    public const string LABEL_RT_ROOT = "Root";
    public const string LABEL_RT_WINDOW = "Window";
    public const string LABEL_CG_BG = "BG";
    public const string LABEL_CG_BUTTONGROUP = "ButtonGroup";

    private ElementObjectManager? m_Manager;
    private CanvasGroup? m_CG, m_RootCG, m_WindowCG, m_BG, m_ButtonGroup;
    private RectTransform? m_Root, m_Window;

    /// <summary>Where keys and pad begin.</summary>
    public Control? defaultSelectable { get; set; }

    public bool needTranslate { get; set; } = true;

    public bool responseInput { get; private set; }

    public ElementObjectManager? manager => m_Manager ??= Node.Get<ElementObjectManager>();

    public virtual CanvasGroup? CG => m_CG ??= Node.Get<CanvasGroup>();

    [Contract] public RectTransform? Root => m_Root ??= manager?.GetElement(LABEL_RT_ROOT)?.Rect;

    [Contract] public CanvasGroup? RootCG => m_RootCG ??= manager?.GetElement<CanvasGroup>(LABEL_RT_ROOT);

    public RectTransform? Window => m_Window ??= manager?.GetElement(LABEL_RT_WINDOW)?.Rect;

    [Contract] public CanvasGroup? WindowCG => m_WindowCG ??= manager?.GetElement<CanvasGroup>(LABEL_RT_WINDOW);

    public CanvasGroup? BG => m_BG ??= manager?.GetElement<CanvasGroup>(LABEL_CG_BG);

    [Contract] public CanvasGroup? ButtonGroup => m_ButtonGroup ??= manager?.GetElement<CanvasGroup>(LABEL_CG_BUTTONGROUP);

    protected static UIManager Ui => Program.instance.ui_;

    [Contract] public void SetResponse(bool response) => responseInput = response;

    /// <summary>Selects the widget. Unless forced, it does so only while keys or pad are in use.</summary>
    public virtual void Select(bool forced)
    {
        if ((forced || UserInput.NeedDefaultSelect()) && defaultSelectable.Alive()) defaultSelectable.Select();
    }

    protected override void OnCreated()
    {
        if (needTranslate) UIManager.Translate(Node);
    }

    protected override void OnDestroyed() => TweenLifecycle.KillFor(Node);
}
