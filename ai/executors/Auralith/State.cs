using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.AuralithExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, and the questions about its own board that many conditions share.
public sealed partial class AuralithExecutor
{
    private const int PlaceScaleDescription = SystemText.ActivatePendulum;
    private const int AuralithSet = 0xC4, QuellithSet = 0x9E, LedgerwickSet = 0xAF, SmallPrintSet = 0xAE, RosinwoodSet = 0x12A;

    private enum CustomMessage { Happy, Angry, Surprise }

    private static readonly int[] EnemyHandTraps = [14558127, 59438930, 94145021, LampBoy, 73642296, 97268402];

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [PitchStone, AuralithRing, Evensong, PageTurner, QuellithFalls, LampBoy, CallForTheBand, BarrowOfTheLongDragons, MothAtTheWindow]),
        (2, [QuellithSpring, AuntInTheFrontRow, StruckFromTheParishBook]),
        (1, [FirstFiddle, BogDragon, MilkChurnRocket, OfficeBoy, DovecoteHomer, BailiffsCat, WhistleHoleWyrm, Descant, AllTheDovesAtOnce, RosinwoodHound,
            DovecoteSquab, Discord, SmallPrint, SleepingPartner, DovecoteTumbler, Echo, UnderQuellithIce, Icicle, Dragonet, KiteFlyersSpool,
            AskTheWayToTheFair, Latecomer, WhatThePeatKeeps, Bobbin, Precentor, BarsRest, Drone]));

    // Cleared each turn.
    private bool summoned, summonedKiteLoft, pendulumSummoned, inDovecoteCombo, enemyUsedHandTrap;
    private bool usedDragonetInGrave, usedDragonetOnField, usedPitchStone, usedAuralithRing, usedEvensong;
    private bool usedMilkChurnRocket, usedQuellithFalls, usedBailiffsCat;
    private int pendulumCount, activationCount, summonCount;

    /// <summary>True if the effect was declined because there was no card to give up. A scale may then be placed to supply one.</summary>
    private bool homerLacksCost, stewardLacksCost;

    /// <summary>True if the next card prompt belongs to the pendulum summon.</summary>
    private bool isPendulumSummoning;

    /// <summary>True if the executor chose its own card to be destroyed, so that Evensong must not prevent it.</summary>
    private bool wantsDestruction;

    /// <summary>Which effects of the Kite Loft are worth their cost of one, two or three tributes.</summary>
    private bool canDestroy, canSummonTuner, canTakeTrap;

    private List<ClientCard> usherMaterials = [];
    private bool isDuelStart = true;

    private List<ClientCard> FaceupSpells => Bot.GetSpells().FindAll(card => card.IsFaceup());
    private List<ClientCard> PendulumZoneCards => [.. new[] { Bot.SpellZone[0], Bot.SpellZone[4] }.OfType<ClientCard>()];
    private List<ClientCard> FaceupScales => PendulumZoneCards.FindAll(card => card.IsFaceup());
    private bool HoldsTuner => Bot.Hand.Any(card => card.IsTuner());
    private bool ControlsTuner => FaceupMonsters.Any(card => card.IsTuner());

    private bool CanPayForCat => Bot.Hand.Concat(FaceupMonsters).Concat(FaceupSpells)
        .Any(card => (card.HasSetcode(LedgerwickSet) || card.HasSetcode(SmallPrintSet)) && !card.IsCode(BailiffsCat));

    public override void OnNewTurn()
    {
        if (isDuelStart) AI.SendCustomChat((int)CustomMessage.Happy);
        isDuelStart = false;
        summoned = summonedKiteLoft = pendulumSummoned = inDovecoteCombo = enemyUsedHandTrap = homerLacksCost = stewardLacksCost = false;
        usedDragonetInGrave = usedDragonetOnField = usedPitchStone = usedAuralithRing = usedEvensong = false;
        usedMilkChurnRocket = usedQuellithFalls = usedBailiffsCat = false;
        pendulumCount = activationCount = summonCount = 0;
        base.OnNewTurn();
    }

    public override void OnChaining(int player, ClientCard card)
    {
        if (card == null) return;
        if (player == 1 && card.IsCode(EnemyHandTraps)) enemyUsedHandTrap = true;
        base.OnChaining(player, card);
    }

    /// <summary>Ends the first turn early, with a complaint in the chat, if it failed without the opponent's doing.</summary>
    private bool GoToEndPhase()
    {
        if (Duel.Turn != 1 || IsEnemyTurn || FaceupMonsters.Any(StaysOnField) || activationCount + summonCount > 4 || enemyUsedHandTrap) return false;
        AI.SendCustomChat((int)CustomMessage.Angry);
        return true;
    }

    /// <summary>Always activates, and forgets that the executor wanted its own card destroyed.</summary>
    private bool AlwaysActivate()
    {
        wantsDestruction = false;
        return true;
    }

    private bool CountActivation()
    {
        activationCount++;
        return AlwaysActivate();
    }

    /// <summary>Pre-loads the codes of the cards to select and counts the activation.</summary>
    private bool CountActivation(params int[] choice)
    {
        AI.SelectCard(choice);
        return CountActivation();
    }

    private bool CountActivation(List<ClientCard> choice)
    {
        AI.SelectCard(choice);
        return CountActivation();
    }

    private bool CountSummon()
    {
        summonCount++;
        return true;
    }

    private bool CountNormalSummon()
    {
        summoned = true;
        return CountSummon();
    }

    private bool HasScale(int id) => FaceupScales.Any(card => card.IsCode(id));

    private bool HasInHandOrAsScale(int id) => Bot.HasInHand(id) || HasScale(id);

    private bool HasFaceup(int id) => Bot.HasInMonstersZone(id, faceUp: true);

    /// <summary>True for monsters that are meant to stay on the field.</summary>
    private static bool StaysOnField(ClientCard card) =>
        (card.IsCode(RosinwoodHound, FirstFiddle) && !card.IsDisabled())
        || card.IsCode(TackleDragon, Lodger, Dogcart, DovecoteFlock, Crier) || card.LinkCount > 2;

    private bool IsExtraZoneCard(ClientCard card) => card == Bot.MonsterZone[5] || card == Bot.MonsterZone[6];

    private static bool IsPendulum(ClientCard card) => card.HasType(CardType.Pendulum);
}
