using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The Beetle, the Potboy and the Onlooker: how to go on from a single monster, or after a negation.
public sealed partial class QuirlishExecutor
{
    private static readonly int[] FirstToDiscard = [StoneThatFellOnTheFair, KnockThatNobodyMade, AskTheWayToTheFair, PutByInTheTeaCaddy];

    private bool HasOneMonster => Bot.GetMonsterCount() == 1;
    private bool HoldsPotboyOrOnlooker() => HoldsAny(PotboyKeepingScore, OnlookerWhoKnowsBetter);
    private ClientCard? PickQuirlishInGrave() => FirstOf(Bot.GetGraveyardMonsters(), Pawns);
    private ClientCard? PickCyberseInGrave() => PickQuirlishInGrave() ?? Bot.Graveyard.Find(card => IsCyberse(card) && card.Level < 5);

    /// <summary>Turns a lone monster into the Link Monster that a helper in the hand needs.</summary>
    private bool MouseThatKnowsTheTrapSpSummon() => HasOneMonster && HoldsPotboyOrOnlooker() && !Controls(MouseThatKnowsTheTrap);

    private bool HareInTheHearthSpSummon() => HasOneMonster && HoldsPotboyOrOnlooker() && !Controls(HareInTheHearth);

    /// <summary>Allows the same with any number of monsters if the Beetle can follow, from the bot's second turn on.</summary>
    private bool Link1SpSummonForBeetle() => IsOwnTurn && myTurnCount >= 2 && HoldsPotboyOrOnlooker() && HoldsBeetle();

    /// <summary>Sends a lone monster to the graveyard for the Beetle to banish.</summary>
    private bool CatUnderTheSettleSpSummonForBeetle() =>
        HasOneMonster && HoldsBeetle() && Bot.HasInMonstersZone([QuirlishLatchkey, QuirlishOddDie, QuirlishCandleEnd, PotboyKeepingScore]);

    private bool MouseThatKnowsTheTrapSpSummonFromBeetle() => HasOneMonster && HoldsBeetle() && Controls(QuirlishBeetle);

    /// <summary>Summons the Potboy beside a small Link Monster.</summary>
    private bool PotboyKeepingScoreEffectBesideLink() =>
        Mark(ref avoidLinkedZones, IsUsableFrom(CardLocation.Hand) && (Controls(MouseThatKnowsTheTrap) || Controls(HandDownTheCushions)));

    /// <summary>Summons the Potboy once the Eggcup has been summoned.</summary>
    private bool PotboyKeepingScoreEffectAfterEggcup() => Mark(ref avoidLinkedZones, summonedEggcup && IsUsableFrom(CardLocation.Hand));

    /// <summary>Summons the Onlooker beside a Link 1 monster, whose material he revives.</summary>
    private bool OnlookerWhoKnowsBetterEffectBesideLink() =>
        Mark(ref isBellBlocked, (Controls(MouseThatKnowsTheTrap) || Controls(HareInTheHearth)) && SummonOnlookerWith(PickCyberseInGrave()));

    /// <summary>Summons the Onlooker once the Eggcup has been summoned, and revives a pawn.</summary>
    private bool OnlookerWhoKnowsBetterEffectAfterEggcup() => summonedEggcup && SummonOnlookerWith(PickQuirlishInGrave());

    /// <summary>Summons the Onlooker if the Hand's revival was negated.</summary>
    private bool OnlookerWhoKnowsBetterEffectAfterNegation() => Mark(ref isBellBlocked, wasCushionsNegated && SummonOnlookerWith(PickQuirlishInGrave()));

    private bool SummonOnlookerWith(ClientCard? revived) => Mark(ref avoidLinkedZones, IsUsableFrom(CardLocation.Hand) && Choose(revived));

    /// <summary>Summons the Potboy if the Hand's revival was negated, to fetch the Onlooker or the Beetle.</summary>
    private bool PotboyKeepingScoreEffectAfterNegation()
    {
        if (!wasCushionsNegated || !IsUsableFrom(CardLocation.Hand) || !HasFreeMainZone) return false;
        if (!ChooseCode(CanFetchOnlooker ? OnlookerWhoKnowsBetter : IsInDeck(QuirlishBeetle) ? QuirlishBeetle : 0)) return false;
        if (Bot.Hand.Find(card => card != Card && !card.IsCode(OnlookerWhoKnowsBetter)) is { } discard) AI.SelectNextCard(discard);
        return avoidLinkedZones = isBellBlocked = true;
    }

    private bool CanFetchOnlooker => !HoldsAny(OnlookerWhoKnowsBetter) && IsInDeck(OnlookerWhoKnowsBetter);

    /// <summary>The Potboy's search and discard. A pawn that opens the combination is fetched in order to be discarded.</summary>
    private bool PotboyKeepingScoreEffectToSearch()
    {
        var code = PotboySearchCode();
        if (IsIdNegated || Bot.Hand.Count == 0 || !ChooseCode(code)) return false;
        if (code is QuirlishLatchkey or QuirlishOddDie) AI.SelectNextCard(code);
        if (code != QuirlishOddDie) AI.SelectNextCard(DiscardOrder(code));
        isBellBlocked |= Controls(MouseThatKnowsTheTrap);
        return avoidLinkedZones = true;
    }

    private int PotboySearchCode()
    {
        if (HoldsAny(OnlookerWhoKnowsBetter) && IsInDeck(QuirlishBeetle)) return QuirlishBeetle;
        if (summonedHandTrap && Controls(HareInTheHearth) && IsInDeck(QuirlishLatchkey)) return QuirlishLatchkey;
        if (CanFetchOnlooker && !(summonedPotboy && IsInDeck(QuirlishOddDie))) return OnlookerWhoKnowsBetter;
        return IsInDeck(QuirlishOddDie) ? QuirlishOddDie : 0;
    }

    private List<ClientCard> DiscardOrder(int searched)
    {
        var spare = Bot.Hand.FindAll(card => !card.IsCode(OnlookerWhoKnowsBetter) && !(searched == QuirlishBeetle && card.IsCode(QuirlishBeetle)));
        return
        [
            .. spare.Where(card => searched == QuirlishLatchkey && card.IsCode(QuirlishLatchkey))
                .Union(Duplicates(spare))
                .Union(FirstToDiscard.SelectMany(code => spare.Where(card => card.IsCode(code))))
                .Union(spare),
        ];
    }

    /// <summary>Summons the Beetle beside a lone monster by banishing what that monster has just sent to the graveyard.</summary>
    private bool QuirlishBeetleEffectFirst() =>
        !HasTwoMonsters() && SummonBeetleBanishing(
            (Controls(QuirlishOddDie) ? InGrave(QuirlishFairSwap) : null)
            ?? (Controls(CatUnderTheSettle) ? InGrave(QuirlishLatchkey, QuirlishOddDie, QuirlishCandleEnd) : null)
            ?? (Controls(MouseThatKnowsTheTrap) ? InGrave(QuirlishBeetle) : null));

    /// <summary>Summons the Beetle, if there is room for two, by banishing a queen that can still come back.</summary>
    private bool QuirlishBeetleEffect() => CountMainMonsters() <= 3 && SummonBeetleBanishing(InGrave(Array.FindAll(Queens, WouldReturn)));

    private bool SummonBeetleBanishing(ClientCard? banished) =>
        Mark(ref beetleSummonedItself, IsUsableFrom(CardLocation.Hand) && !enemyUsedKnockThatNobodyMade && Choose(banished)) && NotAgainstOwnEffect();
}
