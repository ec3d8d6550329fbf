using System.Diagnostics.CodeAnalysis;
using Corvane3.Engine.Drawing;
using Corvane3.Loop;
using Corvane3.Media;
using SkiaSharp;

namespace Corvane3;

/// <summary>
/// Operations on the pixels of textures. Each gives a new texture that belongs to the caller; rows count from the lower
/// edge. They share their work out over the thread pool, and any thread may call them.
/// </summary>
public static class TextureProcessor
{
    private const int SmallPicture = 65536;

    public enum BlendMode
    {
        Multiply,
        Replace,
        Additive,
        Subtractive,
        Overwrite,
    }

    /// <summary>Rewrites the alpha of a picture by a channel of a mask (0 red, 1 green, 2 blue, else alpha), which is stretched over it.</summary>
    public static Texture ApplyMaskToAlpha(Texture? sourceTex, Texture? maskTex, BlendMode blendMode = BlendMode.Multiply,
        float threshold = 0, bool invertMask = false, int maskChannel = 3)
    {
        if (sourceTex == null || maskTex == null) throw new ArgumentException("Source and mask textures cannot be null.");
        var (sourceAspect, maskAspect) = ((float)sourceTex.Width / sourceTex.Height, (float)maskTex.Width / maskTex.Height);
        if (MathF.Abs(sourceAspect - maskAspect) > 0.01f)
            Log.Warn(FormattableString.Invariant($"Aspect ratios don't match! Source: {sourceAspect:F3}, Mask: {maskAspect:F3}. Results may be distorted."));

        var (source, mask) = (PixelPicture.Of(sourceTex), PixelPicture.Of(maskTex));
        var result = new PixelPicture(source.Width, source.Height);
        var channel = maskChannel is >= 0 and <= 2 ? maskChannel : 3;
        var sameSize = source.Width == mask.Width && source.Height == mask.Height;
        Parallel.For(0, source.Height, y =>
        {
            var v = source.Height < 2 ? 0.5f : y / (source.Height - 1f);
            for (var x = 0; x < source.Width; x++)
            {
                var at = (y * source.Width + x) * 4;
                var u = source.Width < 2 ? 0.5f : x / (source.Width - 1f);
                var value = sameSize ? mask.Bytes[at + channel] : Sample(mask, u, v, channel);
                if (threshold > 0) value = value / 255 >= threshold ? 255 : 0;
                if (invertMask) value = 255 - value;
                source.Bytes.AsSpan(at, 3).CopyTo(result.Bytes.AsSpan(at));
                result.Bytes[at + 3] = ToByte(Combine(source.Bytes[at + 3], value, blendMode));
            }
        });
        return result.ToTexture(sourceTex.Name);
    }

    public static Texture InvertAlpha(Texture? texture) => Rewrite(texture, pixel => pixel[3] = (byte)(255 - pixel[3]));

    /// <summary>What was solid becomes black, what was clear becomes white; nothing is see-through.</summary>
    [Contract] public static Texture BlackenAlpha(Texture? texture) => Rewrite(texture, pixel =>
    {
        pixel[..3].Fill((byte)(255 - pixel[3]));
        pixel[3] = 255;
    });

    [Contract] public static Texture SetAlphaToOne(Texture? texture) => Rewrite(texture, pixel => pixel[3] = 255);

    /// <summary>A picture in another size. Every pixel of a much larger one counts.</summary>
    public static Texture Scale(Texture picture, int width, int height) => ResizeTexture2D(picture.HalvedTo(width, height), width, height);

    /// <summary>Reads between the four nearest pixels, so that most of a much larger picture do not count.</summary>
    public static Texture ResizeTexture2D(Texture? texture, int newWidth, int newHeight)
    {
        var source = PixelsOf(texture);
        var result = new PixelPicture(newWidth, newHeight);
        Parallel.For(0, newHeight, y =>
        {
            for (var x = 0; x < newWidth; x++)
            {
                for (var channel = 0; channel < 4; channel++)
                    result.Bytes[(y * newWidth + x) * 4 + channel] = ToByte(Sample(source, (x + 0.5f) / newWidth, (y + 0.5f) / newHeight, channel));
            }
        });
        return result.ToTexture(texture!.Name);
    }

    /// <summary>Adds clear rows below until the picture is as narrow as the aspect (width by height) asks; itself when it is narrow enough.</summary>
    public static Texture? PadBottomToMatchAspect(Texture? source, float targetAspect)
    {
        if (source == null || targetAspect >= (float)source.Width / source.Height) return source;
        var pixels = PixelPicture.Of(source);
        var padded = new PixelPicture(pixels.Width, (int)MathF.Ceiling(pixels.Width / targetAspect));
        pixels.Bytes.CopyTo(padded.Bytes, padded.Bytes.Length - pixels.Bytes.Length);
        return padded.ToTexture("");
    }

    /// <summary>Cuts a part out. The last two numbers are the column and the row behind its end, not its size.</summary>
    public static Texture GetCroppingTex(Texture texture, int startX, int startY, int width, int height)
    {
        var source = PixelPicture.Of(texture);
        var part = new PixelPicture(width - startX, height - startY);
        for (var y = 0; y < part.Height; y++)
            Buffer.BlockCopy(source.Bytes, ((startY + y) * source.Width + startX) * 4, part.Bytes, y * part.Width * 4, part.Width * 4);
        return part.ToTexture(texture.Name);
    }

    /// <summary>Cuts a person's picture to the square around the head, as all faces are shown; itself when it is square.</summary>
    [return: NotNullIfNotNull(nameof(picture))]
    public static Texture? CropToHead(Texture? picture)
    {
        const double spaceAbove = 0.06; // as a part of the square's side
        if (picture is null || picture.Width == picture.Height) return picture;
        var side = Math.Min(picture.Width, picture.Height);
        var (left, top) = ((picture.Width - side) / 2, Math.Min(picture.Height - side, (int)Math.Round(side * spaceAbove)));
        var whole = SKRect.Create(-left, -top, picture.Width, picture.Height);
        return Texture.Paint(picture.Name, side, side, canvas => canvas.DrawSprite(new Sprite(picture), whole, SKSamplingOptions.Default), mipLevels: true);
    }

    /// <summary>Whether every pixel's alpha is at least the threshold.</summary>
    [Contract] public static bool IsFullyOpaque(Texture? texture, byte threshold = 254)
    {
        ArgumentNullException.ThrowIfNull(texture);
        var bytes = PixelPicture.Of(texture).Bytes;
        if (bytes.Length / 4 <= SmallPicture) return AllAtLeast(0, bytes.Length / 4);
        return Parallel.For(0, texture.Height, (y, state) =>
        {
            if (!AllAtLeast(y * texture.Width, (y + 1) * texture.Width)) state.Stop();
        }).IsCompleted;

        bool AllAtLeast(int from, int to)
        {
            for (var pixel = from; pixel < to; pixel++)
            {
                if (bytes[pixel * 4 + 3] < threshold) return false;
            }
            return true;
        }
    }

    /// <summary>Values go from 0 to 255 everywhere, where halves are exact.</summary>
    private static float Combine(float alpha, float mask, BlendMode mode) => mode switch
    {
        BlendMode.Replace => mask,
        BlendMode.Additive => alpha + mask,
        BlendMode.Subtractive => alpha - mask,
        BlendMode.Overwrite => alpha > 0 ? mask : 0,
        _ => alpha * mask / 255,
    };

    private static Texture Rewrite(Texture? texture, PixelChange change)
    {
        var source = PixelsOf(texture);
        var result = new PixelPicture(source.Width, source.Height, [.. source.Bytes]);
        Parallel.For(0, source.Height, y =>
        {
            var row = result.Bytes.AsSpan(y * source.Width * 4, source.Width * 4);
            for (var at = 0; at < row.Length; at += 4) change(row.Slice(at, 4));
        });
        return result.ToTexture(texture!.Name);
    }

    private static PixelPicture PixelsOf(Texture? texture) =>
        texture == null ? throw new ArgumentException("Texture cannot be null.") : PixelPicture.Of(texture);

    /// <summary>A channel between the pixels, at fractions of the way from the first column and row to the last.</summary>
    private static float Sample(PixelPicture picture, float u, float v, int channel)
    {
        var (x, y) = (u * (picture.Width - 1), v * (picture.Height - 1));
        var (x0, y0) = ((int)MathF.Floor(x), (int)MathF.Floor(y));
        var (x1, y1) = (Math.Min(x0 + 1, picture.Width - 1), Math.Min(y0 + 1, picture.Height - 1));
        var (tx, ty) = (Math.Clamp(x - x0, 0, 1), Math.Clamp(y - y0, 0, 1));
        var top = Tap(x0, y0) + (Tap(x1, y0) - Tap(x0, y0)) * tx;
        var bottom = Tap(x0, y1) + (Tap(x1, y1) - Tap(x0, y1)) * tx;
        return top + (bottom - top) * ty;

        float Tap(int column, int row) => picture.Bytes[(row * picture.Width + column) * 4 + channel];
    }

    private static byte ToByte(float value) => (byte)Math.Clamp(MathF.Round(value, MidpointRounding.ToEven), 0, 255);

    private delegate void PixelChange(Span<byte> pixel);
}
