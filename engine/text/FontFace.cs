using System.Runtime.InteropServices;
using HarfBuzzSharp;
using SkiaSharp;
using SkiaSharp.HarfBuzz;
using Buffer = HarfBuzzSharp.Buffer;

namespace Corvane3.Engine.Text;

/// <summary>One font file: Skia paints its letters, HarfBuzz chooses and places them.</summary>
internal sealed class FontFace
{
    private const int Unit = 1024;
    private static readonly uint[] ColorTables = [.. ((string[])["COLR", "CBDT", "sbix", "SVG "]).Select(name => (uint)Tag.Parse(name))];
    [ThreadStatic] private static Buffer? reused;
    private readonly SKTypeface typeface;
    private readonly Font font;

    private FontFace(SKTypeface typeface, Font font)
    {
        (this.typeface, this.font) = (typeface, font);
        IsColored = typeface.GetTableTags().Any(ColorTables.Contains);
    }

    /// <summary>Its letters are pictures with colors of their own.</summary>
    public bool IsColored { get; }

    /// <summary>Null if the file is no font.</summary>
    public static FontFace? Load(string path)
    {
        var typeface = SKTypeface.FromFile(path);
        if (typeface == null) return null;
        using var stream = typeface.OpenStream(out var index);
        using var blob = stream.ToHarfBuzzBlob();
        using var face = new Face(blob, (uint)index) { Index = index, UnitsPerEm = typeface.UnitsPerEm };
        return new FontFace(typeface, FontOf(face));
    }

    /// <summary>
    /// Reads only the tables that are asked for: installed fonts can be very large. Null if there is no font, or one of a kind without tables, such as
    /// Type 1.
    /// </summary>
    public static FontFace? Of(SKTypeface? typeface)
    {
        if (typeface?.TryGetTableTags(out _) != true) return null;
        using var face = new Face((_, tag) => TableOf(typeface, tag)) { UnitsPerEm = typeface.UnitsPerEm };
        return new FontFace(typeface, FontOf(face));
    }

    public bool Has(int codePoint) => font.TryGetNominalGlyph((uint)codePoint, out _);

    public SKFont At(float pixels, bool italic) => new(typeface, pixels)
    {
        Subpixel = true, LinearMetrics = true, Hinting = SKFontHinting.None, Edging = SKFontEdging.Antialias, SkewX = italic ? -0.2f : 0,
    };

    /// <summary>Appends the glyphs of a stretch of text from left to right, with advances and offsets in fractions of the size.</summary>
    /// <param name="isBackward">The text is read from right to left.</param>
    public void Shape(string text, int start, int length, Feature[] features, List<TextGlyph> glyphs, bool isBackward = false)
    {
        var buffer = reused ??= new Buffer();
        buffer.ClearContents();
        buffer.AddUtf16(text, start, length);
        buffer.GuessSegmentProperties();
        buffer.Direction = isBackward ? Direction.RightToLeft : Direction.LeftToRight;
        font.Shape(buffer, features);
        var infos = buffer.GetGlyphInfoSpan();
        var positions = buffer.GetGlyphPositionSpan();
        for (var i = 0; i < infos.Length; i++)
        {
            var place = positions[i];
            glyphs.Add(new((ushort)infos[i].Codepoint, (int)infos[i].Cluster,
                place.XAdvance / (float)Unit, place.XOffset / (float)Unit, place.YOffset / (float)Unit));
        }
    }

    private static Font FontOf(Face face)
    {
        var font = new Font(face);
        font.SetScale(Unit, Unit);
        font.SetFunctionsOpenType();
        return font;
    }

    private static Blob? TableOf(SKTypeface typeface, Tag tag)
    {
        if (!typeface.TryGetTableData(tag, out var table)) return null;
        var pin = GCHandle.Alloc(table, GCHandleType.Pinned);
        return new Blob(pin.AddrOfPinnedObject(), table.Length, MemoryMode.ReadOnly, pin.Free);
    }
}
