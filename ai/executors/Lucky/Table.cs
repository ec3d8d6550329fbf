using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

/// <summary>Plays any deck by taking whatever is legal; coins decide what comes first.</summary>
[Deck("Lucky", "AI_Test", DeckAttribute.Test)]
public sealed class LuckyExecutor : DefaultExecutor
{
    private readonly int[] HintMsgForEnemy =
    [
        HintMsg.Release, HintMsg.Destroy, HintMsg.Remove, HintMsg.ToGrave, HintMsg.ReturnToHand, HintMsg.ToDeck,
        HintMsg.FusionMaterial, HintMsg.SynchroMaterial, HintMsg.XyzMaterial, HintMsg.LinkMaterial, HintMsg.Disable,
    ];

    private readonly int[] HintMsgForDeck = [HintMsg.SpSummon, HintMsg.ToGrave, HintMsg.Remove, HintMsg.AddToHand, HintMsg.FusionMaterial];

    private readonly int[] HintMsgForSelf = [HintMsg.Equip];

    private readonly int[] HintMsgForMaterial =
        [HintMsg.FusionMaterial, HintMsg.SynchroMaterial, HintMsg.XyzMaterial, HintMsg.LinkMaterial, HintMsg.Release];

    private readonly int[] HintMsgForMaxSelect = [HintMsg.SpSummon, HintMsg.ToGrave, HintMsg.AddToHand, HintMsg.FusionMaterial, HintMsg.Destroy];

    public LuckyExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.Activate, ImFeelingLucky);
        AddExecutor(ExecutorType.SpSummon, ImFeelingLucky);
        AddExecutor(ExecutorType.SpSummon, ImFeelingUnlucky);
        AddExecutor(ExecutorType.Activate, ImFeelingUnlucky);
        AddExecutor(ExecutorType.SummonOrSet, ImFeelingLazy);
        AddExecutor(ExecutorType.SpellSet, DefaultSpellSet);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);

        AddExecutor(ExecutorType.Activate, _CardId.GustOverTheTor, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, _CardId.TollOfTheNorthWind, DefaultCard8267140);
        AddExecutor(ExecutorType.Activate, _CardId.CrowsErrand, DefaultCard5133471);
        AddExecutor(ExecutorType.Activate, _CardId.SentHomeByLantern, DefaultCard14087893);
        AddExecutor(ExecutorType.Activate, _CardId.PeatTakesTheCareless, DefaultCard94192409);
        AddExecutor(ExecutorType.Activate, _CardId.ANameAcrossTheHeather, DefaultCard97077563);
        AddExecutor(ExecutorType.Activate, _CardId.ARowOfScarecrows, DefaultCard73915051);
        AddExecutor(ExecutorType.Activate, _CardId.MothAtTheWindow, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, _CardId.WrenBehindTheChimney, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, _CardId.WillOTheDitch, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, _CardId.MournerAtTheGate, DefaultCard73642296);
        AddExecutor(ExecutorType.Activate, _CardId.ShyListener, DefaultCard97268402);
        AddExecutor(ExecutorType.Activate, _CardId.StruckFromTheParishBook, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, _CardId.AFingerOnTheLips, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, _CardId.ChalkCircle, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, _CardId.TheLastWord, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, _CardId.IronFordVerdict, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, _CardId.TheQuietBell, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, _CardId.TheBeckBurstsItsBanks, DefaultCard53582587);
        AddExecutor(ExecutorType.Activate, _CardId.BarnLiftingSquall, DefaultCard19613556);
        AddExecutor(ExecutorType.Activate, _CardId.HighWindOnWashingDay, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, _CardId.TroubleAtTheFord, DefaultCard26412047);
        AddExecutor(ExecutorType.Activate, _CardId.NightWithoutStars, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, _CardId.TheSkySplits, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, _CardId.LooseScree, DefaultCard97169186);
        AddExecutor(ExecutorType.Activate, _CardId.WellOfForgetting, DefaultCard35261759);
        AddExecutor(ExecutorType.Activate, _CardId.BargainAfterDusk, DefaultCard1475311);
        AddExecutor(ExecutorType.Activate, _CardId.OneOfFiveDoors, DefaultCard83326048);
        AddExecutor(ExecutorType.Activate, _CardId.TheHillsChangePlaces, DefaultCard99330325);

        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarOfTheWhiteScar, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarOfGallowsTor, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarOfTheDrownedFell, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarOfTheHollowHill, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarOfRattlingScree, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarOfThunderHowe, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarOfTheBurningLing, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, _CardId.GargantarTheLowSunOnLegs, DefaultGargantarSpsummon);

        AddExecutor(ExecutorType.SpSummon, _CardId.HollowVigilBailiff, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, _CardId.HollowVigilBailiff, DefaultCard46772449Effect);

        AddExecutor(ExecutorType.Summon, _CardId.AeonwardNonaHourOfOwls, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardDecimaHourOfEmbers, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardMortaHourOfFrost, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardWickHourOfCandles, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardLoamHourOfRoots, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardGloamHourOfCrows, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardTarnHourOfStillWater, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardScaldHourOfKettles, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardSkirlHourOfGates, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, _CardId.AeonwardLastHourBeforeBread, DefaultAeonwardSummon);

        AddExecutor(ExecutorType.Summon, _CardId.FirstStoneMorningSide, JustDontIt);
        AddExecutor(ExecutorType.Summon, _CardId.FirstStoneBuriedSide, JustDontIt);
        AddExecutor(ExecutorType.Summon, _CardId.FirstStoneMossySide, JustDontIt);
        AddExecutor(ExecutorType.Summon, _CardId.FirstStoneEveningSide, JustDontIt);
        AddExecutor(ExecutorType.Summon, _CardId.FirstStoneTheListeningFace, JustDontIt);
    }

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (Duel.Phase == DuelPhase.BattleStart || AI.HaveSelectedCards()) return null;

        var pool = cards.ToList();
        var chosen = new List<ClientCard>();
        max = Math.Min(max, pool.Count);

        if (HintMsgForEnemy.Contains(hint)) Draw(card => card.Controller == 1, max);
        if (HintMsgForDeck.Contains(hint)) Draw(card => card.Location == CardLocation.Deck, max);
        if (HintMsgForSelf.Contains(hint)) Draw(card => card.Controller == 0, max);
        if (HintMsgForMaterial.Contains(hint))
        {
            foreach (var weakest in pool.OrderBy(card => card.Attack).Take(min - chosen.Count).ToList()) Take(weakest);
        }
        Draw(_ => true, min);
        if (HintMsgForMaxSelect.Contains(hint)) Draw(_ => true, max);
        return chosen;

        void Draw(Predicate<ClientCard> fits, int count)
        {
            for (var left = pool.FindAll(fits); left.Count > 0 && chosen.Count < count;)
            {
                var card = left[Program.Rand.Next(left.Count)];
                left.Remove(card);
                Take(card);
            }
        }

        void Take(ClientCard card)
        {
            pool.Remove(card);
            chosen.Add(card);
        }
    }

    public override int OnSelectOption(IList<int> options) => Program.Rand.Next(options.Count);

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) => NamedCard.Get(cardId)?.Attack switch
    {
        < 0 => CardPosition.FaceUpAttack,
        <= 1000 => CardPosition.FaceUpDefence,
        _ => 0,
    };

    private bool ImFeelingLucky() => !IsWasted() && Program.Rand.Next(10) >= 5 && DefaultDontChainMyself();

    private bool ImFeelingUnlucky() => !IsWasted() && DefaultDontChainMyself();

    private bool ImFeelingLazy() =>
        !Executors.Any(entry => entry.CardId == Card.Id && entry.Type is ExecutorType.Summon or ExecutorType.MonsterSet or ExecutorType.SummonOrSet)
        && DefaultMonsterSummon();

    private bool JustDontIt() => false;

    private bool IsWasted() => Type == ExecutorType.Activate && IsNegated;
}
