namespace Corvane3.Engine.Drawing;

/// <summary>
/// All that has to be set before something flat is drawn; what shares a look shares a draw call. Pictures in their own
/// color, plain areas and what nothing shines through are told apart, since drawing in software is several times faster for them.
/// </summary>
/// <param name="Texture">0 for a plain area.</param>
/// <param name="IsExact">Each pixel of the picture meets one of the screen.</param>
/// <param name="IsTurned">Its edges run across the pixels and have to be smoothed.</param>
internal readonly record struct GlDrawState(Material? Material, uint Texture, bool IsTinted, bool IsOpaque, bool IsExact, bool IsTurned);
