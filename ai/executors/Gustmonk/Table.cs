using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Summons monks in pairs behind a full row of traps, and empties its hand before it draws.</summary>
[Deck("Gustmonk", "AI_Gustmonk")]
public sealed class GustmonkExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int GustmonkDoorkeeper = 65247798;
        public const int GustmonkWhoTakesTheChimney = 92246806;
        public const int GustmonkAlmoner = 28630501;
        public const int GustmonkNoviceWithTheBellows = 25244515;
        public const int ThePedlarsTray = 98645731;
        public const int EverythingOutOfTheLarder = 59750328;
        public const int HighWindOnWashingDayReprint = 18144507;
        public const int TollOfTheNorthWind = 8267140;
        public const int NightWithoutStars = 53129443;
        public const int HecklerInTheBackRow = 58120309;
        public const int WordsTakenByTheWind = 59344077;
        public const int IronFordVerdict = 84749824;
        public const int TheQuietBell = 40605147;
        public const int TheLastWord = 41420027;
        public const int WindThatKeepsTheDead = 30241314;
        public const int NoRunningOnTheCauseway = 5851097;
        public const int FordInSpate = 47475363;
        public const int SleetInTheirFaces = 40838625;
        public const int PoacherBehindTheWall = 12014404;
        public const int DragonThatGoesHalves = 16195942;
        public const int MoorwatchKeeperOfTheNarrowBridge = 84013237;
        public const int MoorwatchKeeperOfTheWiderBridge = 86532744;
        public const int HollowVigilLamplighter = 56832966;
        public const int HollowVigilBailiff = 46772449;
        public const int FalcryneEvenfall = 44508094;
        [Contract] public const int Card94380860 = 94380860;
        [Contract] public const int Card96381979 = 96381979;
        [Contract] public const int Card63746411 = 63746411;
        [Contract] public const int HollowVigilTurnkey = 82633039;
        [Contract] public const int Card95169481 = 95169481;
        [Contract] public const int PrismletKingfisher = 22653490;
        [Contract] public const int EelThatGuardsTheDrowned = 21044178;
    }

    private static readonly int[] Leaders = [CardId.GustmonkDoorkeeper, CardId.GustmonkWhoTakesTheChimney, CardId.GustmonkAlmoner];
    private static readonly int[] Monks = [.. Leaders, CardId.GustmonkNoviceWithTheBellows];

    private static readonly int[] Traps =
    [
        CardId.TheLastWord, CardId.TheQuietBell, CardId.IronFordVerdict, CardId.WindThatKeepsTheDead, CardId.NoRunningOnTheCauseway,
        CardId.WordsTakenByTheWind, CardId.FordInSpate, CardId.SleetInTheirFaces, CardId.HecklerInTheBackRow,
    ];

    private static readonly int[] BackRow =
        [.. Traps, CardId.HighWindOnWashingDayReprint, CardId.NightWithoutStars, CardId.ThePedlarsTray, CardId.TollOfTheNorthWind];

    private static readonly int[] WantedMonks = [CardId.GustmonkAlmoner, CardId.GustmonkDoorkeeper, CardId.GustmonkWhoTakesTheChimney];

    private static readonly int[] WantedBackRow =
    [
        CardId.HecklerInTheBackRow, CardId.WordsTakenByTheWind, CardId.TheLastWord, CardId.NoRunningOnTheCauseway, CardId.HighWindOnWashingDayReprint,
        CardId.FordInSpate, CardId.SleetInTheirFaces, CardId.TheQuietBell, CardId.IronFordVerdict, CardId.WindThatKeepsTheDead,
        CardId.EverythingOutOfTheLarder,
    ];

    /// <summary>True if the hand will go to the graveyard at the end of this turn.</summary>
    private bool usedLarder;

    public GustmonkExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, EverythingOutOfTheLarderEffectInEndPhase);
        AddExecutor(ExecutorType.SpSummon, CardId.PoacherBehindTheWall, PoacherBehindTheWallSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.PoacherBehindTheWall);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDayReprint, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.TollOfTheNorthWind, DefaultCard8267140);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDayReprint);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, ThePedlarsTrayEffect);

        foreach (var code in Leaders) AddExecutor(ExecutorType.Summon, code, GustmonkSummonWithTwin);
        foreach (var code in Monks) AddExecutor(ExecutorType.Summon, code);
        foreach (var code in Monks) AddExecutor(ExecutorType.Activate, code, GustmonkEffect);

        foreach (var code in Traps) AddExecutor(ExecutorType.SpellSet, code, TrapSetUnique);
        foreach (var code in BackRow) AddExecutor(ExecutorType.SpellSet, code, TrapSetWhenZoneFree);
        AddExecutor(ExecutorType.SpellSet, CardId.EverythingOutOfTheLarder);
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, EverythingOutOfTheLarderEffect);
        foreach (var code in BackRow) AddExecutor(ExecutorType.SpellSet, code, SetAfterLarder);

        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.DragonThatGoesHalves, DragonThatGoesHalvesSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.DragonThatGoesHalves, DragonThatGoesHalvesEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheNarrowBridge, DefaultCard56832966Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.MoorwatchKeeperOfTheWiderBridge);
        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilLamplighter);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilLamplighter, DefaultCard56832966Effect);
        AddExecutor(ExecutorType.Activate, CardId.FalcryneEvenfall, DefaultCard44508094Effect);

        AddExecutor(ExecutorType.Activate, CardId.HecklerInTheBackRow, DefaultTrap);
        AddExecutor(ExecutorType.Activate, CardId.WordsTakenByTheWind);
        AddExecutor(ExecutorType.Activate, CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, CardId.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, CardId.WindThatKeepsTheDead, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.NoRunningOnTheCauseway, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.FordInSpate, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Activate, CardId.SleetInTheirFaces, DefaultUniqueTrap);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
    }

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        usedLarder = false;
        base.OnNewTurn();
    }

    /// <summary>Attacks directly with the monk who can do so only if a direct attack was planned.</summary>
    public override bool OnSelectYesNo(int desc) => Card?.IsCode(CardId.GustmonkWhoTakesTheChimney) != true || Card.ShouldDirectAttack;

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var hasBellows = attacker.HasAttribute(CardAttribute.Wind) && Bot.HasInHand(CardId.GustmonkNoviceWithTheBellows);
        if (hasBellows && !defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower += 1000;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max) =>
        Util.CheckSelectCount(Util.SelectPreferredCards(CardId.GustmonkNoviceWithTheBellows, cards, min, max), cards, min, max);

    /// <summary>Activates Everything out of the Larder in the end phase.</summary>
    private bool EverythingOutOfTheLarderEffectInEndPhase() => Duel.Phase == DuelPhase.End;

    /// <summary>Activates Everything out of the Larder when the bot will not attack any more this turn.</summary>
    private bool EverythingOutOfTheLarderEffect()
    {
        if (!Util.IsTurn1OrMain2()) return false;
        usedLarder = true;
        return true;
    }

    /// <summary>Sets all cards that would be lost with the hand, even in the last free zone.</summary>
    private bool SetAfterLarder() => usedLarder;

    /// <summary>Activates the Pedlar's Tray; takes a monk first, unless the hand will be lost.</summary>
    private bool ThePedlarsTrayEffect()
    {
        int[] wanted = usedLarder ? WantedBackRow : [.. WantedMonks, .. WantedBackRow];
        return ChooseIds(wanted);
    }

    /// <summary>Summons the monk if the hand has a second copy.</summary>
    private bool GustmonkSummonWithTwin() => Bot.Hand.GetMonsters().Exists(card => card != Card && card.IsCode(Card.Id));

    /// <summary>Activates the monk's effects, except the return to the hand in the end phase.</summary>
    private bool GustmonkEffect()
    {
        if (Duel.Phase == DuelPhase.End) return false;
        return ChooseIds(Leaders);
    }

    /// <summary>Sets a trap if no copy of it is on the field and one zone stays free.</summary>
    private bool TrapSetUnique() => !Bot.GetSpells().Exists(card => card.IsCode(Card.Id)) && TrapSetWhenZoneFree();

    /// <summary>Sets the card if one zone stays free.</summary>
    private bool TrapSetWhenZoneFree() => Bot.GetSpellCountWithoutField() < 4;

    /// <summary>Summons the Poacher if his damage can end the duel.</summary>
    private bool PoacherBehindTheWallSpSummon() => RankFourRules.SummonsPoacher(AI);

    /// <summary>Summons the Dragon That Goes Halves if an enemy attacker is at least as strong as the bot's best.</summary>
    private bool DragonThatGoesHalvesSpSummon() => RankFourRules.SummonsHalvingDragon(Util);

    /// <summary>Activates the Dragon That Goes Halves against the strongest attacker.</summary>
    private bool DragonThatGoesHalvesEffect() => RankFourRules.AimsHalvingDragon(AI, Util);
}
