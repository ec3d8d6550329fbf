namespace Corvane3.Engine.Elements;

/// <summary>The directions in which keys and pad lead on from a control, and whether to the nearest one or to named ones.</summary>
public enum NavigationMode { None, Horizontal, Vertical, Automatic, Explicit }
