/*
 * Gives each kind of program a number that SerializedSubProgram casts from a signed byte.
 */
namespace Oxbrill;

/// <summary>The kinds of compiled shader program.</summary>
public enum ShaderGpuProgramType
{
    /// <summary>
    /// Values follow from position, so SPIRV is 25; a name put in the middle would shift those
    /// after it.
    /// </summary>
    Unknown, GLLegacy, GLES31AEP, GLES31, GLES3, GLES, GLCore32, GLCore41, GLCore43, DX9VertexSM20, DX9VertexSM30, DX9PixelSM20,
    DX9PixelSM30, DX10Level9Vertex, DX10Level9Pixel, DX11VertexSM40, DX11VertexSM50, DX11PixelSM40, DX11PixelSM50, DX11GeometrySM40,
    DX11GeometrySM50, DX11HullSM50, DX11DomainSM50, MetalVS, MetalFS, SPIRV, ConsoleVS, ConsoleFS, ConsoleHS, ConsoleDS, ConsoleGS,
    RayTracing, PS5NGGC,
}
