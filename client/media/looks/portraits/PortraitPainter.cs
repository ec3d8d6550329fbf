using System.Numerics;
using Corvane3.Engine.Drawing;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3.Media.Looks;

/// <summary>
/// Paints characters from an address that says all about them: "Portrait/9/tan+red+bun" is a bust without a background,
/// "Avatar/9/tan+red+bun" the face on the cloth of house 9, and "Avatar/9/tan+red+bun/grin" the same with another expression.
/// </summary>
public static class PortraitPainter
{
    private const int PortraitSize = 768, AvatarSize = 256;

    /// <summary>The light that all portraits share.</summary>
    private static readonly Palette Lamplight = new(new SKColor(0xFF0F1A35), new SKColor(0xFF1B2C55), new SKColor(0xFFE8B878),
        new SKColor(0xFFFFDCA0), new SKColor(0xFF4A2A2A), new SKColor(0xFFFFD27A));

    /// <summary>The words of a look, by what they choose.</summary>
    public static IReadOnlyList<(string Kind, IEnumerable<string> Words)> Vocabulary => PortraitLook.Vocabulary;

    public static bool Has(string address) => Read(address) is not null;

    /// <summary>Null for an address of another kind, or one with an unknown word.</summary>
    public static Texture? Find(string address) => Read(address) switch
    {
        (true, var house, var look) => Texture.Paint(address, AvatarSize, AvatarSize, canvas => PaintAvatar(canvas, house, look), mipLevels: true),
        (false, _, var look) => Texture.Paint(address, PortraitSize, PortraitSize, canvas => PaintBust(canvas, look, PortraitSize, 1, 0), mipLevels: true),
        null => null,
    };

    private static (bool IsAvatar, int House, PortraitLook Look)? Read(string address) =>
        address.Split('/') is [("Portrait" or "Avatar") and var kind, var number, var words, .. { Length: < 2 } mood] && byte.TryParse(number, out var house)
        && new PortraitLook(words.Split('+', StringSplitOptions.RemoveEmptyEntries)) { Expression = mood.FirstOrDefault() } is var look
        && !look.UnknownWords.Any()
            ? (kind == "Avatar", house, look)
            : null;

    private static void PaintAvatar(SKCanvas canvas, int house, PortraitLook look)
    {
        using var brush = new Brush(canvas, Motif.Of(house).Palette, new Dice(house), SKPoint.Empty);
        canvas.Save();
        canvas.Scale(AvatarSize / Brush.Size);
        Varnish.Over(canvas, () => FacePainter.PaintGround(brush));
        canvas.Restore();
        PaintBust(canvas, look, AvatarSize, 1.5f, -0.2f);
    }

    private static void PaintBust(SKCanvas canvas, PortraitLook look, int size, float zoom, float centerY)
    {
        canvas.Save();
        canvas.Translate(size / 2f, size / 2f);
        canvas.Scale(size / 2f * zoom);
        canvas.Translate(0, -centerY);
        using var painter = new FigurePainter(look.CoatIn(Lamplight), Lamplight, new Vector2(-0.7f, -1));
        painter.Paint(canvas, new Bust(look).Pose());
        canvas.Restore();
    }
}
