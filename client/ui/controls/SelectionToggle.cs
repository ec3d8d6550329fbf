namespace Corvane3.UI;

/// <summary>A control that is on or off, alone or as one of several under the same parent.</summary>
public partial class SelectionToggle : SelectionButton
{
    public string SoundLabelClickOn { get; set; } = "";
    public string SoundLabelClickOff { get; set; } = "";

    public SelectionToggleEvent toggleEvent { get; set; } = new();
    public SelectionSubmitEvent submitEvent { get; set; } = new();

    public bool isOn { get; set; }

    /// <summary>If true, turning it on turns its siblings off.</summary>
    public bool exclusiveToggle { get; set; }

    /// <summary>The siblings tell when they are turned off that way.</summary>
    public bool exclusiveCallOffEvent { get; set; } = true;

    /// <summary>A press can turn it off.</summary>
    public bool canToggleOffSelf { get; set; } = true;

    /// <summary>If true, selecting it turns it on.</summary>
    public bool toggleWhenSelected { get; set; }

    public override void OnClick()
    {
        RememberThis();
        Press();
    }

    public override void OnSubmit() => Press();

    public override void OnSelect(bool playSE)
    {
        base.OnSelect(playSE);
        if (toggleWhenSelected) SetToggleOn();
    }

    public virtual void SetToggleOn(bool callEvent = true)
    {
        ToggleOn();
        isOn = true;
        if (exclusiveToggle) TurnSiblingsOff();
        if (callEvent) CallToggleOnEvent();
    }

    public virtual void SetToggleOff(bool callEvent = true)
    {
        isOn = false;
        ToggleOff();
        if (callEvent) CallToggleOffEvent();
    }

    /// <summary>Shows a state without raising this toggle's events.</summary>
    public void SetQuietly(bool on)
    {
        if (on) SetToggleOn(callEvent: false);
        else SetToggleOff(callEvent: false);
    }

    public virtual void SwitchToggle()
    {
        Sounds.PlaySE(isOn ? SoundLabelClickOff : SoundLabelClickOn);
        if (isOn) SetToggleOff();
        else SetToggleOn();
    }

    public virtual void CallToggleOnEvent() => toggleEvent.onToggleOn.Raise(this);

    public virtual void CallToggleOffEvent() => toggleEvent.onToggleOff.Raise(this);

    public virtual void CallSubmitEvent() => submitEvent.onSubmit.Raise(this);

    public virtual void SetToggleOnEvent(Action call) => toggleEvent.onToggleOn.Add(_ => call());

    public virtual void SetToggleOffEvent(Action call) => toggleEvent.onToggleOff.Add(_ => call());

    [Contract] public virtual void SetSubmitEvent(Action call) => submitEvent.onSubmit.Add(_ => call());

    private void Press()
    {
        if (!IsInteractable)
        {
            PlayClick();
            return;
        }
        if (canToggleOffSelf)
        {
            SwitchToggle();
            return;
        }
        PlayClick();
        if (isOn) CallSubmitEvent();
        else SetToggleOn();
    }

    private void TurnSiblingsOff()
    {
        foreach (var sibling in Node.Parent?.Children.ToArray() ?? [])
            if (sibling.Get<SelectionToggle>() is { } other && other != this) other.SetToggleOff(exclusiveCallOffEvent);
    }
}
