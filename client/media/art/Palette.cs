using Corvane3.Duel.ArcanSharp;
using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>The light of a picture: what the sky, the ground and everything between them take their colors from.</summary>
internal sealed record Palette(SKColor Zenith, SKColor Sky, SKColor Horizon, SKColor Sun, SKColor Ground, SKColor Glow)
{
    private static readonly Dictionary<CardAttribute, Palette[]> OfAttributes = new()
    {
        [CardAttribute.Light] =
        [
            new(0x2E4A7A, 0xD9A368, 0xFFF0C6, 0xFFFBE8, 0x3A3348, 0xFFE9A0),
            new(0x4F86A8, 0xB9D3D2, 0xFFF6DC, 0xFFFFFF, 0x34485A, 0xFFF2B8),
            new(0x6A4356, 0xE89A54, 0xFFE2A0, 0xFFF6DA, 0x40283A, 0xFFDF8A),
        ],
        [CardAttribute.Dark] =
        [
            new(0x0A0920, 0x2C1E55, 0x7C4F96, 0xEFE4FF, 0x0C0818, 0xC79BFF),
            new(0x050F1C, 0x16384A, 0x4E8086, 0xDDFBEF, 0x060D14, 0x8CF0C8),
            new(0x14060F, 0x4A1430, 0xB4475A, 0xFFD2B4, 0x10050B, 0xFF8A7A),
        ],
        [CardAttribute.Water] =
        [
            new(0x0B2A42, 0x23708C, 0xA4DDD6, 0xF2FFFA, 0x0A2230, 0x9CF6EE),
            new(0x20303F, 0x56788C, 0xC6DADB, 0xF6FBFA, 0x14222C, 0xBDEBFF),
            new(0x03141F, 0x0B5266, 0x3CBFB4, 0xD6FFF2, 0x04161C, 0x7DFFE4),
        ],
        [CardAttribute.Fire] =
        [
            new(0x1C0A0C, 0x8A2414, 0xFF9434, 0xFFF0B8, 0x16080A, 0xFFC24A),
            new(0x2C1220, 0xB04A26, 0xFFC861, 0xFFF6D0, 0x200D12, 0xFFE07A),
            new(0x130C1C, 0x5E2342, 0xF66C42, 0xFFDDA8, 0x0E0810, 0xFF9A50),
        ],
        [CardAttribute.Earth] =
        [
            new(0x2F3826, 0x8B7B42, 0xE4C67A, 0xFFF6D2, 0x20200F, 0xF4DE7A),
            new(0x1D3029, 0x5C7C54, 0xCFD59A, 0xFBFFDF, 0x12201A, 0xD6F08A),
            new(0x3A2A26, 0x9A6440, 0xEDC39A, 0xFFF1DC, 0x261712, 0xFFCF8A),
        ],
        [CardAttribute.Wind] =
        [
            new(0x12403E, 0x4B9C8A, 0xDDF4D2, 0xFCFFF0, 0x12302C, 0xC4FFD8),
            new(0x27497C, 0x86B8D6, 0xF6F4E2, 0xFFFFFF, 0x1E3350, 0xD8F4FF),
            new(0x2C2C5A, 0x8480C2, 0xF7DCE0, 0xFFF8F4, 0x201E40, 0xF4D0FF),
        ],
        [CardAttribute.Divine] =
        [
            new(0x3A1E10, 0xC07A24, 0xFFE58A, 0xFFFFF0, 0x2A150A, 0xFFF0A8),
            new(0x1A2048, 0x8A6AA8, 0xFFE0B0, 0xFFFDF0, 0x141432, 0xFFE8C0),
        ],
    };

    private static readonly Palette[] OfSpells =
    [
        new(0x082A33, 0x1D7A74, 0xB4E8C4, 0xF6FFE8, 0x07201F, 0xA6FFD8),
        new(0x10234C, 0x3A6FA8, 0xF2DDA8, 0xFFF8E0, 0x0C1830, 0xFFE6A0),
        new(0x1E3320, 0x6E9A4E, 0xF0EBA2, 0xFFFFE4, 0x14220F, 0xE8FF9A),
        new(0x2A2050, 0x6A68B8, 0xC9E4EC, 0xFFFFFF, 0x181434, 0xC4D8FF),
    ];

    private static readonly Palette[] OfTraps =
    [
        new(0x1E0820, 0x7A2458, 0xF09A8A, 0xFFEAD4, 0x16061A, 0xFFA6C8),
        new(0x120A2C, 0x4C2C78, 0xD68AA8, 0xFFE6EE, 0x0D0720, 0xE8A0FF),
        new(0x260C12, 0x8A3030, 0xE8B078, 0xFFF0D0, 0x1A080C, 0xFFB87A),
    ];

    private Palette(uint zenith, uint sky, uint horizon, uint sun, uint ground, uint glow)
        : this(Opaque(zenith), Opaque(sky), Opaque(horizon), Opaque(sun), Opaque(ground), Opaque(glow)) { }

    public bool IsNight => Zenith.Red + Zenith.Green + Zenith.Blue < 110;

    public static Palette Of(Card card)
    {
        var choices = card.HasType(CardType.Spell) ? OfSpells
            : card.HasType(CardType.Trap) ? OfTraps
            : OfAttributes.FirstOrDefault(entry => card.IsAttribute(entry.Key)).Value ?? OfAttributes[CardAttribute.Divine];
        var shift = (Dice.Spread(card.Id, 0.5698403f) - 0.5f) * 26;
        var chosen = choices[(int)(Dice.Spread(card.Id) * choices.Length)];
        return chosen with { Sky = chosen.Sky.Turn(shift), Zenith = chosen.Zenith.Turn(shift) };
    }

    private static SKColor Opaque(uint color) => new(0xFF000000 | color);
}
