namespace Corvane3.Engine.Layout;

/// <summary>A direction of the layout; the number is the component of a vector.</summary>
public enum Axis { Horizontal, Vertical }
