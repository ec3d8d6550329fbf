using System.Runtime.CompilerServices;
using System.Runtime.Intrinsics;
using SkiaSharp;

namespace Corvane3.Engine.Drawing;

/// <summary>Makes a picture half as wide and high. Skia's own way takes twenty times as long.</summary>
internal static class Downsampler
{
    private const uint EverySecondByte = 0x00FF00FF, Rounding = 0x00020002;

    /// <summary>Halves a picture. Both sides must have at least 2 pixels; an odd last row or column is left out.</summary>
    public static SKBitmap Halve(SKBitmap picture)
    {
        var info = picture.Info;
        var half = new SKBitmap(info.WithSize(info.Width / 2, info.Height / 2));
        Halve(picture, half);
        return half;
    }

    [MethodImpl(MethodImplOptions.AggressiveOptimization)] // the first pictures come while everything else starts as well
    public static void Halve(SKBitmap picture, SKBitmap half)
    {
        var from = new PixelRows(picture);
        var to = new PixelRows(half);
        for (var y = 0; y < to.Height; y++)
        {
            var upper = from[2 * y];
            var lower = from[2 * y + 1];
            var row = to[y];
            for (var x = HalveMany(upper, lower, row); x < row.Length; x++) row[x] = Mean(upper[2 * x], upper[2 * x + 1], lower[2 * x], lower[2 * x + 1]);
        }
    }

    /// <summary>Halves as much of two rows as can be done eight pixels at a time, and returns how far that is.</summary>
    [MethodImpl(MethodImplOptions.AggressiveOptimization)]
    private static int HalveMany(ReadOnlySpan<uint> upper, ReadOnlySpan<uint> lower, Span<uint> row)
    {
        var x = 0;
        for (; x + 4 <= row.Length; x += 4)
        {
            var first = Means(Vector128.Create(upper[(2 * x)..]), Vector128.Create(lower[(2 * x)..]));
            var second = Means(Vector128.Create(upper[(2 * x + 4)..]), Vector128.Create(lower[(2 * x + 4)..]));
            Vector128.Narrow(first, second).CopyTo(row[x..]);
        }
        return x;
    }

    /// <summary>The means of two neighbors each, in the lower halves of the results.</summary>
    [MethodImpl(MethodImplOptions.AggressiveInlining)]
    private static Vector128<ulong> Means(Vector128<uint> upper, Vector128<uint> lower)
    {
        var (bytes, rounding) = (Vector128.Create(EverySecondByte), Vector128.Create((ulong)Rounding));
        var even = ((upper & bytes) + (lower & bytes)).AsUInt64();
        var odd = ((upper >>> 8 & bytes) + (lower >>> 8 & bytes)).AsUInt64();
        even = (even + (even >>> 32) + rounding) >>> 2 & bytes.AsUInt64();
        odd = (odd + (odd >>> 32) + rounding) >>> 2 & bytes.AsUInt64();
        return even | odd << 8;
    }

    /// <summary>Two channels at a time, which do not reach into each other.</summary>
    private static uint Mean(uint a, uint b, uint c, uint d)
    {
        var even = (a & EverySecondByte) + (b & EverySecondByte) + (c & EverySecondByte) + (d & EverySecondByte) + Rounding;
        var odd = (a >> 8 & EverySecondByte) + (b >> 8 & EverySecondByte) + (c >> 8 & EverySecondByte) + (d >> 8 & EverySecondByte) + Rounding;
        return (even >> 2 & EverySecondByte) | (odd >> 2 & EverySecondByte) << 8;
    }
}
