/*
 * Owns a square depth texture and the framebuffer that fills it. Begin fits View around the
 * casters as the light sees them, binds the framebuffer and clears it, so that casters can be
 * drawn with View and Map be compared through the same matrix later. The framebuffer and its
 * viewport stay bound after Begin, so another target has to be bound before the visible picture is
 * drawn.
 */
using System.Numerics;
using Corvane3.Engine.Meshes;
using Silk.NET.OpenGL;

namespace Corvane3.Engine.Drawing;

/// <summary>What the first light does not see: a picture of depths, taken from where it stands.</summary>
internal sealed class GlShadow : IDisposable
{
    private readonly GL gl;
    private readonly uint frame;

    public unsafe GlShadow(GL gl, int size)
    {
        this.gl = gl;
        Size = size;
        Map = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Map);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.DepthComponent24, (uint)size, (uint)size, 0,
            PixelFormat.DepthComponent, PixelType.UnsignedInt, null);
        Set(TextureParameterName.TextureMinFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureMagFilter, GLEnum.Linear);
        Set(TextureParameterName.TextureWrapS, GLEnum.ClampToEdge);
        Set(TextureParameterName.TextureWrapT, GLEnum.ClampToEdge);
        // A shadow sampler now answers with a comparison instead of a depth: 1 where the asked
        // depth is at most the stored one, which means lit. Linear filtering blends such answers
        // of neighboring texels.
        Set(TextureParameterName.TextureCompareMode, GLEnum.CompareRefToTexture);
        Set(TextureParameterName.TextureCompareFunc, GLEnum.Lequal);
        frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.DepthAttachment, TextureTarget.Texture2D, Map, 0);
        gl.DrawBuffer(DrawBufferMode.None);
        gl.ReadBuffer(ReadBufferMode.None);
    }

    public int Size { get; }

    public uint Map { get; }

    /// <summary>Maps the world into the shadow map.</summary>
    public Matrix4x4 View { get; private set; }

    /// <summary>Begins a new map, in which all that casts shadows has room.</summary>
    public void Begin(SpaceLight light, Bounds casters)
    {
        View = ViewFrom(light, casters);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, frame);
        gl.Viewport(0, 0, (uint)Size, (uint)Size);
        gl.Clear(ClearBufferMask.DepthBufferBit);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(frame);
        gl.DeleteTexture(Map);
    }

    private static Matrix4x4 ViewFrom(SpaceLight light, Bounds casters)
    {
        var radius = casters.Reach.Length() + 0.1f;
        var way = light.Kind == LightKind.Sun ? Vector3.Normalize(light.Position) : light.Position - casters.Center;
        // A lamp inside the sphere around the casters is moved out to 1.05 radii, which keeps the
        // opening angle at about 144 degrees or less.
        var far = light.Kind == LightKind.Sun ? radius * 2 : MathF.Max(way.Length(), radius * 1.05f);
        way = Vector3.Normalize(way);
        // When the light stands almost straight above or below, Y is nearly parallel to the line
        // of sight and cannot serve as the up direction.
        var side = MathF.Abs(way.Y) > 0.99f ? Vector3.UnitZ : Vector3.UnitY;
        // With radius 2 and a lamp 10 away, near is 8, end is 13 and the angle is 2 * asin(0.2),
        // about 23 degrees.
        var (near, end) = (MathF.Max(far - radius, far * 0.05f), far + radius * 1.5f);
        var shape = light.Kind == LightKind.Sun
            ? Projection.Parallel(radius * 2, 1, near, end)
            : Projection.Perspective(2 * MathF.Asin(MathF.Min(0.98f, radius / far)) * 180 / MathF.PI, 1, near, end);
        return Projection.Looking(casters.Center + way * far, -way, side) * shape;
    }

    private void Set(TextureParameterName what, GLEnum value) => gl.TexParameter(TextureTarget.Texture2D, what, (int)value);
}
