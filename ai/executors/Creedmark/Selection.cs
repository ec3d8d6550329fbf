using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CreedmarkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card, option and position prompts.
public sealed partial class CreedmarkExecutor
{
    private static readonly int[] EnemyExtraToSend = [90448279, NightPorterOfTheHalt, 90590303, 70534340, 60465049, 24094258, 86066372];

    /// <summary>Link monsters with which the opponent could get rid of the Cuckoo.</summary>
    private static readonly int[] CuckooEaters = [96380700, 48068378, 14812471, 32995276, 30342076, MouseThatKnowsTheTrap, 3679218];

    public override bool OnSelectHand() => true;

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (hint == HintMsg.Remove && min == max && IsForcedBanish(min))
            return Util.CheckSelectCount(LeastMissedFirst().Where(cards.Contains), cards, min, min);
        if (hint == HintMsg.ToGrave && min == 1 && max == 1 && (SendForParson(cards) ?? SendForJumbleSale(cards)) is { } sent) return [sent];
        return base.OnSelectCard(cards, min, max, hint, cancelable);
    }

    public override int OnSelectOption(IList<int> options)
    {
        var best = options.IndexOf(AIUtil.GetStringId(CreedmarkChurchwarden, 4));
        if (best < 0) best = options.IndexOf(AIUtil.GetStringId(CreedmarkChurchwarden, 2));
        return best >= 0 ? best : base.OnSelectOption(options);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        if (NamedCard.Get(cardId) is not { } card) return base.OnSelectPosition(cardId, positions);
        var isSturdy = card.Defense >= card.Attack;
        var isRitual = card.HasType(CardType.Ritual);
        if ((Duel.Turn == 1 || Duel.Phase >= DuelPhase.Main2) && isSturdy) return CardPosition.FaceUpDefence;
        if (IsEnemyTurn && (!isRitual || isSturdy || Util.IsOneEnemyBetterThanValue(card.Attack, true))) return CardPosition.FaceUpDefence;
        if (IsOwnTurn && isRitual) return CardPosition.FaceUpAttack;

        var power = card.Attack + (IsOwnTurn && cardId == CreedmarkVerger && !WasUsed(VergerBonusUsed) ? VergerBonus : 0);
        var isOutmatched = Util.IsAllEnemyBetterThanValue(Math.Max(Util.GetBestAttack(Bot), power), true);
        return isOutmatched ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);
    }

    private bool IsForcedBanish(int count) => Util.ChainContainPlayer(1) && IsBattlePhase && count == Bot.GetFieldCount() - Enemy.GetFieldCount();

    private IEnumerable<ClientCard> LeastMissedFirst()
    {
        var monsters = Bot.GetMonsters().FindAll(card => !card.HasType(CardType.Token));
        return monsters.Where(card => card.IsFacedown())
            .Union(WeakestFirst(monsters.Where(card => !card.HasType(CardType.Ritual))))
            .Union(ShuffleCardList(Bot.GetSpells()))
            .Union(WeakestFirst(monsters));
    }

    private ClientCard? SendForParson(IList<ClientCard> cards) =>
        RecordSent(choicesForParson.SelectMany(id => cards.Where(card => card.IsCode(id))).FirstOrDefault());

    private ClientCard? SendForJumbleSale(IList<ClientCard> cards)
    {
        if (!isJumbleSaleResolving || cards.Any(card => card.Location != CardLocation.Extra)) return null;
        if (cards.All(card => card.Controller == 0)) return RecordSent(BestOwnExtraToSend(cards));
        if (cards.Any(card => card.Controller == 0)) return null;
        RememberEnemyExtra(cards);
        return EnemyExtraByThreat(cards).FirstOrDefault();
    }

    private ClientCard? RecordSent(ClientCard? card)
    {
        if (card != null) extraSentThisTurn.Add(card.Id);
        return card;
    }

    private ClientCard? BestOwnExtraToSend(IList<ClientCard> cards) => CardQueries.FirstOffered([.. cards.Reverse()],
        (AuntWhoSlamsTheDoor, () => GetNormalEnemyTargetList(true, true).Count > 0),
        (KorvathInAshes, () => IsFresh(KorvathInAshes)
            && (IsNoviceAvailable || (IsInDeck(CreedmarkVerger) && !Bot.HasInHand(CreedmarkVerger) && !enemyUsedWaspInTheJam))),
        (BrassEagleFlown, () => !WasUsed(BrassEagleFlown) && !enemyUsedWaspInTheJam),
        (CrierWithACrackedBell, () => GetMissingRitualCards().Count > 0),
        (LodgerWhoIsNeverIn, () => true),
        (DragonOfTheChoirLoft, () => true),
        (CreedmarkAbbess, () => IsFresh(CreedmarkAbbess)));

    private bool IsFresh(int id) => !WasUsed(id) && !WasSent(id);

    private void RememberEnemyExtra(IList<ClientCard> cards)
    {
        var records = cards.Select(card => NamedCard.Get(card.Id)).OfType<NamedCard>().ToList();
        checkedEnemyExtra = true;
        knowsSmallLink = records.Exists(card => card.HasType(CardType.Link) && card.Level < 3);
        fearsTwoMonsters = knowsSmallLink || records.Exists(card => card.HasType(CardType.Synchro) || card.HasType(CardType.Xyz));
    }

    private IEnumerable<ClientCard> EnemyExtraByThreat(IList<ClientCard> cards)
    {
        List<ClientCard> againstCuckoo = Enemy.HasInMonstersZone(CuckooInTheVestry)
            ? [.. ShuffleCardList(cards.Where(card => card.IsCode(CuckooEaters))), .. cards.Where(IsLinkWithinReach)]
            : [];
        var singlesFirst = cards.OrderBy(card => cards.Count(other => other.Id == card.Id) > 1).ThenByDescending(card => NamedCard.Get(card.Id)?.Attack ?? 0);
        return againstCuckoo.Union(cards.Where(card => card.IsCode(EnemyExtraToSend))).Union(singlesFirst);

        bool IsLinkWithinReach(ClientCard card) =>
            NamedCard.Get(card.Id) is { } record && record.HasType(CardType.Link) && record.Level <= Enemy.GetMonsterCount();
    }
}
