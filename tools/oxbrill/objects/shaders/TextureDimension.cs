/*
 * Numbers the dimensions from None at 0 to CubeArray at 6.
 */
namespace Oxbrill;

public enum TextureDimension { Unknown = -1, None, Any, Tex2D, Tex3D, Cube, Tex2DArray, CubeArray }
