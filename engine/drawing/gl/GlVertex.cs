using System.Numerics;
using System.Runtime.InteropServices;

namespace Corvane3.Engine.Drawing;

/// <summary>A corner as the flat programs read it. The position is final; the programs do not turn it again.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct GlVertex
{
    public Vector4 Position;
    public Vector2 Uv;
    public Vector2 Place;
    public Vector4 Region;
    public uint Tint;
}
