/*
 * Values run from 0 in this order, so inserting a name renumbers those after it.
 */
namespace Oxbrill;

public enum GfxPrimitiveType { Triangles, TriangleStrip, Quads, Lines, LineStrip, Points }
