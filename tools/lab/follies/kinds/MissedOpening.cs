using System.Text.RegularExpressions;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed partial class MissedOpening : Folly
{
    private (Card Opener, Card Guard)? missed;
    private bool isAnswered;

    public override string Sentence =>
        "The opponent's only monster could have been removed by an effect that was on offer, and the attackers behind it would have won, but the turn ends "
        + "without that.";

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer)
    {
        var player = offered.Player;
        if (missed is not null || !offered.CanEnterBattlePhase || Watch.MonstersOf(1 - player).ToList() is not [{ } guard]) return;
        var attacks = Watch.MonstersOf(player).Where(card => card.IsInAttackPosition && card.IsFaceUp && !Duel.Values.Is(Change.CannotAttack, card))
            .Select(Duel.Values.Attack).Order().ToList();
        foreach (var effect in offered.Effects)
        {
            if (Duel.Table.At(effect.Place.Controller, effect.Place.Location, effect.Place.Sequence) is not { } card) continue;
            var text = TextOf(card);
            var spent = text.Contains("Tribute", StringComparison.Ordinal) ? 1 : 0;
            if (Removes().Match(text) is not { Success: true } removes || (removes.Groups["open"].Success && guard.IsFaceDown)) continue;
            if (removes.Groups["destroys"].Success && IsProtected(guard, card, player)) continue;
            if (attacks.Skip(spent).Sum() >= Duel.Table[1 - player].LifePoints) missed = (card, guard);
        }
    }

    public override void OnChained(ChainedEffect effect) => isAnswered |= effect.Player != Duel.TurnPlayer;

    public override void OnResolved(ChainedEffect effect)
    {
        if (missed is var (_, guard) && (effect.Targets.Contains(guard) || !guard.IsOnField)) isAnswered = true;
    }

    public override void OnTurnOver(int player)
    {
        if (!isAnswered && missed is var (opener, guard)) Note(player, $"{NameOf(opener)} at {NameOf(guard)}");
        (missed, isAnswered) = (null, false);
    }

    [GeneratedRegex(
        "target 1 (?<open>face-up )?(monster|card) (on the field|your opponent controls); ((?<destroys>destroy)|return|banish)", RegexOptions.IgnoreCase)]
    private static partial Regex Removes();
}
