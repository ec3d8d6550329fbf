/*
 * The order gives the values that SpriteSettings casts from bit 6.
 */
namespace Oxbrill;

public enum SpriteMeshType { FullRect, Tight }
