using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Pairs level 5 monsters for xyz summons, and starts nothing that it cannot finish.</summary>
[Deck("Rank V", "AI_Rank5")]
public sealed class Rank5Executor : DefaultExecutor
{
    public static class CardId
    {
        public const int FiveOClockGuardWithABlunderbuss = 28601770;
        public const int MailCoachInAHurry = 70095154;
        public const int FiveOClockPassengerAlreadyInside = 29353756;
        public const int FiveOClockInnSign = 33911264;
        public const int FiveOClockLuggageHumming = 20932152;
        public const int FiveOClockLatecomer = 12299841;
        public const int FiveOClockChildHalfFare = 24610207;
        public const int FiveOClockConductor = 88552992;
        public const int JumpOnWhileItMoves = 1845204;
        public const int TwoAtATimeThroughTheGate = 43422537;
        public const int GustOverTheTor = 5318639;
        public const int SentHomeByLantern = 14087893;
        public const int FreshHorses = 13032689;
        public const int NextYearsTimetable = 26708437;
        public const int TheDogsKnewFirst = 44095762;
        public const int TheBeckBurstsItsBanks = 53582587;
        public const int AllAboardWhoCanHoldOn = 96457619;
        public const int FiveOClockCollision = 72959823;
        public const int FiveOClockStruckSix = 91949988;
        public const int FiveOClockCoachRunningLate = 10443957;
        public const int FiveOClockTeaWithTheEnemy = 31386180;
        public const int FiveOClockShadow = 29669359;
        public const int ScarecrowWhoOwnsTheField = 50449881;
        public const int FiveOClockCoach = 58069384;
    }

    private static readonly int[] NormalSummonStarters =
        [CardId.FiveOClockLatecomer, CardId.FiveOClockChildHalfFare, CardId.FiveOClockConductor, CardId.FiveOClockGuardWithABlunderbuss];

    private static readonly int[] PreferredMaterials =
        [CardId.FiveOClockGuardWithABlunderbuss, CardId.FiveOClockCollision, CardId.FiveOClockInnSign, CardId.FiveOClockChildHalfFare];

    // What has happened this turn.
    private bool summoned;
    private bool usedJump;
    private bool usedGate;
    private bool summonedLateCoach;
    private bool usedShadow;

    public Rank5Executor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.SentHomeByLantern, DefaultCard14087893);
        AddExecutor(ExecutorType.Activate, CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockCoach, FiveOClockCoachSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockCoach, FiveOClockCoachEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockCoachRunningLate, FiveOClockCoachRunningLateSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockCoachRunningLate, FiveOClockCoachRunningLateEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.MailCoachInAHurry);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockPassengerAlreadyInside);
        AddExecutor(ExecutorType.Summon, CardId.FiveOClockConductor, RecordedSummon);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockConductor, FiveOClockConductorEffect);
        AddExecutor(ExecutorType.Summon, CardId.FiveOClockChildHalfFare, RecordedSummon);
        AddExecutor(ExecutorType.Summon, CardId.FiveOClockLatecomer, RecordedSummon);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockLatecomer, FiveOClockLatecomerEffect);

        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockShadow, FiveOClockShadowSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockShadow, FiveOClockShadowEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockTeaWithTheEnemy);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockTeaWithTheEnemy, FiveOClockTeaWithTheEnemyEffect);
        AddExecutor(ExecutorType.SpSummon, CardId.ScarecrowWhoOwnsTheField);
        AddExecutor(ExecutorType.Activate, CardId.ScarecrowWhoOwnsTheField);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockStruckSix, FiveOClockStruckSixSpSummon);

        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockInnSign, FiveOClockInnSignSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.FiveOClockLuggageHumming, FiveOClockLuggageHummingSpSummon);
        AddExecutor(ExecutorType.Summon, CardId.FiveOClockGuardWithABlunderbuss, FiveOClockGuardWithABlunderbussSummon);
        AddExecutor(ExecutorType.Activate, CardId.JumpOnWhileItMoves, JumpOnWhileItMovesEffect);
        AddExecutor(ExecutorType.Activate, CardId.TwoAtATimeThroughTheGate, TwoAtATimeThroughTheGateEffect);

        AddExecutor(ExecutorType.Activate, CardId.FreshHorses, FreshHorsesEffect);
        AddExecutor(ExecutorType.Activate, CardId.NextYearsTimetable, NextYearsTimetableEffect);
        AddExecutor(ExecutorType.Activate, CardId.FiveOClockCollision, FiveOClockCollisionEffect);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Activate, CardId.AllAboardWhoCanHoldOn, AllAboardWhoCanHoldOnEffect);
        AddExecutor(ExecutorType.Activate, CardId.TheBeckBurstsItsBanks, DefaultCard53582587);
        AddExecutor(ExecutorType.Activate, CardId.TheDogsKnewFirst, DefaultTrap);
    }

    private List<ClientCard> XyzMonsters => Bot.GetMonsters().FindAll(card => card.HasType(CardType.Xyz));

    public override bool OnSelectHand() => false;

    public override void OnNewTurn()
    {
        summoned = usedJump = usedGate = summonedLateCoach = usedShadow = false;
        base.OnNewTurn();
    }

    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max) =>
        Util.CheckSelectCount(Util.SelectPreferredCards(PreferredMaterials, cards, min, max), cards, min, max);

    /// <summary>True if one monster of a pair is on the field and there is a zone for the xyz monster.</summary>
    private bool HasHalfOfPair() => Bot.GetMonsters().Exists(card =>
        card.IsMonster() && !card.HasType(CardType.Xyz) && Util.GetBotAvailZonesFromExtraDeck(card) != 0
        && (card.Level == 5 || card.IsCode(CardId.FiveOClockChildHalfFare) || (card.IsCode(CardId.FiveOClockLatecomer) && card != Card)));

    /// <summary>True if a level 5 monster would find a partner on the field or in the hand.</summary>
    private bool WouldFindPartner() => HasHalfOfPair() || (Util.GetBotAvailZonesFromExtraDeck() != 0 && Bot.Hand.Count(BringsLevel5) > 1);

    private bool BringsLevel5(ClientCard card) => card.Id switch
    {
        CardId.FiveOClockInnSign => Bot.GetMonsterCount() == 0,
        CardId.JumpOnWhileItMoves => !usedJump,
        CardId.FiveOClockLuggageHumming => Bot.Hand.ContainsMonsterWithLevel(4),
        CardId.FiveOClockGuardWithABlunderbuss => !summoned,
        CardId.TwoAtATimeThroughTheGate => WantsSecondSummon(),
        _ => false,
    };

    private bool WantsSecondSummon() => summoned && !usedGate && Bot.HasInHand(NormalSummonStarters);

    /// <summary>Always summons, and records the normal summon.</summary>
    private bool RecordedSummon()
    {
        summoned = true;
        return true;
    }

    /// <summary>Summons the Guard without a tribute if he finds a partner.</summary>
    private bool FiveOClockGuardWithABlunderbussSummon()
    {
        if (!WouldFindPartner()) return false;
        AI.SelectOption(1);
        return RecordedSummon();
    }

    /// <summary>Summons the Inn Sign in defense if it finds a partner.</summary>
    private bool FiveOClockInnSignSpSummon()
    {
        if (!WouldFindPartner()) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Summons the Luggage if it finds a partner, and discards what is easiest to spare.</summary>
    private bool FiveOClockLuggageHummingSpSummon()
    {
        if (!WouldFindPartner()) return false;
        return ChooseIds(
            CardId.FiveOClockLuggageHumming, CardId.FiveOClockPassengerAlreadyInside, CardId.FiveOClockInnSign, CardId.MailCoachInAHurry,
            CardId.FiveOClockGuardWithABlunderbuss, CardId.FiveOClockLatecomer, CardId.FiveOClockChildHalfFare, CardId.FiveOClockConductor);
    }

    /// <summary>Activates the Jump if its monster finds a partner.</summary>
    private bool JumpOnWhileItMovesEffect()
    {
        if (!WouldFindPartner()) return false;
        usedJump = true;
        return true;
    }

    /// <summary>Buys a second normal summon if the first is spent and the hand has another monster to start with.</summary>
    private bool TwoAtATimeThroughTheGateEffect()
    {
        if (!WantsSecondSummon()) return false;
        summoned = false;
        usedGate = true;
        return true;
    }

    /// <summary>Changes the Latecomer's level only if he has a partner.</summary>
    private bool FiveOClockLatecomerEffect() => HasHalfOfPair();

    /// <summary>Raises the Conductor's level only from 4 to 5.</summary>
    private bool FiveOClockConductorEffect() => Card.Level == 4;

    /// <summary>Summons the Coach unless one was upgraded this turn; a second pair becomes something else.</summary>
    private bool FiveOClockCoachSpSummon() => !summonedLateCoach;

    /// <summary>Always searches; in the graveyard the Coach always revives itself in defense.</summary>
    private bool FiveOClockCoachEffect()
    {
        if (ActivateDescription == AIUtil.GetStringId(CardId.FiveOClockCoach, 0)) return true;
        if (Card.Location != CardLocation.Grave) return false;
        return SummonIn(CardPosition.FaceUpDefence);
    }

    /// <summary>Always summons, and records it.</summary>
    private bool FiveOClockCoachRunningLateSpSummon()
    {
        summonedLateCoach = true;
        return true;
    }

    /// <summary>Negates the opponent's effects, and outside a chain takes the strongest attacker as material.</summary>
    private bool FiveOClockCoachRunningLateEffect() => Duel.CurrentChain.Count > 0
        ? Duel.LastChainPlayer == 1
        : Choose(Enemy.GetMonsters().Where(card => card.IsAttack()).OrderBy(card => card.Attack).LastOrDefault());

    /// <summary>Summons the Shadow if an enemy monster is above 2000.</summary>
    private bool FiveOClockShadowSpSummon() => Util.IsOneEnemyBetterThanValue(2000);

    /// <summary>Activates the Shadow against a dangerous monster. The prompt for the material comes first.</summary>
    private bool FiveOClockShadowEffect()
    {
        if (Util.GetProblematicEnemyMonster(2000) is not { } target) return false;
        AI.SelectCard(CardId.MailCoachInAHurry);
        AI.SelectNextCard(target);
        usedShadow = true;
        return true;
    }

    /// <summary>Always activates: returns the opponent's most dangerous card to the hand.</summary>
    private bool FiveOClockTeaWithTheEnemyEffect()
    {
        Choose(Util.GetProblematicEnemyCard() ?? Util.GetBestEnemyCard());
        return true;
    }

    /// <summary>Summons the card on top of an xyz monster that is used up.</summary>
    private bool FiveOClockStruckSixSpSummon()
    {
        if (!usedShadow || !Bot.HasInMonstersZone(CardId.FiveOClockShadow)) return ChooseMaterials(XyzMonsters.FindAll(card => !card.HasXyzMaterial()));
        return ChooseMaterials([CardId.FiveOClockShadow], 1);
    }

    /// <summary>Destroys any enemy card.</summary>
    private bool FiveOClockCollisionEffect() => Choose(Util.GetBestEnemyCard());

    /// <summary>Activates if there is an xyz monster to attach material to.</summary>
    private bool FreshHorsesEffect() => Choose(XyzMonsters.FirstOrDefault());

    /// <summary>Revives the best xyz monster, with one copy of this card at a time.</summary>
    private bool NextYearsTimetableEffect()
    {
        if (!UniqueFaceupSpell()) return false;
        return ChooseIds(
            CardId.FiveOClockCoachRunningLate, CardId.FiveOClockCoach, CardId.FiveOClockTeaWithTheEnemy, CardId.ScarecrowWhoOwnsTheField,
            CardId.FiveOClockShadow);
    }

    /// <summary>Activates one copy if there is an xyz monster.</summary>
    private bool AllAboardWhoCanHoldOnEffect() => UniqueFaceupSpell() && XyzMonsters.Count > 0;
}
