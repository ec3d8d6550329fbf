using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.Level8Executor.CardId;

namespace Auton.Game.AI.Decks;

public sealed partial class Level8Executor
{
    private static readonly int[] RagAndBolts = [RagAndBoltKettle, RagAndBoltTerrier, RagAndBoltMan];
    private static readonly int[] Salvage = [RagAndBoltMan, RagAndBoltKettle, RagAndBoltTerrier, DragonOfOldPloughshares];

    private static readonly int[] WyvernMaterials =
    [
        PaperKiteToken, EarlyRiserOfTheWatch, CarterWhoGivesALift, BuglerOfTheMorningShift, ClownWhoWillNotStayDown, Wallflower, GentlemanWhoCutsIn,
        .. RagAndBolts,
    ];

    private static readonly int[] WyvernVictims =
    [
        StruckFromTheParishBook, EarlyRiserOfTheWatch, ClownWhoWillNotStayDown, PaperKiteToken, Wallflower, GentlemanWhoCutsIn, CarterWhoGivesALift,
        BuglerOfTheMorningShift, RagAndBoltWyvern,
    ];

    private static readonly int[] SmallestTunersFirst =
        [RocketInAMilkChurn, KiteFlyersSpool, BuglerOfTheMorningShift, RadiantorTrailblazer, RagAndBoltKettle, FiddlerInAFalseNose];

    private static readonly int[] SmallestNonTunersFirst =
        [PaperKiteToken, RagAndBoltMan, GentlemanWhoCutsIn, EarlyRiserOfTheWatch, CarterWhoGivesALift, Wallflower];

    private static readonly int[] TunersFirst = [.. SmallestTunersFirst, ClownWhoWillNotStayDown, .. SmallestNonTunersFirst];
    private static readonly int[] NonTunersFirst = [.. SmallestNonTunersFirst, ClownWhoWillNotStayDown, .. SmallestTunersFirst];

    /// <summary>Summons the Wyvern if its effect is unused this turn and the Man is on the field or in the graveyard.</summary>
    private bool RagAndBoltWyvernSpSummon()
    {
        if (usedWyvern || usedFiddler || Bot.HasInMonstersZone(RagAndBoltWyvern)) return false;
        if (!Bot.HasInMonstersZone(RagAndBolts) || !Bot.HasInMonstersZoneOrInGraveyard(RagAndBoltMan)) return false;
        return ChooseMaterials(WyvernMaterials, 2);
    }

    /// <summary>Always activates the Wyvern: it destroys what it has revived, and its replacement removes an enemy card too.</summary>
    private bool RagAndBoltWyvernEffect()
    {
        if (ActivateDescription != -1)
        {
            AI.SelectCard(Salvage);
            AI.SelectNextCard(Salvage);
            usedWyvern = true;
            return true;
        }
        AI.SelectCard(RagAndBoltTerrier, RagAndBoltKettle);
        if (Util.GetBestEnemyCard() is { } target) AI.SelectNextCard(target);
        else AI.SelectNextCard(WyvernVictims);
        return true;
    }

    /// <summary>Summons the Van if a non-tuner is left for the tuner that it brings.</summary>
    private bool PianoTunersVanSpSummon()
    {
        var nonTuners = FaceupNonTuners.Count;
        if (usedFiddler || nonTuners == 0 || Bot.GetMonsterCount() <= 2) return false;
        if (!Bot.GetMonsters().Exists(card => card.IsTuner() && card.IsCode(TunersFirst))) return false; // a dragon would have to be the tuner
        return ChooseMaterials(nonTuners == 1 ? TunersFirst : NonTunersFirst, 2);
    }

    /// <summary>Activates the Van. In the opponent's turn it waits for a partner for the Comet, or for a threat.</summary>
    private bool PianoTunersVanEffect()
    {
        if (IsOwnTurn) return ChooseIds(DrummerPaidInAdvance);
        if (Bot.HasInExtra(CometThatShedsItsTail) && FaceupNonTuners.Exists(card => card.Level is >= 3 and <= 5)) return ChooseIds(CometThatShedsItsTail);
        return (Util.IsOneEnemyBetterThanValue(1500, true) || DefaultOnBecomeTarget()) && ChooseIds(WeirDragon);
    }

    /// <summary>Summons the Constable when both of the smaller link monsters are on the field.</summary>
    private bool CrossroadsConstableSpSummon() => ChooseMaterials([RagAndBoltWyvern, PianoTunersVan], 2);

    /// <summary>Activates the Constable. Off the field it needs an enemy card as target.</summary>
    private bool CrossroadsConstableEffect() => Card.Location == CardLocation.MonsterZone || Choose(Util.GetBestEnemyCard());

    /// <summary>Summons the Tackle Dragon if the graveyard holds a link monster that it can equip.</summary>
    private bool TackleDragonSpSummon() => Bot.HasInGraveyard(Links);

    /// <summary>Always activates the Tackle Dragon, which equips the largest link monster.</summary>
    private bool TackleDragonEffect() => ActivateDescription != -1 || ChooseIds(Links);

    /// <summary>Summons the Dragon of Old Ploughshares to remove a threat, or if the graveyard holds a Rag-and-Bolt monster.</summary>
    private bool DragonOfOldPloughsharesSpSummon() => Util.GetProblematicEnemyCard(3000) != null || Bot.HasInGraveyard([.. RagAndBolts, RagAndBoltWyvern]);

    /// <summary>Gives up a small card to remove a threat, or an attacker that the dragon cannot beat in battle.</summary>
    private bool DragonOfOldPloughsharesEffect()
    {
        var target = Util.GetProblematicEnemyCard(3000);
        if (target == null && Util.IsOneEnemyBetterThanValue(2799))
            target = Enemy.GetMonsters().OrderBy(card => card.Attack).LastOrDefault(card => card.IsAttack());
        if (target == null) return false;
        AI.SelectCard([StruckFromTheParishBook, .. NonTunersFirst]);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Activates the Slatewing, but never in answer to the bot's own effects.</summary>
    private bool SlatewingEffect() => Duel.LastChainPlayer != 0;

    /// <summary>The Lodger leaves the field when targeted or when the bot can do without him, and returns a banished card that can be used again.</summary>
    private bool LodgerWhoIsNeverInEffect()
    {
        if (Card.Location == CardLocation.Grave) return false;
        if (IsOwnTurn) return DefaultOnBecomeTarget();
        if (Duel.Phase != DuelPhase.Standby) return Util.GetTotalAttackingMonsterAttack(1) < Bot.LifePoints;
        if (Bot.HasInBanished(RocketInAMilkChurn) && !Bot.HasInGraveyard(RocketInAMilkChurn)) return ChooseIds(RocketInAMilkChurn);
        return Bot.HasInBanished(PianoTunersVan) && ChooseIds(PianoTunersVan);
    }

    /// <summary>Activates the Weir Dragon. On the field it needs a threat as target.</summary>
    private bool WeirDragonEffect() => Card.Location == CardLocation.Grave || Choose(Util.GetProblematicEnemyCard(0, true));

    /// <summary>Summons the Comet if a non-tuner is left over.</summary>
    private bool CometThatShedsItsTailSpSummon() => FaceupNonTuners.Count > 1;

    /// <summary>Reduces the Comet's level to reach 8 with a non-tuner. Its summoning effect never answers the bot's own effects.</summary>
    private bool CometThatShedsItsTailEffect()
    {
        if (ActivateDescription != -1 && ActivateDescription != AIUtil.GetStringId(CometThatShedsItsTail, 0))
            return Duel.LastChainPlayer != 0 && ChooseIds(BriarDragonByMoonlight, DragonOfOldPloughshares, LodgerWhoIsNeverIn);
        var levels = FaceupNonTuners.ConvertAll(card => card.Level);
        if (levels.Contains(3) && Bot.GetRemainingCount(KiteFlyersSpool, 2) > 0) return ChooseIds(KiteFlyersSpool);
        if (levels.Contains(4)) return ChooseIds(RagAndBoltMan, DrummerPaidInAdvance);
        if (!levels.Contains(5)) return WhatThePeatKeepsEffect();
        return ChooseIds(RagAndBoltKettle, EarlyRiserOfTheWatch, CarterWhoGivesALift, Wallflower, GentlemanWhoCutsIn, RadiantorTrailblazer,
            BuglerOfTheMorningShift, ClownWhoWillNotStayDown, FiddlerInAFalseNose);
    }

    /// <summary>Summons the Badger in defense if no attack follows this turn and the bot has at most three monsters.</summary>
    private bool BadgerSleepingItOffSpSummon()
    {
        if (!Util.IsTurn1OrMain2() || Bot.GetMonsterCount() > 3) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }
}
