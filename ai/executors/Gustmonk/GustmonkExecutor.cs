using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Summons its monks in pairs behind a full row of traps, and empties its hand before it draws.</summary>
[Deck("Gustmonk", "AI_Gustmonk")]
public sealed partial class GustmonkExecutor : DefaultExecutor
{
    private static readonly int[] Leaders = [CardId.GustmonkDoorkeeper, CardId.GustmonkWhoTakesTheChimney, CardId.GustmonkAlmoner];
    private static readonly int[] Monks = [.. Leaders, CardId.GustmonkNoviceWithTheBellows];

    private static readonly int[] Traps =
    [
        CardId.TheLastWord, CardId.TheQuietBell, CardId.IronFordVerdict, CardId.WindThatKeepsTheDead, CardId.NoRunningOnTheCauseway,
        CardId.WordsTakenByTheWind, CardId.FordInSpate, CardId.SleetInTheirFaces, CardId.HecklerInTheBackRow,
    ];

    private static readonly int[] BackRow =
        [.. Traps, CardId.HighWindOnWashingDayReprint, CardId.NightWithoutStars, CardId.ThePedlarsTray, CardId.TollOfTheNorthWind];

    /// <summary>The hand goes to the graveyard at the end of this turn.</summary>
    private bool Card59750328Used;

    public GustmonkExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, Card59750328EPEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.PoacherBehindTheWall, Card12014404Summon);
        AddExecutor(ExecutorType.Activate, CardId.PoacherBehindTheWall);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDayReprint, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.TollOfTheNorthWind, DefaultCard8267140);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDayReprint);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.ThePedlarsTray, Card98645731Effect);

        foreach (var code in Leaders) AddExecutor(ExecutorType.Summon, code, HaveAnotherGustmonkWithSameNameInHand);
        foreach (var code in Monks) AddExecutor(ExecutorType.Summon, code);
        foreach (var code in Monks) AddExecutor(ExecutorType.Activate, code, GustmonkEffect);

        foreach (var code in Traps) AddExecutor(ExecutorType.SpellSet, code, TrapSetUnique);
        foreach (var code in BackRow) AddExecutor(ExecutorType.SpellSet, code, TrapSetWhenZoneFree);
        AddExecutor(ExecutorType.SpellSet, CardId.EverythingOutOfTheLarder);
        AddExecutor(ExecutorType.Activate, CardId.EverythingOutOfTheLarder, Card59750328Effect);
        foreach (var code in BackRow) AddExecutor(ExecutorType.SpellSet, code, Card59750328Acivated);

        AddExecutor(ExecutorType.SpSummon, CardId.HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, CardId.HollowVigilBailiff, DefaultCard46772449Effect);
        AddExecutor(ExecutorType.SpSummon, CardId.DragonThatGoesHalves, Card16195942Summon);
        AddExecutor(ExecutorType.Activate, CardId.DragonThatGoesHalves, Card16195942Effect);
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
        Card59750328Used = false;
        base.OnNewTurn();
    }

    /// <summary>The monk who can attack directly does so only when that was the order.</summary>
    public override bool OnSelectYesNo(int desc) => Card?.IsCode(CardId.GustmonkWhoTakesTheChimney) != true || Card.ShouldDirectAttack;

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var hasBellows = attacker.HasAttribute(CardAttribute.Wind) && Bot.HasInHand(CardId.GustmonkNoviceWithTheBellows);
        if (hasBellows && !defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower += 1000;
        return base.OnPreBattleBetween(attacker, defender);
    }

    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max) =>
        Util.CheckSelectCount(Util.SelectPreferredCards(CardId.GustmonkNoviceWithTheBellows, cards, min, max), cards, min, max);
}
