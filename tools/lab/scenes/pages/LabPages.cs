/*
 * Puts a page renderer on a node of its own and supplies what the page asks for: a bridge object,
 * and pictures painted from their keys. A key made of "gem:" and a whole number yields a cut
 * stone, other keys yield null.
 */
using Corvane3.Engine.Drawing;
using Corvane3.Engine.Scene;
using Corvane3.Pages;
using SkiaSharp;

namespace Corvane3.Tools.Lab;

/// <summary>Script pages without the game around them.</summary>
internal static class LabPages
{
    private static readonly SKColor[] Stones =
        [new(0xE0, 0x9A, 0x2C), new(0x5F, 0xB8, 0x9A), new(0xE0, 0x70, 0x5C), new(0xA0, 0x2A, 0x42), new(0x8C, 0x5A, 0x38),
         new(0x3C, 0x42, 0x58), new(0xB8, 0xC8, 0xE8), new(0x3A, 0x7C, 0xD0)];

    public static PageRenderer Add(Node parent, string page, LabBridge bridge)
    {
        var node = new Node("Page", parent);
        var renderer = new PageRenderer { Page = page, Pictures = Picture };
        node.Add(renderer);
        node.Rect!.Stretch();
        // Page and bridge need each other: the page finds the bridge under this global name, and
        // the bridge reaches focus and scrolling through its Renderer.
        renderer.Globals["bridge"] = bridge;
        bridge.Renderer = renderer;
        return renderer;
    }

    /// <summary>The lab pages have no card faces.</summary>
    public static Task<Texture?> Card(int code, bool isUrgent) => Task.FromResult<Texture?>(null);

    /// <summary>
    /// The number wraps round the eight colours: "gem:10" takes Stones[2].
    /// </summary>
    private static Texture? Picture(string key) =>
        key.StartsWith("gem:", StringComparison.Ordinal) && int.TryParse(key[4..], out var number)
            ? Texture.PaintLater(key, 256, 160, canvas => Paint(canvas, Stones[number % Stones.Length]))
            : null;

    private static void Paint(SKCanvas canvas, SKColor color)
    {
        canvas.Clear(new SKColor((byte)(color.Red / 4), (byte)(color.Green / 4), (byte)(color.Blue / 4)));
        using var paint = new SKPaint { IsAntialias = true };
        // Each facet spans about 44.5 degrees, so eight turns of 45 nearly close the ring. Save
        // and Restore keep the turns from adding up.
        for (var i = 0; i < 8; i++)
        {
            canvas.Save();
            canvas.RotateDegrees(i * 45, 128, 80);
            paint.Color = new SKColor(Lit(color.Red, i), Lit(color.Green, i), Lit(color.Blue, i));
            using var facet = new SKPathBuilder();
            facet.AddPoly([new(128, 80), new(101, 14), new(155, 14)]);
            using var path = facet.Detach();
            canvas.DrawPath(path, paint);
            canvas.Restore();
        }
    }

    /// <summary>
    /// The factor lies between 0.7 and 1.15. Facet 0 turns 224 into 257.6, which the cap brings to
    /// 255 so that it fits a byte.
    /// </summary>
    private static byte Lit(byte channel, int facet) => (byte)Math.Min(255, channel * (0.7 + 0.45 * Math.Abs(Math.Cos(facet * 0.7))));
}
