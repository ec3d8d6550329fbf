using System.Numerics;
using System.Runtime.InteropServices;

namespace Corvane3.Engine.Drawing;

/// <summary>What differs between things that are drawn with one call.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct GlInstance
{
    /// <summary>The columns of the matrix into the world.</summary>
    public Vector4 X, Y, Z;
    public Vector4 Tint;
    public Vector4 Region;
    public Vector4 UvRect;
}
