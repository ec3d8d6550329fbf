namespace Corvane3.Engine.Drawing;

/// <summary>Which side of a face is left out.</summary>
public enum Cull { None, Back, Front }
