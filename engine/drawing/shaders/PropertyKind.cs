namespace Corvane3.Engine.Drawing;

/// <summary>The type of a shader's property.</summary>
public enum PropertyKind { Float, Color, Vector, Texture }
