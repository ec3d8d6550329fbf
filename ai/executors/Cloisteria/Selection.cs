using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Answers to the prompts that no row can pre-load.
public sealed partial class CloisteriaExecutor
{
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (min == 1 && max == 1 && IsTransformPrompt(cards, hint) && TakeDestination(cards) is { } destination) return [destination];
        if (hint == HintMsg.Remove && min == max && IsEveningOut(min))
            return Util.CheckSelectCount(MostValuableFirst().Reverse().Where(cards.Contains), cards, min, min);
        return base.OnSelectCard(cards, min, max, hint, cancelable);
    }

    private static bool IsTransformPrompt(IList<ClientCard> cards, int hint) =>
        (hint == HintMsg.SpSummon && cards.All(card => card.Location == CardLocation.Extra && card.Rank == 4 && IsCloisteria(card)))
        || (hint == HintMsg.ToDeck && cards.All(card => card.Location == CardLocation.Overlay));

    private ClientCard? TakeDestination(IList<ClientCard> cards)
    {
        foreach (var id in plannedTransforms)
        {
            if (cards.FirstOrDefault(card => card.IsCode(id)) is not { } destination) continue;
            plannedTransforms.Remove(id);
            specialSummonedThisTurn.Add(destination);
            return destination;
        }
        return null;
    }

    /// <summary>True if the opponent's Fair Shares makes the bot give up this many cards.</summary>
    private bool IsEveningOut(int count) =>
        Util.ChainContainsCard(FairSharesAtClosingTime) && Util.ChainContainPlayer(1)
        && Bot.GetMonsterCount() + Bot.GetSpellCount() - Enemy.GetMonsterCount() - Enemy.GetSpellCount() == count;

    private IEnumerable<ClientCard> MostValuableFirst()
    {
        var (monsters, setCards) = (Bot.GetMonsters(), Bot.GetSpells().FindAll(card => card.IsFacedown()));
        return monsters.Where(card => card.IsCode(CloisteriaChoir))
            .Union(abbessBanished ? [] : NewlyTransformed(CloisteriaAbbess))
            .Union(usedLibrarian ? [] : NewlyTransformed(CloisteriaLibrarian))
            .Union(usedOncePerTurn.Contains(CloisteriaTwoByTwo) ? [] : setCards.Where(card => card.IsCode(CloisteriaTwoByTwo)))
            .Union(StrongestFirst(monsters.Where(IsXyz)))
            .Union(StrongestFirst(monsters))
            .Union(ShuffleCardList(setCards));

        IEnumerable<ClientCard> NewlyTransformed(int id) =>
            monsters.Where(card => card.IsFaceup() && card.IsCode(id) && specialSummonedThisTurn.Contains(card));
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        NamedCard.Get(cardId) is { } card && PrefersDefense(card) ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);

    private bool PrefersDefense(NamedCard card)
    {
        var isXyz = card.HasType(CardType.Xyz);
        return (Util.IsTurn1OrMain2() && (!isXyz || card.Id is SluiceAtTheTopOfTheDale or CloisteriaChoir))
            || (!IsOwnTurn && (!isXyz || card.Defense >= card.Attack || Util.IsOneEnemyBetterThanValue(card.Attack, true)))
            || Util.IsAllEnemyBetterThanValue(Math.Max(Util.GetBestAttack(Bot), card.Attack), true);
    }

    public override bool OnSelectYesNo(int desc)
    {
        if (desc == AIUtil.GetStringId(CloisteriaChoir, 2)) return true;
        return desc == AIUtil.GetStringId(CloisteriaBellForMatins, 1) ? bellCallsToField : base.OnSelectYesNo(desc);
    }

    public override int OnSelectOption(IList<int> options)
    {
        var (summon, banish, recover) = (IndexOf(CloisteriaLastOffices, 0), IndexOf(CloisteriaLastOffices, 1), IndexOf(CloisteriaLastOffices, 2));
        if (summon < 0 && banish < 0 && recover >= 0) return recover;
        if (banish >= 0 && Choose(GetProblematicEnemyCard(true) ?? GetBestEnemyCard(false, false))) return banish;

        var (three, six) = (IndexOf(PawningTheBestSpoons, 0), IndexOf(PawningTheBestSpoons, 1));
        if (three < 0 && six < 0) return base.OnSelectOption(options);
        return six >= 0 && Bot.ExtraDeck.Count >= 10 ? six : three;

        int IndexOf(int id, int number) => options.ToList().LastIndexOf(AIUtil.GetStringId(id, number));
    }
}
