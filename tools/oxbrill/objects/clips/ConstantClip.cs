/*
 * Holds the float array that Clip reads only from version 4.3.
 */
namespace Oxbrill;

public sealed record ConstantClip(float[] data);
