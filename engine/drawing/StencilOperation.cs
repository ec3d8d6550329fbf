namespace Corvane3.Engine.Drawing;

/// <summary>What happens to the stencil where a point is drawn.</summary>
public enum StencilOperation { Keep, Zero, Replace, Increase, Decrease, Invert }
