using Corvane3.Data;

namespace Corvane3.UI;

/// <summary>The choices of the filter popup, by group, in the player's language.</summary>
public static class FilterTable
{
    private const int FirstAttributeText = 1010, FirstTypeText = 1050, FirstCategoryText = 1100, Categories = 32;

    public static IReadOnlyList<Group> Groups() =>
    [
        new(Loc.Text("Type"), CardFilterEntry.Kind,
        [
            .. Types(CardType.Monster, CardType.Spell, CardType.Trap, CardType.Normal, CardType.Effect, CardType.Fusion, CardType.Ritual),
            .. Types(CardType.Synchro, CardType.Xyz, CardType.Pendulum, CardType.Link),
        ]),
        new(Loc.Text("Attribute"), CardFilterEntry.Attribute, Bits((int)CardAttribute.Count, bit => StringHelper.GetUnsafe(FirstAttributeText + bit))),
        new(Loc.Text("Spells and Traps"), CardFilterEntry.SpellTrap,
        [
            (Loc.Text("Normal Spell"), (long)CardType.Spell),
            (Loc.Text("Quick-Play Spell"), (long)CardType.QuickPlay),
            (Loc.Text("Continuous Spell"), (long)CardType.ContinuousSpell),
            (Loc.Text("Equip Spell"), (long)CardType.Equip),
            (Loc.Text("Field Spell"), (long)CardType.Field),
            (Loc.Text("Ritual Spell"), (long)CardType.Ritual),
            (Loc.Text("Normal Trap"), (long)CardType.Trap),
            (Loc.Text("Continuous Trap"), (long)CardType.ContinuousTrap),
            (Loc.Text("Counter Trap"), (long)CardType.Counter),
        ]),
        new(Loc.Text("Monster Type"), CardFilterEntry.Race, Bits((int)CardRace.BlitzformCount, bit => StringHelper.Race(1 << bit))),
        new(Loc.Text("Ability"), CardFilterEntry.MonsterKind,
        [
            .. Types(CardType.Tuner, CardType.Flip, CardType.Spirit, CardType.Union, CardType.Dual, CardType.Toon, CardType.SpSummon),
            (Loc.Text("No effect"), (long)CardType.NonEffect),
        ]),
        new(Loc.Text("Link Markers"), CardFilterEntry.LinkMarkers,
        [
            ("↖", (long)CardLinkMarker.TopLeft), ("↑", (long)CardLinkMarker.Top), ("↗", (long)CardLinkMarker.TopRight), ("←", (long)CardLinkMarker.Left),
            ("→", (long)CardLinkMarker.Right), ("↙", (long)CardLinkMarker.BottomLeft), ("↓", (long)CardLinkMarker.Bottom),
            ("↘", (long)CardLinkMarker.BottomRight),
        ]),
        new(Loc.Text("What the Card Does"), CardFilterEntry.Category, Bits(Categories, bit => StringHelper.GetUnsafe(FirstCategoryText + bit))),
        new(Loc.Text("Banlist"), CardFilterEntry.Limit,
            Named(Loc.Text("Forbidden"), Loc.Text("Limited"), Loc.Text("Semi-Limited"), Loc.Text("Unlimited"))),
        new(Loc.Text("Card Pool: Kel (Eastern), Ves (Western), Hanq (Chinese)"), CardFilterEntry.Pool, Named(
            "Kel", "Ves", "DIY", "Hanq", Loc.Text("[?] only", "Kel"), Loc.Text("[?] only", "Ves"), "Kel + Ves", Loc.Text("Pre-release"), "Blitzform")),
        new(Loc.Text("Rarity"), CardFilterEntry.Rarity,
            Named(Loc.Text("Plain"), Loc.Text("Shine"), Loc.Text("Royal"), Loc.Text("Gold"), Loc.Text("Millennium"))),
        new(Loc.Text("Summon Scenes"), CardFilterEntry.Cutin, WithOrWithout()),
        new(Loc.Text("Animated Art"), CardFilterEntry.Video, WithOrWithout()),
        new(Loc.Text("Over-frame Art"), CardFilterEntry.OverFrame, WithOrWithout()),
    ];

    private static (string, long)[] Bits(int count, Func<int, string> label) => [.. Enumerable.Range(0, count).Select(bit => (label(bit), 1L << bit))];

    /// <summary>The labels of bit 0, bit 1 and so on.</summary>
    private static (string, long)[] Named(params string[] labels) => Bits(labels.Length, bit => labels[bit]);

    private static (string, long)[] WithOrWithout() => Named(Loc.Text("With"), Loc.Text("Without"));

    private static IEnumerable<(string, long)> Types(params CardType[] types) =>
        types.Select(type => (StringHelper.GetUnsafe(FirstTypeText + int.Log2((int)type)), (long)type));

    /// <summary>The codes of the choices that are on are joined into the group's entry of the filter list.</summary>
    public sealed record Group(string Title, CardFilterEntry Entry, IReadOnlyList<(string Label, long Code)> Choices);
}
