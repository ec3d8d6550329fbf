using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// A card that does more beside a monster of its series, while such a monster could still be summoned. One that otherwise only gains life points waits for a
/// later turn, too, if its player has such monsters and need not fear for his life.
/// </summary>
internal sealed class MoreAfterSummon : Objection
{
    /// <summary>With fewer life points, effects could end the duel as well as attacks.</summary>
    private const int FewLifePoints = 2000;

    public override string? To(Move move, Outlook now)
    {
        if (now.DoesAll(move.Card)) return null;
        var text = move.Text;
        if (now.IsOwnTurn && now.Duel.MainPhase.SummonableCards.Exists(card => IsOfSet(card) && now.IsWorthSummoning(card)))
            return "does more after the summon";
        var (bot, canWait) = (now.Bot, text.OnlyHealsAlone && now.Bot.LifePoints >= FewLifePoints && !now.EnemyHasLethal());
        return canWait && bot.Hand.Concat(bot.GetMonsters()).Concat(bot.Graveyard).Concat(bot.ExtraDeck).Any(IsOfSet) ? "does more in a later turn" : null;

        bool IsOfSet(ClientCard card) => card.Is(CardType.Monster) && now.Texts.IsOf(card.Data, text.HelpfulSet);
    }
}
