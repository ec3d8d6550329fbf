namespace Corvane3.Engine.Window;

public enum WindowMode
{
    Windowed,

    /// <summary>Covers the screen in the resolution that the desktop has.</summary>
    Borderless,

    /// <summary>Switches the display to a resolution of its own.</summary>
    Exclusive,
}
