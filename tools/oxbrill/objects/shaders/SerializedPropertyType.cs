/*
 * Numbers the property types from Color at 0 to Int at 5.
 */
namespace Oxbrill;

public enum SerializedPropertyType { Color, Vector, Float, Range, Texture, Int }
