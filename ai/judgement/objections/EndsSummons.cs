using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A card after which its player can summon nobody any more this turn, while somebody could still come.</summary>
internal sealed class EndsSummons : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var main = now.Duel.MainPhase;
        if (!move.Text.EndsSummons || !now.IsOwnTurn || !main.ActivableCards.Contains(move.Card)) return null;
        return main.SpecialSummonableCards.Exists(IsWanted) || main.ActivableCards.Exists(Brings)
            || (move.Text.EndsAllSummons && main.SummonableCards.Exists(now.IsWorthSummoning))
            ? "others can be summoned first" : null;

        // Some had better come after the battle.
        bool IsWanted(ClientCard card) => now.SpSummonScore(card).Score > 0
            || now.ObjectionTo(new Move(MoveKind.SpecialSummon, card)) is { By: AttacksLess or CostsAttack };

        bool Brings(ClientCard card) => card != move.Card && !now.Texts.Of(card.Data).EndsSummons && !now.IsOnlyLaid(card) && now.BringsMonster(card)
            && now.ObjectionTo(new Move(MoveKind.Activate, card)) == null;
    }
}
