using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// A monster for this turn only, that could not attack, or that comes before the normal summon, which costs no card. Whoever holds none gets a fallen one back.
/// One of the opponent's that may not attack has to clear the way for others, or to become material.
/// </summary>
internal sealed class IdleLoan : Objection
{
    public override string? To(Move move, Outlook now)
    {
        if (!now.IsOwnTurn) return null;
        var text = move.Text;
        if (text.LendsOwn && now.Duel.MainPhase.SummonableCards.Exists(now.IsWorthSummoning)) return "after the normal summon";
        var regainsOne = !now.Bot.Hand.Exists(IsSmall) && now.Bot.Graveyard.Exists(IsSmall);
        if (text.LendsOwn && !regainsOne && !now.Bot.Hand.Concat(now.Bot.Graveyard).Any(IsGuest)) return "would leave without an attack";
        return text.BorrowsEnemy && !now.Enemy.GetMonsters().Exists(card => card.Attack <= text.TargetLimit && IsUseful(card))
            ? "would go back without an attack" : null;

        static bool IsSmall(ClientCard card) => card.Is(CardType.Monster) && card.KnownLevel() <= 4 && !card.Is(CardType.Ritual);

        bool IsUseful(ClientCard card) => text.BorrowsTired ? now.PartnerFor(card) != null || ClearsWay(card) : now.CanStrikeNow(card);

        bool ClearsWay(ClientCard card) => now.IsAttackAhead
            && now.Enemy.GetMonsters().TrueForAll(rival =>
                rival == card || now.ReadyAttackers[0].Attack > (rival.IsKnown() ? rival.GetDefensePower() : now.UnknownDefense));

        bool IsGuest(ClientCard card) => IsSmall(card)
            && (now.CanStrikeNow(card) || now.HasPrey(now.AttackOnField(card))); // it is gone before a stronger monster could strike back
    }
}
