namespace Corvane3.Engine.Drawing;

/// <summary>A stretch of indices that one draw call covers.</summary>
internal readonly record struct GlBatch(Material? Material, uint OwnTexture, int FirstIndex, int Count);
