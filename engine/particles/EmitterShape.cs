namespace Corvane3.Engine.Particles;

/// <summary>
/// Where particles are born: anywhere in a box, or on the circle that fits into its width and depth. That lies on the
/// ground, and on a flat node in its plane.
/// </summary>
public enum EmitterShape { Box, Ring }
