using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>The colors of one figure: its own, drawn towards the light that it stands in.</summary>
internal sealed class Coat
{
    private static readonly SKColor[] Dyes =
    [
        new(0xA83A26), new(0x22648F), new(0x6F8630), new(0x8A4690), new(0xC48A2C), new(0x1F8070),
        new(0xBE4C68), new(0x4656AC), new(0xCDB78A), new(0x6A4A32), new(0x7CA2B4), new(0xD0682A),
    ];

    private static readonly SKColor[] Skins = [new(0xF0C8A0), new(0xD9A074), new(0xA86E48), new(0x7A4A30), new(0xF6DCC0)];

    private readonly SKColor[] inks = new SKColor[Enum.GetValues<Ink>().Length];

    public Coat(int code, Palette palette)
    {
        var first = (int)(Dice.Spread(code, 0.7548777f) * Dyes.Length);
        var body = Opaque(Dyes[first]);
        var trim = Opaque(Dyes[(first + 4 + code / 10 % 3) % Dyes.Length]);
        var air = palette.Horizon;
        this[Ink.Body] = body.Mix(air, 0.12f);
        this[Ink.Deep] = body.Darker(0.5f).Mix(palette.Ground, 0.3f);
        this[Ink.Pale] = body.Lighter(0.42f).Mix(air, 0.2f);
        this[Ink.Trim] = trim.Lighter(0.12f);
        this[Ink.Metal] = new SKColor(0xC9, 0xA0, 0x5A).Mix(air, 0.12f);
        this[Ink.Bone] = new SKColor(0xE6, 0xDC, 0xC4).Mix(air, 0.15f);
        this[Ink.Water] = new SKColor(0x2A, 0x7C, 0xA6).Mix(air, 0.12f);
        this[Ink.Skin] = Opaque(Skins[(int)(Dice.Spread(code, 0.4375f) * Skins.Length)]).Mix(air, 0.08f);
        this[Ink.Leather] = new SKColor(0x6E, 0x48, 0x2E).Mix(air, 0.1f);
        this[Ink.Russet] = new SKColor(0xC4, 0x5C, 0x28).Mix(air, 0.1f);
        this[Ink.Coal] = new SKColor(0x2C, 0x26, 0x30).Mix(air, 0.06f);
        this[Ink.Glow] = palette.Glow;
    }

    /// <summary>The colors of the person who is in the figure, or else those that the code gives.</summary>
    public static Coat Of(Figure figure, int code, Palette palette) => figure.Wearer?.CoatIn(palette) ?? new Coat(code, palette);

    /// <summary>The inks of faces and hair are transparent until a portrait sets them.</summary>
    public SKColor this[Ink ink]
    {
        get => inks[(int)ink];
        init => inks[(int)ink] = value;
    }

    private static SKColor Opaque(SKColor color) => color.WithAlpha(255);
}
