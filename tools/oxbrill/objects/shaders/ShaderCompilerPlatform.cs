namespace Oxbrill;

/// <summary>The graphics interfaces that a shader is compiled for.</summary>
public enum ShaderCompilerPlatform
{
    None = -1, GL = 0, D3D9 = 1, Xbox360 = 2, PS3 = 3, D3D11 = 4, GLES20 = 5, NaCl = 6, Flash = 7, D3D11_9x = 8, GLES3Plus = 9, PSP2 = 10,
    PS4 = 11, XboxOne = 12, PSM = 13, Metal = 14, OpenGLCore = 15, N3DS = 16, WiiU = 17, Vulkan = 18, Switch = 19, XboxOneD3D12 = 20,
    GameCoreXboxOne = 21, GameCoreScarlett = 22, PS5 = 23, PS5NGGC = 24,
}
