using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.VeilthornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the answers to prompts that are not about cards.
public sealed partial class VeilthornExecutor
{
    private const int SetcodeVeilthorn = 393;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [VeilthornOutrider, VeilthornWolfhound, VeilthornBoyOnStilts, WrenBehindTheChimney, VeilthornMuster, VeilthornGapInTheHedge, MistOverTheMarches]),
        (2, [VeilthornGatepost, SextonOnStrike, MothAtTheWindow, PawningTheBestSpoons, StruckFromTheParishBook, AFingerOnTheLips]),
        (1, [VeilthornEelWife, StoneThatFellOnTheFair, ReedPipeOnAKiteString, SwiftFromTheFarSide, AskTheWayToTheFair, WeHaveOneOfThoseAtHome,
            VeilthornHeadCount]));

    // For one turn.
    private bool summoned;
    private bool canOnlySummonXyz;
    private bool usedOutrider;
    private bool usedWolfhound;
    private bool usedBoyInHand;
    private bool usedBoyOnField;
    private bool usedGatepost;
    private bool usedEelWife;
    private bool usedThicket;
    private bool playedMist;
    private bool usedMuster;
    private bool usedMusterWhenBanished;
    private bool summonedOutrider;
    private bool summonedWolfhound;

    /// <summary>True while the link combination is being played. Spells that would then allow only Xyz summons are kept.</summary>
    private bool inLinkCombo;

    // What the Kite Loft could do: destroy a card, summon the tuner, recover a trap.
    private bool canDestroy;
    private bool canSummonTuner;
    private bool canTakeTrap;

    // Until a card prompt uses them: the Mist is searching; the target of the Parish Book is pre-loaded.
    private bool isMistSearching;
    private bool isStriking;

    /// <summary>How many turns have begun since the Sexton's effect started; -1 if it does not last.</summary>
    private int sextonTurns = -1;
    private bool isSextonWorking;

    /// <summary>Random order of the cards to banish for a search, drawn once a duel: 0 puts spare copies first, 1 takes only them if there are three.</summary>
    private int banishOrder = -1;

    /// <summary>The cards that a monster of the hand may banish as its cost.</summary>
    private List<ClientCard> summonCosts = [];

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        if (banishOrder < 0) banishOrder = Program.Rand.Next(2);
        summoned = canOnlySummonXyz = summonedOutrider = summonedWolfhound = inLinkCombo = canDestroy = canSummonTuner = canTakeTrap = false;
        usedOutrider = usedWolfhound = usedBoyInHand = usedBoyOnField = usedGatepost =
            false;
        usedEelWife = usedThicket = playedMist = usedMuster = usedMusterWhenBanished = false;
        if (sextonTurns >= 0 && ++sextonTurns >= 2) (sextonTurns, isSextonWorking) = (-1, false);
        base.OnNewTurn();
    }

    public override bool OnSelectYesNo(int desc)
    {
        isMistSearching |= desc == AIUtil.GetStringId(MistOverTheMarches, 0);
        return base.OnSelectYesNo(desc);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        cardId is CraterToken or ReedPipeOnAKiteString ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);

    public override int OnSelectOption(IList<int> options)
    {
        if (options.Count == 2 && options[1] == AIUtil.GetStringId(VeilthornGapInTheHedge, 0)) return 1;
        if (options.Count == 2 && options.Contains(AIUtil.GetStringId(VeilthornEelWife, 1))) return WouldBeBanished() || Enemy.Deck.Count <= 3 ? 1 : 0;
        if (options.IndexOf(AIUtil.GetStringId(KiteLoftOnTheWing, 3)) is >= 0 and var summon)
            return canSummonTuner ? summon : canDestroy ? 0 : options.Count - 1;
        return base.OnSelectOption(options);
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        int[] preferred = cardId == ThistleGoneToSeed ? [5, 6] : cardId == 0 && player == 1 ? [4, 3, 2, 1, 0] : [];
        var mask = SpellZones.MaskOf(preferred.Where(zone => (available & 1 << zone) != 0).Take(1));
        return mask != 0 ? mask : base.OnSelectPlace(cardId, player, location, available);
    }

    private bool IsInHand => Card.Location == CardLocation.Hand;
    private bool HasOpenGap => Bot.HasInSpellZone(VeilthornGapInTheHedge, notDisabled: true, faceUp: true);
    private bool HasGap => Bot.HasInHandOrInSpellZone(VeilthornGapInTheHedge);

    private static bool IsVeilthorn(ClientCard card) => card.HasSetcode(SetcodeVeilthorn);

    /// <summary>Returns the codes of a table of preferences whose rows apply.</summary>
    private static List<int> Applying(params (int Id, bool Applies)[] table) => [.. table.Where(row => row.Applies).Select(row => row.Id)];

    /// <summary>True if cards are banished instead of going to the graveyard.</summary>
    private bool WouldBeBanished() => isSextonWorking || Duel.Fields.Any(side => side.HasInMonstersZone(VeilthornReeve, notDisabled: true, faceUp: true));

    private List<ClientCard> GetEnemyOnFields() => [.. Enemy.GetMonsters(), .. Enemy.GetSpells()];

    /// <summary>True if the card is not in the hand and its main effect is still unused this turn.</summary>
    private bool IsWanted(int id) => !Bot.HasInHand(id) && !(id switch
    {
        VeilthornOutrider => usedOutrider,
        VeilthornWolfhound => usedWolfhound,
        VeilthornBoyOnStilts => usedBoyOnField,
        VeilthornEelWife => usedEelWife,
        VeilthornGatepost => usedGatepost,
        VeilthornMuster => usedMuster,
        _ => false,
    });

    private bool IsWantedFromDeck(int id) => IsWanted(id) && IsInDeck(id);

    private int SelectSpellZone(ClientCard card, bool avoid) => SpellZones.ChooseAny(Bot, card, avoid, card10045474NegatedColumns);

    /// <summary>Chooses a zone for a card of the hand. Always true.</summary>
    private bool Place()
    {
        if (IsInHand) AI.SelectPlace(SelectSpellZone(Card, true));
        return true;
    }
}
