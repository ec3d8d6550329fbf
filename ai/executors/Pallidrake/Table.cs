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
    private readonly List<ClientCard> UsedCard38517737 = [];

    // What else has happened this turn.
    private ClientCard? UsedCard18963306;
    private bool Card38517737Summoned;
    private bool Card54447022Used;

    public PallidrakeExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, CardId.CrowsErrand, DefaultCard5133471);
        AddExecutor(ExecutorType.Activate, CardId.HighWindOnWashingDay);

        AddExecutor(ExecutorType.Activate, CardId.BarrowOfTheLongDragons, Card41620959Effect);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEggCounter, Card8240199Summon);
        AddExecutor(ExecutorType.Activate, CardId.WhistleAcrossTheTarn, Card48800175Effect);
        AddExecutor(ExecutorType.Activate, CardId.SoldTheTuningFork, Card39701395Effect);
        AddExecutor(ExecutorType.Activate, CardId.TooBigForTheBarn, Card38120068Effect);
        AddExecutor(ExecutorType.Activate, CardId.WellOfForgetting, DefaultCard35261759);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeReflection, Card38517737Summon);
        AddExecutor(ExecutorType.Activate, CardId.ItWasOnlyHibernating, RebornEffect);
        AddExecutor(ExecutorType.Activate, CardId.CrackInTheTarnIce, RebornEffect);
        AddExecutor(ExecutorType.Activate, CardId.WhoeverAnswersFirst, RebornEffect);

        AddExecutor(ExecutorType.Activate, CardId.PallidrakeReflection, Card38517737Effect);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnEggCounter, Card8240199Effect);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnEgg, Card71039903Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeMist, Card45467446Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeSentinel, Card59822133Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeGlacier, Card63767246Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeGlareOffTheSnow, Card18963306Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeHailstorm, Card31801517Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeAvalanche, Card39030163Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeIcicle, Card2530830Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeMidwinter, Card58820923Effect);
        AddExecutor(ExecutorType.Activate, CardId.PallidrakeMatronOfTheCairns, Card40908371Effect);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnClutch, Card33909817Effect);

        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEggCounter, PearlcairnSummon);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEgg, PearlcairnSummon);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnPebbleThatTicks, PearlcairnSummon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeGlareOffTheSnow, Card18963306Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeHailstorm, Card31801517Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeAvalanche, Card39030163Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeIcicle, Card2530830Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeMidwinter, Card58820923Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeInFullAntler, Card63422098Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeSentinel, Card59822133Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PallidrakeGlacier, Card63767246Summon);
        AddExecutor(ExecutorType.SpSummon, CardId.PearlcairnClutch, Card33909817Summon);

        AddExecutor(ExecutorType.Activate, CardId.EveryoneBackForTheThaw, Card54447022Effect);
        AddExecutor(ExecutorType.Repos, Repos);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnPebbleThatTicks, PearlcairnSummonForCard8240199);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEgg, PearlcairnSummonForCard8240199);
        AddExecutor(ExecutorType.Summon, CardId.PearlcairnEggCounter, PearlcairnSummonForCard8240199);
        AddExecutor(ExecutorType.Activate, CardId.PearlcairnEggCounter, Card8240199EffectInHand);
        AddExecutor(ExecutorType.MonsterSet, CardId.PearlcairnPebbleThatTicks);
        AddExecutor(ExecutorType.MonsterSet, CardId.PearlcairnEgg);
        AddExecutor(ExecutorType.SpellSet, SpellSet);
    }

    /// <summary>The dragon to summon: the Mist if it has a spell or trap to banish, else Frostmane.</summary>
    private int DragonToSummon => Enemy.GetSpellCount() == 0 ? CardId.Frostmane : CardId.PallidrakeMist;

    public override void OnNewTurn()
    {
        UsedCard38517737.Clear();
        UsedCard18963306 = null;
        Card38517737Summoned = Card54447022Used = false;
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
        Util.CheckSelectCount(Util.SelectPreferredCards(UsedCard38517737, cards, min, max), cards, min, max);

    public override IList<ClientCard>? OnSelectSynchroMaterial(IList<ClientCard> cards, int sum, int min, int max)
    {
        if (sum != 8 || UsedCard38517737.Find(cards.Contains) is not { } used) return null;
        UsedCard38517737.Remove(used);
        return [used];
    }

    public override void OnSpSummoned()
    {
        if (Duel.GetCurrentSolvingChainCard() == null)
            Card38517737Summoned |= Duel.LastSummonedCards.Any(card => card.Controller == 0 && card.IsCode(CardId.PallidrakeReflection));
        base.OnSpSummoned();
    }

    private bool HasTwoInHand(int id) => Bot.Hand.Count(card => card.IsCode(id)) > 1;

    private bool HaveEnoughCard89631139InHand() =>
        HasTwoInHand(CardId.Frostmane) || (Bot.HasInGraveyard(CardId.Frostmane) && Bot.HasInGraveyard(CardId.PearlcairnEgg));
}
