using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The prompts that no condition has answered beforehand.
public sealed partial class AuralithExecutor
{
    private static readonly int[] HighScalesFirst = [QuellithFalls, WhistleHoleWyrm, Descant, Drone, Echo, QuellithSpring];

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (AI.HaveSelectedCards()) return null;
        var ids = PreferredIds(cards, min, max, hint);
        if (ids == null && (isPendulumSummoning || (hint == HintMsg.SpSummon && PendulumZoneCards.Contains(Card) && IsPendulum(Card))))
        {
            isPendulumSummoning = false;
            return pendulumCount >= 3 && !Bot.HasInExtra(FourRoadsWyvern) && Bot.HasInExtra(KiteLoft) ? null : SelectForPendulumSummon(cards, min, max);
        }
        var chosen = ids != null ? Func.CardsIdToClientCards(ids, cards) : hint switch
        {
            HintMsg.Destroy => CardsToDestroy(cards, min, max),
            HintMsg.Release => CardsToRelease(cards),
            HintMsg.SpSummon => Func.CardsIdToClientCards(SpecialSummonIds(cards), cards),
            _ => [],
        };
        return (chosen.Count > 0 ? Util.CheckSelectCount(chosen, cards, min, max) : null) ?? base.OnSelectCard(cards, min, max, hint, cancelable);
    }

    /// <summary>The codes to choose in a prompt, the most wanted first. Null if no rule before the pendulum summon covers the prompt.</summary>
    private List<int>? PreferredIds(IList<ClientCard> cards, int min, int max, int hint) => hint switch
    {
        HintMsg.ToGrave when AreAllIn(cards, CardLocation.Deck) => SendToGraveIds(),
        HintMsg.ToDeck when AreAllIn(cards, CardLocation.Hand) && min == 3 && max == 3 => GetSendToDeckIds(),
        HintMsg.AddToHand => AddToHandIds(cards),
        _ when hint == AIUtil.GetStringId(PitchStone, 1) => PitchStoneIds(),
        _ when hint == AIUtil.GetStringId(Steward, 3) => StewardAddIds(),
        HintMsg.SpSummon when cards.All(card => card.IsCode(FirstFiddle, RosinwoodHound)) => [RosinwoodHound, FirstFiddle],
        _ => null,
    };

    private static bool AreAllIn(IList<ClientCard> cards, CardLocation location) => cards.All(card => card.Location == location);

    private bool HasTunedAuralithScale => FaceupScales.Any(card => card.HasSetcode(AuralithSet) && !card.IsCode(PitchStone));

    private List<int> SendToGraveIds()
    {
        var dragonet = When(Bot.GetMonsterCount() == 0 && !usedDragonetOnField, Dragonet);
        var wyrm = When(!summoned && Bot.HasInHand(Echo), WhistleHoleWyrm);
        int[] rest = [BogDragon, MilkChurnRocket, Dragonet, WhistleHoleWyrm];
        return LinksWorthSummoning() switch
        {
            [Steward, PianoTunersVan] =>
            [
                .. dragonet, .. When(Bot.Hand.Any(card => card.IsMonster() && card.Level < 7), BogDragon),
                .. When(Bot.Hand.Count > 0, MilkChurnRocket), .. wyrm, .. rest,
            ],
            [Steward] => [.. dragonet, .. wyrm, .. rest],
            [PianoTunersVan] => [.. When(HoldsTuner || ControlsTuner, dragonet), .. rest],
            _ => [.. dragonet, BogDragon, .. When(!usedMilkChurnRocket, MilkChurnRocket), WhistleHoleWyrm],
        };
    }

    private List<int> AddToHandIds(IList<ClientCard> cards)
    {
        if (cards.Any(card => card.Location == CardLocation.Deck && card.HasSetcode(AuralithSet))) return AuralithSearchIds(cards);
        if (AreAllIn(cards, CardLocation.Extra)) return StewardAddIds();
        var isBandReady = HasInHandOrAsScale(PageTurner) && IsInDeck(FirstFiddle) && IsInDeck(RosinwoodHound);
        if (cards.All(card => card.HasSetcode(RosinwoodSet))) return [.. When(!isBandReady, PageTurner), FirstFiddle, RosinwoodHound];
        return cards.All(card => card.HasSetcode(LedgerwickSet)) ? [BailiffsCat, OfficeBoy] : [];
    }

    /// <summary>The Auralith cards to search for: searchers not used yet, then what is missing for the pendulum summon or for the board after it.</summary>
    private List<int> AuralithSearchIds(IList<ClientCard> cards)
    {
        var needsStewardMaterial = pendulumSummoned && !summoned && Bot.HasInExtra(Steward) && FaceupMonsters.Count(IsPendulum) == 1;
        return
        [
            .. When(!usedEvensong, Evensong),
            .. When(needsStewardMaterial, QuellithSpring, Descant, Echo, UnderQuellithIce, Precentor),
            .. When(pendulumSummoned, Discord),
            .. When(!usedAuralithRing, AuralithRing),
            .. When(!usedPitchStone && !HasInHandOrAsScale(PitchStone), PitchStone),
            .. When(HasInHandOrAsScale(AuntInTheFrontRow) && !HoldsTuner && !Bot.HasInHand(QuellithSpring), QuellithSpring),
            .. MissingScaleIds(cards),
        ];
    }

    private int[] MissingScaleIds(IList<ClientCard> cards)
    {
        var held = Bot.Hand.FindAll(card => IsPendulum(card) && !card.IsCode(PitchStone));
        var auraliths = held.FindAll(card => card.HasSetcode(AuralithSet));
        if (auraliths.Count == 0)
            return [.. When(held.Count == 0 && HasInHandOrAsScale(PitchStone) && !usedPitchStone, QuellithSpring, Drone, Echo), .. HighScalesFirst];
        if (!Bot.HasInHand(PitchStone)) return [.. When(Bot.HasInGraveyard(WhistleHoleWyrm), Echo), QuellithFalls, QuellithSpring];

        // The last scale of the other kind stays in the deck for the Pitch-Stone.
        var lowest = auraliths.Min(card => card.RScale);
        if (lowest <= 4 && cards.Count(IsAuralithScaleAbove) < 2) return [QuellithSpring, Echo, Drone];
        if (lowest >= 5 && cards.Count(IsAuralithScaleBelow) < 2) return [Descant, QuellithFalls, WhistleHoleWyrm, Precentor];
        return [Precentor, .. When(!Bot.HasInHand(QuellithSpring), QuellithSpring), QuellithFalls, WhistleHoleWyrm, Descant, Drone, Echo];
    }

    /// <summary>The monsters to fetch with the Pitch-Stone: those with a scale opposite to that in the other pendulum zone.</summary>
    private List<int> PitchStoneIds()
    {
        var scales = Func.GetPScales(Bot);
        if (scales[scales[0] == 5 ? 1 : 0] > 4) return [QuellithSpring, Drone, Echo];
        var hasFalls = Bot.HasInHand(QuellithFalls) || Bot.ExtraDeck.Any(card => card.IsFaceup() && card.IsCode(QuellithFalls));
        return [.. When(!usedQuellithFalls && !hasFalls, QuellithFalls), .. When(HasTunedAuralithScale, Precentor), Descant, QuellithFalls, Precentor];
    }

    private List<int> StewardAddIds()
    {
        var reachesCat = !summoned && IsInDeck(SmallPrint) && IsInDeck(BailiffsCat);
        return [.. When(reachesCat && !ControlsTuner, OfficeBoy), Latecomer, .. When(reachesCat, OfficeBoy), WhistleHoleWyrm, OfficeBoy];
    }

    private List<ClientCard> CardsToDestroy(IList<ClientCard> cards, int min, int max)
    {
        if (cards.All(card => card.Controller == 0 && card.IsFaceup()))
        {
            wantsDestruction = true;
            if (!cards.All(card => card.HasSetcode(QuellithSet)))
                return [.. cards.Where(card => card.Location == CardLocation.SpellZone).OrderBy(card => card.IsCode(AuralithRing, SmallPrint))];
            var byIsMonster = cards.ToLookup(card => card.Location == CardLocation.MonsterZone);
            return
            [
                .. Func.CardsIdToClientCards(When(!usedQuellithFalls, QuellithFalls), byIsMonster[true]),
                .. Func.CardsIdToClientCards([QuellithFalls, QuellithSpring], byIsMonster[false]),
            ];
        }
        if (min != 1 || max != 1 || !cards.Any(card => card.Controller == 1 && card.IsOnField())) return [];
        return Util.GetBestEnemyCard() is { } best && cards.Contains(best)
            ? [best]
            : [.. cards.Where(card => card.Controller == 1).OrderBy(card => card.Attack).Reverse()];
    }

    private static List<ClientCard> CardsToRelease(IList<ClientCard> cards) => cards.Any(card => card.Location == CardLocation.MonsterZone)
        ? [.. cards.Where(card => !StaysOnField(card)).OrderBy(card => !card.IsCode(LandingBoard)).ThenBy(card => !card.IsCode(PaperKiteToken))]
        : [];

    private int[] SpecialSummonIds(IList<ClientCard> cards)
    {
        if (!AreAllIn(cards, CardLocation.Hand))
            return cards.All(card => card.IsCode(Icicle, LampBoy, KiteFlyersSpool, MilkChurnRocket, Bobbin, BailiffsCat))
                ? [.. When(MainZoneCount < 2, Bobbin), MilkChurnRocket, Bobbin, Icicle, LampBoy]
                : [];
        int[] materials = [BogDragon, SleepingPartner, MilkChurnRocket, LampBoy, Icicle], keepers = [FirstFiddle, RosinwoodHound, QuellithFalls];
        var vanLacksTuner = summoned && Bot.HasInExtra(PianoTunersVan) && !ControlsTuner
            && !(Bot.HasInGraveyard(BailiffsCat) && !usedBailiffsCat && !CanPayForCat)
            && (!Bot.HasInGraveyard(MilkChurnRocket) || usedMilkChurnRocket) && !Bot.HasInGraveyard(BogDragon);
        return vanLacksTuner ? [.. materials, .. keepers] : [.. keepers, .. materials];
    }

    /// <summary>Pendulum summons as many monsters as possible, and Moth at the Window only to fill up.</summary>
    private IList<ClientCard>? SelectForPendulumSummon(IList<ClientCard> cards, int min, int max)
    {
        var precentorFirst = HasTunedAuralithScale && cards.Any(card => card.Location == CardLocation.Extra && card.IsCode(Precentor));
        List<ClientCard> chosen = [.. Func.CardsIdToClientCards(When(precentorFirst, Precentor), cards), .. cards.Where(card => !card.IsCode(MothAtTheWindow))];
        if (chosen.Count == 0) return null;
        if (chosen[0].Location != CardLocation.Extra) pendulumCount++;
        return Util.CheckSelectCount(chosen, cards, max, max);
    }

    public override int OnSelectOption(IList<int> options)
    {
        var summonTuner = options.IndexOf(AIUtil.GetStringId(KiteLoft, 3));
        if (summonTuner < 0) return base.OnSelectOption(options);
        return canSummonTuner ? summonTuner : canDestroy ? 0 : options.Count - 1;
    }

    /// <summary>Puts link monsters into an extra monster zone, and only scales into the pendulum zones.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player != 0 || NamedCard.Get(cardId) is not { } card) return base.OnSelectPlace(cardId, player, location, available);
        List<int> zones = location switch
        {
            CardLocation.MonsterZone when card.HasType(CardType.Link) => [Zones.z5, Zones.z6],
            CardLocation.SpellZone when card.HasType(CardType.Pendulum) => [Zones.z4, Zones.z0],
            CardLocation.SpellZone => Shuffles.Fair<int>([Zones.z1, Zones.z2, Zones.z3]),
            _ => [],
        };
        return zones.Find(zone => (zone & available) != 0);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions)
    {
        if (cardId == Dogcart && Duel.Turn > 1) return CardPosition.FaceUpAttack;
        return CardQueries.IsWeak(cardId) ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);
    }
}
