namespace Corvane3.Engine.Window;

/// <summary>A size that a display can show, in pixels, with its fastest refresh rate.</summary>
public readonly record struct Resolution(int Width, int Height, float Refresh = 0);
