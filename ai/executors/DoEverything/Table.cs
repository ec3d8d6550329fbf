using ArcanSharp.KelWrapper.Enums;
using Corvane3;

namespace Auton.Game.AI.Decks;

/// <summary>Does everything that it can with any deck. For tests.</summary>
[Deck("Test", "AI_Test", DeckAttribute.Test)]
public sealed class DoEverythingExecutor : DefaultExecutor
{
    public static class CardId
    {
        [Contract] public const int Card4392470 = 4392470;
        [Contract] public const int Card69380702 = 69380702;
    }

    public DoEverythingExecutor(GameAI ai, Duel duel) : base(ai, duel)
    {
        AddExecutor(ExecutorType.SpSummon);
        AddExecutor(ExecutorType.Activate, DefaultDontChainMyself);
        AddExecutor(ExecutorType.SummonOrSet, DefaultMonsterSummon);
        AddExecutor(ExecutorType.Repos, DefaultMonsterRepos);
        AddExecutor(ExecutorType.SpellSet);
    }

    /// <summary>Chooses the last cards on offer, starting from the end.</summary>
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable) =>
        Duel.Phase == DuelPhase.BattleStart ? null : [.. cards.Reverse().Take(max)];

    public override int OnSelectOption(IList<int> options) => Program.Rand.Next(options.Count);
}
