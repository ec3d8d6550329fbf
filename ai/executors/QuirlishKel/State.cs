using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The tracker's events, and the questions that conditions and card selection both ask.
public sealed partial class QuirlishKelExecutor
{
    private const CardType Permanent = CardType.Continuous | CardType.Equip | CardType.Field;

    private static readonly int[] SpentInGrave =
    [
        MothAtTheWindow, KnockThatNobodyMade, SextonOnStrike, OwletCountingVisitors, AFingerOnTheLips, NotInThisParish,
        WrenBehindTheChimney, StruckFromTheParishBook, PutByInTheTeaCaddy,
    ];

    private readonly CardCount Count = new();

    private List<ClientCard> Monsters => Bot.GetMonsters();
    private IEnumerable<ClientCard> SeenCards => [.. Bot.Hand, .. Monsters, .. Bot.GetSpells(), .. Bot.Graveyard, .. Bot.Banished];

    /// <summary>True while the Sexton banishes cards that would go to the graveyard.</summary>
    private bool IsBanishWindowOpen => !IsFree(SextonOnStrike) && IsFree(KnockThatNobodyMade);

    private bool HasEnemyTarget => HasPermanentOr(card => card.Location == CardLocation.MonsterZone || card.IsFacedown());
    private bool HasFaceupEnemyTarget => HasPermanentOr(card => card.Location == CardLocation.MonsterZone && card.IsFaceup());

    private static bool IsQuirlish(ClientCard card) => card.HasSetcode(SetCode.Quirlish);
    private static bool IsLink(ClientCard card) => card.HasType(CardType.Link);
    private static bool IsQuirlishMonster(ClientCard card) => IsQuirlish(card) && card.IsMonster();
    private static bool IsQuirlishLink(ClientCard card) => IsQuirlish(card) && IsLink(card);
    private static bool IsCyberse(ClientCard card) => card.HasRace(CardRace.Cyberse);
    private static bool IsLow(ClientCard card) => !IsLink(card) || card.LinkCount < 2;

    private bool IsFree(int code) => Count.CheckCard(code);
    private bool IsFree(ClientCard card) => IsFree(card.Id);
    private bool IsBanishFree(int code) => Count.CheckCardRemoved(code);
    private bool IsBanishFree(ClientCard card) => IsBanishFree(card.Id);

    /// <summary>True for a Quirlish card that would still use its effect if it were banished now.</summary>
    private bool WouldReturn(ClientCard card) => IsQuirlish(card) && IsBanishFree(card);

    private bool Controls(int code) => Bot.HasInMonstersZone(code);
    private bool HoldsUnused(int code) => Bot.HasInHand(code) && IsFree(code);

    private bool HasPermanentOr(Func<ClientCard, bool> counts) =>
        Enemy.GetMonsters().Concat(Enemy.GetSpells()).Any(card => !card.IsShouldNotBeTarget() && (card.HasType(Permanent) || counts(card)));

    public override void OnChaining(int player, ClientCard card)
    {
        if (player == 1) Count.AddActivateOppo(card.Id);
        if (card.Id is SextonOnStrike or KnockThatNobodyMade) Count.AddCard(card.Id);
        else if (player == 0 && card.Location == CardLocation.Removed) Count.AddCardRemoved(card.Id);
        else if (player == 0) Count.AddCard(card.Id);
    }

    public override void OnChainEnd()
    {
        if (DefaultCheckWhetherCardIdIsNegated(SextonOnStrike) && Card != null && !IsFree(Card)) Count.SextonTurns = 0;
        Count.Oppo.Clear();
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        Count.Clear();
        base.OnNewTurn();
    }

    /// <summary>True if the card is of no more use where it is.</summary>
    private bool IsUseless(int code, CardLocation loc) => (loc, code) switch
    {
        (CardLocation.Hand, OwletCountingVisitors) => Bot.GetFieldCount() > 0,
        (CardLocation.Hand, SextonOnStrike) => Bot.Graveyard.Count > 0,
        _ => loc == CardLocation.Grave && SpentInGrave.Contains(code),
    };

    private bool IsLatchkeyUseful() => SeenCards.Count(IsQuirlishMonster) <= 8 && IsFree(QuirlishLatchkey);

    private bool IsOddDieUseful() => Bot.GetGraveyardTraps().Count(IsQuirlish) <= 2 && IsFree(QuirlishOddDie);

    private bool IsCandleEndUseful() => IsFree(QuirlishCandleEnd) && Bot.Hand.Exists(card => card != Card && !card.IsTrap() && WouldReturn(card));

    private bool IsBeetleUseful(CardLocation loc)
    {
        if (!IsFree(KnockThatNobodyMade)) return false;
        if (loc != CardLocation.Removed) return Bot.Graveyard.Exists(IsQuirlishMonster);
        return (Bot.Banished.Exists(IsQuirlishMonster) || IsFree(QuirlishBeetle)) && IsBanishFree(QuirlishBeetle);
    }

    private bool IsTouchMoveUseful(CardLocation loc)
    {
        if (loc != CardLocation.Removed) return Bot.Hand.GetMonsters().Concat(Monsters).Any(IsBanishFree);
        return IsFree(KnockThatNobodyMade) && IsBanishFree(QuirlishBeetle)
            && (CanTrade(CardType.Monster, 10) || CanTrade(CardType.Spell, 4) || CanTrade(CardType.Trap, 3));

        bool CanTrade(CardType type, int seenLimit) =>
            Bot.Graveyard.Exists(card => IsQuirlish(card) && card.HasType(type)) && SeenCards.Count(card => card.HasType(type)) < seenLimit;
    }

    /// <summary>True if the pawn's effect is useful now; for the Beetle, the effect that it has when banished.</summary>
    private bool IsWorthUsing(int pawn) => pawn switch
    {
        QuirlishLatchkey => IsLatchkeyUseful(),
        QuirlishOddDie => IsOddDieUseful(),
        QuirlishCandleEnd => IsCandleEndUseful(),
        _ => IsBeetleUseful(CardLocation.Removed),
    };
}
