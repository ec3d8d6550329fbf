using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.IronroninExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The flags of the turn, shared questions about the board, and the prompt hooks.
public sealed partial class IronroninExecutor
{
    private const int IronroninSet = 0x9A, NoCard = -1;

    private static readonly int[] FinalBoard = [GreatRange, DameOfTheGorseHunt, TackleDragon, NightRange, ScrapDray, Courier];
    private static readonly int[] Tuners = [LampBoy, Kettle, EggTimer];

    private static readonly int[] CostOrder =
    [
        SleepingPartner, LampBoy, OldBoiler, MournerAtTheGate, ShyListener, WillOTheDitch, WrenBehindTheChimney, SpareLegs, Oven, CoalScuttle,
        WaspInTheJam, MothAtTheWindow,
    ];

    private bool summoned, pendulumSummoned, isPendulumSummoning, needMangle, triedTinker, summonedSpark;
    private bool usedEggTimer, usedKettle, usedCoalScuttle, usedOven, usedSpareLegs, usedBellows;
    private bool usedOldBoiler, usedTinker, usedNightRange, usedRummager, usedMothAtTheWindow;
    private bool usedLodger, usedWaspInTheJam;

    /// <summary>True if the Egg Timer was summoned as material and should raise its own level.</summary>
    private bool timerRaisesLevel;

    /// <summary>False while a second Tinker is needed.</summary>
    private bool hasEnoughTinkers = true;

    /// <summary>True if Bad Dream of Hooves is about to remove a card, so that the Night Range should wait.</summary>
    private bool badDreamIsRemoving;

    private List<ClientCard> EnemyField => [.. Enemy.GetMonsters(), .. Enemy.GetSpells()];
    private int PendulumCandidates => Bot.Hand.Count(card => IsIronronin(card) && card.Level is >= 2 and <= 7);
    private int CheapestHandCard => FirstOf(Bot.HasInHand, CostOrder);

    public override void OnNewTurn()
    {
        summoned = pendulumSummoned = isPendulumSummoning = needMangle = triedTinker = summonedSpark = badDreamIsRemoving = false;
        usedEggTimer = usedKettle = usedCoalScuttle = usedOven = usedSpareLegs = usedBellows = false;
        usedOldBoiler = usedTinker = usedNightRange = usedRummager = usedMothAtTheWindow = false;
        usedLodger = usedWaspInTheJam = timerRaisesLevel = false;
        hasEnoughTinkers = true;
        base.OnNewTurn();
    }

    /// <summary>Chooses a single Ironronin monster for the pendulum summon, of level 4 if there are two of these.</summary>
    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (AI.HaveSelectedCards()) return null;
        var isScale = Card != null && (Card == Bot.SpellZone[0] || Card == Bot.SpellZone[4]) && Card.HasType(CardType.Pendulum);
        if (!isPendulumSummoning && !(hint == HintMsg.SpSummon && isScale)) return base.OnSelectCard(cards, min, max, hint, cancelable);
        isPendulumSummoning = false;
        var members = cards.Where(IsIronronin).ToList();
        if (members.FindAll(card => card.Level == 4) is [var first, _, ..]) return [first];
        if (members.Count > 0) return [members[0]];
        return min > 0 ? base.OnSelectCard(cards, min, max, hint, cancelable) : [];
    }

    /// <summary>Spares the final board where no materials were chosen, or a chain has used up the choice.</summary>
    public override IList<ClientCard> OnSelectLinkMaterial(IList<ClientCard> cards, int min, int max) =>
        [.. cards.OrderBy(card => !IsSpare(card) && !card.IsCode(Courier)).Take(min)];

    /// <summary>Puts link monsters where their arrows point to a free zone.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player != 0 || location != CardLocation.MonsterZone) return base.OnSelectPlace(cardId, player, location, available);
        int[] zones = cardId switch
        {
            ScrapDray or Mangle => [Zones.z3],
            Rummager when SpareIn(4) != null => [Zones.z5],
            Tinker when SpareIn(2) != null => [Zones.z5],
            Rummager or Tinker when SpareIn(0) != null => [Zones.z6],
            Tinker => [Zones.z5, Zones.z6],
            Rummager or Spark or BadDream or Courier => [Zones.z6, Zones.z5],
            _ => [Zones.z1, Zones.z4, Zones.z2, Zones.z3, Zones.z0],
        };
        return zones.FirstOrDefault(zone => (zone & available) != 0);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        cardId is GreatRange or NightRange && NamedCard.Get(cardId) != null ? CardPosition.FaceUpDefence : 0;

    private static bool IsFinalCard(int cname) => FinalBoard.Contains(cname);

    private static bool IsTunerCode(int cname) => Tuners.Contains(cname);

    private static bool IsIronronin(ClientCard card) => card.HasSetcode(IronroninSet);

    private static bool IsSpare(ClientCard card) => !IsFinalCard(card.Id);

    private static bool CanTarget(ClientCard card) => !card.IsShouldNotBeTarget();

    private static int FirstOf(Func<int, bool> isThere, params int[] ids) => ids.FirstOrDefault(isThere, NoCard);

    /// <summary>The bot's monster in this zone, or null if it belongs to the final board.</summary>
    private ClientCard? SpareIn(int zone) => Bot.MonsterZone[zone] is { Controller: 0 } card && IsSpare(card) ? card : null;

    private bool Controls(int id) => Bot.HasInMonstersZone(id);

    private bool HasInHandOrOnField(int id) => Bot.HasInHandOrInSpellZone(id) || Controls(id);

    /// <summary>Pre-loads a card, unless it is <see cref="NoCard"/>. Always returns true.</summary>
    private bool Pick(int id)
    {
        if (id != NoCard) AI.SelectCard(id);
        return true;
    }
}
