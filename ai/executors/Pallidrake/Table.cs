using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Searches, discards and revives dragons of level 8, then turns them into synchro monsters or stacks of xyz monsters.</summary>
[Deck("Pallidrake", "AI_Pallidrake")]
public sealed partial class PallidrakeExecutor : DefaultExecutor
{
    public static class CardId
    {
        public const int Frostmane = 89631139;
        public const int ShyListener = 97268402;
        public const int PallidrakeReflection = 38517737;
        public const int PallidrakeMist = 45467446;
        public const int PearlcairnPebbleThatTicks = 79814787;
        public const int PearlcairnEgg = 71039903;
        public const int HighWindOnWashingDay = 18144506;
        public const int CrowsErrand = 5133471;
        public const int BarrowOfTheLongDragons = 41620959;
        public const int PearlcairnEggCounter = 8240199;
        public const int WhistleAcrossTheTarn = 48800175;
        public const int SoldTheTuningFork = 39701395;
        public const int TooBigForTheBarn = 38120068;
        public const int WellOfForgetting = 35261759;
        public const int ItWasOnlyHibernating = 6853254;
        public const int CrackInTheTarnIce = 87025064;
        public const int WhoeverAnswersFirst = 83764718;
        public const int PallidrakeSentinel = 59822133;
        public const int PallidrakeGlacier = 63767246;
        public const int PallidrakeGlareOffTheSnow = 18963306;
        public const int PallidrakeHailstorm = 31801517;
        public const int PallidrakeAvalanche = 39030163;
        public const int PallidrakeIcicle = 2530830;
        public const int PallidrakeMidwinter = 58820923;
        public const int PallidrakeMatronOfTheCairns = 40908371;
        public const int PearlcairnClutch = 33909817;
        public const int PallidrakeInFullAntler = 63422098;
        public const int EveryoneBackForTheThaw = 54447022;
    }

    private static readonly int[] BigDragons = [CardId.PallidrakeReflection, CardId.Frostmane, CardId.PallidrakeMist];

    /// <summary>The reflections that have used their effect this turn. They cannot attack, so they become material first.</summary>
    private readonly List<ClientCard> usedReflections = [];

    // What else has happened this turn.
    private ClientCard? usedGlare;
    private bool summonedReflection;
    private bool usedThaw;

    public PallidrakeExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.CrowsErrand, DefaultCard5133471);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay);

        AddExecutor(ExecutorType.Activate, CardId.BarrowOfTheLongDragons, BarrowOfTheLongDragonsEffect);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEggCounter, PearlcairnEggCounterSummon);
        AddExecutor(ExecutorType.Activate, CardId.WhistleAcrossTheTarn, WhistleAcrossTheTarnEffect);
        AddExecutor(ExecutorType.Activate, CardId.SoldTheTuningFork, SoldTheTuningForkEffect);
        AddExecutor(ExecutorType.Activate, CardId.TooBigForTheBarn, TooBigForTheBarnEffect);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, DefaultCard35261759);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeReflection, PallidrakeReflectionSpSummon);
        AddExecutor(ExecutorType.Activate, CardId.ItWasOnlyHibernating, RevivalEffect);
        AddExecutor(ExecutorType.Activate, CardId.CrackInTheTarnIce, RevivalEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, RevivalEffect);

        AddExecutor(ExecutorType.Activate, CardId.PallidrakeReflection, PallidrakeReflectionEffect);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnEggCounter, PearlcairnEggCounterEffect);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnEgg, PearlcairnEggEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeMist, PallidrakeMistEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeSentinel, PallidrakeSentinelEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeGlacier, PallidrakeGlacierEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeGlareOffTheSnow, PallidrakeGlareOffTheSnowEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeHailstorm, PallidrakeHailstormEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeAvalanche, PallidrakeAvalancheEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeIcicle, PallidrakeIcicleEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeMidwinter, PallidrakeMidwinterEffect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeMatronOfTheCairns, PallidrakeMatronOfTheCairnsEffect);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnClutch, PearlcairnClutchEffect);

        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEggCounter, TunerSummon);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEgg, TunerSummon);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnPebbleThatTicks, TunerSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeGlareOffTheSnow, PallidrakeGlareOffTheSnowSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeHailstorm, PallidrakeHailstormSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeAvalanche, PallidrakeAvalancheSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeIcicle, PallidrakeIcicleSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeMidwinter, PallidrakeMidwinterSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeInFullAntler, PallidrakeInFullAntlerSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeSentinel, PallidrakeSentinelSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeGlacier, PallidrakeGlacierSpSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PearlcairnClutch, PearlcairnClutchSpSummon);

        AddExecutor(ExecutorType.Activate, CardId.EveryoneBackForTheThaw, EveryoneBackForTheThawEffect);
        AddExecutor(ExecutorType.Repos, MonsterRepos);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnPebbleThatTicks, TunerSummonForEggCounter);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEgg, TunerSummonForEggCounter);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEggCounter, TunerSummonForEggCounter);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnEggCounter, PearlcairnEggCounterEffectInHand);
        AddExecutor(ExecutorType.MonsterSet, CardId.PearlcairnPebbleThatTicks);
        AddExecutor(ExecutorType.MonsterSet, CardId.PearlcairnEgg);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    /// <summary>The dragon to summon: the Mist if it has a spell or trap to banish, else Frostmane.</summary>
    private int DragonToSummon => Enemy.GetSpellCount() == 0 ? CardId.Frostmane : CardId.PallidrakeMist;

    public override void OnNewTurn()
    {
        usedReflections.Clear();
        usedGlare = null;
        summonedReflection = usedThaw = false;
        base.OnNewTurn();
    }

    /// <summary>If a search takes two cards, picks Frostmane if the hand lacks it, then Reflections.</summary>
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (max != 2 || cards.FirstOrDefault()?.Location != CardLocation.Deck) return base.OnSelectCard(cards, min, max, hint, cancelable);
        var frostmane = cards.Where(card => card.IsCode(CardId.Frostmane)).Take(Bot.HasInHand(CardId.Frostmane) ? 0 : 1);
        return Util.CheckSelectCount(frostmane.Concat(cards.Where(card => card.IsCode(CardId.PallidrakeReflection))), cards, min, max);
    }

    public override IList<ClientCard>? OnSelectXyzMaterial(IList<ClientCard> cards, int min, int max) =>
        Util.CheckSelectCount(Util.SelectPreferredCards(usedReflections, cards, min, max), cards, min, max);

    public override IList<ClientCard>? OnSelectSynchroMaterial(IList<ClientCard> cards, int sum, int min, int max)
    {
        if (sum != 8 || usedReflections.Find(cards.Contains) is not { } used) return null;
        usedReflections.Remove(used);
        return [used];
    }

    public override void OnSpSummoned()
    {
        if (Duel.GetCurrentSolvingChainCard() == null)
            summonedReflection |= Duel.LastSummonedCards.Any(card => card.Controller == 0 && card.IsCode(CardId.PallidrakeReflection));
        base.OnSpSummoned();
    }

    private bool HasTwoInHand(int id) => Bot.Hand.Count(card => card.IsCode(id)) > 1;

    private bool HasSpareFrostmane() => HasTwoInHand(CardId.Frostmane) || (Bot.HasInGraveyard(CardId.Frostmane) && Bot.HasInGraveyard(CardId.PearlcairnEgg));
}
