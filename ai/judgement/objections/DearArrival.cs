namespace Kestrel.Bot;

/// <summary>A weak monster that would do nothing yet, while others stand and the opponent's cards take life points for its summon.</summary>
internal sealed class DearArrival : Objection
{
    private const int WeakAttack = 1000;

    public override string? To(Move move, Outlook now) =>
        now.DamageForSummon > 0 && now.Bot.GetMonsterCount() > 0 && now.AttackOnField(move.Card) <= WeakAttack && !now.HasAttack(move.Card)
        && !now.ActsWhenSummoned(move.Card) && now.PartnerFor(move.Card) == null ? "would only cost life points" : null;
}
