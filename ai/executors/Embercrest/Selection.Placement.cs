using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Going first, zones, positions and the order of attacks.
public sealed partial class EmbercrestExecutor
{
    /// <summary>Goes first, except against decks that want to go second themselves.</summary>
    public override bool OnSelectHand() => seenDeckTypes.Count == 0 || !seenDeckTypes.IsSubsetOf([Setcode425, Setcode426]);

    /// <summary>Attacks with the Drummer first, then with the weakest monster.</summary>
    public override BattlePhaseAction? OnBattle(IList<ClientCard> attackers, IList<ClientCard> defenders)
    {
        if (defenders.Count == 0) return base.OnBattle(attackers, defenders);
        var drummer = attackers.FirstOrDefault(card => card.IsCode(DrummerWhoWakesTheValley) && !card.IsDisabled());
        var order = WeakestFirst(attackers).OrderBy(card => card != drummer).ToList();
        return Attacks.FirstInOrder(this, order, defenders) ?? base.OnBattle(attackers, defenders);
    }

    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders) =>
        Enemy.GetMonsters().Exists(card => card.GetDefensePower() <= StrongAttack) ? Find(attackers.Where(card => !card.IsDisabled()), TwoHandedBellows) : null;

    /// <summary>Chooses extra monster zones first, and the main monster zones in their columns last.</summary>
    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player != 0 || location != CardLocation.MonsterZone) return base.OnSelectPlace(cardId, player, location, available);
        return ZoneOrder.First(available, ZoneOrder.ExtraZonesFirst(Bot));
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        ShouldDefend(cardId) ? CardPosition.FaceUpDefence : base.OnSelectPosition(cardId, positions);

    private bool ShouldDefend(int cardId)
    {
        if (cardId == BadgerSleepingItOff && (Util.IsTurn1OrMain2() || !IsOwnTurn)) return true;
        if (NamedCard.Get(cardId) is not { } card) return false;
        if ((IsNoBattleAhead || !IsOwnTurn) && card.Defense >= card.Attack) return true;
        if (!IsOwnTurn && Util.IsOneEnemyBetterThanValue(card.Attack, true)) return true;
        var canDouble = Bot.HasInExtra(ReckonerOfTheNightWatch) && GetLevel4FinalCountOnField(true) > 1;
        return Util.IsAllEnemyBetterThanValue(Math.Max(Util.GetBestAttack(Bot), card.Attack) * (canDouble ? 2 : 1), true);
    }

    /// <summary>Flips face-down level 4 monsters. Turns the Badger to defense against floodgates or when there is no battle, and to attack otherwise.</summary>
    private bool MonsterRepos()
    {
        if (Card.IsFacedown() && Card.Level == 4) return true;
        if (EnemyBadgers.Count > 0 || !Card.IsCode(BadgerSleepingItOff)) return false;
        return Card.IsDefense() != (Util.IsTurn1OrMain2() || Enemy.GetMonsters().Exists(card => card.IsFloodgate() && !card.IsDisabled()));
    }

    private void SelectSpellZone(bool avoidAFingerOnTheLips) => AI.SelectPlace(SpellZones.Choose(Duel, Card, avoidAFingerOnTheLips, negatedColumns));

    /// <summary>Pre-loads the zone of a card that is played from the hand. Always returns true.</summary>
    private bool Play()
    {
        if (Card.Location != CardLocation.SpellZone) SelectSpellZone(true);
        return true;
    }

    protected override bool DefaultSetForCard53765052() => base.DefaultSetForCard53765052() && Play();

    /// <summary>Sets traps and quick-play spells after the battle, and other spells only if they must be set first.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        if (!IsResponse(Card))
        {
            if (!Card.IsSpell() || Bot.HasInSpellZone(Card.Id) || !SpellZones.MustSetSpellsFirst(Duel)) return false;
            SelectSpellZone(false);
            return true;
        }
        var worksFromHand = Card.IsCode(AFingerOnTheLips) && Bot.GetFieldCount() == 0 && Bot.Hand.Count < 7
            && !Bot.Hand.Exists(card => IsResponse(card) && !card.IsCode(AFingerOnTheLips));
        if (worksFromHand || (Card.IsCode(Rekindling) && !Fallen.Exists(card => IsEmbercrest(card) && (card.Level == 4 || card.IsCanRevive())))) return false;
        AI.SelectPlace(SpellZones.ChooseForSet(Duel, Card));
        return true;

        static bool IsResponse(ClientCard card) => card.IsTrap() || card.HasType(CardType.QuickPlay);
    }
}
