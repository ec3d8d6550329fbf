using System.Text.RegularExpressions;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed partial class SilentSet : Folly
{
    public override string Sentence =>
        "A monster is set that could be summoned, and would then have fetched a card from the deck, or taken one from the opponent. Not counted if the "
        + "opponent's monsters could then win, or if all monsters are negated.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        if (answer.Idle != IdleCommand.SetMonster || IsNegating(0) || IsNegating(1)) return;
        var place = offered.MonsterSets[answer.Index].Place;
        foreach (var summon in offered.Summons)
        {
            if (summon.Place != place || Duel.Table.At(place.Controller, place.Location, place.Sequence) is not { } card) continue;
            var threat = Watch.MonstersOf(1 - offered.Player).Where(rival => rival.IsFaceUp).Sum(Duel.Values.Attack);
            if (threat - Duel.Values.Attack(card) >= Duel.Table[offered.Player].LifePoints) continue;
            var effect = WhenSummoned().Match(TextOf(card)).Value;
            if (effect.Contains("from your Deck", StringComparison.Ordinal) || CanTake(effect, 1 - offered.Player)) Note(offered.Player, NameOf(card));
        }
    }

    private bool CanTake(string effect, int owner)
    {
        var kind = Taken().Match(effect).Groups[1].Value;
        return (kind is "monster" or "card" && Watch.MonstersOf(owner).Any())
            || (kind is "Spell or Trap" or "card" && Duel.Table[owner].Spells.OfType<Card>().Any());
    }

    private bool IsNegating(int player) => Duel.Table[player].Spells.OfType<Card>()
        .Any(card => card.IsFaceUp && TextOf(card).Contains("Negate the effects of all face-up monsters on the field", StringComparison.Ordinal));

    [GeneratedRegex(@"this card is Normal (or \w+ )?Summoned: [^.]*")]
    private static partial Regex WhenSummoned();

    [GeneratedRegex("target 1 (monster|card|Spell or Trap) your opponent controls; (?:destroy|return)")]
    private static partial Regex Taken();
}
