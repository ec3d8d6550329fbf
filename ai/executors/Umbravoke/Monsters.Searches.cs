using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.UmbravokeExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The normal summons, and the cards that search or draw.
public sealed partial class UmbravokeExecutor
{
    private static readonly int[] SmallSpellcasters = [AlmanacBoy, UmbravokePageTurner, GalewispWindowChime, GalewispIcicleChime];

    private bool IsSecondEditionInDeck => Bot.GetRemainingCount(UmbravokeSecondEdition, 1) > 0;

    /// <summary>True if the only monster that could be tributed is kept for a set Second Edition.</summary>
    private bool IsTributeReserved => Bot.GetMonsters().Count(card => !card.IsCode(Slatewing)) <= 1 && Bot.HasInSpellZone(UmbravokeSecondEdition);

    /// <summary>True after the battle if the Lectern can bring Ildreth back.</summary>
    private bool IsIldrethSpare => Duel.Phase == DuelPhase.Main2 && OnField(Ildreth) && Bot.HasInSpellZone(UmbravokeLectern);

    private bool LecternAndCircleWantCopies => Holds(UmbravokeLectern) && Holds(UmbravokeReadingCircle) && Bot.GetRemainingCount(Ildreth, 3) >= 2;

    private bool LecternLacksIldreth => Holds(UmbravokeLectern) && !Bot.HasInHandOrInMonstersZoneOrInGraveyard(Ildreth);

    private bool RollCallLacksIldreth => Holds(UmbravokeRollCall) && !Bot.HasInHand(Ildreth) && !Holds(UmbravokeLectern);

    /// <summary>Always activates the Lantern.</summary>
    private bool BorrowedLanternEffect() => true;

    /// <summary>Summons the Almanac Boy if he is the planned summon of this turn.</summary>
    private bool AlmanacBoySummon() => !enemyUsedWasp && plansAlmanacBoy && AlmanacBoyEffect();

    /// <summary>Always searches, for the Index unless it was used.</summary>
    private bool AlmanacBoyEffect() => usedIndex ? ChooseIds(AlmanacForecast) : ChooseIds(AlmanacIndex, AlmanacForecast);

    /// <summary>Summons the Page-Turner if she is the planned summon of this turn.</summary>
    private bool UmbravokePageTurnerSummon() => !enemyUsedWasp && plansPageTurner;

    /// <summary>Activates the Index, unless the opponent's Wasp would discard the card that it finds.</summary>
    private bool AlmanacIndexEffect()
    {
        if (enemyUsedWasp) return false;
        usedIndex = true;
        return ChooseIds(Bot.HasInHand(AlmanacBoy) ? AlmanacForecast : AlmanacBoy);
    }

    /// <summary>Activates the Forecast if a spellcaster can be spared.</summary>
    private bool AlmanacForecastEffect()
    {
        if (enemyUsedWasp || IsTributeReserved) return false;
        if (OnField(SmallSpellcasters)) return ChooseIds(AlmanacBoy, UmbravokePageTurner, GalewispWindowChime);
        if (OnField(UmbravokePrompter) && Bot.GetSpellCount() <= 1 && Duel.Phase == DuelPhase.Main2) return ChooseIds(UmbravokePrompter);
        return IsIldrethSpare && ChooseIds(Ildreth);
    }

    /// <summary>Equips a spellcaster that can be spared. Trades both for two cards, unless the bonus wins a battle first.</summary>
    private bool PointerOfRowanWoodEffect()
    {
        if (enemyUsedWasp) return false;
        if (Card.Location == CardLocation.Hand) return !IsTributeReserved && ChoosePointerBearer() && UniqueFaceupSpell();
        if (Duel.Turn == 1 || Duel.Phase != DuelPhase.Main1 || Enemy.GetSpellCountWithoutField() > 0) return true;
        if (Util.GetBestEnemyMonster(true, true) == null) return false;
        if (Util.GetBestEnemyMonster()?.IsFacedown() == true) return true;
        return Util.GetBestBotMonster(true) is not { } attacker || attacker.Attack <= Util.GetBestEnemyMonster(true)?.Attack;
    }

    private bool ChoosePointerBearer()
    {
        if (OnField(SmallSpellcasters)) return ChooseIds(SmallSpellcasters);
        if (IsIldrethSpare) return ChooseIds(Ildreth);
        return OnField(UmbravokePrompter) && Duel.Phase == DuelPhase.Main2 && (Bot.GetSpellCount() <= 1 || Bot.Hand.Count <= 3) && ChooseIds(UmbravokePrompter);
    }

    /// <summary>Always searches. Returns from the graveyard if the tribute does not leave the bot open to an attack.</summary>
    private bool UmbravokePageTurnerEffect()
    {
        if (Card.Location == CardLocation.MonsterZone) return ChooseIds(PageTurnerSearch());
        if (IsNegated) return false;
        if (OnField(UmbravokeBookworm)) return ChooseIds(UmbravokeBookworm);

        var count = Bot.GetMonsterCount();
        if (Bot.HasInHand(UmbravokePageTurner) || (OnField(UmbravokeLibrarian) && count == 1 && Bot.HasInSpellZone(UmbravokeLectern))) return false;
        var weakest = Util.GetWorstBotMonster(true);
        var enemyTotal = CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack()));
        var ownTotal = CardQueries.TotalAttack(Bot.GetMonsters().Where(card => card.IsAttack() && weakest != null && card.Id != weakest.Id));
        if ((count > 1 && enemyTotal - ownTotal >= Bot.LifePoints) || (count == 1 && Bot.LifePoints - enemyTotal <= 1000)) return false;
        return ChooseIds(UmbravokeBookworm, AlmanacBoy, GalewispWindowChime, GalewispIcicleChime, UmbravokePageTurner, Ildreth, UmbravokeUnderstudy);
    }

    private int[] PageTurnerSearch()
    {
        var (hasLectern, hasCircle, hasRollCall) = (Holds(UmbravokeLectern), Holds(UmbravokeReadingCircle), Holds(UmbravokeRollCall));
        if (LecternAndCircleWantCopies && IsSecondEditionInDeck) return [UmbravokeSecondEdition];
        if (Bot.HasInHand(UmbravokePrompter) && !hasRollCall && InDeck(UmbravokeRollCall)) return [UmbravokeRollCall];
        if ((LecternLacksIldreth || RollCallLacksIldreth) && IsSecondEditionInDeck) return [UmbravokeSecondEdition];
        if (!hasLectern && hasCircle && hasRollCall && InDeck(UmbravokeLectern)) return [UmbravokeLectern];
        if (!hasLectern && !hasRollCall)
        {
            if (Bot.HasInHand(Ildreth) && !Bot.HasInGraveyard(UmbravokeRollCall) && InDeck(UmbravokeRollCall)) return [UmbravokeRollCall];
            return [hasCircle ? UmbravokeLectern : UmbravokeReadingCircle];
        }
        if (!hasCircle && InDeck(UmbravokeReadingCircle)) return [UmbravokeReadingCircle];
        if (!Bot.HasInHand(UmbravokeRollCall)) return [UmbravokeRollCall];
        if (!Bot.HasInHand(UmbravokeReadingCircle)) return [UmbravokeReadingCircle];
        return Bot.HasInHand(UmbravokeLectern) ? [UmbravokeSecondEdition, UmbravokeLectern, UmbravokeReadingCircle, UmbravokeRollCall] : [UmbravokeLectern];

        bool InDeck(int id) => Bot.GetRemainingCount(id, 3) > 0;
    }

    /// <summary>Activates if two spells lie in the graveyard.</summary>
    private bool UmbravokeMarginaliaEffect()
    {
        if (enemyUsedWasp || Bot.GetGraveyardSpells() is not { Count: >= 2 } spells) return false;
        AI.SelectCard(spells);
        AI.SelectNextCard(MarginaliaSearch());
        return true;
    }

    private int[] MarginaliaSearch()
    {
        var isEditionUnseen = !Bot.HasInHandOrInSpellZoneOrInGraveyard(UmbravokeSecondEdition);
        if (LecternAndCircleWantCopies && isEditionUnseen) return [UmbravokeSecondEdition];
        if (Bot.HasInHand(UmbravokePrompter) && !(Holds(UmbravokeLectern) && Holds(UmbravokeRollCall))) return [UmbravokeRollCall];
        if ((LecternLacksIldreth && isEditionUnseen) || (RollCallLacksIldreth && IsSecondEditionInDeck)) return [UmbravokeSecondEdition];
        if (Holds(UmbravokeReadingCircle)) return [UmbravokeLectern, UmbravokeRollCall, UmbravokeReadingCircle];
        if (Holds(UmbravokeLectern, UmbravokeRollCall)) return [UmbravokeReadingCircle];
        return Bot.HasInGraveyard(UmbravokeRollCall)
            ? [UmbravokeLectern, UmbravokeReadingCircle, UmbravokeRollCall]
            : [UmbravokeRollCall, UmbravokeReadingCircle, UmbravokeLectern];
    }
}
