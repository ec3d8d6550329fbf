using System.Numerics;
using Corvane3.Engine.Elements;
using Corvane3.Engine.Layout;
using Corvane3.Loop;
using LumoSystem.UI;

namespace Corvane3.UI;

/// <summary>The look of a control that the user means: a cursor, a light, brackets that close in, an arrow that slides in.</summary>
public partial class SelectionButton
{
    private const float CornerWay = 16;
    private const float ArrowWay = 12;
    private protected readonly List<Loop.Tween> hoverOnTweens = [];
    private protected readonly List<Loop.Tween> hoverOffTweens = [];
    private ColorContainerGraphic[]? colorContainers;
    private ShortcutIcon[]? shortcutIcons;

    private ColorContainerGraphic[] ColorContainers => colorContainers ??= [.. Node.GetInChildren<ColorContainerGraphic>(inactive: true)];

    private ShortcutIcon[] ShortcutIcons => shortcutIcons ??= [.. Node.GetInChildren<ShortcutIcon>(inactive: true)];

    public virtual void HoverOn()
    {
        if (hoverd) return;
        hoverd = true;
        TweenLifecycle.KillAndClear(hoverOffTweens);
        Light(SelectCursorOffset, true);
        if (Corner is { } corner)
        {
            corner.OffsetMin = new Vector2(-CornerWay);
            corner.OffsetMax = new Vector2(CornerWay);
            hoverOnTweens.Add(corner.SizeTo(Vector2.Zero, 0.2).Eased(Ease.OutQuart));
        }
        Light(Hover, true);
        if (Arrow is { } arrow)
        {
            arrow.AnchoredPosition = new Vector2(-ArrowWay, 0);
            hoverOnTweens.Add(arrow.AnchoredTo(Vector2.Zero, 0.3).Eased(Ease.OutCubic));
        }
        CallHoverOnEvent();
    }

    /// <summary>Ends the look of a hovered button; if forced, only if it has that look.</summary>
    public virtual void HoverOff(bool forced = false)
    {
        if (forced && !hoverd) return;
        hoverd = false;
        TweenLifecycle.KillAndClear(hoverOnTweens);
        Light(SelectCursorOffset, false);
        Light(Hover, false);
        if (Arrow is { } arrow) hoverOffTweens.Add(arrow.AnchoredTo(Vector2.Zero, 0.3).Eased(Ease.OutCubic));
        CallHoverOffEvent();
    }

    public virtual void CallHoverOnEvent() => hoverEvent.onHoverOn.Raise(this);

    public virtual void CallHoverOffEvent() => hoverEvent.onHoverOff.Raise(this);

    /// <summary>Hands a state to everything in the control that has a color for each.</summary>
    public void SetColor(ColorContainer.SelectMode selectMode, ColorContainer.StatusMode statusMode, bool interactable)
    {
        foreach (var container in ColorContainers) container.SetColor(selectMode, statusMode, interactable);
    }

    public virtual void SetInteractable(bool active)
    {
        if (Selectable is { } control) control.Interactable = active;
        SetColor(SelectedMode, EnterOrNormal, active);
        foreach (var icon in ShortcutIcons) icon.Show = active;
    }

    /// <summary>Shows the button as one that was never touched.</summary>
    public virtual void ResetVisualState(bool clearEventSelection = false)
    {
        hovering = pressing = selected = false;
        if (clearEventSelection) LeaveSelection();
        HoverOff();
        SetColor(ColorContainer.SelectMode.Unselected, ColorContainer.StatusMode.Normal, IsInteractable);
    }

    /// <summary>Shows a light and lets its animation run, or takes it away.</summary>
    protected static void Light(CanvasGroup? light, bool shown)
    {
        if (light is null) return;
        light.Opacity = shown ? 1 : 0;
        if (light.Node.Get<TweenAnimation>() is not { } animation) return;
        if (shown) animation.Restart();
        else animation.Pause();
        if (!shown) light.Opacity = 0;
    }
}
