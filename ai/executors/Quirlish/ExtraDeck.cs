using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.QuirlishExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Two pawns become the Hand down the Cushions, then the Eggcup, the Bell and the Inkpot.
public sealed partial class QuirlishExecutor
{
    private const int QueenAttack = 2300;

    private List<ClientCard> PickLinkMatsMinCount(
        int targetLink, Predicate<ClientCard> isEligible, int minCount, int maxCount, int[] avoidIds, bool requireQuirlish = false)
    {
        bool Accepts(List<ClientCard> materials) => (!requireQuirlish || materials.Exists(IsQuirlishBody)) && LeavesZone(materials);
        return new LinkMaterialSearch(targetLink, minCount, maxCount, avoidIds, Accepts).Find(FaceupMonsters.FindAll(isEligible));
    }

    private static bool IsQuirlishBody(ClientCard card) => card.IsFaceup() && IsQuirlish(card) && card.IsCode(Pawns);

    private bool LeavesZone(List<ClientCard> materials) => Util.GetBotAvailZonesFromExtraDeck(materials) != 0;

    /// <summary>Summons the Hand on the way to the Eggcup, unless the Cat was summoned first.</summary>
    private bool HandDownTheCushionsSpSummonForEggcup() => !Controls(CatUnderTheSettle) && LinkCushionsFor(QuirlishQueenEggcup);

    /// <summary>Summons the Hand on the way to the Inkpot.</summary>
    private bool HandDownTheCushionsSpSummonForInkpot() => LinkCushionsFor(QuirlishQueenInkpot);

    private bool LinkCushionsFor(int queen) =>
        !summonedCushions && Bot.HasInExtra(queen)
        && Mark(ref summonedCushions, ChooseMaterials(PickLinkMatsMinCount(2, IsEffectMonster, 2, 2, [BellForThePotboy])));

    /// <summary>Revives a pawn as <see cref="HandDownTheCushionsEffect"/> does, but only before the Eggcup has searched.</summary>
    private bool HandDownTheCushionsEffectBeforeSearch() => !eggcupHasSearched && HandDownTheCushionsEffect();

    /// <summary>Revives a pawn from the graveyard, or another helper if nothing can be banished this turn.</summary>
    private bool HandDownTheCushionsEffect()
    {
        var code = PickPawnForCushions();
        if (IsIdNegated || !Controls(HandDownTheCushions) || !ChooseCode(code)) return false;
        pawnRevivedByCushions = code;
        return true;
    }

    private int PickPawnForCushions() =>
        Array.Find(enemyUsedKnockThatNobodyMade ? [.. Pawns, PotboyKeepingScore, OnlookerWhoKnowsBetter] : Pawns, Bot.HasInGraveyard);

    /// <summary>The material for a queen: the Hand and the pawn that it revived, or another one. Empty if there is no pair.</summary>
    private List<ClientCard> PickMaterialsForQueen()
    {
        var monsters = FaceupMonsters;
        var partner = (pawnRevivedByCushions == 0 ? null : FirstOf(monsters, pawnRevivedByCushions))
            ?? monsters.Find(card => IsQuirlish(card) && !IsLink(card));
        return FirstOf(monsters, HandDownTheCushions) is { } link && partner != null && LeavesZone([link, partner]) ? [link, partner] : [];
    }

    /// <summary>Summons the Eggcup if the Beetle's line has led to three monsters.</summary>
    private bool QuirlishQueenEggcupSpSummonFromThree() => Mark(ref summonedEggcup, Controls(QuirlishBeetle) && Bot.GetMonsterCount() >= 3);

    private bool QuirlishQueenEggcupSpSummon() => Mark(ref summonedEggcup, !eggcupHasSearched && ChooseMaterials(PickMaterialsForQueen()));

    private bool QuirlishQueenInkpotSpSummon() => ChooseMaterials(PickMaterialsForQueen());

    /// <summary>Activates the Eggcup if there is something to search for; <see cref="OnSelectCard"/> picks it.</summary>
    private bool QuirlishQueenEggcupEffectToSearch()
    {
        if (IsIdNegated || !(ShouldSearchBoard() || IsInDeck(QuirlishTouchMove))) return false;
        avoidLinkedZones = false;
        return eggcupHasSearched = true;
    }

    /// <summary>Summons the Bell after the usual way to the Eggcup, or with any material after a line that began with one monster.</summary>
    private bool BellForThePotboySpSummon()
    {
        if (enemyUsedKnockThatNobodyMade) return false;
        return isBellBlocked || (summonedCushions && !summonedBell
            && Bot.HasInExtra(BellForThePotboy) && LinkBell());
    }

    /// <summary>Summons the Bell if the Eggcup has a partner, no matter how she was summoned.</summary>
    private bool BellForThePotboySpSummonFirst() => !enemyUsedKnockThatNobodyMade && !isBellBlocked && LinkBell();

    /// <summary>Summons the Bell, which needs an extra monster zone: a monster that stands in one becomes the Eggcup's partner.</summary>
    private bool LinkBell()
    {
        if (OnField(QuirlishQueenEggcup) is not { } queen) return false;
        var others = Bot.GetMonsters().FindAll(card => card != queen);
        if ((others.Find(IsInEMZ) ?? others.FirstOrDefault()) is not { } partner) return false;
        if (!HasFreeEMZ() && !IsInEMZ(queen) && !IsInEMZ(partner)) return false;
        AI.SelectCard(BellForThePotboy);
        return Mark(ref summonedBell, ChooseMaterials([queen, partner]));
    }

    /// <summary>Summons the Cat, whose arrival in the Bell's zone triggers the Bell.</summary>
    private bool CatUnderTheSettleSpSummonForBell()
    {
        if (!summonedBell || !Controls(BellForThePotboy)) return false;
        avoidLinkedZones = false;
        return true;
    }

    /// <summary>Activates the Bell if the deck has a Potboy and the graveyard a Cyberse monster to pay with.</summary>
    private bool BellForThePotboyEffect()
    {
        if (IsIdNegated || !IsInDeck(PotboyKeepingScore) || !Choose(PickBellCost())) return false;
        AI.SelectNextCard(PotboyKeepingScore);
        avoidLinkedZones = false;
        return true;
    }

    private ClientCard? PickBellCost() => Bot.Graveyard.Where(IsCyberse).MaxBy(ScoreBellCost);

    private int ScoreBellCost(ClientCard card) => card.Id switch
    {
        QuirlishQueenEggcup => eggcupReturned ? -999 : 1000,
        MouseThatKnowsTheTrap or HareInTheHearth => 120,
        QuirlishLatchkey when latchkeyReturned => 90,
        QuirlishOddDie when oddDieReturned => 70,
        QuirlishCandleEnd or QuirlishBeetle when HasSpentSummon(card.Id) => 60,
        PotboyKeepingScore or OnlookerWhoKnowsBetter => 20,
        _ => 30,
    };

    /// <summary>Summons the Inkpot from the Bell and a Quirlish monster, the Eggcup last; otherwise from any material with a pawn.</summary>
    private bool QuirlishQueenInkpotSpSummonFromBell()
    {
        if (!Bot.HasInExtra(QuirlishQueenInkpot)) return false;
        if (GetBell() is { } bell)
        {
            var partner = FaceupMonsters
                .Where(card => card != bell && IsEffectMonster(card) && (IsQuirlish(card) || IsQuirlish(bell)) && CanMakeLink(bell, card, 3))
                .MinBy(card => card.IsCode(QuirlishQueenEggcup));
            if (partner != null) return ChooseMaterials([bell, partner]);
        }
        return ChooseMaterials(
            PickLinkMatsMinCount(3, IsEffectMonster, 2, 3, [ShepherdessOfHush, DoormanOfTheSnug, LandlordCallingTime], requireQuirlish: true));
    }

    private static bool CanMakeLink(ClientCard a, ClientCard b, int target)
    {
        var (first, second) = (LinkMaterialSearch.LinkValOf(a), LinkMaterialSearch.LinkValOf(b));
        return target == 2 || target == first + 1 || target == second + 1 || target == first + second;
    }

    /// <summary>Revives the Cat as long as the bot can still summon.</summary>
    private bool CatUnderTheSettleEffect() => IsUsableFrom(CardLocation.Grave) && !summonedLandlord;
}
