using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.ValornExecutor.CardId;

namespace Auton.Game.AI.Decks;

// What the executor remembers, its prompts, and the checks that its conditions share.
public sealed partial class ValornExecutor
{
    private static readonly int[] FallbackCosts =
    [
        HighWindOnWashingDay, KiteFlyersSpool, BoggartWhoLeavesANote, WrenBehindTheChimney, MothAtTheWindow, ShyListener, WeHaveOneOfThoseAtHome,
        StruckFromTheParishBook, ValornCallToTheRoad, ValornWellWisher, AFingerOnTheLips, TheQuietBell,
    ];

    private bool usedSpool;
    private bool usedRocket;
    private bool usedHandshake;

    /// <summary>True once the Dame has used her negation, until she returns to the extra deck in a standby phase.</summary>
    private bool usedDame;

    private ClientCard? strawManTarget;

    /// <summary>Counts single-card destroy prompts in a row: the Straw Man's second one is for the opponent's card.</summary>
    private int strawManPrompts;

    private bool HasToken => Bot.HasInMonstersZone(ValornWayfarerToken);

    /// <summary>True if the token and the Heron Rider are both on the field, so that the Rider can negate.</summary>
    private bool HasGuardedToken => HasToken && Bot.HasInMonstersZone(ValornHeronRider);

    public override bool OnSelectHand() => true;

    public override void OnNewTurn()
    {
        usedSpool = usedRocket = usedHandshake = false;
        strawManTarget = null;
        strawManPrompts = 0;
        base.OnNewTurn();
    }

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        if (hint != HintMsg.Destroy) strawManPrompts = 0;
        var choice = max != 1 ? null : hint switch
        {
            HintMsg.AddToHand => BestToAdd(cards),
            HintMsg.SpSummon => cards.FirstOrDefault(card => card.IsCode(StrawManBackNextYear)),
            HintMsg.Destroy => ++strawManPrompts < 2 ? null : ReplacementTarget(cards),
            _ => null,
        };
        if (choice != null) return [choice];

        // Enough material is chosen: the empty answer finishes the link summon.
        if (min == 0 && hint == HintMsg.LinkMaterial && cancelable) return [];
        return base.OnSelectCard(cards, min, max, hint, cancelable);
    }

    private ClientCard? BestToAdd(IList<ClientCard> cards) =>
        cards.FirstOrDefault(card => card.IsCode(PageWhoTagsAlong, SwiftFromTheFarSide))
        ?? cards.FirstOrDefault(card => card.IsCode(MothAtTheWindow, WrenBehindTheChimney, ShyListener) && !Bot.HasInHand(card.Id));

    /// <summary>Finds another card to destroy; null if the remembered target is still on offer.</summary>
    private ClientCard? ReplacementTarget(IList<ClientCard> cards) =>
        Offered(cards, strawManTarget) != null ? null : Offered(cards, Util.GetProblematicEnemyCard()) ?? Offered(cards, Util.GetBestEnemyCard());

    private static ClientCard? Offered(IList<ClientCard> cards, ClientCard? card) => card != null && cards.Contains(card) ? card : null;

    public override int OnSelectOption(IList<int> options) =>
        options.Count == 2 && options[0] == AIUtil.GetStringId(LionOnTheWeathervane, 1) ? 0 : base.OnSelectOption(options);

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (location != CardLocation.MonsterZone) return 0;
        if (cardId == HareInTheHearth || (cardId == ClerkWhoCountsTheChimes && Bot.GetMonsterCount() >= 3)) return available & Zones.ExtraMonsterZones;
        return available & ~Bot.GetLinkedZones() & (Zones.z0 | Zones.z1 | Zones.z3);
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        NamedCard.Get(cardId)?.Attack <= (Util.IsTurn1OrMain2() ? 2500 : 1000) ? CardPosition.FaceUpDefence : 0;

    /// <summary>The codes of the cards in the hand that the bot would rather pay with, best first.</summary>
    private List<int> GetHandCost()
    {
        var isFusionGone = !Bot.HasInExtra(StrawManBackNextYear);
        (int Id, bool IsSpare)[] table =
        [
            (ValornPony, HasToken),
            Doubled(HandshakeOverTheEmbers),
            Doubled(BoggartWhoLeavesANote),
            Doubled(ValornCallToTheRoad),
            Doubled(ValornWellWisher),
            (LassWhoBringsTheMatch, isFusionGone || Bot.HasInGraveyardOrInBanished(LadWhoBringsTheStraw)),
            (LadWhoBringsTheStraw, isFusionGone || Bot.HasInGraveyardOrInBanished(LassWhoBringsTheMatch)),
            Doubled(WrenBehindTheChimney),
            Doubled(WeHaveOneOfThoseAtHome),
        ];
        List<int> costs = [.. table.Where(row => row.IsSpare).Select(row => row.Id)];
        return Bot.HasInHand(costs) ? costs : [.. costs, .. FallbackCosts];

        (int, bool) Doubled(int id) => (id, Bot.Hand.Count(card => card.IsCode(id)) >= 2);
    }

    /// <summary>True if one more monster would complete the material for the Go-Between, and with it the fusion.</summary>
    private bool LacksLinkMaterial()
    {
        if (Bot.HasInMonstersZone(BindweedGoBetween, notDisabled: true) || CannotFuseStrawMan()) return false;
        var monsters = Bot.GetMonsters();
        if (monsters.Exists(card => card.Level > 7)) return false;
        return monsters.Count == 0 ? Bot.Hand.Exists(card => card.Level <= 4) : monsters.Count < 2;
    }

    /// <summary>Summons a monster if exactly one other is there as material for the Go-Between.</summary>
    private bool SummonForMaterial() =>
        !Bot.HasInMonstersZone(BindweedGoBetween, notDisabled: true) && Bot.HasInExtra(BindweedGoBetween)
        && Bot.GetMonsters().Count(card => (card.HasType(CardType.Effect) || card.IsTuner()) && card.Level <= 7) == 1;

    /// <summary>True if the Go-Between cannot fuse the Straw Man, or need not.</summary>
    private bool CannotFuseStrawMan()
    {
        return !(Bot.LifePoints > 2000 && Bot.GetRemainingCount(HandshakeOverTheEmbers, 3) > 0 && !Bot.HasInHand(HandshakeOverTheEmbers)
            && Bot.HasInExtra(BindweedGoBetween) && Bot.HasInExtra(StrawManBackNextYear) && IsAtHand(LadWhoBringsTheStraw) && IsAtHand(LassWhoBringsTheMatch));

        bool IsAtHand(int id) => Bot.GetRemainingCount(id, 1) > 0 || Bot.HasInHand(id);
    }

    /// <summary>Always sets the card, outside the middle column.</summary>
    private bool TrapSet()
    {
        AI.SelectPlace(Zones.z0 | Zones.z1 | Zones.z3 | Zones.z4);
        return true;
    }

    /// <summary>Sets the rest of the hand so that the Lad can draw.</summary>
    private bool SpellSetForLad() => !usedHandshake && Bot.HasInGraveyard(LadWhoBringsTheStraw) && Bot.HasInGraveyard(LassWhoBringsTheMatch) && TrapSet();

    private bool MonsterRepos() => Card.IsFacedown() || DefaultMonsterRepos();
}
