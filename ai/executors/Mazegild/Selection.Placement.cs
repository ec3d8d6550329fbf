using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Zones, positions, the order of attacks, and what is set.
public sealed partial class MazegildExecutor
{
    private static readonly int[] WorthCopying =
        [MazegildInvitation, MazegildChangeOfRooms, AFingerOnTheLips, OneOfFiveDoors, EverybodyOut, _CardId.PeatTakesTheCareless, _CardId.ChalkCircle];

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player != 0 || location != CardLocation.MonsterZone) return base.OnSelectPlace(cardId, player, location, available);
        if (cardId == EyeInTheKnothole) return 0;
        var extraZone = cardId switch
        {
            FetterlessHound or FetterlessRam => ExtraZoneIf(6, 0, 2) ?? ExtraZoneIf(5, 2, 4),
            FetterlessBull or RatcatcherBelowStairs => ExtraZoneIf(6, 1) ?? ExtraZoneIf(5, 3),
            _ => null,
        };
        if (extraZone is { } mask) return mask;
        int[] order = [.. Shuffles.BySwaps<int>([0, 2, 4]), 1, 3, 5, 6];
        return SpellZones.MaskOf(order.Where(zone => (available & 1 << zone) != 0 && Bot.MonsterZone[zone] == null).Take(1));

        int? ExtraZoneIf(int zone, params int[] occupied) =>
            (available & 1 << zone) != 0 && occupied.All(other => Bot.MonsterZone[other] != null) ? 1 << zone : null;
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        Positions.PrefersDefense(Util, cardId) ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);

    public override bool OnSelectYesNo(int desc)
    {
        if (desc != SystemText.ReplaceDestruction) return base.OnSelectYesNo(desc);
        AI.SelectCard(FaceupMonsters.Where(IsFiend).OrderBy(card => card.Attack).ToList());
        return true;
    }

    public override bool OnSelectMonsterSummonOrSet(ClientCard card) =>
        card.Attack <= 0 || (!CanAttackDirectly() && (card.Attack <= 1000 || base.OnSelectMonsterSummonOrSet(card)));

    /// <summary>Attacks first with the weakest monster that can win a battle.</summary>
    public override BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders)
    {
        if (defenders.Count == 0) return base.OnBattle(attackers, defenders);
        var ordered = attackers.OrderBy(card => card.Attack).ToList();
        return Attacks.FirstInOrder(this, ordered, defenders) ?? base.OnBattle(attackers, defenders);
    }

    private void SelectSpellZone(ClientCard? card = null, bool avoidAFingerOnTheLips = false) =>
        AI.SelectPlace(SpellZones.Choose(Duel, card ?? Card, avoidAFingerOnTheLips, negatedColumns));

    private bool MonsterRepos() => Positions.ShouldTurn(Util, Card);

    /// <summary>Flips a monster face-up before Change of Rooms is activated.</summary>
    private bool MazegildReposFirst() => HasUnusedChangeOfRooms && Card.IsFacedown();

    /// <summary>Sets traps after the battle, and spells only while they cannot be played from the hand.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        if (Card.IsCode(MazegildChangeOfRooms) && Bot.HasInSpellZone(MazegildChangeOfRooms)) return false;
        if (Card.IsCode(SecondHandSnare) && !Bot.HasInSpellZone(SecondHandSnare) && !Enemy.HasInGraveyard(WorthCopying) && !Bot.HasInHand(FetterlessGoat))
            return false;
        if (Card.IsCode(FetterlessStampede) && !HasFetterlessMonster) return false;
        return SpellZones.Set(AI, Card);
    }

    /// <summary>Sets a card early: one that the Goat can destroy, or a trap that the Dinner Bell lets the bot use this turn.</summary>
    private bool SpellSetFirst()
    {
        if (Card.IsCode(CurtainsDrawnEarly, SecondHandSnare, MazegildInvitation) && Bot.HasInHand(FetterlessGoat) && !WasUsed(FetterlessGoat))
        {
            SelectSpellZone();
            return true;
        }
        if (!canUseFreshTrap || (HasMazegildMonster && Bot.HasInHand(MazegildDinnerBell) && !WasUsed(MazegildDinnerBell))) return false;
        var isUsable = HasMazegildMonster
            ? Card.IsCode(MazegildChangeOfRooms, MazegildInvitation, AFingerOnTheLips, OneOfFiveDoors)
            : Card.IsCode(HouseTraps) && !summoned && Bot.Hand.Exists(card => IsSmallMonster(card) && IsMazegild(card));
        if (isUsable) SelectSpellZone(Card, true);
        return isUsable;
    }
}
