using Corvane3.Engine.Drawing;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Engine.Scene;
using Corvane3.Loop;
using LumoSystem.ElementSystem;

namespace Corvane3.UI;

/// <summary>The parts of a control by label. Any of them may be missing, and is then passed over.</summary>
public partial class SelectionButton
{
    public const string LABEL_CG_HOVER = "Hover";
    public const string LABEL_CG_SELECT_CURSOR_OFFSET = "SelectCursorOffset";
    public const string LABEL_RT_CORNER = "Corner";
    public const string LABEL_RT_ARROW = "Arrow";
    public const string LABEL_TXT_BUTTONTEXT = "ButtonText";
    public const string LABEL_IMG_ICON = "Icon";

    private ElementObjectManager? m_Manager;
    private CanvasGroup? m_Hover, m_SelectCursorOffset;
    private RectTransform? m_Corner, m_Arrow;
    private Label? m_ButtonText;
    private Picture? m_Icon;

    public ElementObjectManager? Manager => m_Manager ??= Node.Get<ElementObjectManager>();

    protected CanvasGroup? Hover => m_Hover ??= GetElement<CanvasGroup>(LABEL_CG_HOVER);

    protected CanvasGroup? SelectCursorOffset => m_SelectCursorOffset ??= GetElement<CanvasGroup>(LABEL_CG_SELECT_CURSOR_OFFSET);

    protected RectTransform? Corner => m_Corner ??= GetElement(LABEL_RT_CORNER)?.Rect;

    protected RectTransform? Arrow => m_Arrow ??= GetElement(LABEL_RT_ARROW)?.Rect;

    protected Label? ButtonText => m_ButtonText ??= GetElement<Label>(LABEL_TXT_BUTTONTEXT);

    protected Picture? Icon => m_Icon ??= GetElement<Picture>(LABEL_IMG_ICON);

    /// <summary>A part by label, or by a path of labels through parts with labels of their own.</summary>
    public virtual Node? GetElement(string label) => label.Contains('/') ? Manager?.GetNestedElement(label) : Manager?.GetElement(label);

    public virtual T? GetElement<T>(string label) where T : class => Manager?.GetElement<T>(label);

    public virtual void SetElementActive(string label, bool active)
    {
        if (GetElement(label) is { } part) part.Active = active;
    }

    public virtual void SetButtonText(string title)
    {
        if (ButtonText is { } text) text.Text = title;
    }

    public virtual string GetButtonText() => ButtonText?.Text ?? "";

    public virtual void SetButtonTextColor(Rgba color)
    {
        if (ButtonText is { } text) text.Tint = color;
    }

    [Contract] public virtual Rgba GetButtonTextColor() => ButtonText?.Tint ?? Rgba.White;

    [Contract] public virtual Sprite? GetIconSprite() => Icon?.Sprite;

    [Contract] public virtual void SetIconSprite(Sprite? sprite)
    {
        if (Icon is { } icon) icon.Sprite = sprite;
    }

    public virtual void ShowIcon(bool show)
    {
        if (Icon is { } icon) icon.Node.Active = show;
    }
}
