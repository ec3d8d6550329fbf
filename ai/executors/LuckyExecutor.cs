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

        AddExecutor(ExecutorType.Activate, 5318639, DefaultCard5318639);
        AddExecutor(ExecutorType.Activate, 8267140, DefaultCard8267140);
        AddExecutor(ExecutorType.Activate, 5133471, DefaultCard5133471);
        AddExecutor(ExecutorType.Activate, 14087893, DefaultCard14087893);
        AddExecutor(ExecutorType.Activate, 94192409, DefaultCard94192409);
        AddExecutor(ExecutorType.Activate, 97077563, DefaultCard97077563);
        AddExecutor(ExecutorType.Activate, 73915051, DefaultCard73915051);
        AddExecutor(ExecutorType.Activate, 23434538, DefaultCard23434538);
        AddExecutor(ExecutorType.Activate, 14558127, DefaultCard14558127);
        AddExecutor(ExecutorType.Activate, 59438930, DefaultCard59438930);
        AddExecutor(ExecutorType.Activate, 73642296, DefaultCard73642296);
        AddExecutor(ExecutorType.Activate, 97268402, DefaultCard97268402);
        AddExecutor(ExecutorType.Activate, 24224830, DefaultCard24224830);
        AddExecutor(ExecutorType.Activate, 10045474, DefaultCard10045474);
        AddExecutor(ExecutorType.Activate, 78474168, DefaultCard78474168);
        AddExecutor(ExecutorType.Activate, 41420027, DefaultCard41420027);
        AddExecutor(ExecutorType.Activate, 84749824, DefaultCard84749824);
        AddExecutor(ExecutorType.Activate, 40605147, DefaultCard40605147);
        AddExecutor(ExecutorType.Activate, 53582587, DefaultCard53582587);
        AddExecutor(ExecutorType.Activate, 19613556, DefaultCard19613556);
        AddExecutor(ExecutorType.Activate, 18144506, DefaultCard18144506First);
        AddExecutor(ExecutorType.Activate, 26412047, DefaultCard26412047);
        AddExecutor(ExecutorType.Activate, 53129443, DefaultCard53129443);
        AddExecutor(ExecutorType.Activate, 12580477, DefaultCard12580477);
        AddExecutor(ExecutorType.Activate, 97169186, DefaultCard97169186);
        AddExecutor(ExecutorType.Activate, 35261759, DefaultCard35261759);
        AddExecutor(ExecutorType.Activate, 1475311, DefaultCard1475311);
        AddExecutor(ExecutorType.Activate, 83326048, DefaultCard83326048);
        AddExecutor(ExecutorType.Activate, 99330325, DefaultCard99330325);

        AddExecutor(ExecutorType.SpSummon, 63941210, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, 36956512, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, 55063751, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, 28674152, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, 29726552, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, 48770333, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, 93332803, DefaultGargantarSpsummon);
        AddExecutor(ExecutorType.SpSummon, 84769941, DefaultGargantarSpsummon);

        AddExecutor(ExecutorType.SpSummon, 46772449, DefaultCard46772449Summon);
        AddExecutor(ExecutorType.Activate, 46772449, DefaultCard46772449Effect);

        AddExecutor(ExecutorType.Summon, 33015627, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 6616912, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 7733560, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 28929131, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 34137269, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 60222213, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 65314286, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 74530899, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 91712985, DefaultAeonwardSummon);
        AddExecutor(ExecutorType.Summon, 92435533, DefaultAeonwardSummon);

        AddExecutor(ExecutorType.Summon, 7902349, JustDontIt);
        AddExecutor(ExecutorType.Summon, 8124921, JustDontIt);
        AddExecutor(ExecutorType.Summon, 44519536, JustDontIt);
        AddExecutor(ExecutorType.Summon, 70903634, JustDontIt);
        AddExecutor(ExecutorType.Summon, 33396948, JustDontIt);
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

    private bool IsWasted() => Type == ExecutorType.Activate && DefaultCheckWhetherCardIsNegated(Card);
}
