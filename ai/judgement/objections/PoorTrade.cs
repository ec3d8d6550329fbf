using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// An effect that takes one card of each player, while even the least of the player's own is stronger than all that it could take, is needed for a stronger
/// monster, or is his only one, which he would tribute.
/// </summary>
internal sealed class PoorTrade : Objection
{
    private const int DearAttack = 1000;

    public override string? To(Move move, Outlook now)
    {
        var text = move.Text;
        if (move.Model != null || !text.TakesOneOfEach || text.HasSeveralEffects) return null;
        var payers = now.Bot.GetMonsters().Concat(text.CostsMonster ? [] : now.Bot.GetSpells())
            .Where(card => (card != move.Card || card.InMonsterZone()) && now.IsPayer(card, move.Card))
            .Where(card => card.IsFaceup() || text.CostsMonster || !text.TakesOwnSeries) // a card that lies face-down has no name to aim at
            .ToList();
        if (now.IsOwnTurn && payers.Count > 0 && payers.TrueForAll(now.IsAwaited)) return "a stronger monster needs it";
        if (now.EnemyHasLethal() || now.LastGuard(tributes: 1) != null) return null;
        if (text.CostsMonster && now.IsOwnTurn && now.Bot.GetMonsterCount() == 1 && !now.Duel.MainPhase.SummonableCards.Exists(now.IsWorthSummoning))
            return "would give the only monster";
        var price = payers.Select(card => now.LossOf(card, taken: 1)).DefaultIfEmpty().Min();
        var prize = now.Enemy.GetMonsters().Select(card => card.GetDefensePower()).DefaultIfEmpty().Max();
        return price >= DearAttack && price > prize ? $"would give {price} for {prize}" : null;
    }
}
