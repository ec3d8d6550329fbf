using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The synchro monsters, and the Dovecote line: Keeper, Landing Board, Fantail, Flock.
public sealed partial class AuralithExecutor
{
    /// <summary>True if all cards for the Dovecote combo are still where it needs them.</summary>
    private bool CanPlayDovecoteCombo(bool needsKeeper) => !summonedKiteLoft && (!needsKeeper || Bot.HasInExtra(DovecoteKeeper)) && IsInDeck(DovecoteHomer)
        && Bot.HasInExtra(DovecoteFantail) && Bot.HasInExtra(LandingBoard) && Bot.HasInExtra(DovecoteFlock)
        && new[] { DovecoteTumbler, DovecoteSquab, AllTheDovesAtOnce }.All(id => IsInDeck(id) || Bot.HasInHand(id));

    private List<List<ClientCard>> RankSevenSets(IEnumerable<ClientCard?> cards, int count) =>
        Util.GetXyzMaterials(cards, 7, count, false, card => !card.IsCode(Dogcart, FirstFiddle));

    private List<List<ClientCard>> SynchroSets(IEnumerable<ClientCard?> cards, int level, params int[] spared) =>
        Util.GetSynchroMaterials(cards, level, 1, 1, false, true, null, card => !card.IsCode(spared));

    private List<List<ClientCard>> LevelSevenSets() => SynchroSets(FaceupMonsters.Where(CanBeSpared), 7, RosinwoodHound, Crier);

    /// <summary>Pre-loads the first preferred set of materials, or else the first set. False if there is none.</summary>
    private bool SummonWith(List<List<ClientCard>> sets, Predicate<List<ClientCard>>? isPreferred = null)
    {
        if (sets.Count == 0) return false;
        AI.SelectMaterials(sets.Find(isPreferred ?? (_ => true)) ?? sets[0]);
        return CountSummon();
    }

    private bool DovecoteKeeperSpSummon()
    {
        if (!CanPlayDovecoteCombo(true) || !SummonWith(RankSevenSets(Bot.MonsterZone, 2))) return false;
        inDovecoteCombo = true;
        return true;
    }

    private bool DovecoteKeeperEffect()
    {
        if (Card.Location != CardLocation.MonsterZone) return false;
        AI.SelectCard(AuntInTheFrontRow);
        AI.SelectNextCard(DovecoteHomer, DovecoteTumbler, DovecoteSquab);
        return CountActivation();
    }

    private bool LandingBoardSpSummon()
    {
        if (!inDovecoteCombo) return false;
        AI.SelectMaterials([DovecoteKeeper, DovecoteHomer]);
        return CountSummon();
    }

    /// <summary>Activates the Landing Board; summons from the deck only if that leaves another dove there for the Fantail.</summary>
    private bool LandingBoardEffect() => ActivateDescription != -1
        ? CountActivation()
        : new[] { DovecoteTumbler, DovecoteHomer, DovecoteSquab }.Count(IsInDeck) >= 2 && CountActivation(DovecoteTumbler);

    private bool DovecoteFantailSpSummon() => inDovecoteCombo && CountSummon();

    private bool DovecoteFantailEffect()
    {
        AI.SelectCard(DovecoteTumbler);
        AI.SelectNextCard(DovecoteSquab);
        return CountActivation();
    }

    /// <summary>Activates the Flock on the opponent's turn; declares DIVINE, which hardly any monster has.</summary>
    private bool DovecoteFlockEffect()
    {
        if (IsOwnTurn) return false;
        AI.SelectAttributes([CardAttribute.Divine]);
        return CountActivation();
    }

    /// <summary>True if the Usher can be summoned and has a partner to become the Dovecote Keeper with. Stores the Usher's materials.</summary>
    private bool CanSummonUsher()
    {
        if (!CanPlayDovecoteCombo(false) || !Bot.HasInExtra(Usher) || RankSevenSets([.. Bot.GetMonsters(), .. PendulumZoneCards], 1).Count == 0) return false;
        if (LevelSevenSets() is not [var first, ..] sets) return false;
        usherMaterials = sets.Find(set => set.ContainsCardWithId(AuntInTheFrontRow)) ?? first;
        return true;
    }

    private bool UsherSpSummon() => CanSummonUsher() && SummonWith([usherMaterials]);

    private bool UsherEffect() => CountActivation(AuntInTheFrontRow);

    /// <summary>Synchro summons a level 8 monster, with a token among the materials if possible.</summary>
    private bool Level8SpSummon() =>
        SummonWith(SynchroSets(Bot.MonsterZone, Card.Level, Dogcart, FirstFiddle, Crier), set => set.ContainsCardWithId(PaperKiteToken));

    private bool TackleDragonSpSummonInCombo() => inDovecoteCombo && Level8SpSummon();

    /// <summary>Synchro summons the Dogcart, if possible without Machine tuners, which are material for the Kite Loft.</summary>
    private bool DogcartSpSummon() => SummonWith(LevelSevenSets(), set => !set.Any(card => card.IsTuner() && card.HasRace(CardRace.Machine)));

    private bool IceHarperSpSummon() => SummonWith(SynchroSets(Bot.MonsterZone, 5, Crier));

    private bool IceHarperSpSummonInCombo() => inDovecoteCombo && IceHarperSpSummon();

    private bool TackleDragonEffect() => CountActivation(FourRoadsWyvern, KiteLoft, Steward, PianoTunersVan, LandingBoard);

    /// <summary>Negates an opponent's spell or trap that would not stay on the field, before other negations are tried.</summary>
    private bool TackleDragonEffectToNegate() => Duel.LastChainPlayer == 1 && Util.GetLastChainCard() is { } last
        && last.HasType(CardType.Spell | CardType.Trap) && !last.HasType(CardType.Continuous | CardType.Field) && CountActivation();

    private bool IceHarperEffect()
    {
        if (ActivateDescription == AIUtil.GetStringId(IceHarper, 1)) return false;
        if (Card.Location == CardLocation.MonsterZone) AI.SelectCard(UnderQuellithIce, QuellithFalls, QuellithSpring);
        else AI.SelectCard(QuellithFalls, QuellithSpring, Icicle);
        return true;
    }

    /// <summary>In the graveyard, the Lodger shuffles a card into the deck. On the opponent's turn it returns a banished tuner to the graveyard.</summary>
    private bool LodgerEffect()
    {
        if (Card.Location != CardLocation.MonsterZone)
            return Bot.Graveyard.Count > 0
                && CountActivation(Func.CardsIdToClientCards([PitchStone, PianoTunersVan, IceHarper, TackleDragon, BailiffsCat], Bot.Graveyard));
        if (IsOwnTurn) return CountActivation();
        return Bot.Banished.Count > 0 && CountActivation(Func.CardsIdToClientCards([MilkChurnRocket, BailiffsCat], Bot.Banished));
    }

    private bool CrierEffect() => Card.Location == CardLocation.MonsterZone && Duel.LastChainPlayer != 0 && CountActivation();
}
