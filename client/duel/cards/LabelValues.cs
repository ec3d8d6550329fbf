using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel.ArcanSharp;
using Corvane3.Engine.Views;
using Corvane3.UI;

namespace Corvane3.Duel;

/// <summary>All that the label of a face-up card depends on. The label is rebuilt only when these differ from the last ones.</summary>
/// <param name="Scale">The pendulum scale that applies in the card's zone, if any.</param>
/// <param name="IsBetweenSides">Its zone belongs to neither side, so the place does not tell whose monster it is.</param>
/// <param name="IsDetailed">Attribute and type are shown even if no effect has changed them.</param>
public readonly record struct LabelValues(
    int Code, int Type, int Level, int Attribute, int Race, int LinkMarker, int Attack, int Defense, int BaseAttack, int BaseDefense,
    bool IsOwn, bool IsMonster, bool IsBetweenSides, bool InDefense,
    (int Value, bool IsLeft)? Scale, int Materials, (int Type, int Count) Counter, bool IsDetailed)
{
    /// <summary>Who controls a monster between the sides, for those who only watch; null for a player.</summary>
    public string? WatchedName { get; init; }

    public bool IsLink => Has(CardType.Link);

    public static LabelValues Of(Card data, GPS p, int masterRule, int materials, (int Type, int Count) counter, bool isDetailed) => new(
        data.Id, data.Type, data.Level, data.Attribute, data.Race, data.LinkMarker, data.Attack, data.Defense, data.rAttack, data.rDefense,
        p.InMyControl(), p.InLocation(CardLocation.MonsterZone), p.IsShared, p.InPosition(CardPosition.Defence),
        ScaleOf(data, p, masterRule), materials, counter, isDetailed);

    /// <summary>A number with the color and the sign that tell whether it is above, at or below its printed value.</summary>
    public static string Colored(Theme theme, int value, int printed, bool isDim = false)
    {
        var difference = value - Math.Max(printed, 0);
        var name = difference switch { > 0 => "valueUp", < 0 => "valueDown", _ => "valueSame" };
        return $"<color={theme.Text(isDim ? name + "Dim" : name)}>{CardValue.SignOf(difference)}{value}</color>";
    }

    public bool Has(CardType type) => (Type & (int)type) != 0;

    /// <summary>"ATK/DEF", with the value that does not count in the battle position small and dim. A link monster has only ATK.</summary>
    public string BattleText(Theme theme, int attack, int defense)
    {
        if (IsLink) return Colored(theme, attack, BaseAttack);
        var (left, right) = (Colored(theme, attack, BaseAttack, InDefense), Colored(theme, defense, BaseDefense, !InDefense));
        return InDefense ? $"<size=75%>{left}/</size>{right}" : $"{left}<size=75%>/{right}</size>";
    }

    private static (int, bool)? ScaleOf(Card data, GPS p, int masterRule)
    {
        if (p.InLocation(CardLocation.MonsterZone)) return null;
        var sequence = p.sequence;
        var isScale = data.HasType(CardType.Pendulum) && !data.HasType(CardType.Equip | CardType.Continuous | CardType.Trap)
            && CardGeometry.IsPendulumZone(sequence, masterRule);
        if (!isScale && !p.InLocation(CardLocation.PendulumZone)) return null;
        return sequence is 0 or 6 ? (data.LScale, true) : (data.RScale, false);
    }
}
