using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Summons from the extra deck.
public sealed partial class VoltwyrmExecutor
{
    private static int GetLinkRating(int cardId) => cardId switch
    {
        LadyWhoShutsTheMoor => 5,
        ShepherdessOfHush or CrossroadsConstable or Locksmith => 4,
        BadDreamOfHooves => 3,
        RamAtTheSheepGate or Courier or BindweedGoBetween or Carter => 2,
        _ => 1,
    };

    private bool IsNewCarter(ClientCard card) => summonedCarter && card.Id == Carter;

    /// <summary>True if the Shepherdess has too little attack left to negate more than once.</summary>
    private static bool IsSpentShepherdess(ClientCard card) => card is { Id: ShepherdessOfHush, Attack: <= 800 };

    /// <summary>Lists the face-up monsters up to this rating that may be given up as link material.</summary>
    private List<ClientCard> SpareMonsters(int maxRating) =>
        FaceupMonsters.FindAll(card => GetLinkRating(card.Id) <= maxRating && !IsFusion(card) && !IsNewCarter(card));

    /// <summary>True if the zone is free or its monster may be used as material. The bot uses only one extra monster zone.</summary>
    private bool IsAvailableZone(int seq)
    {
        if (seq >= 5 && Bot.MonsterZone[seq == 5 ? 6 : 5] is { Controller: 0 }) return false;
        if (Bot.MonsterZone[seq] is not { } card) return true;
        if (card.Controller != 0 || card.IsFacedown()) return false;
        return card.IsDisabled() || IsSpentShepherdess(card) || (GetLinkRating(card.Id) < 4 && !IsFusion(card) && !IsNewCarter(card));
    }

    private bool IsAvailableLinkZone() => LinkPlans.Zones(Bot).Any(IsAvailableZone);

    private bool HasLargeLinkIn(int zone) => Bot.MonsterZone[zone] is { Controller: 0 } card && GetLinkRating(card.Id) > 1;

    /// <summary>False if a link monster points to the Thunderhead and to another monster, and neither has a partner for the Carter.</summary>
    private bool KeepsCarterPartner(bool isLeft)
    {
        var (link, left, right) = isLeft
            ? (Bot.MonsterZone[5], Bot.MonsterZone[0], Bot.MonsterZone[2])
            : (Bot.MonsterZone[6], Bot.MonsterZone[2], Bot.MonsterZone[4]);
        if (link?.Id is not (CrossroadsConstable or RamAtTheSheepGate or Courier or BindweedGoBetween)) return true;
        var neighbor = left?.Id == Thunderhead ? right : right?.Id == Thunderhead ? left : null;
        if (neighbor == null || !Bot.HasInMonstersZone(Thunderhead, faceUp: true)) return true;
        var others = FaceupMonsters.FindAll(card => !card.IsCode(Thunderhead));
        return HasPartner(link) || HasPartner(neighbor);

        bool HasPartner(ClientCard monster) =>
            others.Count(card => card.HasRace(monster.Race)) > 1 || others.Count(card => card.HasAttribute(monster.Attribute)) > 1;
    }

    /// <summary>Summons the Flue Drake from a twilight drake, if that can still fetch its twin.</summary>
    private bool DrakeCurledInTheFlueSpSummon() =>
        !(summonedDrakeBeforeSunup && summonedDrakeAfterSundown) && IsInDeck(DrakeBeforeSunup) && IsInDeck(DrakeAfterSundown)
        && Bot.GetMonsters().Exists(card => card.HasRace(CardRace.Dragon) && card.Level > 1);

    /// <summary>Summons the Thunderhead before the Ram if the Elver has been used.</summary>
    private bool ThunderheadSpSummonFirst() => handActivated && usedElver && ThunderheadSpSummon();

    private bool ThunderheadSpSummon()
    {
        placeThunderhead = true;
        return Expect(Select.ThunderheadTribute);
    }

    /// <summary>Summons the Ram from two spare monsters, if another summon can follow and there is a monster to revive.</summary>
    private bool RamAtTheSheepGateSpSummon()
    {
        if (HasLargeLinkIn(5) || HasLargeLinkIn(6) || !IsAvailableLinkZone()) return false;
        ClientCard[] known = [.. Bot.Hand, .. FaceupMonsters, .. Bot.Graveyard, .. Bot.Banished.Where(card => card.IsFaceup())];
        if (!handActivated && known.Count(IsVoltwyrm) < 2) return false;
        if (FaceupMonsters.Exists(IsFusion) && !CanSummonFromHand()) return false;

        var repeated = GetRepeatedCodes(FaceupMonsters).Length;
        var small = FaceupMonsters.Count(card => GetLinkRating(card.Id) < 2 && card.Id != Thunderhead && (repeated > 0 || card.Id != RightOverhead));
        var canRevive = FaceupMonsters.Exists(card => RevivableByRam.Contains(card.Id))
            || Bot.GetGraveyardMonsters().Exists(card => card.Level <= 4 && card.Id is not (DrakeAfterSundown or DrakeBeforeSunup));
        var codes = CodesOf(WeakestFirst(Bot.GetMonsters())
            .Where(card => GetLinkRating(card.Id) == 1 && !IsFusion(card) && !card.EquipCards.Exists(IsWhelp)).DistinctBy(card => card.Id));
        if (small - repeated < 2 || !canRevive || codes.Length < 2) return false;
        AI.SelectMaterials([.. Unused(CardLocation.MonsterZone, Fetchers), .. codes]);
        return placeRamAtTheSheepGate = true;
    }

    private static bool IsWhelp(ClientCard card) => card.IsCode(WhelpOnTheWeathervane);

    private bool CanSummonFromHand()
    {
        var (hasLight, hasDark) = (Bot.Graveyard.Exists(IsLight), Bot.Graveyard.Exists(IsDark));
        if ((hasDark && HoldsUnused(DrakeBeforeSunup)) || (hasLight && HoldsUnused(DrakeAfterSundown))) return true;
        if ((hasLight || hasDark) && HoldsUnused(HollowriftDragons)) return true;
        if (HoldsUnused(SteeplePercher)) return Bot.GetMonsters().Concat(GraveAndBanished).Any(card => IsVoltwyrm(card) && !IsFusion(card));
        return (hasLight && hasDark && Bot.HasInHand(DrakeOfBothTwilights)) || (Bot.HasInHand(OakSplitter) && Bot.Hand.Count(IsVoltwyrm) >= 2);
    }

    /// <summary>Summons the Carter early if it can equip the Thunderhead with the Whelp.</summary>
    private bool CarterSpSummonFirst() => IsInDeck(WhelpOnTheWeathervane) && Bot.HasInMonstersZone(Thunderhead, faceUp: true) && CarterSpSummon();

    /// <summary>Summons the Carter from two spare monsters of the same attribute or race.</summary>
    private bool CarterSpSummon()
    {
        if (Bot.GetMonsterCount() <= 2 && Bot.HasInMonstersZone(Fusions)) return false;
        var small = FaceupMonsters.FindAll(card => GetLinkRating(card.Id) < 3 && card.Id != Thunderhead);
        CardAttribute[] attributes = [CardAttribute.Dark, CardAttribute.Light, CardAttribute.Earth];
        CardRace[] races = [CardRace.Thunder, CardRace.Dragon, CardRace.Beast];
        var hasPair = attributes.Any(attribute => small.Count(card => card.HasAttribute(attribute)) > 1)
            || races.Any(race => small.Count(card => card.HasRace(race)) > 1);
        if (!hasPair || !KeepsCarterPartner(false) || !KeepsCarterPartner(true) || !IsAvailableLinkZone() || HasLargeLinkIn(6)) return false;
        if (Bot.GetMonsters().Count(card => card.IsCode(CarterMaterials)) < 2) return false;
        AI.SelectMaterials(CarterMaterials);
        return summonedCarter = true;
    }

    private bool SummonToExtraZone(List<ClientCard>? materials) => ChooseMaterials(materials) && (placeLargeLink = true);

    /// <summary>Summons the Lady against an enemy monster that is dangerous or stronger than the bot's.</summary>
    private bool LadyWhoShutsTheMoorSpSummon() =>
        Duel.Turn != 0 && (Util.GetBestAttack(Bot) < Util.GetBestAttack(Enemy) || Enemy.MonsterZone.GetDangerousMonster() != null)
        && SummonToExtraZone(LinkPlans.WithEnemyMonster(Enemy, SpareMonsters(2).FindAll(card => card.HasType(CardType.Effect))));

    /// <summary>Summons the Locksmith against enemy cards, and the Shepherdess against an empty field or if nothing else is left.</summary>
    private bool Link4SpSummon()
    {
        var isLocksmith = Card.IsCode(Locksmith);
        var hasEnemyCards = Duel.Turn > 0 && !Enemy.IsFieldEmpty();
        var isWanted = isLocksmith ? hasEnemyCards : !hasEnemyCards || !Bot.HasInExtra([LadyWhoShutsTheMoor, CrossroadsConstable, Locksmith]);
        if (!isWanted || !IsAvailableLinkZone()) return false;

        var spare = SpareMonsters(3).FindAll(card => !card.HasType(CardType.Token));
        var links = spare.FindAll(card => card.LinkCount is 2 or 3);
        if (isLocksmith && links.Count == 0) return false;
        var order = OrderForRatingFour(links, WeakestFirst(spare.Except(links))).Where(card => card.LinkCount <= 3);
        HashSet<int> names = [];
        var taken = LinkPlans.TakeUntil(order.TakeWhile(card => isLocksmith || names.Add(card.Id)), 4);
        return taken != null && SummonToExtraZone(WeakestFirst(taken));
    }

    /// <summary>Orders link material: a monster of rating 3 first if a small one completes it; otherwise link monsters by rating, then the rest.</summary>
    private static List<ClientCard> OrderForRatingFour(List<ClientCard> links, List<ClientCard> others)
    {
        var three = links.FindIndex(card => card.LinkCount == 3);
        if (three < 0 || others.Count == 0) return [.. links.OrderBy(card => card.LinkCount), .. others];
        (links[0], links[three]) = (links[three], links[0]);
        links.InsertRange(three + 1, others);
        return links;
    }

    /// <summary>Summons the Courier after the battle, if there is a third monster for its effect.</summary>
    private bool CourierSpSummon()
    {
        if (Duel.Turn >= 1 && Duel.Phase < DuelPhase.Main2) return false;
        if (Bot.GetMonsterCount() <= (Bot.HasInMonstersZone(Thunderhead) ? 3 : 2)) return false;
        if (!Bot.HasInExtra([BadDreamOfHooves, ShepherdessOfHush, CrossroadsConstable, Locksmith, LadyWhoShutsTheMoor])) return false;
        var spare = Bot.GetMonsters().FindAll(card =>
            !card.HasType(CardType.Link) && !IsFusion(card) && card.Attack <= 2500 && !card.EquipCards.Exists(equip => IsWhelp(equip) && !equip.IsDisabled()));
        if (spare.Count < 2 || !IsAvailableLinkZone()) return false;
        AI.SelectMaterials([.. Unused(CardLocation.MonsterZone, Fetchers), .. CodesOf(WeakestFirst(spare))]);
        return true;
    }

    private bool HasUseForBadDream => Bot.Hand.Count > 0 && EnemyTargets.Count > 0;

    private List<ClientCard> BadDreamCandidates() =>
        WeakestFirst(SpareMonsters(4).Where(card => GetLinkRating(card.Id) <= 2 || IsSpentShepherdess(card)).DistinctBy(card => card.Id));

    /// <summary>Summons the Bad Dream if there is a target and a card to discard.</summary>
    private bool BadDreamOfHoovesSpSummon()
    {
        if (!HasUseForBadDream || !IsAvailableLinkZone()) return false;
        var spare = BadDreamCandidates();
        var (twos, ones) = (spare.FindAll(card => card.LinkCount == 2), spare.FindAll(card => card.LinkCount < 2));
        return ones.Count > 0 && ChooseMaterials(LinkPlans.TakeUntil([.. twos.Take(1), .. ones], 3));
    }

    /// <summary>Summons the Constable from two link monsters of rating 2, or the Bad Dream and an extra deck monster that is used up.</summary>
    private bool CrossroadsConstableSpSummon()
    {
        int[] twos = [BindweedGoBetween, RamAtTheSheepGate, Courier, .. If(!summonedCarter, Carter)];
        int[] spent =
            [DrakeCurledInTheFlue, CinderlingOnTheCandleEnd, EelThatGuardsTheDrowned, .. If(FaceupMonsters.Exists(IsSpentShepherdess), ShepherdessOfHush)];
        if (FaceupMonsters.Count(card => card.IsCode(twos)) > 1)
            AI.SelectMaterials(twos);
        else if (Bot.HasInMonstersZone(BadDreamOfHooves, faceUp: true) && Bot.HasInMonstersZone(spent, faceUp: true))
            AI.SelectMaterials([BadDreamOfHooves, .. spent]);
        else
            return false;
        return placeLargeLink = true;
    }

    /// <summary>Summons the Go-Between if there is a Weather Front in the deck and material for it.</summary>
    private bool BindweedGoBetweenSpSummon()
    {
        if (!IsInDeck(WeatherFront) || !IsAvailableLinkZone() || !(CanFuseRightOverhead || CanFuseThunderhead(IsThunder))) return false;
        var spare = WeakestFirst(SpareMonsters(2).Where(card => !card.HasType(CardType.Normal) && card.Id != OakSplitter));
        return spare.Count > (spare.Exists(card => card.Id == Courier) ? 2 : 1) && ChooseMaterials(spare);
    }

    private bool CanFuseRightOverhead => Bot.HasInExtra(RightOverhead) && GraveAndBanished.Count(IsVoltwyrm) >= 3;

    private bool CanFuseThunderhead(Func<ClientCard, bool> isMaterial) =>
        Bot.HasInExtra(Thunderhead) && Bot.HasInGraveyardOrInBanished(ForkedThrice) && GraveAndBanished.Count(isMaterial) >= 2;

    private bool HasZoneForFusion => HasFreeZone || Bot.GetMonstersInMainZone().Exists(card => card.IsFaceup() && IsVoltwyrm(card) && !card.IsExtraCard());
}
