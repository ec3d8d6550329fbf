using Corvane3.Engine.Scene;
using Corvane3.Loop;
using Corvane3;

namespace LumoSystem.UI;

/// <summary>
/// Knows the color of one part of a control in each of the control's states: layers for selection, pointer and lock, each
/// multiplied with what lies below it or put in its place.
/// </summary>
public partial class ColorContainer : Component
{
    public Rgba baseColor { get; set; } = Rgba.White;
    [Contract] public bool inheritParentColorSetting { get; set; }

    public Rgba colorUnselected { get; set; } = Rgba.White;
    public Rgba colorSelected { get; set; } = Rgba.White;
    public Rgba colorButtonDown { get; set; } = Rgba.White;
    public Rgba colorButtonEnter { get; set; } = Rgba.White;
    public Rgba colorButtonInactive { get; set; } = Rgba.White;

    [Contract] public string? colorLabelUnselected { get; set; }
    [Contract] public string? colorLabelSelected { get; set; }
    [Contract] public string? colorLabelButtonDown { get; set; }
    [Contract] public string? colorLabelButtonEnter { get; set; }
    [Contract] public string? colorLabelButtonInactive { get; set; }

    public int index { get; set; }

    public ColorMode colorModeUnselected { get; set; }
    public ColorMode colorModeSelected { get; set; }
    public ColorMode colorModeButtonDown { get; set; }
    public ColorMode colorModeButtonEnter { get; set; }
    public ColorMode colorModeButtonInactive { get; set; }

    public float intensityUnselected { get; set; } = 1;
    public float intensitySelected { get; set; } = 1;
    public float intensityButtonDown { get; set; } = 1;
    public float intensityButtonEnter { get; set; } = 1;
    public float intensityButtonInactive { get; set; } = 1;

    [Contract] public SelectMode currentSelectMode { get; set; }
    [Contract] public StatusMode currentStatusMode { get; set; }
    [Contract] public bool currentIsActive { get; set; }

    public Rgba GetColorUnselected() => baseColor * colorUnselected * intensityUnselected;

    public Rgba GetColorSelected() => baseColor * colorSelected * intensitySelected;

    public Rgba GetColorButtonDown() => baseColor * colorButtonDown * intensityButtonDown;

    public Rgba GetColorButtonEnter() => baseColor * colorButtonEnter * intensityButtonEnter;

    public Rgba GetColorButtonInactive() => baseColor * colorButtonInactive * intensityButtonInactive;

    /// <summary>Shows the color for a state. Kinds that color nothing do nothing.</summary>
    public virtual void SetColor(SelectMode selectMode, StatusMode statusMode, bool isActive = true)
    {
    }

    /// <summary>Does nothing, since a control passes on its state whenever that changes.</summary>
    [Contract] public void Reapply()
    {
    }
}
