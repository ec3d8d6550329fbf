namespace Corvane3.Engine.Drawing;

/// <summary>How the edges of things in space are smoothed: not at all, in the finished picture, or by so many samples a pixel.</summary>
public enum Antialiasing { None, Quick, Two, Four, Eight }
