namespace Corvane3.Engine.Drawing;

/// <summary>When a point passes what stands before it.</summary>
public enum DepthTest { Always, Never, Less, LessOrEqual, Equal, GreaterOrEqual, Greater, NotEqual }
