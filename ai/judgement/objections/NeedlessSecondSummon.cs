namespace Kestrel.Bot;

/// <summary>The right to a second normal summon, before the first or without a monster for it.</summary>
internal sealed class NeedlessSecondSummon : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Text.GrantsSummon && (now.Duel.MainPhase.SummonableCards.Count > 0 || !now.Bot.Hand.Exists(now.IsWorthSummoning))
            ? "no second summon to make" : null;
}
