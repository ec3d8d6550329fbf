using System.Globalization;
using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed partial class ForgottenEquip : Folly
{
    public override string Sentence =>
        "A monster is set before a stronger one that it would beat with an equip spell from the hand, though it could be summoned.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        if (answer.Idle != IdleCommand.SetMonster || !offered.CanEnterBattlePhase) return;
        var place = offered.MonsterSets[answer.Index].Place;
        if (Duel.Table.At(place.Controller, place.Location, place.Sequence) is not { } card) return;
        if (!offered.Summons.ToArray().Any(one => one.Place == place)) return;
        var rivals = Watch.MonstersOf(1 - offered.Player).ToList();
        if (rivals.Count == 0 || !rivals.TrueForAll(rival => rival.IsFaceUp)) return;
        var power = rivals.Max(rival => rival.IsInAttackPosition ? Duel.Values.Attack(rival) : Duel.Values.Defence(rival));
        var equip = Duel.Table[offered.Player].Hand.FirstOrDefault(one => card.Printed.Attack + GainOf(one) > power);
        if (card.Printed.Attack <= power && equip is not null) Note(offered.Player, $"{NameOf(card)} without {NameOf(equip)} before {power}");
    }

    private static int GainOf(Card equip) =>
        equip.Printed.Is(CardType.Equip) && Gain().Match(TextOf(equip)) is { Success: true } gain
            ? int.Parse(gain.Groups[1].ValueSpan, CultureInfo.InvariantCulture) : 0;

    [GeneratedRegex(@"equipped monster gains (\d+) ATK", RegexOptions.IgnoreCase)]
    private static partial Regex Gain();
}
