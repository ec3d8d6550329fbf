using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.QuirlishKelExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Normal Summons and the effects of the Quirlish cards.
public sealed partial class QuirlishKelExecutor
{
    /// <summary>A banished pawn or queen is not brought back at this many life points or fewer.</summary>
    private const int PawnLifeFloor = 300, QueenLifeFloor = 900;

    private static readonly int[] FieldPawns = [QuirlishLatchkey, QuirlishOddDie, QuirlishCandleEnd];

    /// <summary>True if a trap's cost does not break up link material: the bot has at most one monster, or both the Eggcup and the Inkpot.</summary>
    private bool CanSpareMonster => Bot.GetMonsterCount() < 2 || (Controls(QuirlishQueenEggcup) && Controls(QuirlishQueenInkpot));

    /// <summary>Returns the condition, and records the card as used if it holds.</summary>
    private bool Record(bool condition = true)
    {
        if (condition) Count.AddCard(Card.Id);
        return condition;
    }

    private bool RecordSummon(bool condition)
    {
        if (condition) Count.AddSummon();
        return condition;
    }

    private bool QuirlishLatchkeySummon() => RecordSummon(IsLatchkeyUseful());
    private bool QuirlishOddDieSummon() => RecordSummon(IsOddDieUseful());
    private bool QuirlishCandleEndSummon() => RecordSummon(IsCandleEndUseful());

    /// <summary>Summons the Potboy, unless a Link Monster lets him summon himself.</summary>
    private bool PotboyKeepingScoreSummon() => RecordSummon(!Monsters.Exists(IsLink));

    /// <summary>Activates a banished card if the bot can pay, and if monsters earlier in the chain leave it a zone.</summary>
    private bool EffectWhenBanished(int lp = PawnLifeFloor)
    {
        if (IsNegated || Bot.LifePoints <= lp || Card.Location != CardLocation.Removed) return false;
        var returning = Duel.CurrentChain.Count(card => IsQuirlishMonster(card) && card.Location == CardLocation.Removed);
        if (Card.IsMonster() && !Card.IsCode(QuirlishBeetle) && MainZoneCount + returning >= 5) return false;
        Count.AddCardRemoved(Card.Id);
        return true;
    }

    private bool UseOrReturn(int lp) => Card.Location == CardLocation.MonsterZone ? Record(!IsNegated) : EffectWhenBanished(lp);

    private bool QuirlishLatchkeyEffect() => UseOrReturn(PawnLifeFloor);
    private bool QuirlishOddDieEffect() => UseOrReturn(PawnLifeFloor);
    private bool QueenEffect() => UseOrReturn(QueenLifeFloor);

    /// <summary>Activates the Sandglass. On the field she needs a target, and does not answer the bot's own effects.</summary>
    private bool QuirlishQueenSandglassEffect() =>
        (Card.Location != CardLocation.MonsterZone || (HasEnemyTarget && Duel.LastChainPlayer != 0)) && UseOrReturn(QueenLifeFloor);

    /// <summary>Activates the Candle-End if the hand holds a card that gains from being banished.</summary>
    private bool QuirlishCandleEndEffect()
    {
        if (IsNegated) return false;
        if (!IsEffect(0)) return EffectWhenBanished();
        var fuel = Bot.Hand.FindAll(card => !card.IsTrap() && WouldReturn(card));
        if (!IsBanishWindowOpen) return Record(fuel.Count > 0);
        return Record(fuel.Exists(card => !card.IsCode(QuirlishTouchMove) || IsTouchMoveUseful(CardLocation.Removed))
            || (Bot.HasInHand(QuirlishBeetle) && !Bot.Graveyard.Exists(IsQuirlish)));
    }

    /// <summary>Activates the Beetle if the graveyard holds a Quirlish monster to banish; in the opponent's turn only a queen with room to return.</summary>
    private bool QuirlishBeetleEffect()
    {
        if (IsNegated || Util.GetLastChainCard()?.IsCode(LandlordCallingTime) == true) return false;
        if (Card.Location != CardLocation.Hand) return EffectWhenBanished();
        if (IsEnemyTurn && !(Bot.Graveyard.Exists(IsQuirlishLink) && MainZoneCount <= 3)) return false;
        return Record(!(Controls(QuirlishCandleEnd) && IsFree(QuirlishCandleEnd)) && IsBeetleUseful(CardLocation.Hand));
    }

    /// <summary>Activates if the bot can spare a monster that would come back.</summary>
    private bool QuirlishSparePieceEffect() => Record(!IsNegated && CanSpareMonster && Monsters.Exists(IsBanishFree));

    /// <summary>Activates in the opponent's turn, if the bot has a queen, a target and a pawn that is worth searching for.</summary>
    private bool QuirlishFairSwapEffect()
    {
        if (Duel.LastChainPlayer == 0 || IsNegated || !IsEnemyTurn || !HasEnemyTarget || !Monsters.Exists(IsQuirlishLink) || !CanSpareMonster) return false;
        var wantsPawn = (IsFree(QuirlishBeetle) && !Bot.HasInHand(QuirlishBeetle) && IsBeetleUseful(CardLocation.Hand))
            || (Count.CheckSummon() && FieldPawns.Any(IsMissing));
        return Record((wantsPawn && Monsters.Exists(IsBanishFree)) || (Controls(QuirlishQueenEggcup) && IsBanishFree(QuirlishQueenEggcup)));
    }

    private bool IsMissing(int pawn) => !Controls(pawn) && IsWorthUsing(pawn);

    /// <summary>Activates if a queen lies in the graveyard. The Inkpot is kept for the opponent's turn.</summary>
    private bool QuirlishTakeBackEffect() =>
        Record(!IsNegated && (IsEnemyTurn || !Bot.HasInGraveyard(QuirlishQueenInkpot))
            && Monsters.Exists(IsBanishFree) && Bot.Graveyard.Exists(IsQuirlishLink));

    /// <summary>Banishes a pawn from the deck that comes back and is useful.</summary>
    private bool PawnSpellEffect() =>
        !IsNegated && (FieldPawns.Any(pawn => IsMissing(pawn) && IsBanishFree(pawn))
            || (IsBeetleUseful(CardLocation.Removed) && Bot.Banished.Exists(IsQuirlishMonster)));

    /// <summary>Negates a monster in the opponent's turn, and always searches when banished.</summary>
    private bool QuirlishTouchMoveEffect() => IsEffect(0) ? !IsNegated && IsEnemyTurn && ChainedMonster != null : EffectWhenBanished(0);

    /// <summary>Sets a Quirlish trap if the bot has a monster to pay for it, since it can then be activated at once.</summary>
    private bool QuirlishTrapSet() => IsQuirlish(Card) && Card.IsTrap() && Monsters.Exists(IsQuirlish);

    private bool SpellSet() => Card.HasType(CardType.QuickPlay | CardType.Trap);
}
