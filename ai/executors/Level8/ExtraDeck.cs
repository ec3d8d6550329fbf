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

    /// <summary>Once a turn, and only with the Man at hand to be salvaged.</summary>
    private bool Card47363932Summon()
    {
        if (Card47363932Used || Card53573406Used || Bot.HasInMonstersZone(RagAndBoltWyvern)) return false;
        if (!Bot.HasInMonstersZone(RagAndBolts) || !Bot.HasInMonstersZoneOrInGraveyard(RagAndBoltMan)) return false;
        AI.SelectMaterials(WyvernMaterials);
        return true;
    }

    /// <summary>Always: it scraps what it has revived, and the replacement takes an enemy card with it.</summary>
    private bool Card47363932Effect()
    {
        if (ActivateDescription != -1)
        {
            AI.SelectCard(Salvage);
            AI.SelectNextCard(Salvage);
            Card47363932Used = true;
            return true;
        }
        AI.SelectCard(RagAndBoltTerrier, RagAndBoltKettle);
        if (Util.GetBestEnemyCard() is { } target) AI.SelectNextCard(target);
        else AI.SelectNextCard(WyvernVictims);
        return true;
    }

    /// <summary>A non-tuner would be left over for the tuner that it brings.</summary>
    private bool Card50588353Summon()
    {
        var nonTuners = FaceupNonTuners.Count;
        if (Card53573406Used || nonTuners == 0 || Bot.GetMonsterCount() <= 2) return false;
        AI.SelectMaterials(nonTuners == 1 ? TunersFirst : NonTunersFirst);
        return true;
    }

    /// <summary>In the enemy's turn it waits for a partner for the Comet, or for danger.</summary>
    private bool Card50588353Effect()
    {
        if (IsOwnTurn) return ChooseIds(DrummerPaidInAdvance);
        if (Bot.HasInExtra(CometThatShedsItsTail) && FaceupNonTuners.Exists(card => card.Level is >= 3 and <= 5)) return ChooseIds(CometThatShedsItsTail);
        return (Util.IsOneEnemyBetterThanValue(1500, true) || DefaultOnBecomeTarget()) && ChooseIds(WeirDragon);
    }

    /// <summary>Both small links are there.</summary>
    private bool Card21887175Summon() => ChooseMaterials([RagAndBoltWyvern, PianoTunersVan], 2);

    /// <summary>Off the field it needs an enemy card.</summary>
    private bool Card21887175Effect() => Card.Location == CardLocation.MonsterZone || Choose(Util.GetBestEnemyCard());

    /// <summary>A link to equip lies in the graveyard.</summary>
    private bool Card27548199Summon() => Bot.HasInGraveyard(Links);

    /// <summary>Always; it equips the largest link.</summary>
    private bool Card27548199Effect() => ActivateDescription != -1 || ChooseIds(Links);

    /// <summary>There is a threat to remove, or scrap in the graveyard.</summary>
    private bool Card76774528Summon() =>
        Util.GetProblematicEnemyCard(3000) != null || Bot.HasInGraveyard([.. RagAndBolts, RagAndBoltWyvern]);

    /// <summary>A threat, or an attacker that it cannot beat in battle, is worth a small card.</summary>
    private bool Card76774528Effect()
    {
        var target = Util.GetProblematicEnemyCard(3000);
        if (target == null && Util.IsOneEnemyBetterThanValue(2799))
            target = Enemy.GetMonsters().OrderBy(card => card.Attack).LastOrDefault(card => card.IsAttack());
        if (target == null) return false;
        AI.SelectCard([StruckFromTheParishBook, .. NonTunersFirst]);
        AI.SelectNextCard(target);
        return true;
    }

    /// <summary>Never against the bot's own effects.</summary>
    private bool Card50954680Effect() => Duel.LastChainPlayer != 0;

    /// <summary>He leaves when targeted or when the bot can do without him, and sends back what can be used again.</summary>
    private bool Card74586817Effect()
    {
        if (Card.Location == CardLocation.Grave) return false;
        if (IsOwnTurn) return DefaultOnBecomeTarget();
        if (Duel.Phase != DuelPhase.Standby) return Util.GetTotalAttackingMonsterAttack(1) < Bot.LifePoints;
        if (Bot.HasInBanished(RocketInAMilkChurn) && !Bot.HasInGraveyard(RocketInAMilkChurn)) return ChooseIds(RocketInAMilkChurn);
        return Bot.HasInBanished(PianoTunersVan) && ChooseIds(PianoTunersVan);
    }

    /// <summary>On the field it waits for a threat. What is discarded for it is left to chance.</summary>
    private bool Card42566602Effect() => Card.Location == CardLocation.Grave || Choose(Util.GetProblematicEnemyCard(0, true));

    /// <summary>A non-tuner would be left over.</summary>
    private bool Card68431965Summon() => FaceupNonTuners.Count > 1;

    /// <summary>It sheds levels until it makes eight with a non-tuner, and summons unless the last link is the bot's.</summary>
    private bool Card68431965Effect()
    {
        if (ActivateDescription != -1 && ActivateDescription != AIUtil.GetStringId(CometThatShedsItsTail, 0))
            return Duel.LastChainPlayer != 0 && ChooseIds(BriarDragonByMoonlight, DragonOfOldPloughshares, LodgerWhoIsNeverIn);
        var levels = FaceupNonTuners.ConvertAll(card => card.Level);
        if (levels.Contains(3) && Bot.GetRemainingCount(KiteFlyersSpool, 2) > 0) return ChooseIds(KiteFlyersSpool);
        if (levels.Contains(4)) return ChooseIds(RagAndBoltMan, DrummerPaidInAdvance);
        if (!levels.Contains(5)) return Card81439173Effect();
        return ChooseIds(RagAndBoltKettle, EarlyRiserOfTheWatch, CarterWhoGivesALift, Wallflower, GentlemanWhoCutsIn, RadiantorTrailblazer,
            BuglerOfTheMorningShift, ClownWhoWillNotStayDown, FiddlerInAFalseNose);
    }

    /// <summary>No attack is to come, and the field is small.</summary>
    private bool Card90590303Summon()
    {
        if (!Util.IsTurn1OrMain2() || Bot.GetMonsterCount() > 3) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }
}
