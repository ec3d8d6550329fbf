namespace Auton.Game.AI.Decks;

/// <summary>Summons its thieves freely, overlays them into xyz monsters, and answers the opponent with traps.</summary>
[Deck("Chronofilch", "AI_Chronofilch")]
public sealed partial class ChronofilchExecutor : DefaultExecutor
{
    public ChronofilchExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, Spells.TheSkySplits, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, Spells.WhatThePeatKeeps, Card81439173Target);
        AddExecutor(ExecutorType.Activate, Spells.FiveMinutesNobodyMissed, Card10877309Effect);
        AddExecutor(ExecutorType.Activate, Spells.MeetBehindTheClockTower);
        AddExecutor(ExecutorType.Activate, Spells.CurtainsDrawnEarly, Card49238328Activate);
        AddExecutor(ExecutorType.Activate, Spells.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, Spells.WellOfForgetting, Card35261759eff);

        AddExecutor(ExecutorType.SpellSet, Traps.CoatThatStoodUp);
        AddExecutor(ExecutorType.SpellSet, Traps.Card76587747);
        AddExecutor(ExecutorType.SpellSet, Traps.WhereDidTheAfternoonGo);
        AddExecutor(ExecutorType.SpellSet, Traps.IronFordVerdict);
        AddExecutor(ExecutorType.SpellSet, Traps.TheQuietBell);
        AddExecutor(ExecutorType.SpellSet, Traps.TheLastWord);
        AddExecutor(ExecutorType.SpellSet, Traps.BootsFullOfWater);

        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchRingleader);
        AddExecutor(ExecutorType.SpSummon, Monsters.EarlyRiserOfTheWatch, SummonToDef);
        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchLookout);
        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchCutpurse);
        AddExecutor(ExecutorType.Summon, Monsters.ClownWhoWillNotStayDown);
        AddExecutor(ExecutorType.Summon, Monsters.ChronofilchFence);
        AddExecutor(ExecutorType.Summon, Monsters.CustomsManOfTheStorm, Card71564252summon);

        AddExecutor(ExecutorType.SpSummon, XYZs.ChronofilchWhoStoleTuesday);
        AddExecutor(ExecutorType.SpSummon, XYZs.ChronofilchPawnbroker);
        AddExecutor(ExecutorType.SpSummon, XYZs.HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.SpSummon, XYZs.PoacherBehindTheWall, Card12014404Summon);
        AddExecutor(ExecutorType.SpSummon, XYZs.MoorwatchKeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, XYZs.MoorwatchKeeperOfTheWiderBridge);
        AddExecutor(ExecutorType.SpSummon, XYZs.HollowVigilLamplighter);
        AddExecutor(ExecutorType.SpSummon, XYZs.DragonThatGoesHalves, Card16195942Summon);

        AddExecutor(ExecutorType.Activate, Traps.CoatThatStoodUp);
        AddExecutor(ExecutorType.Activate, Traps.Card76587747, Card76587747Effect);
        AddExecutor(ExecutorType.Activate, Traps.WhereDidTheAfternoonGo);
        AddExecutor(ExecutorType.Activate, Traps.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, Traps.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, Traps.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, Traps.BootsFullOfWater, Card36975314eff);

        AddExecutor(ExecutorType.Activate, XYZs.ChronofilchWhoStoleTuesday, Card55285840Effect);
        AddExecutor(ExecutorType.Activate, XYZs.ChronofilchPawnbroker, Card59208943Effect);
        AddExecutor(ExecutorType.Activate, XYZs.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.Activate, XYZs.PoacherBehindTheWall);
        AddExecutor(ExecutorType.Activate, XYZs.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.Activate, XYZs.DragonThatGoesHalves, Card16195942Effect);

        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchRingleader, Card19891131Effect);
        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchLookout);
        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchFence);
        AddExecutor(ExecutorType.Activate, Monsters.ClownWhoWillNotStayDown, Card67696066Effect);
        AddExecutor(ExecutorType.Activate, Monsters.ChronofilchCutpurse);
        AddExecutor(ExecutorType.Activate, Monsters.CustomsManOfTheStorm, Card71564252eff);
        AddExecutor(ExecutorType.Activate, Monsters.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, Monsters.MothAtTheWindow, DefaultCard23434538);
    }
}
