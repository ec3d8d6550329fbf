using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.EdgeauraExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Questions about the bot's own cards and chances.
public sealed partial class EdgeauraExecutor
{
    private static readonly int[] Morvasts = [MorvastHillFog, MorvastNoonHaze, MorvastFirstBreath];
    private static readonly int[] SmallTuners = [WrenBehindTheChimney, MorvastFirstBreath, ShyListener];

    private static bool IsWyrm(ClientCard card) => card.HasRace(CardRace.Wyrm);

    private static bool IsSynchro(ClientCard card) => card.HasType(CardType.Synchro);

    private static bool HasLevel(ClientCard card) => !card.HasType(CardType.Xyz | CardType.Link);

    /// <summary>True for the cards that the deck's effects reveal, discard or banish.</summary>
    private static bool IsFuel(ClientCard card) => card.HasSetcode(SetcodeEdgeaura) || IsWyrm(card);

    private static List<ClientCard> ShuffleCardList(IEnumerable<ClientCard> cards) => Shuffles.BySwaps([.. cards]);

    /// <summary>The codes of which the cards have at least this many copies.</summary>
    private static IEnumerable<int> Among(IEnumerable<ClientCard> cards, int copies, params int[] codes) =>
        codes.Where(code => cards.Count(card => card.IsCode(code)) >= copies);

    /// <summary>True if the opponent draws for each special summon and the bot is ahead, so that it should summon less.</summary>
    private bool IsAheadUnderMoth => enemyUsedMothAtTheWindow && IsAhead();

    private bool ShouldStopSummoning => IsAheadUnderMoth && Util.IsTurn1OrMain2();

    private bool SnappedLacksWyrm => Bot.HasInHandOrInSpellZone(EdgeauraSnapped) && !FaceupMonsters.Exists(IsWyrm);

    /// <summary>True if the graveyard has a Grinder and another card for it to banish.</summary>
    private bool HasFueledGrinderInGrave => Bot.Graveyard.Find(card => card.IsCode(EdgeauraGrinder)) is { } grinder && CanGrinderBanish(grinder);

    private bool CanReviveWhetter => IsReady(EdgeauraWhetter) && Bot.HasInGraveyard(EdgeauraWhetter) && CanWhetterReveal();

    private bool CanCallWhetter => IsUsableFromDeck(EdgeauraWhetter) && CanWhetterReveal();

    private bool IsReady(int id) => !WasUsed(id) && !CheckCard24224830(id);

    private bool IsUsableFromDeck(int id) => IsReady(id) && IsInDeck(id);

    private bool WouldSpellBeNegated() => Negation.HitsSpellOrTrap(Duel, Card, negatedColumns);

    private bool WouldBeNegated()
    {
        if (((Card.IsSpell() || Card.IsTrap()) && WouldSpellBeNegated()) || DefaultCheckWhetherCardIsNegated(Card)) return true;
        return Card.IsMonster() && Card.Location == CardLocation.MonsterZone && Card.IsDefense()
            && Duel.Fields.Any(side => side.MonsterZone.Any(Negation.IsSleepingBadger));
    }

    private bool IsAhead() => GetProblematicEnemyMonster() == null && (FaceupMonsters.Count > 0 || (IsOwnTurn && Duel.Turn == 1));

    private bool ShouldNegateLastLink()
    {
        if (Util.GetLastChainCard() is not { Controller: 1 } last || NeverNegated.Contains(last.Id) || DefaultCheckWhetherCardIsNegated(last))
            return false;
        if (IsLeavingAeonward(last)) return false;
        if (Duel.CurrentChain is not [.., { Controller: 0 } countered, _] || !last.IsCode(normalCounterList)) return true;
        var isMinor = (countered.Location == CardLocation.Grave && countered.IsCode(EdgeauraGrinder, EdgeauraWhetter, EdgeauraSteward))
            || (countered.IsCode(DebtorWhoKeepsCount) && Bot.LifePoints < Enemy.LifePoints);
        return !isMinor;
    }

    /// <summary>True if the Grinder has a card in the graveyard to banish.</summary>
    private bool CanGrinderBanish(ClientCard? exceptTarget = null) => Bot.Graveyard.Exists(card => card != (exceptTarget ?? Card) && IsFuel(card));

    /// <summary>True if the Whetter has a card in the hand to reveal.</summary>
    private bool CanWhetterReveal(List<ClientCard>? exceptList = null) => Bot.Hand.Except(exceptList ?? [Card]).Any(IsFuel);
}
