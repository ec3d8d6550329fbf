namespace Corvane3.Engine.Drawing;

/// <summary>A material's use of the stencil buffer. The test compares the reference with what is stored.</summary>
public readonly record struct Stencil(
    DepthTest Test = DepthTest.Always,
    byte Reference = 0,
    byte ReadMask = 255,
    byte WriteMask = 255,
    StencilOperation Pass = StencilOperation.Keep,
    StencilOperation Fail = StencilOperation.Keep,
    StencilOperation DepthFail = StencilOperation.Keep);
