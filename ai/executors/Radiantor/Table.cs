using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.RadiantorExecutor.CardId;

namespace Auton.Game.AI.Decks;

/// <summary>Searches and mills for level 4 monsters to make xyz monsters of. Unfinished: the Carter is its only normal summon.</summary>
[Deck("Radiantor", "AI_Radiantor", DeckAttribute.NotFinished)]
public sealed class RadiantorExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int HighWindOnWashingDay = 18144506;
        public const int CrowsErrand = 5133471;
        public const int BadPenny = 73594093;
        public const int OnionThatCameUpAgain = 67441435;
        public const int RadiantorDragon = 57774843;
        public const int KnockingAtEveryDoor = 32807846;
        public const int RadiantorReveille = 94886282;
        public const int RadiantorColdWash = 691925;
        public const int CarterWhoGivesALift = 25259669;
        public const int HollowVigilBailiff = 46772449;
        public const int HollowVigilTurnkey = 82633039;
        public const int FalcryneForgewing = 80666118;
        public const int KeeperOfTheNarrowBridge = 84013237;
        public const int HollowVigilLamplighter = 56832966;
        public const int ClownWhoWillNotStayDown = 67696066;
        public const int OldSoldierWhoHearsAScuffle = 1833916;
        public const int MoorwatchLanternBearer = 37742478;
        public const int RadiantorTrailblazer = 77558536;
        public const int RadiantorKnockerUp = 95503687;
        public const int RadiantorBaker = 40164421;
        public const int RadiantorMilkmaid = 22624373;
        public const int RadiantorMastiff = 58996430;
        public const int RadiantorCockerel = 73176465;
    }

    /// <summary>The Clown has revived himself this turn and cannot do so again.</summary>
    private bool usedClown;

    public RadiantorExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CrowsErrand, DefaultCard5133471);
        AddExecutor(ExecutorType.Activate, HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, BadPenny);
        AddExecutor(ExecutorType.Activate, OnionThatCameUpAgain);
        AddExecutor(ExecutorType.Activate, RadiantorDragon, DefaultCard53129443);
        AddExecutor(ExecutorType.SpSummon, RadiantorDragon);

        AddExecutor(ExecutorType.Activate, KnockingAtEveryDoor, KnockingAtEveryDoorEffect);
        AddExecutor(ExecutorType.Activate, RadiantorReveille, RadiantorReveilleEffect);
        AddExecutor(ExecutorType.Activate, RadiantorColdWash, RadiantorColdWashEffect);
        AddExecutor(ExecutorType.Summon, CarterWhoGivesALift, CarterWhoGivesALiftSummon);
        AddExecutor(ExecutorType.Activate, CarterWhoGivesALift, CarterWhoGivesALiftEffect);

        AddExecutor(ExecutorType.SpSummon, HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.SpSummon, HollowVigilTurnkey, DefaultCard82633039Summon);
        AddExecutor(ExecutorType.Activate, HollowVigilTurnkey, DefaultCard82633039Effect);
        AddExecutor(ExecutorType.SpSummon, FalcryneForgewing, DefaultCard80666118Summon);
        AddExecutor(ExecutorType.Activate, FalcryneForgewing, DefaultCard80666118Effect);
        AddExecutor(ExecutorType.SpSummon, KeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, HollowVigilLamplighter);
        AddExecutor(ExecutorType.Activate, HollowVigilLamplighter, DefaultCard56832966Effect);

        AddExecutor(ExecutorType.Activate, ClownWhoWillNotStayDown, ClownWhoWillNotStayDownEffect);
        AddExecutor(ExecutorType.Activate, OldSoldierWhoHearsAScuffle);
        AddExecutor(ExecutorType.Activate, MoorwatchLanternBearer, DefaultCard37742478Effect);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    public override void OnNewTurn()
    {
        usedClown = false;
        base.OnNewTurn();
    }

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        if (!defender.IsMonsterHasPreventActivationEffectInBattle() && attacker.Attribute == CardAttribute.Light && Bot.HasInHand(MoorwatchLanternBearer))
            attacker.RealPower += defender.Attack;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max)
    {
        Logger.DebugWriteLine($"OnSelectXyzMaterial {cards.Count} {min} {max}");
        return Util.CheckSelectCount(cards.Where(card => !(usedClown
            && card.IsCode(ClownWhoWillNotStayDown))).Distinct().Take(max), cards, min, max);
    }

    /// <summary>Searches if the hand lacks the Trailblazer or the Carter.</summary>
    private bool KnockingAtEveryDoorEffect() => Bot.HasInHand(RadiantorTrailblazer)
        ? !Bot.HasInHand(CarterWhoGivesALift) && ChooseIds(CarterWhoGivesALift)
        : ChooseIds(RadiantorTrailblazer);

    /// <summary>Always activates: searches for the Knocker-Up first.</summary>
    private bool RadiantorReveilleEffect() => Bot.HasInHand(RadiantorKnockerUp)
        ? ChooseIds(RadiantorTrailblazer, RadiantorKnockerUp, RadiantorBaker, RadiantorMilkmaid)
        : ChooseIds(RadiantorKnockerUp);

    /// <summary>Always activates: searches for a monster that summons itself.</summary>
    private bool RadiantorColdWashEffect() => ChooseIds(RadiantorMastiff, RadiantorCockerel, RadiantorBaker, RadiantorMilkmaid, RadiantorTrailblazer);

    /// <summary>Summons the Carter if the hand has a level 4 monster for him to bring along.</summary>
    private bool CarterWhoGivesALiftSummon() => Bot.Hand.Exists(card => card != Card && card.IsMonster() && card.Level == 4);

    /// <summary>Always activates: the Carter summons a monster from the hand.</summary>
    private bool CarterWhoGivesALiftEffect() =>
        ChooseIds(RadiantorCockerel, RadiantorMastiff, RadiantorTrailblazer, ClownWhoWillNotStayDown, OldSoldierWhoHearsAScuffle);

    /// <summary>Always revives the Clown, in defense.</summary>
    private bool ClownWhoWillNotStayDownEffect()
    {
        usedClown = true;
        return SummonIn(CardPosition.FaceUpDefence);
    }
}
