using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class ArmsheartExecutor
{
    private static readonly int[] SpareSpells = [CardId.ShillingOnTheDrumhead, CardId.NightWithoutStars, CardId.GustOverTheTor, CardId.JumpOnWhileItMoves];

    /// <summary>Always; fetches a monster that brings another.</summary>
    private bool Card32807846() => ChooseIds(
        CardId.CarterWhoGivesALift, CardId.ArmsheartDrummer, CardId.FiveOClockChildHalfFare, CardId.ArmsheartLittleBrother,
        CardId.ArmsheartFarrier);

    /// <summary>While the bot can pay.</summary>
    private bool Card11705261() => Bot.LifePoints > 500;

    /// <summary>Waits for an enemy monster above 2000.</summary>
    private bool Card29669359() => Util.IsOneEnemyBetterThanValue(2000);

    /// <summary>Stops an enemy attack that no trap has answered, and keeps its last material.</summary>
    private bool Card84013237() => !Util.HasChainedTrap(0) && IsEnemyTurn && Duel.Phase == DuelPhase.BattleStart && Card.HasXyzMaterial(2);

    /// <summary>Always searches; destroys unless it is negated.</summary>
    private bool Card60992364() =>
        ActivateDescription == AIUtil.GetStringId(CardId.ArmsheartQuartermaster, 0)
        || (ActivateDescription == AIUtil.GetStringId(CardId.ArmsheartQuartermaster, 1) && !Card.IsDisabled());

    /// <summary>Always.</summary>
    private static bool ArmsheartWeapon() => true;

    /// <summary>The sign waits for a partner in the hand, and comes in defense.</summary>
    private bool Card33911264()
    {
        if (!Bot.HasInHand([CardId.FiveOClockChildHalfFare, CardId.JumpOnWhileItMoves])) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Waits for half a pair, and brings the fusion monster of that level.</summary>
    private bool Card1845204()
    {
        if (Bot.LifePoints <= 1000) return false;
        if (HasJustOneOfLevel(5)) AI.SelectCard(CardId.PloughThatWentForASoldier);
        else if (HasJustOneOfLevel(4)) AI.SelectCard(CardId.TwoBoysInOneHauberk);
        else return false;
        return true;
    }

    private bool HasJustOneOfLevel(int level) => Bot.GetMonsters().Count(card => card.Level == level) == 1;

    /// <summary>Waits for a passenger of level 4 in the hand.</summary>
    private bool Card25259669First() => Bot.Hand.GetMonsters().Exists(card => card != Card && card.Level == 4);

    /// <summary>Always; brings the best passenger.</summary>
    private bool Card25259669Effect() =>
        ChooseIds(CardId.ArmsheartFarrier, CardId.ArmsheartGrindstoneBoy, CardId.FiveOClockChildHalfFare, CardId.ArmsheartRecruitingSergeant);

    /// <summary>Stays in the hand when the summoned monster brings a partner by itself.</summary>
    private bool Card94656263Effect() => Util.GetLastChainCard()?.IsCode(CardId.CarterWhoGivesALift, CardId.ArmsheartDrummer) != true;

    /// <summary>Waits for a spell to spare; the recruit comes in defense.</summary>
    private bool Card423585Effect()
    {
        if (!Bot.HasInHand(SpareSpells)) return false;
        AI.SelectCard(SpareSpells);
        AI.SelectNextCard(CardId.ArmsheartFarrier, CardId.FiveOClockChildHalfFare, CardId.CarterWhoGivesALift, CardId.ArmsheartDrummer);
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>The lamplighter never leaves attack position.</summary>
    private bool MonsterRepos() => !(Card.IsCode(CardId.HollowVigilLamplighter) && Card.IsAttack()) && DefaultMonsterRepos();
}
