using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.VoltwyrmExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the questions that many conditions ask.
public sealed partial class VoltwyrmExecutor
{
    // What has happened this turn.
    private bool summoned, handActivated, cannotSpecialSummon;
    private bool summonedDrakeBeforeSunup, summonedDrakeAfterSundown, summonedCarter, summonedElder;
    private bool usedLampSnuffer, usedLongRumble, usedSteeplePercher, usedElver;
    private bool usedElderInHand, usedFlashAndBang, usedFlashAndBangInGrave;

    /// <summary>Whether the next monster zone is for the Ram, for the Thunderhead, or for a large link monster.</summary>
    private bool placeRamAtTheSheepGate, placeThunderhead, placeLargeLink;

    /// <summary>The attributes that the Locksmith has banished this turn.</summary>
    private readonly HashSet<CardAttribute> attributesBanishedByLocksmith = [];

    /// <summary>The columns in which the bot has used A Finger on the Lips this turn.</summary>
    private readonly List<int> negatedColumns = [];

    private List<ClientCard> GraveAndBanished => [.. Bot.Graveyard, .. Bot.Banished];
    private List<ClientCard> EnemyCardsByAttack => [.. StrongestFirst(Enemy.GetMonsters()), .. Enemy.GetSpells()];
    private List<ClientCard> EnemyTargets => [.. Enemy.GetSpells().Concat(Enemy.GetMonsters()).Where(card => !card.IsShouldNotBeTarget())];
    private bool HasFreeZone => MainZoneCount < 5;
    private bool HoldsPair => GetRepeatedCodes(Bot.Hand).Length > 0;

    /// <summary>True if Between Flash and Bang can still trade a banished monster for a draw.</summary>
    private bool CanRecycleBanished => !usedFlashAndBangInGrave && Bot.HasInGraveyard(BetweenFlashAndBang);

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        summoned = handActivated = cannotSpecialSummon = false;
        summonedDrakeBeforeSunup = summonedDrakeAfterSundown = summonedCarter = summonedElder = false;
        usedLampSnuffer = usedLongRumble = usedSteeplePercher = usedElver = false;
        usedElderInHand = usedFlashAndBang = usedFlashAndBangInGrave = false;
        attributesBanishedByLocksmith.Clear();
        negatedColumns.Clear();
        base.OnNewTurn();
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available) =>
        player == 0 && location == CardLocation.MonsterZone
            ? PreferredZones().Select(zones => ZoneOrder.First(available, zones)).FirstOrDefault(zone => zone != 0)
            : base.OnSelectPlace(cardId, player, location, available);

    /// <summary>
    /// Lists the zones to prefer: an extra zone for link monsters, and for others where the Ram points. Lazy, since reading a flag clears it.
    /// </summary>
    private IEnumerable<int[]> PreferredZones()
    {
        var (isRamLeft, isRamRight) = (Bot.MonsterZone[5]?.Id == RamAtTheSheepGate, Bot.MonsterZone[6]?.Id == RamAtTheSheepGate);
        yield return If(UseUp(ref placeRamAtTheSheepGate), 5, 6);
        yield return If(UseUp(ref placeThunderhead),
            [.. If(isRamLeft, 0, 2), .. If(isRamRight, 2, 4), 2, 0, 4]);
        yield return If(UseUp(ref placeLargeLink), 5, 6);
        yield return If(isRamLeft, [.. If(HasFusionIn(2), 0), .. If(HasFusionIn(0), 2)]);
        yield return If(isRamRight, [.. If(HasFusionIn(4), 2), .. If(HasFusionIn(2), 4)]);

        bool HasFusionIn(int zone) => Bot.MonsterZone[zone] is { } card && card.IsFaceup() && card.HasType(CardType.Fusion);
    }

    private static bool UseUp(ref bool flag)
    {
        var wasSet = flag;
        flag = false;
        return wasSet;
    }

    /// <summary>Chooses the zone for a spell or trap that is activated from the hand.</summary>
    private void SelectSpellZone()
    {
        if (Card.Location == CardLocation.Hand) AI.SelectPlace(SpellZones.ChooseAny(Bot, Card, avoidNegation: true, negatedColumns));
    }

    /// <summary>Pre-loads a list of cards. Always true.</summary>
    private bool ChooseIds(List<ClientCard> cards)
    {
        AI.SelectCard(cards);
        return true;
    }

    /// <summary>Returns the first of the lists that is not empty.</summary>
    private static int[] FirstOf(params int[][] lists) => lists.FirstOrDefault(codes => codes.Length > 0, []);

    /// <summary>True if the card's effect or summon is unused this turn, as far as the executor keeps a record of it.</summary>
    private bool IsUnused(int code) => code switch
    {
        SinkholeWyrm or CulvertDrake => true,
        Elver => !usedElver,
        LongRumble => !usedLongRumble,
        HollowriftElder => !usedElderInHand,
        LampSnuffer => !usedLampSnuffer,
        DrakeAfterSundown => !summonedDrakeAfterSundown,
        SteeplePercher => !usedSteeplePercher,
        DrakeBeforeSunup => !summonedDrakeBeforeSunup,
        _ => false,
    };

    private bool HasUnusedIn(int cardId, CardLocation location, bool isFaceUp = false) => IsUnused(cardId) && location switch
    {
        CardLocation.Deck => IsInDeck(cardId),
        CardLocation.Hand => Bot.HasInHand(cardId),
        CardLocation.MonsterZone => Bot.HasInMonstersZone(cardId, faceUp: isFaceUp),
        CardLocation.Grave => Bot.HasInGraveyard(cardId),
        CardLocation.Removed => Bot.HasInBanished(cardId),
        _ => false,
    };

    /// <summary>Returns those of the codes that are in this location and unused, in their order.</summary>
    private int[] Unused(CardLocation location, params int[] codes) => [.. codes.Where(code => HasUnusedIn(code, location))];

    private bool HoldsUnused(params int[] codes) => Unused(CardLocation.Hand, codes).Length > 0;

    /// <summary>Returns Long Rumble, if there is a zone for what it summons, and the Lamp-Snuffer.</summary>
    private int[] BestToBanish(CardLocation location, bool hasZone) => Unused(location, [.. If(hasZone, LongRumble), LampSnuffer]);

    /// <summary>Counts the Thunder monsters, or the Voltwyrms, that are still in the deck.</summary>
    private int CountVoltwyrmsInDeck(bool isOnlyVoltwyrm = false)
    {
        ClientCard[] seen = [.. Bot.Hand, .. Bot.GetSpells(), .. Bot.GetMonsters(), .. GraveAndBanished];
        var count = seen.Count(card => IsThunder(card) && !card.IsExtraCard() && (!isOnlyVoltwyrm || card.HasSetcode(VoltwyrmSet)));
        return Math.Max(0, (isOnlyVoltwyrm ? VoltwyrmsInDeck : ThundersInDeck) - count);
    }

    /// <summary>Returns the codes that occur more than once.</summary>
    private static int[] GetRepeatedCodes(IEnumerable<ClientCard> cards) =>
        [.. cards.GroupBy(card => card.Id).Where(copies => copies.Count() > 1).Select(copies => copies.Key)];

    /// <summary>True if banishing a card from the hand or deck would trigger a useful effect.</summary>
    private bool WouldBanishingHelp() =>
        (HoldsUnused(LampSnuffer, LongRumble) && CountVoltwyrmsInDeck() > 0)
        || (Bot.Hand.Exists(card => IsThunder(card) && !card.IsOriginalCode(BoyWhoCountsTheSeconds))
            && Unused(CardLocation.Deck, LampSnuffer, LongRumble).Length > 0);

    private bool HoldsUsefulVoltwyrm() => HoldsUnused(LongRumble, LampSnuffer, SteeplePercher) || Bot.HasInHand(ForkedThrice);

    /// <summary>True if a hand effect now would let Right Overhead destroy the enemy card that was just activated.</summary>
    private bool ShouldTriggerRightOverhead() => Util.GetLastChainCard() is { } last && IsLastingEnemyCard(last) && HasActive(RightOverhead);

    private static bool IsLastingEnemyCard(ClientCard card) =>
        card is { Controller: not 0, Location: CardLocation.MonsterZone or CardLocation.SpellZone } && !card.IsDisabled()
        && card.HasType(CardType.Monster | CardType.Continuous | CardType.Equip | CardType.Field);

    private static int[] CodesOf(IEnumerable<ClientCard> cards) => [.. cards.Select(card => card.Id)];

    private static bool IsVoltwyrm(ClientCard card) => card.IsMonster() && card.HasSetcode(VoltwyrmSet);

    private static bool IsFusion(ClientCard card) => card.IsCode(Fusions);

    private static bool IsThunder(ClientCard card) => card.HasRace(CardRace.Thunder);

    private static bool IsDark(ClientCard card) => card.HasAttribute(CardAttribute.Dark);

    private static bool IsLight(ClientCard card) => card.HasAttribute(CardAttribute.Light);

    private static bool IsLightOrDark(ClientCard card) => IsLight(card) || IsDark(card);
}
