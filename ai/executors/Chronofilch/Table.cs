using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Summons many small monsters, overlays them for Xyz summons, and answers the opponent with traps.</summary>
[Deck("Chronofilch", "AI_Chronofilch")]
public sealed class ChronofilchExecutor : DefaultExecutor
{
    public static class Monsters
    {
        public const int ChronofilchLookout = 56308388;
        public const int ChronofilchCutpurse = 82496079;
        public const int ChronofilchFence = 74578720;
        public const int ChronofilchRingleader = 19891131;
        public const int EarlyRiserOfTheWatch = 65367484;
        public const int ClownWhoWillNotStayDown = 67696066;
        public const int CustomsManOfTheStorm = 71564252;
        public const int MothAtTheWindow = 23434538;
        public const int WrenBehindTheChimney = 14558127;
    }

    public static class Spells
    {
        public const int TheSkySplits = 12580477;
        public const int WhatThePeatKeeps = 81439173;
        public const int FiveMinutesNobodyMissed = 10877309;
        public const int MeetBehindTheClockTower = 81670445;
        public const int HighWindOnWashingDay = 18144506;
        public const int WellOfForgetting = 35261759;
        public const int CurtainsDrawnEarly = 49238328;
    }

    public static class Traps
    {
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int Card76587747 = 76587747;
        public const int CoatThatStoodUp = 98827725;
        public const int WhereDidTheAfternoonGo = 18678554;
        public const int BootsFullOfWater = 36975314;
    }

    public static class XYZs
    {
        public const int ChronofilchWhoStoleTuesday = 55285840;
        public const int ChronofilchPawnbroker = 59208943;
        [Contract] public const int Card42421606 = 42421606;
        public const int PoacherBehindTheWall = 12014404;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int MoorwatchKeeperOfTheWiderBridge = 86532744;
        public const int HollowVigilLamplighter = 56832966;
        public const int DragonThatGoesHalves = 16195942;
        public const int HollowVigilBailiff = 46772449;
    }

    public ChronofilchExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, Spells.TheSkySplits, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, Spells.WhatThePeatKeeps, WhatThePeatKeepsEffect);
        AddExecutor(ExecutorType.Activate, Spells.FiveMinutesNobodyMissed, FiveMinutesNobodyMissedEffect);
        AddExecutor(ExecutorType.Activate, Spells.MeetBehindTheClockTower);
        AddExecutor(ExecutorType.Activate, Spells.CurtainsDrawnEarly, CurtainsDrawnEarlyEffect);
        AddExecutor(ExecutorType.Activate, Spells.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, Spells.WellOfForgetting, WellOfForgettingEffect);

        AddExecutor(ExecutorType.SpellSet, Traps.CoatThatStoodUp);
        AddExecutor(ExecutorType.SpellSet, Traps.Card76587747);
        AddExecutor(ExecutorType.SpellSet, Traps.WhereDidTheAfternoonGo);
        AddExecutor(ExecutorType.SpellSet, Traps.IronFordVerdict);
        AddExecutor(ExecutorType.SpellSet, Traps.TheQuietBell);
        AddExecutor(ExecutorType.SpellSet, Traps.TheLastWord);
        AddExecutor(ExecutorType.SpellSet, Traps.BootsFullOfWater);

        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchRingleader);
        AddExecutor(ExecutorType.SpSummon, Monsters.EarlyRiserOfTheWatch, EarlyRiserOfTheWatchSpSummon);
        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchLookout);
        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchCutpurse);
        AddExecutor(ExecutorType.Summon, Monsters.ClownWhoWillNotStayDown);
        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchFence);
        AddExecutor(ExecutorType.Summon, Monsters.CustomsManOfTheStorm, CustomsManOfTheStormSummon);

        AddExecutor(ExecutorType.SpSummon, XYZs.ChronofilchWhoStoleTuesday);
        AddExecutor(ExecutorType.SpSummon, XYZs.ChronofilchPawnbroker);
        AddExecutor(ExecutorType.SpSummon, XYZs.HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.SpSummon, XYZs.PoacherBehindTheWall, PoacherBehindTheWallSpSummon);
        AddExecutor(ExecutorType.SpSummon, XYZs.MoorwatchKeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, XYZs.MoorwatchKeeperOfTheWiderBridge);
        AddExecutor(ExecutorType.SpSummon, XYZs.HollowVigilLamplighter);
        AddExecutor(ExecutorType.SpSummon, XYZs.DragonThatGoesHalves, DragonThatGoesHalvesSpSummon);

        AddExecutor(ExecutorType.Activate, Traps.CoatThatStoodUp);
        AddExecutor(ExecutorType.Activate, Traps.Card76587747, Card76587747Effect);
        AddExecutor(ExecutorType.Activate, Traps.WhereDidTheAfternoonGo);
        AddExecutor(ExecutorType.Activate, Traps.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, Traps.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, Traps.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, Traps.BootsFullOfWater, BootsFullOfWaterEffect);

        AddExecutor(ExecutorType.Activate, XYZs.ChronofilchWhoStoleTuesday, ChronofilchWhoStoleTuesdayEffect);
        AddExecutor(ExecutorType.Activate, XYZs.ChronofilchPawnbroker, ChronofilchPawnbrokerEffect);
        AddExecutor(ExecutorType.Activate, XYZs.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.Activate, XYZs.PoacherBehindTheWall);
        AddExecutor(ExecutorType.Activate, XYZs.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.Activate, XYZs.DragonThatGoesHalves, DragonThatGoesHalvesEffect);

        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchRingleader, ChronofilchRingleaderEffect);
        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchLookout);
        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchFence);
        AddExecutor(ExecutorType.Activate, Monsters.ClownWhoWillNotStayDown, ClownWhoWillNotStayDownEffect);
        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchCutpurse);
        AddExecutor(ExecutorType.Activate, Monsters.CustomsManOfTheStorm, CustomsManOfTheStormEffect);
        AddExecutor(ExecutorType.Activate, Monsters.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, Monsters.MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    /// <summary>Always summons the monster, in defense position.</summary>
    private bool EarlyRiserOfTheWatchSpSummon() => SummonIn(CardPosition.FaceUpDefence);

    /// <summary>The Ringleader fetches the Lookout and sends the Fence to the graveyard, unless negated. In the graveyard it is always activated.</summary>
    private bool ChronofilchRingleaderEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return Card.Location == CardLocation.Grave;
        if (IsNegated) return false;
        AI.SelectCard(Monsters.ChronofilchFence);
        return ChooseIds(Monsters.ChronofilchLookout);
    }

    /// <summary>Summons the Clown in defense position if the bot has more than 1000 life points.</summary>
    private bool ClownWhoWillNotStayDownEffect() => Bot.LifePoints > 1000 && EarlyRiserOfTheWatchSpSummon();

    /// <summary>Summons the Customs Man into an outer zone.</summary>
    private bool CustomsManOfTheStormSummon()
    {
        AI.SelectPlace(Bot.MonsterZone[0] != null ? Zones.z4 : Zones.z0);
        return true;
    }

    /// <summary>Activates the Customs Man when a monster with at least 1900 attack is being summoned.</summary>
    private bool CustomsManOfTheStormEffect() => !DefaultOnlyFalcryneSpSummoning() && Duel.SummoningCards.Any(card => card.Attack >= 1900);

    /// <summary>
    /// Always takes new material in the standby phase. Uses the quick effect against an attack of at least 2400, or when attacked, if no other card has just
    /// answered that.
    /// </summary>
    private bool ChronofilchWhoStoleTuesdayEffect()
    {
        if (Duel.Phase == DuelPhase.Standby && ActivateDescription == AIUtil.GetStringId(XYZs.ChronofilchWhoStoleTuesday, 0)) return true;
        if (Duel.LastChainPlayer == 0) return false;
        var enemies = Enemy.GetMonstersInMainZone();
        if (CardQueries.TotalAttack(enemies) > Bot.LifePoints + CardQueries.TotalAttack(Bot.GetMonsters())) return false;
        if (enemies.Find(card => card.Attack >= 2400 && card.IsAttack()) is not { } threat) return Bot.UnderAttack;
        AI.SelectCard(threat.Id);
        AI.SelectCard(threat.Id);
        return true;
    }

    /// <summary>Summons the main Xyz monster from the graveyard, or attaches the Cutpurse to it.</summary>
    private bool ChronofilchPawnbrokerEffect()
    {
        if (Bot.HasInGraveyard(XYZs.ChronofilchWhoStoleTuesday)) return ChooseIds(XYZs.ChronofilchWhoStoleTuesday);
        if (!Bot.HasInMonstersZone(XYZs.ChronofilchWhoStoleTuesday)) return false;
        AI.SelectCard(Monsters.ChronofilchCutpurse);
        AI.SelectNextCard(XYZs.ChronofilchWhoStoleTuesday);
        return true;
    }

    /// <summary>Summons the Poacher if his damage can end the duel.</summary>
    private bool PoacherBehindTheWallSpSummon() => RankFourRules.SummonsPoacher(AI);

    /// <summary>Summons the Dragon That Goes Halves if an enemy attacker is at least as strong as the bot's best.</summary>
    private bool DragonThatGoesHalvesSpSummon() => RankFourRules.SummonsHalvingDragon(Util);

    /// <summary>Activates the Dragon That Goes Halves against the strongest attacker.</summary>
    private bool DragonThatGoesHalvesEffect() => RankFourRules.AimsHalvingDragon(AI, Util);

    /// <summary>Sends the Clown to the graveyard with What the Peat Keeps.</summary>
    private bool WhatThePeatKeepsEffect() => ChooseIds(Monsters.ClownWhoWillNotStayDown);

    /// <summary>Activates Five Minutes Nobody Missed from the hand or the graveyard, but not once it is set.</summary>
    private bool FiveMinutesNobodyMissedEffect()
    {
        if (Card.Location == CardLocation.Grave)
        {
            AI.SelectCard(Monsters.ChronofilchFence);
            AI.SelectCard(Spells.MeetBehindTheClockTower);
            return ChooseIds(Traps.WhereDidTheAfternoonGo);
        }
        if (Card.Location != CardLocation.Hand) return false;
        if (Bot.GetMonsterCount() == 0 && Bot.HasInHand(Monsters.ChronofilchRingleader)) AI.SelectCard(Monsters.ChronofilchRingleader);
        else if (Bot.GetMonsterCount() >= 2 && Bot.HasInHand(Monsters.ChronofilchLookout)) AI.SelectCard(Monsters.ChronofilchLookout);
        return true;
    }

    /// <summary>Activates Curtains Drawn Early to draw two cards, unless it would be negated.</summary>
    private bool CurtainsDrawnEarlyEffect()
    {
        if (WouldSpellBeNegated()) return false;
        AI.SelectOption(1);
        return true;
    }

    /// <summary>Activates Well of Forgetting if the deck has at least 15 cards and the spell would not be negated.</summary>
    private bool WellOfForgettingEffect() => Bot.Deck.Count >= 15 && !DefaultSpellWillBeNegated();

    /// <summary>Activates Boots Full of Water when the bot is attacked and an enemy attacker is at least as strong as the bot's best.</summary>
    private bool BootsFullOfWaterEffect() => Bot.UnderAttack && Choose(Util.GetOneEnemyBetterThanMyBest(onlyATK: true, canBeTarget: true));

    /// <summary>Activates the card only if the opponent owns it.</summary>
    private bool Card76587747Effect() => Card.Owner == 1;

    private bool WouldSpellBeNegated() => Negation.HitsSpellOrTrap(Duel, Card);
}
