namespace Corvane3.Engine.Particles;

/// <summary>Where particles are born: anywhere in a box, or on the circle that fits into its width and depth.</summary>
public enum EmitterShape { Box, Ring }
