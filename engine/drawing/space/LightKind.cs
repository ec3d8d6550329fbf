namespace Corvane3.Engine.Drawing;

/// <summary>A lamp shines from a point, a sun from a direction, and a sky from everywhere.</summary>
public enum LightKind { Lamp, Sun, Sky }
