using Corvane3.Engine.Meshes;

namespace Corvane3.Engine.Drawing;

/// <summary>What things in space have to share to be drawn with one call.</summary>
/// <param name="Picture">The texture on the GPU.</param>
/// <param name="IsMirrored">An uneven number of axes is turned over, so corners run the other way round.</param>
internal readonly record struct GlSpaceState(Mesh Mesh, int Part, Material Material, MaterialValues? Overrides, uint Picture, bool IsMirrored);
