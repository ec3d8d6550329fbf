using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;
using Corvane3.Loop;

namespace Corvane3.Engine.Elements;

/// <summary>Something the user can select and use. It shows its state and leads keys and pad on to its neighbors.</summary>
public abstract class Control : Component, IFlat,
    IPointerEnter, IPointerExit, IPointerDown, IPointerUp, ISelected, IDeselected, IMove
{
    private bool interactable = true;
    private bool isPressed;
    private ControlState shown;
    private ControlLook look = ControlLook.Colors;
    private Tween? fade;

    public bool Interactable
    {
        get => interactable;
        set
        {
            if (interactable == value) return;
            interactable = value;
            RefreshState();
            if (!value) Deselect();
        }
    }

    public Navigation Navigation { get; set; } = new();

    public ControlLook Look
    {
        get => look;
        set
        {
            look = value;
            if (IsActive) Show(atOnce: true);
        }
    }

    public ControlColors Colors { get; set; } = new();

    public ControlSprites Sprites { get; set; } = new();

    /// <summary>The graphic that shows the state. Null for the first one of the node.</summary>
    public Graphic? Target { get; set; }

    /// <summary>True if the control is shown and neither itself nor any group above it is locked.</summary>
    public bool CanBeUsed => IsActive && interactable && CanvasGroup.Allow(Node);

    public bool IsHovered { get; private set; }

    public bool IsSelected => Events?.Focus.Selected == Node;

    public ControlState State =>
        !CanBeUsed ? ControlState.Disabled
        : isPressed ? ControlState.Pressed
        : IsSelected ? ControlState.Selected
        : IsHovered ? ControlState.Highlighted
        : ControlState.Normal;

    protected InterfaceEvents? Events => Node.Tree?.Events;

    public void Select(SelectionCause cause = SelectionCause.Code) => Events?.Focus.Select(Node, cause);

    /// <summary>The control on one side, as its navigation says.</summary>
    public Control? Neighbor(MoveDirection direction)
    {
        var named = Navigation.Named(direction) is { } one && one.Alive() ? one : null;
        if (Navigation.Mode == NavigationMode.Explicit || (Navigation.Mode == NavigationMode.Automatic && named is { CanBeUsed: true })) return named;
        return Navigation.Searches(direction) && Events is { } events ? NeighborSearch.Find(this, direction, events.Controls) : null;
    }

    public virtual void OnPointerEnter(PointerEvent e)
    {
        IsHovered = true;
        RefreshState();
    }

    public virtual void OnPointerExit(PointerEvent e)
    {
        IsHovered = false;
        RefreshState();
    }

    public virtual void OnPointerDown(PointerEvent e)
    {
        if (e.Button != MouseButton.Left) return;
        if (CanBeUsed && Navigation.Mode != NavigationMode.None) Select(SelectionCause.Pointer);
        isPressed = true;
        RefreshState();
    }

    public virtual void OnPointerUp(PointerEvent e)
    {
        if (e.Button != MouseButton.Left) return;
        isPressed = false;
        RefreshState();
    }

    public virtual void OnSelected(SelectionEvent e) => RefreshState();

    public virtual void OnDeselected(SelectionEvent e) => RefreshState();

    public virtual void OnMove(MoveEvent e)
    {
        if (Node.Get<INavigationOverride>() is null) MoveOn(e.Direction);
    }

    /// <summary>Selects the neighbor on one side, or where its group is entered. False when there is none.</summary>
    public bool MoveOn(MoveDirection direction)
    {
        if (Neighbor(direction) is not { IsActive: true } next) return false;
        next = next.Node.Get<IEntrance>()?.EntranceFrom(this) ?? next;
        Events!.Focus.Select(next.Node, SelectionCause.Move, direction);
        return true;
    }

    protected override void OnEnabled()
    {
        Events!.ShownControls.Add(this);
        shown = State;
        Show(atOnce: true);
    }

    protected override void OnDisabled()
    {
        Events?.ShownControls.Remove(this);
        IsHovered = isPressed = false;
        Deselect();
    }

    /// <summary>Shows the state that the control is in by now.</summary>
    protected internal void RefreshState()
    {
        if (!IsActive || State == shown) return;
        shown = State;
        Show(atOnce: false);
    }

    private void Deselect()
    {
        if (IsSelected) Events!.Focus.Select(null);
    }

    private void Show(bool atOnce)
    {
        var target = Target.Alive() ? Target : Node.Get<Graphic>();
        fade?.Kill();
        if (look == ControlLook.Animation) Node.Get<IControlAnimation>()?.Show(shown);
        if (target is null) return;
        if (target is Picture picture) picture.StateSprite = look == ControlLook.Sprites ? Sprites.Of(shown) : null;
        var color = look == ControlLook.Colors ? Colors.Of(shown) : Rgba.White;
        if (atOnce || Colors.FadeSeconds <= 0 || look != ControlLook.Colors) target.StateTint = color;
        else fade = target.StateTintTo(color, Colors.FadeSeconds);
    }
}
