namespace Corvane3.Engine.Drawing;

/// <summary>How a colour meets what is already there.</summary>
public enum Blend { Opaque, Alpha, Add, Multiply, Screen }
