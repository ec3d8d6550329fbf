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
    private bool StepHandDownTheCushionsToQuirlishQueenEggcup() => !Controls(CatUnderTheSettle) && LinkCushionsFor(QuirlishQueenEggcup);

    /// <summary>Summons the Hand on the way to the Inkpot.</summary>
    private bool StepHandDownTheCushionsToQuirlishQueenInkpot() => LinkCushionsFor(QuirlishQueenInkpot);

    private bool LinkCushionsFor(int queen) =>
        !didHandDownTheCushionsToQuirlishQueenEggcup && Bot.HasInExtra(queen)
        && Mark(ref didHandDownTheCushionsToQuirlishQueenEggcup, ChooseMaterials(PickLinkMatsMinCount(2, IsEffectMonster, 2, 2, [BellForThePotboy])));

    /// <summary>Revives a pawn as <see cref="Step2NHandDownTheCushionsReviveP"/> does, but only before the Eggcup has searched.</summary>
    private bool Step2HandDownTheCushionsReviveP() => !step2Done && Step2NHandDownTheCushionsReviveP();

    /// <summary>Revives a pawn from the graveyard, or another helper if nothing can be banished this turn.</summary>
    private bool Step2NHandDownTheCushionsReviveP()
    {
        var code = PickPFromGYForHandDownTheCushions();
        if (IsIdNegated || !Controls(HandDownTheCushions) || !ChooseCode(code)) return false;
        lastRevivedIdByHandDownTheCushions = code;
        return true;
    }

    private int PickPFromGYForHandDownTheCushions() =>
        Array.Find(enemyActivateKnockThatNobodyMade ? [.. Pawns, PotboyKeepingScore, OnlookerWhoKnowsBetter] : Pawns, Bot.HasInGraveyard);

    /// <summary>The material for a queen: the Hand and the pawn that it revived, or another one. Empty if there is no pair.</summary>
    private List<ClientCard> PickMaterialsForQuirlishQueenEggcup()
    {
        var monsters = FaceupMonsters;
        var partner = (lastRevivedIdByHandDownTheCushions == 0 ? null : FirstOf(monsters, lastRevivedIdByHandDownTheCushions))
            ?? monsters.Find(card => IsQuirlish(card) && !IsLink(card));
        return FirstOf(monsters, HandDownTheCushions) is { } link && partner != null && LeavesZone([link, partner]) ? [link, partner] : [];
    }

    /// <summary>Summons the Eggcup if the Beetle's line has led to three monsters.</summary>
    private bool Step2NLinkSummonQuirlishQueenEggcup() => Mark(ref madeIt3, Controls(QuirlishBeetle) && Bot.GetMonsterCount() >= 3);

    private bool Step2LinkSummonQuirlishQueenEggcup() => Mark(ref madeIt3, !step2Done && ChooseMaterials(PickMaterialsForQuirlishQueenEggcup()));

    private bool Step2NLinkSummonQuirlishQueenInkpot() => ChooseMaterials(PickMaterialsForQuirlishQueenEggcup());

    /// <summary>Activates the Eggcup if there is something to search for; <see cref="OnSelectCard"/> picks it.</summary>
    private bool Step2QuirlishQueenEggcupSearch()
    {
        if (IsIdNegated || !(ShouldSearchQuirlishBoard() || IsInDeck(QuirlishTouchMove))) return false;
        avoidLinkedZones = false;
        return step2Done = true;
    }

    /// <summary>Summons the Bell after the usual way to the Eggcup, or with any material after a line that began with one monster.</summary>
    private bool StepQuirlishQueenEggcupToBellForThePotboy()
    {
        if (enemyActivateKnockThatNobodyMade) return false;
        return blockBellForThePotboy || (didHandDownTheCushionsToQuirlishQueenEggcup && !didQuirlishQueenEggcupToBellForThePotboy
            && Bot.HasInExtra(BellForThePotboy) && LinkBell());
    }

    /// <summary>Summons the Bell if the Eggcup has a partner, no matter how she was summoned.</summary>
    private bool Step2NQuirlishQueenEggcupToBellForThePotboy() => !enemyActivateKnockThatNobodyMade && !blockBellForThePotboy && LinkBell();

    /// <summary>Summons the Bell, which needs an extra monster zone: a monster that stands in one becomes the Eggcup's partner.</summary>
    private bool LinkBell()
    {
        if (OnField(QuirlishQueenEggcup) is not { } queen) return false;
        var others = Bot.GetMonsters().FindAll(card => card != queen);
        if ((others.Find(IsInEMZ) ?? others.FirstOrDefault()) is not { } partner) return false;
        if (!HasFreeEMZ() && !IsInEMZ(queen) && !IsInEMZ(partner)) return false;
        AI.SelectCard(BellForThePotboy);
        return Mark(ref didQuirlishQueenEggcupToBellForThePotboy, ChooseMaterials([queen, partner]));
    }

    /// <summary>Summons the Cat, whose arrival in the Bell's zone triggers the Bell.</summary>
    private bool StepSummonCatUnderTheSettleToBellForThePotboy()
    {
        if (!didQuirlishQueenEggcupToBellForThePotboy || !Controls(BellForThePotboy)) return false;
        avoidLinkedZones = false;
        return true;
    }

    /// <summary>Activates the Bell if the deck has a Potboy and the graveyard a Cyberse monster to pay with.</summary>
    private bool BellForThePotboySearchTuner()
    {
        if (IsIdNegated || !IsInDeck(PotboyKeepingScore) || !Choose(PickGYCyberseForBellForThePotboyCostSafe())) return false;
        AI.SelectNextCard(PotboyKeepingScore);
        avoidLinkedZones = false;
        return true;
    }

    private ClientCard? PickGYCyberseForBellForThePotboyCostSafe() => Bot.Graveyard.Where(IsCyberse).MaxBy(ScoreBellForThePotboyCost);

    private int ScoreBellForThePotboyCost(ClientCard card) => card.Id switch
    {
        QuirlishQueenEggcup => spSummonQuirlishQueenEggcupThisTurn ? -999 : 1000,
        MouseThatKnowsTheTrap or HareInTheHearth => 120,
        QuirlishLatchkey when spSummonQuirlishLatchkey => 90,
        QuirlishOddDie when spSummonQuirlishOddDie => 70,
        QuirlishCandleEnd or QuirlishBeetle when HasSpentSummon(card.Id) => 60,
        PotboyKeepingScore or OnlookerWhoKnowsBetter => 20,
        _ => 30,
    };

    /// <summary>Summons the Inkpot from the Bell and a Quirlish monster, the Eggcup last; otherwise from any material with a pawn.</summary>
    private bool StepBellForThePotboyPlusOneToQuirlishQueenInkpot()
    {
        if (!Bot.HasInExtra(QuirlishQueenInkpot)) return false;
        if (GetBellForThePotboy() is { } bell)
        {
            var partner = FaceupMonsters
                .Where(card => card != bell && IsEffectMonster(card) && (IsQuirlish(card) || IsQuirlish(bell)) && CanMakeLinkNWithFlexibleTwo(bell, card, 3))
                .MinBy(card => card.IsCode(QuirlishQueenEggcup));
            if (partner != null) return ChooseMaterials([bell, partner]);
        }
        return ChooseMaterials(
            PickLinkMatsMinCount(3, IsEffectMonster, 2, 3, [ShepherdessOfHush, DoormanOfTheSnug, LandlordCallingTime], requireQuirlish: true));
    }

    private static bool CanMakeLinkNWithFlexibleTwo(ClientCard a, ClientCard b, int target)
    {
        var (first, second) = (LinkMaterialSearch.LinkValOf(a), LinkMaterialSearch.LinkValOf(b));
        return target == 2 || target == first + 1 || target == second + 1 || target == first + second;
    }

    /// <summary>Revives the Cat as long as the bot can still summon.</summary>
    private bool CatUnderTheSettleReviveFromGY() => IsUsableFrom(CardLocation.Grave) && !LandlordCallingTimeEnd;
}
