using System.Collections.Concurrent;
using Corvane3.Engine.Drawing;
using Corvane3.Media;
using Corvane3.Media.Art;
using SkiaSharp;

namespace Corvane3;

/// <summary>The signs of the interface and of card faces. Each is painted when it is first seen.</summary>
public sealed partial class TextureContainer
{
    private static readonly SKColor Blue = new(0x24, 0x54, 0x9C), Red = new(0xA8, 0x34, 0x24), Slate = new(0x2C, 0x3A, 0x58), Gold = new(0xA8, 0x74, 0x24);

    private readonly Dictionary<CardRace, Sprite> races = Scenes.Faces.ToDictionary(race => race.Key,
        race => Icons.Outline($"race {race.Key}", race.Value, Slate));
    private readonly ConcurrentDictionary<(Sign Sign, bool IsCut, bool IsRead), Sprite> attributes = [];
    private readonly Sprite[] linkRatings = [.. Enumerable.Range(1, 8).Select(count => Icons.Number($"link {count}", $"L{count}", Blue))];

    public Sprite typeNone => Icons.Nothing;
    public Sprite black => Icons.Black;

    public Sprite typeLevel { get; } = Icons.Round("level", canvas => Marks.Star(canvas, false));
    public Sprite typeRank { get; } = Icons.Round("rank", canvas => Marks.Star(canvas, true));
    public Sprite typeCounter { get; } = Icons.Kind(Sign.Counter);
    public Sprite typeField { get; } = Icons.Kind(Sign.Field);
    public Sprite typeEquip { get; } = Icons.Kind(Sign.Equip);
    public Sprite typeContinuous { get; } = Icons.Kind(Sign.Continuous);
    public Sprite typeQuickPlay { get; } = Icons.Kind(Sign.QuickPlay);
    public Sprite typeRitual { get; } = Icons.Kind(Sign.Ritual);

    public Sprite tuner { get; } = Icons.Number("tuner", "T", new(0x24, 0x84, 0x5C));
    public Sprite linkRating { get; } = Icons.Number("link", "L", Blue);
    public Sprite xyzMaterial => listMyXyz;
    public Sprite pendulumScale => setPendulum[0];

    [Contract] public Sprite attributeLight => Attribute(Sign.Light);
    [Contract] public Sprite attributeDark => Attribute(Sign.Dark);
    [Contract] public Sprite attributeWater => Attribute(Sign.Water);
    [Contract] public Sprite attributeFire => Attribute(Sign.Fire);
    [Contract] public Sprite attributeEarth => Attribute(Sign.Earth);
    [Contract] public Sprite attributeWind => Attribute(Sign.Wind);
    [Contract] public Sprite attributeDivine => Attribute(Sign.Divine);
    public Sprite attributeSpell => Attribute(Sign.Spell);
    public Sprite attributeTrap => Attribute(Sign.Trap);

    public Sprite banned { get; } = Icons.Round("banned", PaintBanned);
    public Sprite limit1 { get; } = Icons.Number("limit 1", "1", Red);
    public Sprite limit2 { get; } = Icons.Number("limit 2", "2", Gold);

    [Contract] public Sprite link2 => linkRatings[1];
    [Contract] public Sprite link3 => linkRatings[2];
    [Contract] public Sprite link4 => linkRatings[3];
    [Contract] public Sprite link5 => linkRatings[4];
    [Contract] public Sprite link6 => linkRatings[5];

    /// <summary>The chain digits 0 to 9.</summary>
    public IReadOnlyList<Sprite> chainCircleNums { get; } = [.. Enumerable.Range(0, 10).Select(number => Icons.Number($"chain {number}", $"{number}", Gold))];

    public Sprite listMyDeck { get; } = Pile(true, "deck", null, Gold);
    public Sprite listOpDeck { get; } = Pile(false, "deck", null, Gold);
    public Sprite listMyExtra { get; } = Pile(true, "extra", Sign.Divine, new(0x66, 0x3C, 0x84));
    public Sprite listOpExtra { get; } = Pile(false, "extra", Sign.Divine, new(0x66, 0x3C, 0x84));
    public Sprite listMyGrave { get; } = Pile(true, "grave", Sign.Trap, new(0x5A, 0x60, 0x6C));
    public Sprite listOpGrave { get; } = Pile(false, "grave", Sign.Trap, new(0x5A, 0x60, 0x6C));
    public Sprite listMyRemoved { get; } = Pile(true, "removed", Sign.Dark, new(0x2A, 0x1C, 0x40));
    public Sprite listOpRemoved { get; } = Pile(false, "removed", Sign.Dark, new(0x2A, 0x1C, 0x40));
    public Sprite listMyXyz { get; } = Pile(true, "overlay", Sign.Light, new(0x16, 0x16, 0x24));
    public Sprite listOpXyz { get; } = Pile(false, "overlay", Sign.Light, new(0x16, 0x16, 0x24));
    public Sprite listInfo { get; } = Icons.Number("info", "i", Slate);

    public Sprite attachedEffect_Blue { get; } = Icons.Number("effect of one's own", "!", Blue);
    public Sprite attachedEffect_Red { get; } = Icons.Number("effect of the other", "!", Red);
    public Sprite attachedEffect_BlueRed { get; } = Icons.Number("effect of both", "!!", new(0x68, 0x3C, 0x80));
    public Sprite CardAffectDisable { get; } = Icons.Round("disabled", PaintBanned);

    /// <summary>The picture in place of an unknown card's face.</summary>
    public Sprite unknownCard { get; } = new(Texture.PaintLater("unknown card", FaceMap.Width, FaceMap.Height, FrameCache.PaintUnknown));

    /// <summary>Stands in for a picture that cannot be had.</summary>
    public Sprite unknownArt { get; } = new(Texture.PaintLater("unknown art", 256, 256, canvas =>
    {
        canvas.Clear(new SKColor(0x1B, 0x2C, 0x55));
        canvas.Translate(128, 128);
        canvas.Scale(90);
        using var paint = new SKPaint { Color = Plates.Brass, IsAntialias = true };
        Marks.Sign(canvas, Sign.Spell, paint);
    }));

    // The commands of a duel, each in its four looks.
    public Sprite[] select { get; } = Icons.Command("select", Gold, Things.Key);
    public Sprite[] decide { get; } = Icons.Command("decide", Blue, Things.Book);
    public Sprite[] cancel { get; } = Icons.Command("cancel", Red, Things.Door);
    public Sprite[] activate { get; } = Icons.Command("activate", Gold, Things.Horn);
    public Sprite[] setPendulum { get; } = Icons.Command("set pendulum", Blue, Things.Scales);
    public Sprite[] battle { get; } = Icons.Command("battle", Red, (f, dice) => f.In(0, -0.1f, 1.9f, 0, () => Things.Swords(f, dice)));
    public Sprite[] toAttack { get; } = Icons.Command("to attack", Red, Things.Hammer);
    public Sprite[] toDefense { get; } = Icons.Command("to defence", Blue, (f, _) => f.In(0, 0, 2.6f, 0, () => Gear.Shield(f, 0)));
    public Sprite[] spSummon { get; } = Icons.Command("special summon", Gold, Things.Orrery);
    public Sprite[] summon { get; } = Icons.Command("summon", Blue, People.Warrior);
    public Sprite[] penSummon { get; } = Icons.Command("pendulum summon", Gold, Things.Compass);
    public Sprite[] setSpell { get; } = Icons.Command("set spell", Blue, Things.Letters);
    public Sprite[] setMonster { get; } = Icons.Command("set monster", Blue, People.Illusion);

    // Some of them again, for what had better be left.
    public Sprite[] plainActivate { get; } = Icons.Command("activate anyway", Slate, Things.Horn);
    public Sprite[] plainSpSummon { get; } = Icons.Command("special summon anyway", Slate, Things.Orrery);
    public Sprite[] plainPenSummon { get; } = Icons.Command("pendulum summon anyway", Slate, Things.Compass);
    public Sprite[] plainSummon { get; } = Icons.Command("summon anyway", Slate, People.Warrior);
    public Sprite[] plainSetSpell { get; } = Icons.Command("set spell anyway", Slate, Things.Letters);
    public Sprite[] plainSetMonster { get; } = Icons.Command("set monster anyway", Slate, People.Illusion);

    public Sprite[] onTiming { get; } = Icons.Command("timing on", Gold, (f, _) => Things.Bell(f));
    public Sprite[] offTiming { get; } = Icons.Command("timing off", Slate, (f, _) => Things.Bell(f));
    public Sprite[] autoTiming { get; } = Icons.Command("timing by itself", Blue, Things.Hourglass);
    [Contract] public Sprite[] onLog { get; } = Icons.Command("log on", Gold, Things.Book);
    [Contract] public Sprite[] offLog { get; } = Icons.Command("log off", Slate, Things.Book);
    [Contract] public Sprite[] attachedEffects { get; } = Icons.Command("attached effects", Slate, Things.Seal);

    /// <summary>Paints the two for which a frame would wait longest: the unknown card of the first duel, and the races of the deck editor.</summary>
    internal void PaintAhead()
    {
        foreach (var sprite in races.Values.Prepend(unknownCard)) _ = sprite.Texture.Pixels;
    }

    private Sprite Attribute(Sign sign, bool isCut = false, bool isRead = false) => attributes.GetOrAdd((sign, isCut, isRead), static key =>
        Icons.Round($"attribute {key.Sign}", canvas => Marks.Attribute(canvas, key.Sign, key.IsCut, key.IsRead)));

    private static Sprite Pile(bool own, string name, Sign? sign, SKColor card) => Icons.Pile($"{(own ? "own" : "other")} {name}", own, sign, card);

    private static void PaintBanned(SKCanvas canvas)
    {
        Icons.Stone(canvas, Red);
        using var paint = new SKPaint { Color = new SKColor(0xF4, 0xEE, 0xDD), Style = SKPaintStyle.Stroke, StrokeWidth = 0.17f, IsAntialias = true };
        canvas.DrawCircle(0, 0, 0.52f, paint);
        canvas.DrawLine(-0.37f, 0.37f, 0.37f, -0.37f, paint);
    }
}
