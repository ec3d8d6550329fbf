namespace Corvane3.Engine.Drawing;

/// <summary>How a color meets what is already there. "Keep" leaves that as it is: only depth and stencil are written.</summary>
public enum Blend { Opaque, Alpha, Add, Multiply, Screen, Keep }
