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
    private bool Step_Card59859086ToCard68059897() => !Controls(CatUnderTheSettle) && LinkCushionsFor(QuirlishQueenEggcup);

    /// <summary>Summons the Hand on the way to the Inkpot.</summary>
    private bool Step_Card59859086ToCard95454996() => LinkCushionsFor(QuirlishQueenInkpot);

    private bool LinkCushionsFor(int queen) =>
        !_didCard59859086ToCard68059897 && Bot.HasInExtra(queen)
        && Mark(ref _didCard59859086ToCard68059897, ChooseMaterials(PickLinkMatsMinCount(2, IsEffectMonster, 2, 2, [BellForThePotboy])));

    /// <summary>Revives a pawn as <see cref="Step2N_Card59859086_ReviveP"/> does, but only before the Eggcup has searched.</summary>
    private bool Step2_Card59859086_ReviveP() => !step2Done && Step2N_Card59859086_ReviveP();

    /// <summary>Revives a pawn from the graveyard, or another helper if nothing can be banished this turn.</summary>
    private bool Step2N_Card59859086_ReviveP()
    {
        var code = PickPFromGYForCard59859086();
        if (IsIdNegated || !Controls(HandDownTheCushions) || !ChooseCode(code)) return false;
        lastRevivedIdByCard59859086 = code;
        return true;
    }

    private int PickPFromGYForCard59859086() =>
        Array.Find(enemyActivateCard34267821 ? [.. Pawns, PotboyKeepingScore, OnlookerWhoKnowsBetter] : Pawns, Bot.HasInGraveyard);

    /// <summary>The material for a queen: the Hand and the pawn that it revived, or another one. Empty if there is no pair.</summary>
    private List<ClientCard> PickMaterialsForCard68059897()
    {
        var monsters = FaceupMonsters;
        var partner = (lastRevivedIdByCard59859086 == 0 ? null : FirstOf(monsters, lastRevivedIdByCard59859086))
            ?? monsters.Find(card => IsQuirlish(card) && !IsLink(card));
        return FirstOf(monsters, HandDownTheCushions) is { } link && partner != null && LeavesZone([link, partner]) ? [link, partner] : [];
    }

    /// <summary>Summons the Eggcup if the Beetle's line has led to three monsters.</summary>
    private bool Step2N_LinkSummon_Card68059897() => Mark(ref madeIt3, Controls(QuirlishBeetle) && Bot.GetMonsterCount() >= 3);

    private bool Step2_LinkSummon_Card68059897() => Mark(ref madeIt3, !step2Done && ChooseMaterials(PickMaterialsForCard68059897()));

    private bool Step2N_LinkSummon_Card95454996() => ChooseMaterials(PickMaterialsForCard68059897());

    /// <summary>Activates the Eggcup if there is something to search for; <see cref="OnSelectCard"/> picks it.</summary>
    private bool Step2_Card68059897_Search()
    {
        if (IsIdNegated || !(ShouldSearchCard68337209() || IsInDeck(QuirlishTouchMove))) return false;
        avoidLinkedZones = false;
        return step2Done = true;
    }

    /// <summary>Summons the Bell after the usual way to the Eggcup, or with any material after a line that began with one monster.</summary>
    private bool Step_Card68059897toCard52698008()
    {
        if (enemyActivateCard34267821) return false;
        return blockCard52698008 || (_didCard59859086ToCard68059897 && !_didCard68059897toCard52698008 && Bot.HasInExtra(BellForThePotboy) && LinkBell());
    }

    /// <summary>Summons the Bell if the Eggcup has a partner, no matter how she was summoned.</summary>
    private bool Step2N_Card68059897toCard52698008() => !enemyActivateCard34267821 && !blockCard52698008 && LinkBell();

    /// <summary>Summons the Bell, which needs an extra monster zone: a monster that stands in one becomes the Eggcup's partner.</summary>
    private bool LinkBell()
    {
        if (OnField(QuirlishQueenEggcup) is not { } queen) return false;
        var others = Bot.GetMonsters().FindAll(card => card != queen);
        if ((others.Find(IsInEMZ) ?? others.FirstOrDefault()) is not { } partner) return false;
        if (!HasFreeEMZ() && !IsInEMZ(queen) && !IsInEMZ(partner)) return false;
        AI.SelectCard(BellForThePotboy);
        return Mark(ref _didCard68059897toCard52698008, ChooseMaterials([queen, partner]));
    }

    /// <summary>Summons the Cat, whose arrival in the Bell's zone triggers the Bell.</summary>
    private bool Step_SummonCard30342076ToCard52698008()
    {
        if (!_didCard68059897toCard52698008 || !Controls(BellForThePotboy)) return false;
        avoidLinkedZones = false;
        return true;
    }

    /// <summary>Activates the Bell if the deck has a Potboy and the graveyard a Cyberse monster to pay with.</summary>
    private bool Card52698008_SearchTuner()
    {
        if (IsIdNegated || !IsInDeck(PotboyKeepingScore) || !Choose(PickGYCyberseForCard52698008Cost_Safe())) return false;
        AI.SelectNextCard(PotboyKeepingScore);
        avoidLinkedZones = false;
        return true;
    }

    private ClientCard? PickGYCyberseForCard52698008Cost_Safe() => Bot.Graveyard.Where(IsCyberse).MaxBy(Score_Card52698008Cost);

    private int Score_Card52698008Cost(ClientCard card) => card.Id switch
    {
        QuirlishQueenEggcup => ssCard68059897ThisTurn ? -999 : 1000,
        MouseThatKnowsTheTrap or HareInTheHearth => 120,
        QuirlishLatchkey when ssCard32061192 => 90,
        QuirlishOddDie when ssCard69272449 => 70,
        QuirlishCandleEnd or QuirlishBeetle when HasSpentSummon(card.Id) => 60,
        PotboyKeepingScore or OnlookerWhoKnowsBetter => 20,
        _ => 30,
    };

    /// <summary>Summons the Inkpot from the Bell and a Quirlish monster, the Eggcup last; otherwise from any material with a pawn.</summary>
    private bool Step_Card52698008PlusOneToCard95454996()
    {
        if (!Bot.HasInExtra(QuirlishQueenInkpot)) return false;
        if (GetCard52698008() is { } bell)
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
    private bool Card30342076_ReviveFromGY() => IsUsableFrom(CardLocation.Grave) && !Card39138610_End;
}
