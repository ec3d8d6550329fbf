using ArcanSharp.KelWrapper.Enums;
using Corvane3.Duel;
using Corvane3.Duel.ArcanSharp;

namespace Corvane3.UI;

/// <summary>The text of a pendulum card, with the half grayed that does not apply where the card is.</summary>
public sealed partial class CardDescription
{
    public static bool IsPendulumEffectContext(Card card, GPS? place) =>
        place is { } at && (at.InLocation(CardLocation.PendulumZone)
            || at.InLocation(CardLocation.SpellZone) && !card.HasType(CardType.Equip | CardType.Continuous | CardType.Trap));

    public static string BuildPendulumDescription(Card shown, Card printed, GPS? place)
    {
        var isScale = IsPendulumEffectContext(shown, place);
        var isMonster = !isScale && place?.location == CardLocation.MonsterZone;
        if (!isScale && !isMonster) return shown.GetDescription(withSetName: true);

        var sets = shown.GetSetNameWithColor();
        var monster = printed.GetMonsterDescription(false).Trim('\r', '\n');
        var effect = printed.GetPendulumDescription(false).Trim('\r', '\n');
        var scale = $"{Card.NormalizeBracketLabel(Loc.Text("[Pendulum Effect]"))}\n{effect}";
        if (Language.GetConfig() == Language.Korean)
        {
            var label = shown.HasType(CardType.Effect) ? Loc.Text("[Monster Effect]") : Loc.Text("[Description]");
            monster = $"{Card.NormalizeBracketLabel(label)}\n{monster}";
            return sets + (isScale ? $"{scale}\n{WrapInactiveText(monster)}" : $"{monster}\n{WrapInactiveText(scale)}");
        }
        if (effect.Length == 0) return sets + (isScale ? WrapInactiveText(monster) : monster);
        if (monster.Length == 0) return sets + (isScale ? scale : WrapInactiveText(scale));
        var line = Card.PendulumSeparatorLine;
        return sets + (isScale ? $"{WrapInactiveText($"{monster}\n{line}")}\n{scale}" : $"{monster}\n{WrapInactiveText($"{line}\n{scale}")}");
    }

    public static string WrapInactiveText(string text) => Colored(text, "cardInactive");
}
