namespace Auton.Game.AI.Decks;

/// <summary>Overlays level 2 frogs for the Lord Mayor, who summons more frogs and uses them to pay for negations.</summary>
[Deck("Croakmire", "AI_Croakmire")]
public sealed partial class CroakmireExecutor : DefaultExecutor
{
    public CroakmireExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.CrowsErrand, DefaultCard5133471);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay);
        AddExecutor(ExecutorType.Activate, CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, CardId.DuckweedWallToWall, DuckweedWallToWallEffect);
        AddExecutor(ExecutorType.Activate, CardId.QuorumOfTheDitch, QuorumOfTheDitchEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhatThePeatKeeps, WhatThePeatKeepsEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.BogleapPlusOne);
        AddExecutor(ExecutorType.Summon, CardId.BogleapTheOtherTwin, BogleapTheOtherTwinSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.BogleapWithASuitcase, BogleapWithASuitcaseSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.BogleapWithASuitcase, BogleapWithASuitcaseEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapTheOtherTwin, BogleapTheOtherTwinEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapThirdTimeLucky, BogleapThirdTimeLuckyEffect);
        AddExecutor(ExecutorType.Activate, CardId.BogleapPlusOne);
        AddExecutor(ExecutorType.Activate, CardId.BogleapMotherOfForty);
        AddExecutor(ExecutorType.Activate, CardId.OnlyRestingInTheMud, RevivalEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, RevivalEffect);
        AddExecutor(ExecutorType.Activate, CardId.DredgingDay, DredgingDayEffect);

        AddExecutor(ExecutorType.Summon, CardId.BogleapWithASuitcase);
        AddExecutor(ExecutorType.Summon, CardId.BogleapMessenger, SummonBeforePlusOne);
        AddExecutor(ExecutorType.Summon, CardId.BogleapAlderman, SummonBeforePlusOne);
        AddExecutor(ExecutorType.Activate, CardId.StirringUpTheBottom);
        AddExecutor(ExecutorType.Summon, CardId.BogleapTheOtherTwin, NormalSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapPlusOne, NormalSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapThirdTimeLucky, NormalSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapMotherOfForty, NormalSummon);
        AddExecutor(ExecutorType.Summon, CardId.BogleapPlusOne, BogleapPlusOneSummon);

        AddExecutor(ExecutorType.SpSummon, CardId.CroakmireToastmaster, CroakmireToastmasterSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CroakmireToastmaster, CroakmireToastmasterEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CroakmireBeadlePuffedUp, CroakmireBeadlePuffedUpSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CroakmireBeadlePuffedUp);
        AddExecutor(ExecutorType.SpSummon, CardId.CroakmireChoirmaster, CroakmireChoirmasterSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CroakmireChoirmaster);
        AddExecutor(ExecutorType.SpSummon, CardId.CroakmireLordMayor);
        AddExecutor(ExecutorType.Activate, CardId.CroakmireLordMayor, CroakmireLordMayorEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.CrierWithACrackedBell, CrierWithACrackedBellSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.CrierWithACrackedBell);

        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapTheOtherTwin);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapMotherOfForty);
        AddExecutor(ExecutorType.MonsterSet, CardId.BogleapThirdTimeLucky);
        AddExecutor(ExecutorType.Repos, MonsterRepos);

        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, CardId.SentHomeByLantern, DefaultCard14087893);
        AddExecutor(ExecutorType.Activate, CardId.ANameAcrossTheHeather, RevivalEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheBeckBurstsItsBanks, DefaultCard53582587);
        AddExecutor(ExecutorType.Activate, OtherSpellEffect);
        AddExecutor(ExecutorType.Activate, OtherTrapEffect);
        AddExecutor(ExecutorType.Activate, OtherMonsterEffect);
    }

    private bool HasOwnRow => Executors.Any(row => row.Type == Type && row.CardId == Card.Id);

    public override bool OnSelectHand() => true;

    public override bool OnPreBattleBetween(ClientCard attacker, ClientCard defender)
    {
        var canPuffUp = attacker.IsCode(CardId.CroakmireBeadlePuffedUp) && !attacker.IsDisabled() && attacker.HasXyzMaterial();
        if (canPuffUp && !defender.IsMonsterHasPreventActivationEffectInBattle()) attacker.RealPower = Bot.LifePoints + attacker.Attack;
        return base.OnPreBattleBetween(attacker, defender);
    }

    /// <summary>Flips face-down monsters. Turns a monster to attack if its attack is at least its defense, unless every enemy monster is stronger.</summary>
    private bool MonsterRepos() => Card.IsFacedown() || (Card.IsDefense() && !Util.IsAllEnemyBetter(true) && Card.Attack >= Card.Defense);

    /// <summary>Activates any spell that the table does not name.</summary>
    private bool OtherSpellEffect() => !HasOwnRow && Card.IsSpell();

    /// <summary>Activates any trap that the table does not name, in response to the opponent.</summary>
    private bool OtherTrapEffect() => !HasOwnRow && Card.IsTrap() && DefaultTrap();

    /// <summary>Activates any monster effect that the table does not name.</summary>
    private bool OtherMonsterEffect() => !HasOwnRow && Card.IsMonster();
}
