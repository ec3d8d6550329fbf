using SkiaSharp;

namespace Corvane3.Media.Art;

/// <summary>What a person looks like, read from a list of words such as "dark gray braids straw shawl smile".</summary>
internal sealed class PortraitLook
{
    private static readonly Dictionary<string, uint> Skins = new()
    {
        ["fair"] = 0xF2CDAE, ["tan"] = 0xDCA578, ["brown"] = 0xB07650, ["dark"] = 0x84543A, ["ashen"] = 0xB4C2C8,
    };

    private static readonly Dictionary<string, uint> HairColors = new()
    {
        ["black"] = 0x2C2630, ["chestnut"] = 0x6A4028, ["red"] = 0xB4502A, ["blond"] = 0xD8B060, ["gray"] = 0x98989E, ["white"] = 0xE4E0D8,
    };

    private static readonly Dictionary<string, uint> Dyes = new()
    {
        ["rust"] = 0xA04430, ["blue"] = 0x2E6490, ["moss"] = 0x5C7638, ["plum"] = 0x74427C, ["ochre"] = 0xC08E38, ["teal"] = 0x267A70,
        ["rose"] = 0xB45468, ["indigo"] = 0x424E98, ["linen"] = 0xC8B890, ["umber"] = 0x6A4C36, ["slate"] = 0x56667A,
    };

    private readonly string[] words;

    public PortraitLook(string[] words)
    {
        this.words = words;
        Seed = words.SelectMany(word => word).Aggregate(17, (hash, letter) => (hash * 31 + letter) & 0xFFFFFF);
    }

    /// <summary>The words by what they choose. Of each kind a look has one at most, except for dyes and details.</summary>
    public static IReadOnlyList<(string Kind, IEnumerable<string> Words)> Vocabulary { get; } =
    [
        ("skin", Skins.Keys), ("hair color", HairColors.Keys), ("hair", Bust.Hairstyles.Keys), ("beard", Bust.Beards.Keys), ("hat", Bust.Hats.Keys),
        ("clothes", Bust.Clothes.Keys), ("dyes (clothes, trim)", Dyes.Keys), ("mood", Bust.Moods.Keys), ("details", Bust.Details),
    ];

    /// <summary>The same for the same words, on every machine, unless it is set.</summary>
    public int Seed { get; init; }

    /// <summary>A mood in place of the one among the words. It leaves the seed, and so the person, as it is.</summary>
    public string? Expression { get; init; }

    public IEnumerable<string> UnknownWords => words.Except(Vocabulary.SelectMany(kind => kind.Words));

    public IReadOnlyList<string> Words => words;

    public bool Has(string word) => words.Contains(word);

    /// <summary>The entry that one of the words names; null when none does.</summary>
    public T? Choice<T>(Dictionary<string, T> table) where T : class => words.Select(word => table.GetValueOrDefault(word)).OfType<T>().FirstOrDefault();

    /// <summary>Colors that no word names are drawn by chance.</summary>
    public Coat CoatIn(Palette light)
    {
        var dice = new Dice(Seed, 1);
        var (skin, hair, body, trim) = (Color(Skins, 0), Color(HairColors, 0), Color(Dyes, 0), Color(Dyes, 1));
        return new Coat(Seed, light)
        {
            [Ink.Body] = body, [Ink.Deep] = body.Darker(0.52f), [Ink.Pale] = body.Lighter(0.3f), [Ink.Trim] = trim.Lighter(0.08f), [Ink.Skin] = skin,
            [Ink.Hair] = hair, [Ink.Brow] = hair.Darker(0.3f), [Ink.SkinShade] = skin.Mix(new SKColor(0x70, 0x30, 0x28), 0.42f),
            [Ink.Blush] = new SKColor(0xD8, 0x48, 0x40, 0x07), [Ink.Lip] = skin.Mix(new SKColor(0x40, 0x10, 0x14), 0.8f),
            [Ink.Pupil] = new SKColor(0x20, 0x16, 0x1C),
        };

        SKColor Color(Dictionary<string, uint> table, int nth) =>
            new(0xFF000000 | table[words.Where(table.ContainsKey).ElementAtOrDefault(nth) ?? table.Keys.ElementAt(dice.Below(table.Count - 1))]);
    }
}
