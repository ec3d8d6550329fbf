using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the Footlights and the Barker fetch.
public sealed partial class JapelingExecutor
{
    private static readonly int[] FireEaterFirst = [JapelingFireEater, JapelingBarker, JapelingHeckler, JapelingUnderstudy];
    private static readonly int[] UnderstudyFirst = [JapelingUnderstudy, JapelingBarker, JapelingFireEater, JapelingHeckler];
    private static readonly int[] BarkerFirst = [JapelingBarker, JapelingFireEater, JapelingHeckler, JapelingUnderstudy];
    private static readonly int[] HecklerFirst = [JapelingHeckler, JapelingFireEater, JapelingBarker, JapelingUnderstudy];

    private static readonly int[] ForTheKill =
        [JapelingFireEater, JapelingFootlights, JapelingHeckler, JapelingUnderstudy, JapelingChangeOfProgramme, JapelingEncore, JapelingBarker];

    private static readonly int[] ForTheKillByEncore =
        [JapelingEncore, JapelingFireEater, JapelingChangeOfProgramme, JapelingFootlights, JapelingHeckler, JapelingUnderstudy, JapelingBarker];

    private static readonly int[] ForAHeckler =
        [JapelingHeckler, JapelingFireEater, JapelingChangeOfProgramme, JapelingEncore, JapelingFootlights, JapelingUnderstudy, JapelingBarker];

    private static readonly int[] ForABoost =
        [JapelingUnderstudy, JapelingHeckler, JapelingFireEater, JapelingChangeOfProgramme, JapelingFootlights, JapelingEncore, JapelingBarker];

    private static readonly int[] ForTheTrap =
        [JapelingChangeOfProgramme, JapelingHeckler, JapelingUnderstudy, JapelingEncore, JapelingFireEater, JapelingFootlights, JapelingBarker];

    private static readonly int[] ForARecovery =
        [JapelingFireEater, JapelingHeckler, JapelingUnderstudy, JapelingChangeOfProgramme, JapelingFootlights, JapelingEncore, JapelingBarker];

    private static readonly int[] ForAnEncore =
        [JapelingEncore, JapelingHeckler, JapelingUnderstudy, JapelingChangeOfProgramme, JapelingFootlights, JapelingFireEater, JapelingBarker];

    private static readonly int[] ForAnUnderstudyEncore =
        [JapelingEncore, JapelingHeckler, JapelingFireEater, JapelingChangeOfProgramme, JapelingFootlights, JapelingUnderstudy, JapelingBarker];

    private static readonly int[] ForTheFootlights =
        [JapelingFootlights, JapelingHeckler, JapelingUnderstudy, JapelingFireEater, JapelingChangeOfProgramme, JapelingEncore, JapelingBarker];

    private bool IsWayOpen => Util.GetBestEnemyMonster() is not { } best || best.Attack < Util.GetBestAttack(Bot);

    /// <summary>Locks a random set card of the enemy with the Footlights.</summary>
    private bool JapelingFootlightsEffectToLock()
    {
        if (Card.Location != CardLocation.SpellZone || Shuffles.Fair(Enemy.GetSpells()).Find(card => card.IsFacedown()) is not { } target) return false;
        lockedCard = target;
        return Choose(target);
    }

    /// <summary>Activates the Footlights if a Japeling monster is missing. Keeps a second copy while none is.</summary>
    private bool JapelingFootlightsEffect()
    {
        if ((Card.Location == CardLocation.SpellZone && Card.IsFaceup()) || !spell_trap_activate()) return false;
        if ((summoned ? FootlightsAfterSummon() : FootlightsBeforeSummon()) is not { } wanted) return false;
        lockedCard = null;
        return ChooseIds(wanted);
    }

    private int[] FootlightsAfterSummon()
    {
        if (Enemy.LifePoints <= 1000 && !summonedFireEater && IsInDeck(JapelingFireEater)) return FireEaterFirst;
        if (!IsWayOpen && !Bot.HasInHand(JapelingUnderstudy) && !DefaultCheckWhetherCardIdIsNegated(JapelingUnderstudy)) return UnderstudyFirst;
        return !Bot.HasInMonstersZone(JapelingBarker) || Bot.HasInHand(JapelingHeckler) ? BarkerFirst : HecklerFirst;
    }

    private int[]? FootlightsBeforeSummon()
    {
        if (!Bot.HasInHand(JapelingBarker)) return BarkerFirst;
        if (Enemy.LifePoints <= 1000 && IsInDeck(JapelingFireEater)) return FireEaterFirst;
        if (!Bot.HasInHand(JapelingHeckler)) return HecklerFirst;
        if (!IsWayOpen) return UnderstudyFirst;
        return Bot.HasInSpellZone(JapelingFootlights) ? null : BarkerFirst;
    }

    /// <summary>Activates the Barker's search.</summary>
    private bool JapelingBarkerEffect() => ChooseIds(BarkerSearch());

    private int[] BarkerSearch()
    {
        if (!Bot.HasInHandOrInSpellZone(JapelingFootlights) && IsInDeck(JapelingFootlights)) return ForTheFootlights;
        var canCallFireEater = IsInDeck(JapelingFireEater) && !summonedFireEater;
        if (Enemy.LifePoints <= 1000 && canCallFireEater) return ForTheKill;
        if (Enemy.LifePoints <= 1000 && Bot.HasInGraveyard(JapelingFireEater) && IsInDeck(JapelingEncore)) return ForTheKillByEncore;
        if (Enemy.GetMonsterCount() > 0 || Util.IsTurn1OrMain2()) return BarkerSearchWithoutOpenField();
        if (Bot.HasInGraveyard(JapelingHeckler) && canCallFireEater) return ForARecovery;
        if (Bot.HasInGraveyard(JapelingHeckler) && Bot.HasInGraveyard(JapelingFireEater) && IsInDeck(BringYourOwnFireworks)) return ForAnEncore;
        if (IsInDeck(JapelingUnderstudy) && Enemy.LifePoints <= 4000) return ForABoost;
        return Bot.HasInGraveyard(JapelingUnderstudy) && IsInDeck(JapelingEncore) ? ForAnUnderstudyEncore : ForAHeckler;
    }

    private int[] BarkerSearchWithoutOpenField()
    {
        if (Util.GetProblematicEnemyMonster() is not { } threat)
            return Bot.HasInHand([JapelingHeckler, JapelingFootlights, JapelingBarker]) && IsInDeck(JapelingChangeOfProgramme) ? ForTheTrap : ForAHeckler;
        return threat.GetDefensePower() is >= 1800 and <= 3600 && IsInDeck(JapelingUnderstudy) && !Bot.HasInHand(JapelingUnderstudy) ? ForABoost : ForAHeckler;
    }
}
