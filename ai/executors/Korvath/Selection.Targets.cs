using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Card prompts for what an effect removes, negates or spares.
public sealed partial class KorvathExecutor
{
    private int WorstBotPower => Util.GetWorstBotMonster()?.GetDefensePower() ?? 0;

    private static int VisiblePower(ClientCard card) => card.IsFacedown() ? 0 : card.GetDefensePower();

    /// <summary>The bot's cards on the field, the easiest to replace first.</summary>
    private List<ClientCard> OwnCardsToGiveUp()
    {
        var monsters = Bot.GetMonsters().FindAll(card => !card.HasType(CardType.Token));
        var byAttack = WeakestFirst(monsters);
        return
        [
            .. monsters.Where(card => card.IsFacedown()),
            .. byAttack.Where(card => InDeck(card.Id)),
            .. ShuffleList(Bot.GetSpells().Where(card => card.IsFaceup())),
            .. ShuffleList(Bot.GetSpells().Where(card => card.IsFacedown())),
            .. byAttack.Where(card => !card.IsExtraCard()),
            .. byAttack.Where(card => Bot.HasInExtra(card.Id)),
            .. byAttack,
        ];
    }

    private List<ClientCard> CoatTargets() =>
    [
        .. GetProblematicEnemyCardList(),
        .. HighestPowerFirst(Enemy.GetMonsters().Where(card => card.GetDefensePower() >= Util.GetBestPower(Bot))),
        .. Shuffles.BySwaps(enemyPlaceThisTurn),
    ];

    private List<ClientCard>? FrostTargets(IList<ClientCard> cards)
    {
        var (own, theirs) = (cards.Where(IsOwn).ToList(), HighestPowerFirst(cards.Where(IsEnemys)));
        return NonEmpty(ShuffleList(cards.Where(card => IsEnemys(card) && card.IsFloodgate())))
            ?? NonEmpty(theirs.Where(CardQueries.IsBoss))
            ?? NonEmpty(theirs.Where(card => card.GetDefensePower() >= WorstBotPower))
            ?? NonEmpty(theirs.Where(card => card.IsMonsterDangerous() || card.IsMonsterInvincible()))
            ?? NonEmpty(theirs.OrderByDescending(VisiblePower))
            ?? One(own.Find(card => card.IsCode(MurkcrownUnderstudy, KorvathsJackdaw)) ?? FirstOf(own, HollowriftElder))
            ?? NonEmpty(own.OrderBy(VisiblePower));
    }

    private List<ClientCard> FeathersTargets(IList<ClientCard> cards)
    {
        var theirs = HighestPowerFirst(cards.Where(IsEnemys));
        return NonEmpty(HighestPowerFirst(GetProblematicEnemyCardList(ignoreSpells: true).Where(cards.Contains)))
            ?? NonEmpty(theirs.Where(card => card.IsFaceup() && card.GetDefensePower() > WorstBotPower))
            ?? One(FirstOf(cards.Where(IsOwn), MurkcrownFool, KorvathsStoat))
            ?? NonEmpty(theirs)
            ?? HighestPowerFirst(cards);
    }

    private List<ClientCard>? AbbessTargets(IList<ClientCard> cards)
    {
        var faceup = cards.Where(card => IsEnemys(card) && card.IsFaceup()).ToList();
        return NonEmpty(ShuffleList(
            NonEmpty(GetProblematicEnemyCardList().Where(faceup.Contains)) ?? NonEmpty(GetMonsterListForTargetNegate().Where(faceup.Contains)) ?? faceup));
    }

    /// <summary>The monster that the Hush does not negate: one whose effect is in the chain, or one that can still respond.</summary>
    private ClientCard? HushException(IList<ClientCard> cards)
    {
        int[] answering = [KorvathInFrost, KorvathInWhite, KorvathInFeathers];
        var chained = cards.Where(Duel.CurrentChain.Contains).ToList();
        return FirstOf(chained, answering) ?? chained.FirstOrDefault() ?? FirstOf(cards, answering);
    }

    /// <summary>Chooses which of the two monsters that Korvath in White summons comes to the bot's field.</summary>
    private List<ClientCard> WhiteKeeps(IList<ClientCard> cards) =>
        One(FirstOriginal(cards, (Korvath, KorvathFuses)) ?? HighestPowerFirst(cards).Find(card => card.IsFloodgate())) ?? HighestPowerFirst(cards);
}
