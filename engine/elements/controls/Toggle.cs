using Corvane3.Engine.Events;
using Corvane3.Engine.Input;
using Corvane3.Engine.Scene;

namespace Corvane3.Engine.Elements;

/// <summary>Is on or off. In a group at most one is on.</summary>
public class Toggle : Control, IPointerClick, ISubmit
{
    private bool isOn;
    private ToggleGroup? group;
    private Graphic? mark;

    public bool IsOn
    {
        get => isOn;
        set => Set(value);
    }

    /// <summary>Seen only while the toggle is on.</summary>
    public Graphic? Mark
    {
        get => mark;
        set
        {
            mark = value;
            ShowMark();
        }
    }

    public ToggleGroup? Group
    {
        get => group;
        set
        {
            if (group == value) return;
            if (group.Alive()) group.Leave(this);
            group = value;
            if (IsActive) JoinGroup();
        }
    }

    /// <summary>Raised by every change, also by code.</summary>
    public Signal<bool> Changed { get; } = new();

    /// <summary>Sets <see cref="IsOn"/>, on request without raising an event. The only one that is on in its group may have to stay on.</summary>
    public void Set(bool on, bool tells = true)
    {
        if (isOn == on) return;
        if (!on && IsActive && group.Alive() && !group.MayTurnOff(this)) return;
        isOn = on;
        ShowMark();
        if (on && IsActive && group.Alive()) group.TurnOthersOff(this, tells);
        if (tells && IsActive) Changed.Raise(on);
    }

    public virtual void OnPointerClick(PointerEvent e)
    {
        if (e.Button == MouseButton.Left) Turn();
    }

    public virtual void OnSubmit(SelectionEvent e) => Turn();

    protected override void OnEnabled()
    {
        base.OnEnabled();
        ShowMark();
        JoinGroup();
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        if (group.Alive()) group.Leave(this);
    }

    private void Turn()
    {
        if (CanBeUsed) IsOn = !isOn;
    }

    private void JoinGroup()
    {
        if (group.Alive()) group.Join(this);
    }

    private void ShowMark()
    {
        if (mark.Alive()) mark.Enabled = isOn;
    }
}
