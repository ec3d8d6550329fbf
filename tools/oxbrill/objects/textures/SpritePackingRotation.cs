/*
 * The order gives the values that SpriteSettings casts from bits 2 to 5.
 */
namespace Oxbrill;

public enum SpritePackingRotation { None, FlipHorizontal, FlipVertical, Rotate180, Rotate90 }
