/*
 * Holds a color texture, a depth and stencil buffer and the framebuffers that join them. With one
 * sample, drawing goes straight into Picture; with more it goes into a multisampled buffer, and
 * Finish has to mix that into Picture before Picture, CopyToScreen or Read give the new image. The
 * usual path is Use, drawing, Finish, then perhaps UseFlat for things on top. The size and sample
 * count are fixed, so a change of either needs a new target.
 */
using Silk.NET.OpenGL;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>A picture with depth that is drawn into, perhaps with several samples a pixel.</summary>
internal sealed class GlTarget : IDisposable
{
    private readonly GL gl;
    /// <summary>
    /// With one sample, samplesColor and resolved stay 0, and the other methods test resolved to
    /// tell the two cases apart.
    /// </summary>
    private readonly uint depth, samplesColor, resolved;
    private uint flat;

    public unsafe GlTarget(GL gl, int width, int height, int samples)
    {
        this.gl = gl;
        (Width, Height, Samples) = (width, height, samples);
        Picture = gl.GenTexture();
        gl.BindTexture(TextureTarget.Texture2D, Picture);
        gl.TexImage2D(TextureTarget.Texture2D, 0, InternalFormat.Rgba, (uint)width, (uint)height, 0, PixelFormat.Bgra, PixelType.UnsignedByte, null);
        // The texture has no smaller levels, and the default minifying filter would need them
        // before it could be sampled.
        foreach (var filter in (ReadOnlySpan<TextureParameterName>)[TextureParameterName.TextureMinFilter, TextureParameterName.TextureMagFilter])
            gl.TexParameter(TextureTarget.Texture2D, filter, (int)GLEnum.Linear);
        foreach (var side in (ReadOnlySpan<TextureParameterName>)[TextureParameterName.TextureWrapS, TextureParameterName.TextureWrapT])
            gl.TexParameter(TextureTarget.Texture2D, side, (int)GLEnum.ClampToEdge);

        Frame = gl.GenFramebuffer();
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
        // Buffer attaches to the framebuffer that is bound, so this has to come after Frame is
        // bound and before resolved is.
        depth = Buffer(InternalFormat.Depth24Stencil8, FramebufferAttachment.DepthStencilAttachment);
        if (samples > 1)
        {
            samplesColor = Buffer(InternalFormat.Rgba8, FramebufferAttachment.ColorAttachment0);
            resolved = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, resolved);
        }
        // Attaches Picture to whichever framebuffer is bound by now. With 1 sample that is Frame
        // itself; with 4 it is resolved, while Frame keeps the multisampled buffers.
        gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Picture, 0);
    }

    public int Width { get; }
    public int Height { get; }
    public int Samples { get; }

    /// <summary>The framebuffer to draw into.</summary>
    public uint Frame { get; }

    /// <summary>What was drawn, after <see cref="Finish"/>.</summary>
    public uint Picture { get; }

    public void Use()
    {
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Goes on without depth, for flat things over the finished picture.</summary>
    public void UseFlat()
    {
        // Made at first need. It shares Picture but has no depth buffer, so the depth test has no
        // effect here. With several samples, a later Finish would overwrite what was drawn through
        // it.
        if (flat == 0)
        {
            flat = gl.GenFramebuffer();
            gl.BindFramebuffer(FramebufferTarget.Framebuffer, flat);
            gl.FramebufferTexture2D(FramebufferTarget.Framebuffer, FramebufferAttachment.ColorAttachment0, TextureTarget.Texture2D, Picture, 0);
        }
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, flat);
        gl.Viewport(0, 0, (uint)Width, (uint)Height);
    }

    /// <summary>Takes over colors and depth of another one of the same kind.</summary>
    public void Copy(GlTarget other) =>
        Copy(other.Frame, Frame, ClearBufferMask.ColorBufferBit | ClearBufferMask.DepthBufferBit | ClearBufferMask.StencilBufferBit);

    /// <summary>Mixes the samples into the picture.</summary>
    public void Finish()
    {
        // With one sample the drawing is in Picture already.
        if (resolved != 0) Copy(Frame, resolved, ClearBufferMask.ColorBufferBit);
    }

    /// <summary>
    /// Copies the finished picture onto the screen, which has its first row on top like the picture: without a graphics card that takes no drawing.
    /// </summary>
    public void CopyToScreen()
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, resolved != 0 ? resolved : Frame);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, 0);
        // The target's rows run from Height down to 0, which turns the picture over: its row 0 is
        // the top one, while the screen counts rows from the bottom. With a height of 600, row 0
        // lands in row 599.
        gl.BlitFramebuffer(0, 0, Width, Height, 0, Height, Width, 0, ClearBufferMask.ColorBufferBit, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
    }

    /// <summary>The finished picture's pixels.</summary>
    public unsafe Texture Read(string name)
    {
        var bitmap = new SKBitmap(new SKImageInfo(Width, Height, SKColorType.Bgra8888, SKAlphaType.Premul));
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, resolved != 0 ? resolved : Frame);
        gl.PixelStore(PixelStoreParameter.PackAlignment, 4);
        // Row 0 is the top one in the picture and in the bitmap, so nothing is turned over. A
        // pixel has 4 bytes, so an alignment of 4 adds no padding to a row.
        gl.ReadPixels(0, 0, (uint)Width, (uint)Height, PixelFormat.Bgra, PixelType.UnsignedByte, (void*)bitmap.GetPixels());
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, 0);
        return Texture.FromBitmap(name, bitmap);
    }

    public void Dispose()
    {
        gl.DeleteFramebuffer(Frame);
        gl.DeleteRenderbuffer(depth);
        gl.DeleteTexture(Picture);
        if (flat != 0) gl.DeleteFramebuffer(flat);
        if (resolved == 0) return;
        gl.DeleteFramebuffer(resolved);
        gl.DeleteRenderbuffer(samplesColor);
    }

    /// <summary>
    /// Both sides need the same size, and depth or stencil may only be copied with the nearest
    /// filter. The scissor test limits a blit as well, which GlSpace uses to copy just the changed
    /// areas. Afterwards this target's Frame is bound for reading and drawing, but the viewport is
    /// left as it was.
    /// </summary>
    private void Copy(uint from, uint to, ClearBufferMask what)
    {
        gl.BindFramebuffer(FramebufferTarget.ReadFramebuffer, from);
        gl.BindFramebuffer(FramebufferTarget.DrawFramebuffer, to);
        gl.BlitFramebuffer(0, 0, Width, Height, 0, 0, Width, Height, what, BlitFramebufferFilter.Nearest);
        gl.BindFramebuffer(FramebufferTarget.Framebuffer, Frame);
    }

    private uint Buffer(InternalFormat format, FramebufferAttachment attachment)
    {
        var buffer = gl.GenRenderbuffer();
        gl.BindRenderbuffer(RenderbufferTarget.Renderbuffer, buffer);
        // Zero samples asks for ordinary storage. All buffers of Frame must have the same number
        // of samples, or it is incomplete.
        gl.RenderbufferStorageMultisample(RenderbufferTarget.Renderbuffer, Samples > 1 ? (uint)Samples : 0, format, (uint)Width, (uint)Height);
        gl.FramebufferRenderbuffer(FramebufferTarget.Framebuffer, attachment, RenderbufferTarget.Renderbuffer, buffer);
        return buffer;
    }
}
