using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Answers to the opponent's effects.
public sealed partial class QuirlishExecutor
{
    private bool CanAnswer => !WouldBeNegated() && ShouldNegateLastLink();

    /// <summary>True if the opponent has activated the Moth, but the bot is ahead and need not summon more this turn.</summary>
    private bool IgnoresMoth => Duel.LastChainPlayer == 1 && Util.GetLastChainCard()?.IsCode(MothAtTheWindow) == true && Duel.Turn > 1 && IsAhead();

    /// <summary>True unless the last effect of the chain is the bot's own.</summary>
    private bool NotAgainstOwnEffect() => Duel.LastChainPlayer != 0;

    private bool MothAtTheWindowEffect() => !WouldBeNegated() && NotAgainstOwnEffect() && DefaultCard23434538();

    private bool WrenBehindTheChimneyEffect() => CanAnswer && !IgnoresMoth && DefaultCard14558127();

    /// <summary>Activates if the graveyard holds the monster that was activated or its target, or if this spell would be lost otherwise.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (!CanAnswer || Util.GetLastChainCard() is not { } last) return false;
        if (Duel.LastChainPlayer != 1) return Strike(GetDangerousCardsInEnemyGrave(onlyMonster: true).FirstOrDefault(), byCode: true);

        var monsters = Enemy.GetGraveyardMonsters();
        if (last.IsMonster())
        {
            var code = last.GetOriginCode();
            if (code == 0 || DefaultCheckWhetherCardIdIsNegated(code) || IgnoresMoth) return false;
            if (Strike(monsters.Find(card => card.GetOriginCode() == code))) return true;
        }
        if (Strike(monsters.Find(Duel.ChainTargets.Contains))) return true;
        return Duel.ChainTargets.Contains(Card) && Strike(monsters.MaxBy(card => card.Attack), byCode: true);
    }

    private bool Strike(ClientCard? target, bool byCode = false)
    {
        if (target == null) return false;
        PlaceIfInHand();
        currentDestroyCardList.Add(target);
        return byCode ? ChooseCode(target.Id) : Choose(target);
    }

    /// <summary>Activates if the bot's deck holds a copy of the card that the opponent has activated.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect()
    {
        if (!CanAnswer || Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last) return false;
        var code = Negation.CodeToDeclare(last);
        if (DefaultCheckWhetherCardIdIsNegated(code) || !IsInDeck(code)) return false;
        PlaceIfInHand();
        AI.SelectAnnounceID(code);
        currentNegateCardList.AddRange(FaceupEnemies.Where(card => card.IsCode(code)));
        return true;
    }

    /// <summary>Negates a monster that acts or is about to. A set copy also negates its column, or is used before it is lost.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (WouldBeNegated()) return false;
        var target = MonsterAboutToAct();
        if (target == null && Card.Location == CardLocation.SpellZone && ColumnNegation.IsDue(Util, Card)) target = GetProblematicEnemyMonster(true);
        else if ((target ??= ChainedMonster()) == null) return false;

        if (SpellZones.IndexOf(Bot, Card) is >= 0 and var zone) negatedColumns.Add(zone);
        PlaceIfInHand();
        AI.SelectCard(target);
        return true;
    }

    private ClientCard? MonsterAboutToAct() =>
        NotAgainstOwnEffect() ? Enemy.GetMonsters().Find(CardExtension.IsMonsterShouldBeDisabledBeforeItUseEffect) : null;

    private ClientCard? ChainedMonster() =>
        Util.GetLastChainCard() is { } last && ThreatRanking.IsWorkingEnemyMonster(last) && CardQueries.CanBeTargeted(last, true, CardType.Trap) ? last : null;
}
