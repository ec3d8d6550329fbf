using System.Numerics;
using System.Runtime.InteropServices;

namespace Corvane3.Engine.Drawing;

/// <summary>A corner of a mesh as the programs read it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct GlMeshVertex
{
    public Vector3 Position;
    public Vector3 Normal;
    public Vector4 Tangent;
    public Vector2 Uv;
    public Vector2 Place;
    public uint Color;
}
