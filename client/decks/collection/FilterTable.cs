using Corvane3.Data;
using Corvane3.Engine.Elements;

namespace Corvane3.UI;

/// <summary>The choices of the filter popup, by group, in the player's language.</summary>
public static class FilterTable
{
    private const int FirstAttributeText = 1010, FirstTypeText = 1050, FirstCategoryText = 1100, Categories = 32;

    public static IReadOnlyList<Group> Groups() =>
    [
        new(InterString.Get("种类"), CardFilterEntry.Kind,
        [
            .. Types(CardType.Monster, CardType.Spell, CardType.Trap, CardType.Normal, CardType.Effect, CardType.Fusion, CardType.Ritual),
            .. Types(CardType.Synchro, CardType.Xyz, CardType.Pendulum, CardType.Link),
        ]),
        new(InterString.Get("属性"), CardFilterEntry.Attribute, Bits((int)CardAttribute.Count, bit => StringHelper.GetUnsafe(FirstAttributeText + bit))),
        new(InterString.Get("魔法与陷阱"), CardFilterEntry.SpellTrap,
        [
            (InterString.Get("通常魔法"), (long)CardType.Spell),
            (InterString.Get("速攻魔法"), (long)CardType.QuickPlay),
            (InterString.Get("永续魔法"), (long)CardType.ContinuousSpell),
            (InterString.Get("装备魔法"), (long)CardType.Equip),
            (InterString.Get("场地魔法"), (long)CardType.Field),
            (InterString.Get("仪式魔法"), (long)CardType.Ritual),
            (InterString.Get("通常陷阱"), (long)CardType.Trap),
            (InterString.Get("永续陷阱"), (long)CardType.ContinuousTrap),
            (InterString.Get("反击陷阱"), (long)CardType.Counter),
        ]),
        new(InterString.Get("种族"), CardFilterEntry.Race, Bits((int)CardRace.Count, bit => StringHelper.Race(1 << bit))),
        new(InterString.Get("怪兽能力"), CardFilterEntry.MonsterKind,
        [
            .. Types(CardType.Tuner, CardType.Flip, CardType.Spirit, CardType.Union, CardType.Dual, CardType.Toon, CardType.SpSummon),
            (InterString.Get("非效果"), (long)CardType.NonEffect),
        ]),
        new(InterString.Get("连接标记"), CardFilterEntry.LinkMarkers,
        [
            ("↖", (long)CardLinkMarker.TopLeft), ("↑", (long)CardLinkMarker.Top), ("↗", (long)CardLinkMarker.TopRight), ("←", (long)CardLinkMarker.Left),
            ("→", (long)CardLinkMarker.Right), ("↙", (long)CardLinkMarker.BottomLeft), ("↓", (long)CardLinkMarker.Bottom),
            ("↘", (long)CardLinkMarker.BottomRight),
        ]),
        new(InterString.Get("效果分类"), CardFilterEntry.Category, Bits(Categories, bit => StringHelper.GetUnsafe(FirstCategoryText + bit))),
        new(InterString.Get("禁限卡表"), CardFilterEntry.Limit,
            Named(InterString.Get("禁止"), InterString.Get("限制"), InterString.Get("准限制"), InterString.Get("无限制"))),
        new(InterString.Get("卡池"), CardFilterEntry.Pool, Named(
            "Kel", "Ves", "DIY", "Hanq", InterString.Get("[?]独有", "Kel"), InterString.Get("[?]独有", "Ves"), "Kel + Ves", InterString.Get("先行卡"), "Blitzform")),
        new(InterString.Get("稀有度"), CardFilterEntry.Rarity,
            Named(InterString.Get("平卡"), InterString.Get("闪光"), InterString.Get("皇家"), InterString.Get("黄金"), InterString.Get("千年"))),
        new(InterString.Get("召唤动画"), CardFilterEntry.Cutin, WithOrWithout()),
        new(InterString.Get("动态卡图"), CardFilterEntry.Video, WithOrWithout()),
        new(InterString.Get("出框卡图"), CardFilterEntry.OverFrame, WithOrWithout()),
    ];

    private static (string, long)[] Bits(int count, Func<int, string> label) => [.. Enumerable.Range(0, count).Select(bit => (label(bit), 1L << bit))];

    /// <summary>The labels of bit 0, bit 1 and so on.</summary>
    private static (string, long)[] Named(params string[] labels) => Bits(labels.Length, bit => labels[bit]);

    private static (string, long)[] WithOrWithout() => Named(InterString.Get("具备"), InterString.Get("不具备"));

    private static IEnumerable<(string, long)> Types(params CardType[] types) =>
        types.Select(type => (StringHelper.GetUnsafe(FirstTypeText + int.Log2((int)type)), (long)type));

    /// <summary>The codes of the choices that are on are joined into the group's entry of the filter list.</summary>
    public sealed record Group(string Title, CardFilterEntry Entry, IReadOnlyList<(string Label, long Code)> Choices);
}
