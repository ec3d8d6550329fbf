/*
 * The order gives the values that SpriteSettings casts from bit 1.
 */
namespace Oxbrill;

public enum SpritePackingMode { Tight, Rectangle }
