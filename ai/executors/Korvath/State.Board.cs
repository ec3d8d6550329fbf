using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.KorvathExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Questions about cards and about the bot's own situation.
public sealed partial class KorvathExecutor
{
    private bool IsEndPhase => Duel.Phase == DuelPhase.End;
    private bool IsEnemyEndPhase => IsEnemyTurn && IsEndPhase;
    private bool IsOwnTurnOutsideBattle => IsOwnTurn && Duel.Phase is <= DuelPhase.Main1 or DuelPhase.Main2;

    /// <summary>True in the main phase prompt, false in a chain prompt.</summary>
    private bool IsOpenState => CurrentTiming == -1;

    private bool HasKorvathFusion => Bot.HasInMonstersZone(FusionsOfKorvath, faceUp: true);
    private bool HasFrost => Bot.HasInMonstersZone(KorvathInFrost, faceUp: true) || Bot.HasInSpellZone(KorvathInFrost, faceUp: true);
    private bool HasHollowrift => Bot.GetMonsters().Exists(IsFaceupHollowrift);
    private int KorvathFusionsInGrave => Bot.Graveyard.Count(IsKorvathFusion);

    private bool NegatedAsMonsterOnField => WouldBeNegated(true, CardType.Monster);
    private bool NegatedAsMonster => WouldBeNegated(false, CardType.Monster);
    private bool NegatedAsSpellOnField => WouldBeNegated(true, CardType.Spell);

    private static bool IsKorvath(ClientCard card) => card.IsCode(Korvath);
    private static bool IsRealKorvath(ClientCard card) => card.IsOriginalCode(Korvath);
    private static bool IsKorvathFusion(ClientCard card) => card.IsCode(FusionsOfKorvath);
    private static bool IsUsable(ClientCard card) => !card.IsCode(NeverFusionMaterial);
    private static bool IsMurkcrown(ClientCard card) => card.HasSetcode(SetcodeMurkcrown);
    private static bool IsFaceupHollowrift(ClientCard card) => card.IsFaceup() && card.HasSetcode(SetcodeHollowrift);
    private static bool IsScorchveilSpellOrTrap(ClientCard card) => card.HasType(CardType.Spell | CardType.Trap) && card.HasSetcode(SetcodeScorchveil);
    private static bool IsLight(ClientCard card) => card.HasAttribute(CardAttribute.Light);
    private static bool IsDark(ClientCard card) => card.HasAttribute(CardAttribute.Dark);
    private static bool IsLightOrDark(ClientCard card) => IsLight(card) || IsDark(card);
    private static bool IsDragon(ClientCard card) => card.HasRace(CardRace.Dragon);
    private static bool IsUsableDragon(ClientCard card) => IsDragon(card) && IsUsable(card);
    private static bool IsUsableDarkDragon(ClientCard card) => IsDark(card) && IsUsableDragon(card);
    private static bool IsLightSpellcaster(ClientCard card) => IsLight(card) && card.HasRace(CardRace.SpellCaster);

    /// <summary>True if the Dowager affects the monster. She spares fusion monsters of level 8 or higher.</summary>
    private static bool FearsDowager(ClientCard card) => !card.HasType(CardType.Fusion) || card.Level < 8;

    private static bool IsInDeck(ClientCard card) => card.Location == CardLocation.Deck;
    private static bool IsInHand(ClientCard card) => card.Location == CardLocation.Hand;
    private static bool IsInGrave(ClientCard card) => card.Location == CardLocation.Grave;
    private static bool IsInMonsterZone(ClientCard card) => card.Location == CardLocation.MonsterZone;
    private static bool IsInSpellZone(ClientCard card) => card.Location == CardLocation.SpellZone;
    private static bool IsInZone(ClientCard card) => IsInMonsterZone(card) || IsInSpellZone(card);
    private static bool IsInHandOrMonsterZone(ClientCard card) => IsInHand(card) || IsInMonsterZone(card);
    private static bool IsOwn(ClientCard card) => card.Controller == 0;
    private static bool IsEnemys(ClientCard card) => card.Controller == 1;

    private static List<ClientCard> HighestPowerFirst(IEnumerable<ClientCard> cards) => [.. cards.OrderByDescending(card => card.GetDefensePower())];
    private static ClientCard? Weakest(IEnumerable<ClientCard> cards) => cards.MinBy(card => card.GetDefensePower());

    private static bool Always() => true;

    private bool HasTiming(int timing) => (CurrentTiming & timing) != 0;

    private bool IsIdNegated(int code) => DefaultCheckWhetherCardIdIsNegated(code);

    private bool HasOwnLink(int code) => Duel.CurrentChain.Exists(card => IsOwn(card) && card.IsCode(code));

    private bool InDeck(params int[] ids) => CheckRemainInDeck(ids) > 0;

    /// <summary>Creates a card for each copy that is still in the deck, to ask for a choice before the prompt comes.</summary>
    private List<ClientCard> DeckCards(params int[] ids) =>
        [.. ids.SelectMany(id => Enumerable.Repeat(id, CheckRemainInDeck(id))).Select(id => new ClientCard(id, CardLocation.Deck))];

    /// <summary>True if the current card would be negated, now or (<paramref name="toFieldCheck"/>) on the field. A type replaces the card's own.</summary>
    private bool WouldBeNegated(bool toFieldCheck = false, CardType type = 0)
    {
        if (DefaultCheckWhetherCardIsNegated(Card)) return true;
        var kind = type == 0 ? Card.Type : type;
        var isSpellOrTrap = (kind & (CardType.Spell | CardType.Trap)) != 0;
        if (toFieldCheck && isSpellOrTrap && Negation.HitsSpellOrTrap(Duel, Card, negatedColumns, type.HasFlag(CardType.Counter))) return true;
        if (kind.HasFlag(CardType.Monster) && (toFieldCheck || IsInMonsterZone(Card)))
        {
            var wakesBadger = Card.IsDefense() || (toFieldCheck && type.HasFlag(CardType.Link));
            if (wakesBadger && Duel.Fields.Any(side => side.MonsterZone.Any(Negation.IsSleepingBadger))) return true;
            if (Enemy.HasInSpellZone(BadLightForReading, notDisabled: true, faceUp: true)) return true;
        }
        return IsInZone(Card) && Card.IsDisabled() && Card.IsFaceup();
    }

    private bool ShouldNegateLastLink() =>
        Util.GetLastChainCard() is { Controller: 1 } last
        && !IsLeavingAeonward(last)
        && !NeverNegated.Contains(last.Id) && !DefaultCheckWhetherCardIsNegated(last)
        && !(Duel.Turn == 1 && last.IsCode(MothAtTheWindow));

    private bool IsAhead() => GetProblematicEnemyMonster() == null && (IsOwnTurn || Bot.GetMonsterCount() > 0);

    /// <summary>True if the enemy draws for each special summon, the bot is ahead and will not attack any more this turn.</summary>
    private bool ShouldStopSummoning() => enemyUsedMothAtTheWindow && !enemyUsedWaspInTheJam && (Duel.Turn == 1 || Duel.Phase >= DuelPhase.Main2) && IsAhead();

    private bool CanNormalSummon() => IsOwnTurn && !IsEndPhase && !summoned;

    /// <summary>True if cards would be banished instead of sent to the graveyard.</summary>
    private bool WouldBeBanished() => sextonOnStrikeCount > 0 || CardQueries.IsGraveyardLocked(Duel);

    /// <summary>True if the card still has an effect to use in the graveyard.</summary>
    private bool ShouldStayInGrave(ClientCard card) => IsInGrave(card) && (card.IsCode(DragonOfTheChoirLoft)
        || (card.IsCode(KorvathInCompany, KorvathInEmbers, KorvathInAshes, CreedmarkAbbess, KorvathInIron) && sentToGraveThisTurn.Contains(card)));

    private bool IsSpare(ClientCard card) => !ShouldStayInGrave(card);

    /// <summary>True if the card searches when it is summoned, and the bot still wants to normal summon it this turn.</summary>
    private bool IsReservedForSummon(ClientCard card) =>
        CanNormalSummon() && ((card.IsCode(MurkcrownFool) && !Used(MurkcrownFool)) || (card.IsCode(KorvathsStoat) && !Used(KorvathsStoat)));
}
