using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CinderkinExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Lists, state and hooks.
public sealed partial class CinderkinExecutor
{
    private static readonly int[] ComboCards =
        [CinderkinHedgehog, CinderkinLurcher, CinderkinHen, CinderkinVixen, CinderkinSwift, CinderkinRoundTheGrate, CinderkinDoe, WhatThePeatKeepsReprint];

    private static readonly int[] CinderkinLinks = [CinderkinChimneyLion, CinderkinHearthdog, CinderkinKitten];
    private static readonly int[] CinderkinLurcherTargets = [CinderkinHearthdog, CinderkinColt, CinderkinChimneyLion];
    private static readonly int[] CinderkinHearthdogMaterials = [CinderkinKitten, CinderkinLurcher, CinderkinSwift, CinderkinVixen, CinderkinColt,
        CinderkinDoe];
    private static readonly int[] CinderkinSpellsAndTraps = [CinderkinHiss, CinderkinTantrum, CinderkinRoundTheGrate, CinderkinInglenook];

    private static readonly int[] ComboPieces =
        [CinderkinDoe, CinderkinHedgehog, CinderkinLurcher, CinderkinVixen, CinderkinRoundTheGrate, CinderkinSwift];

    // Kept for the whole duel.
    private readonly List<int> negatedColumns = [];
    private bool vixenDestroysSpell;
    private bool relinkedHearthdog;
    private int hearthdogZone;
    private bool summonedKitten;
    private bool isSwiftReady;

    // Renewed each turn.
    private List<int> comboCardsAtStart = [];
    private bool summonedDoe;
    private bool usedInglenook;
    private bool usedSwift;
    private bool usedColt;
    private bool usedHearthdog;
    private bool usedLurcher;
    private bool usedVixen;

    /// <summary>True if the hand had a combo card other than the Vixen and the Hedgehog when the turn began.</summary>
    private bool HasOtherComboCard => comboCardsAtStart.Exists(code => code is not (CinderkinVixen or CinderkinHedgehog));

    /// <summary>The index of the main monster zone below the first Hearthdog in an extra monster zone, or -1.</summary>
    private int ZoneBelowHearthdog => Bot.GetMonstersInExtraZone().Find(card => card.Id == CinderkinHearthdog)?.Sequence switch { 5 => 1, 6 => 3, _ => -1 };

    public override bool OnSelectHand() => true;

    /// <summary>True if the attacker should attack. Scythe-Tail attacks anything; the others attack only monsters that they beat.</summary>
    protected override bool ShouldAttack(ClientCard attacker, ClientCard defender) =>
        (attacker.IsCode(ScytheTailOfTheLongMeadow) && !attacker.IsDisabled())
        || (OnPreBattleBetween(attacker, defender) && attacker.RealPower > defender.RealPower);

    public override void OnChainEnd()
    {
        isSwiftReady = Bot.HasInGraveyard(CinderkinSwift) && (isSwiftReady || !usedSwift);
        base.OnChainEnd();
    }

    public override void OnNewTurn()
    {
        usedVixen = usedSwift = usedColt = usedHearthdog = false;
        usedLurcher = summonedDoe = usedInglenook = false;
        comboCardsAtStart = [.. Bot.Hand.Select(card => card.Id).Intersect(ComboCards)];
        base.OnNewTurn();
    }

    public override bool OnSelectYesNo(int desc)
    {
        if (desc == AIUtil.GetStringId(CinderkinInglenook, 0)) usedInglenook = true;
        return desc != AIUtil.GetStringId(CinderkinVixen, 3) || vixenDestroysSpell;
    }

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        var hasTwoDogs = Bot.GetMonstersInExtraZone().GetCardCount(CinderkinHearthdog) >= 2;
        return player == 0 && location == CardLocation.MonsterZone && hasTwoDogs ? 1 << ZoneBelowHearthdog & available : 0;
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        Util.IsTurn1OrMain2() && cardId is CinderkinDoe or CinderkinHedgehog or CinderkinVixen ? CardPosition.FaceUpDefence : 0;

    private int SelectSpellZone(ClientCard? card = null, bool avoidAFingerOnTheLips = false) =>
        SpellZones.ChooseAny(Bot, card, avoidAFingerOnTheLips, negatedColumns);

    /// <summary>The mask of a random free extra monster zone, or 0.</summary>
    private int SelectSetPlace() => SpellZones.MaskOf(Shuffles.Fair<int>([5, 6]).Where(zone => Bot.MonsterZone[zone] == null).Take(1));

    /// <summary>True if the Swift can be sent to the graveyard and would find a spell or trap there.</summary>
    private bool CanBurySwift(bool FromDeck) =>
        ((FromDeck && Bot.Deck.ContainsCardWithId(CinderkinSwift)) || Bot.HasInHand(CinderkinSwift)) && Bot.HasInGraveyard(CinderkinSpellsAndTraps);

    private bool IsInPlay(int code) => Bot.HasInHandOrInMonstersZoneOrInGraveyard(code);
}
