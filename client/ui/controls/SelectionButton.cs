using Corvane3.Engine.Elements;
using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using LumoSystem.UI;

namespace Corvane3.UI;

/// <summary>
/// Makes the control beside it one that mouse, finger, keys and pad reach alike: it shows that it is meant, sounds, leads on to
/// its neighbors, and is remembered by its screen or popup as the one where the user was.
/// </summary>
public partial class SelectionButton : Component, IFlat, INavigationOverride,
    IPointerEnter, IPointerExit, IPointerDown, IPointerUp, IPointerClick, ISubmit, ISelected, IDeselected, IMove
{
    private Control? m_Selectable;

    /// <summary>The place in the grid of its siblings. Below 0: its order among them.</summary>
    public int index { get; set; } = -1;

    /// <summary>The screen or popup remembers it.</summary>
    public bool SetToResponser { get; set; } = true;

    /// <summary>Keys and pad follow the neighbors that were named; else they go through the grid of siblings.</summary>
    public bool manuallySetNavigation { get; set; } = true;

    /// <summary>Where no neighbor was named, the nearest control on that side is one.</summary>
    public bool findsNeighbors { get; set; }

    public string SoundLabelClick { get; set; } = "";
    public string SoundLabelClickInactive { get; set; } = "";
    public string SoundLabelPointerEnter { get; set; } = "";

    /// <summary>Played when keys or pad come here.</summary>
    public string SoundLabelSelectedGamePad { get; set; } = "";

    public bool selectedWhenHover { get; set; }
    public bool pointerExitThenDeselect { get; set; } = true;

    public SelectionButtonNavigationEvent navigationEvent { get; set; } = new();
    public SelectionButtonHoverEvent hoverEvent { get; set; } = new();
    public SelectionButtonSelectEvent selectEvent { get; set; } = new();
    public SelectionButtonClickEvent clickEvent { get; set; } = new();

    /// <summary>The pointer is over it.</summary>
    public bool hovering { get; protected set; }

    public bool pressing { get; protected set; }

    /// <summary>It looks as if the user meant it.</summary>
    public bool hoverd { get; protected set; }

    public bool selected { get; protected set; }

    /// <summary>The engine's control on the same node.</summary>
    public Control? Selectable => m_Selectable ??= Node.Get<Control>();

    protected bool IsInteractable => Selectable is not { Interactable: false };

    protected ColorContainer.SelectMode SelectedMode => selected ? ColorContainer.SelectMode.Selected : ColorContainer.SelectMode.Unselected;

    protected ColorContainer.StatusMode EnterOrNormal => hovering ? ColorContainer.StatusMode.Enter : ColorContainer.StatusMode.Normal;

    public void OnPointerEnter(PointerEvent e)
    {
        hovering = true;
        OnEnter();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        hovering = pressing = false;
        OnExit();
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (e.Button != MouseButton.Left) return;
        pressing = true;
        OnDown();
    }

    public void OnPointerUp(PointerEvent e)
    {
        if (e.Button != MouseButton.Left) return;
        pressing = false;
        OnUp();
    }

    public void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) OnClick();
        else if (e.Button == MouseButton.Middle) clickEvent.onMiddleClick.Raise(this);
        else if (e.Button == MouseButton.Right) clickEvent.onRightClick.Raise(this);
    }

    public void OnSubmit(SelectionEvent e) => OnSubmit();

    public void OnSelected(SelectionEvent e)
    {
        selected = true;
        if (e.Cause == SelectionCause.Pointer && hovering) return; // the click that follows does the rest
        OnSelect(e.Cause == SelectionCause.Move || UserInput.NextSelectionIsAxis);
        UserInput.NextSelectionIsAxis = false;
    }

    public void OnDeselected(SelectionEvent e)
    {
        selected = false;
        OnDeselect();
    }

    public void OnMove(MoveEvent e) => OnNavigation(e.Direction);

    public virtual void OnClick()
    {
        PlayClick();
        RememberThis();
        clickEvent.onLeftClick.Raise(this);
    }

    public virtual void OnSubmit() => PlayClick();

    public virtual void OnEnter()
    {
        HoverOn();
        Sounds.PlaySE(SoundLabelPointerEnter);
        SetColor(SelectedMode, ColorContainer.StatusMode.Enter, IsInteractable);
        if (selectedWhenHover && UserInput.IsPointerMoving && !UserInput.InputFieldActivating) Selectable?.Select();
    }

    /// <summary>
    /// Called when the pointer leaves. A button that slides away under a resting pointer keeps the selection, for keys and pad. When those take over, it also
    /// keeps its look: the pointer that rests on it has not moved, but counts no longer.
    /// </summary>
    public virtual void OnExit()
    {
        if (Program.Current is not null && !Program.Running) return;
        if (pointerExitThenDeselect && UserInput.IsPointerMoving && !UserInput.IsCursorLocked) LeaveSelection();
        if (!selected || !UserInput.NeedDefaultSelect()) HoverOff();
        SetColor(SelectedMode, ColorContainer.StatusMode.Normal, IsInteractable);
    }

    public virtual void OnDown() => SetColor(SelectedMode, ColorContainer.StatusMode.Down, IsInteractable);

    public virtual void OnUp() => SetColor(SelectedMode, EnterOrNormal, IsInteractable);

    public virtual void OnSelect(bool playSE)
    {
        HoverOn();
        selectEvent.onSelect.Raise(this);
        if (playSE) Sounds.PlaySE(SoundLabelSelectedGamePad);
        RememberThis();
        SetColor(ColorContainer.SelectMode.Selected, EnterOrNormal, IsInteractable);
    }

    public virtual void OnDeselect()
    {
        HoverOff();
        selectEvent.onDeselect.Raise(this);
        SetColor(ColorContainer.SelectMode.Unselected, EnterOrNormal, IsInteractable);
    }

    protected override void OnCreated()
    {
        SetColor(ColorContainer.SelectMode.Unselected, ColorContainer.StatusMode.Normal, IsInteractable);
        HoverOff(forced: true);
    }

    protected override void OnDisabled()
    {
        TweenLifecycle.KillAndClear(hoverOnTweens);
        TweenLifecycle.KillAndClear(hoverOffTweens);
        SetColor(ColorContainer.SelectMode.Unselected, ColorContainer.StatusMode.Normal, IsInteractable);
    }

    protected override void OnDestroyed()
    {
        TweenLifecycle.KillAndClear(hoverOnTweens);
        TweenLifecycle.KillAndClear(hoverOffTweens);
        TweenLifecycle.KillFor(Node);
    }

    protected void PlayClick() => Sounds.PlaySE(IsInteractable ? SoundLabelClick : SoundLabelClickInactive);

    /// <summary>Lets the popup on top, or else the screen, return to this control.</summary>
    protected void RememberThis()
    {
        if (!SetToResponser || Program.Current is not { } program) return;
        if (program.ui_.currentPopupB is { } popup) popup.lastSelectable = Selectable;
        else if (program.ui_.Holders.Top is { } panel && Node.IsInside(panel.Node)) return; // it goes with its panel
        else if ((Node.GetInParents<Servant>() ?? program.currentServant) is { } servant) servant.lastSelectable = Selectable;
    }

    private void LeaveSelection()
    {
        if (Node.Tree?.Events.Focus is { } focus && focus.Selected == Node) focus.Select(null);
    }
}
