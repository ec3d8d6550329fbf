using System.Globalization;

namespace Corvane3.Loop;

/// <summary>A color with four channels from 0 to 1 and straight alpha. Values above 1 glow.</summary>
public readonly record struct Rgba(float R, float G, float B, float A = 1)
{
    public static readonly Rgba White = new(1, 1, 1);
    public static readonly Rgba Black = new(0, 0, 0);
    public static readonly Rgba Clear = new(0, 0, 0, 0);

    public static Rgba operator *(Rgba a, Rgba b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);

    public static Rgba operator *(Rgba color, float factor) =>
        new(color.R * factor, color.G * factor, color.B * factor, color.A * factor);

    public static Rgba Lerp(Rgba from, Rgba to, float share) => new(
        from.R + (to.R - from.R) * share,
        from.G + (to.G - from.G) * share,
        from.B + (to.B - from.B) * share,
        from.A + (to.A - from.A) * share);

    public Rgba WithAlpha(float alpha) => this with { A = alpha };

    /// <summary>Parses "#RGB", "#RRGGBB" and "#RRGGBBAA"; the "#" is optional.</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Rgba color)
    {
        color = White;
        if (text.StartsWith("#")) text = text[1..];
        if (text.Length == 3) text = $"{text[0]}{text[0]}{text[1]}{text[1]}{text[2]}{text[2]}";
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits)) return false;
        if (text.Length == 6) bits = (bits << 8) | 0xff;
        color = FromBits(bits);
        return true;
    }

    public static Rgba Parse(string text) =>
        TryParse(text, out var color) ? color : throw new FormatException($"\"{text}\" is no color");

    /// <summary>Returns the color of a number such as 0xRRGGBBAA.</summary>
    public static Rgba FromBits(uint bits) =>
        new((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);

    public override string ToString() => $"#{Byte(R):X2}{Byte(G):X2}{Byte(B):X2}{Byte(A):X2}";

    private static int Byte(float channel) => (int)MathF.Round(Math.Clamp(channel, 0, 1) * 255);
}
