using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// Zones, discards and attacks, and the rows that summon, set and turn any card.
public sealed partial class SpindrelExecutor
{
    private const int LeftExtraZone = Zones.z5, RightExtraZone = Zones.z6;

    /// <summary>The code of a card that lets the bot set a trap from its deck.</summary>
    private const int Card23002292 = 23002292;

    /// <summary>The order in which cards are discarded from the hand; 0 is a card that the bot cannot see.</summary>
    private static readonly int[] DiscardOrder =
    [
        0, CardId.LetSleepingThingsLie, CardId.TheQuietBell, CardId.SpindrelShuttle, CardId.RuntOfTheLitter, CardId.WellOfForgetting,
        CardId.SpindrelDarning, CardId.HamletOffTheMap, CardId.ByOrderNoSpelling, _CardId.HighWindOnWashingDay, CardId.SpoilsportOnTheStile,
        CardId.SpindrelSnarl, CardId.TheLastWord, CardId.GritInBothEyes, CardId.WillOTheDitch, CardId.SpindrelUnpicker, CardId.MothAtTheWindow,
        CardId.AFingerOnTheLips, CardId.SpindrelMoneySpider, CardId.WrenBehindTheChimney, CardId.SpindrelDoorcurtain, CardId.SpindrelWeaver,
        CardId.SpindrelChangeling,
    ];

    private int SelectSpellZone(bool avoidAFingerOnTheLips = false) => SpellZones.Choose(Duel, Card, avoidAFingerOnTheLips, negatedColumns);

    private int SelectSetPlace() => SpellZones.ChooseAny(Bot, null, false, []);

    /// <summary>Pre-loads a zone outside the negated columns. Always true.</summary>
    private bool Place()
    {
        AI.SelectPlace(SelectSpellZone(true));
        return true;
    }

    protected override bool DefaultSetForCard53765052() => base.DefaultSetForCard53765052() && Place();

    public override int OnSelectPlace(int cardId, int player, CardLocation location, int available)
    {
        if (player != 0 || location != CardLocation.MonsterZone) return base.OnSelectPlace(cardId, player, location, available);
        int? zone = cardId switch
        {
            CardId.CinderlingOnTheCandleEnd => FirstZone(available, [5, 6]) ?? FirstZone(EmptyZones, [4, 3, 2, 1, 0]),
            CardId.SpindrelGreatWheel => FirstZone(available, ZonesUnderWheels) ?? ZoneForWheel(available) ?? FirstZone(available, [1, 3]),
            _ when IsSpindrel(cardId) => FirstZone(available, [.. ZonesUnderWheels, 1, 3]),
            _ => null,
        };
        return zone ?? base.OnSelectPlace(cardId, player, location, available);
    }

    private int EmptyZones => SpellZones.MaskOf(Enumerable.Range(0, 5).Where(zone => Bot.MonsterZone[zone] == null));

    private static int? FirstZone(int available, IEnumerable<int> zones) =>
        zones.Select(zone => (int?)(1 << zone)).FirstOrDefault(mask => (available & mask) != 0);

    /// <summary>Picks a zone that points at a Spindrel monster, else at an empty zone. A zone that is not on offer is ignored.</summary>
    private int? ZoneForWheel(int available)
    {
        var (leftIsOpen, rightIsOpen) = ((available & LeftExtraZone) != 0, (available & RightExtraZone) != 0);
        var (underLeft, underRight) = (Bot.MonsterZone[1], Bot.MonsterZone[3]);
        if (leftIsOpen && IsSpindrel(underLeft)) return LeftExtraZone;
        if (rightIsOpen && underRight != null) return IsSpindrel(underRight) ? RightExtraZone : LeftExtraZone;
        if (leftIsOpen) return underLeft == null ? LeftExtraZone : RightExtraZone;
        return rightIsOpen ? RightExtraZone : FirstZone(available, Enumerable.Range(0, 4).Where(zone => IsSpindrel(Bot.MonsterZone[zone + 1])));
    }

    public override CardPosition OnSelectPosition(int cardId, IList<CardPosition> positions) =>
        cardId is CardId.SpindrelMoneySpider or CardId.SpindrelUnpicker && Util.IsTurn1OrMain2() ? CardPosition.FaceUpDefence : 0;

    public override IList<ClientCard>? OnSelectCard(IList<ClientCard> cards, int min, int max, int hint, bool cancelable)
    {
        var source = Util.GetLastChainCard();
        if (max == 1 && cards is [{ Location: CardLocation.Deck }, ..] && source?.IsCode(Card23002292) == true && IsInDeck(CardId.LetSleepingThingsLie)
            && cards.FirstOrDefault(card => card.IsCode(CardId.LetSleepingThingsLie)) is { } trap)
        {
            AI.SelectPlace(SelectSetPlace());
            return [trap];
        }
        var isFromHand = cards.Count > 0 && cards[0].Location == CardLocation.Hand && cards[^1].Location == CardLocation.Hand;
        if (!isFromHand || hint is not (HintMsg.ToGrave or HintMsg.Discard) || min != max) return base.OnSelectCard(cards, min, max, hint, cancelable);
        return Duel.LastChainPlayer == 0 && source?.IsCode(CardId.RuntOfTheLitter) == true ? null : SelectDiscards(cards, max);
    }

    /// <summary>Picks unknown cards and second copies first; null if there are not enough.</summary>
    private static List<ClientCard>? SelectDiscards(IList<ClientCard> cards, int count)
    {
        var spare = cards.Where(card => card.Id == 0 || card != cards.First(first => first.Id == card.Id));
        var chosen = spare.Union(DiscardOrder.SelectMany(id => cards.Where(card => card.IsCode(id)))).Take(count).ToList();
        return chosen.Count == count ? chosen : null;
    }

    /// <summary>Lets a Money Spider attack before the others, but last if the opponent has no monsters.</summary>
    public override ClientCard? OnSelectAttacker(IList<ClientCard> attackers, IList<ClientCard> defenders)
    {
        var spiders = attackers.Where(card => card.IsCode(CardId.SpindrelMoneySpider) && !card.IsDisabled()).ToList();
        var first = attackers.FirstOrDefault(card => IsWorkingScytheTail(card) || (spiders.Contains(card) && Enemy.GetMonsterCount() > 0));
        if (first != null) return first;
        foreach (var spider in spiders)
        {
            attackers.Remove(spider);
            attackers.Add(spider);
        }
        return null;
    }

    public override BattlePhaseAction? OnSelectAttackTarget(ClientCard attacker, IList<ClientCard> defenders)
    {
        if (IsFairSharesPlanned() && Enemy.GetMonsters().Where(card => card.IsAttack()).MinBy(card => card.Attack) is { } weakest)
            return AI.Attack(attacker, weakest);
        if (defenders.FirstOrDefault(card => ShouldAttack(attacker, card)) is { } defender) return AI.Attack(attacker, defender);
        return attacker.CanDirectAttack && !(Enemy.GetMonsterCount() > 0 && attacker.IsDisabled()) ? AI.Attack(attacker, null) : null;
    }

    private static bool IsWorkingScytheTail(ClientCard card) => card.IsCode(CardId.ScytheTailOfTheLongMeadow) && !card.IsDisabled();

    protected override bool ShouldAttack(ClientCard attacker, ClientCard defender)
    {
        attacker.RealPower = attacker.Attack;
        defender.RealPower = defender.GetDefensePower();
        if (IsWorkingScytheTail(attacker)) return true;
        if (!OnPreBattleBetween(attacker, defender)) return false;
        if (attacker.RealPower != defender.RealPower) return attacker.RealPower > defender.RealPower;
        return Bot.GetMonsterCount() >= Enemy.GetMonsterCount() && attacker.IsLastAttacker && defender.IsAttack();
    }

    /// <summary>Turns a monster to attack for the Fair Shares plan.</summary>
    private bool MonsterReposForFairShares() => IsFairSharesPlanned() && !Card.IsAttack();

    /// <summary>Attacks beside a Money Spider, flips up a card to pay for the Snarl, and otherwise defends against stronger enemies.</summary>
    private bool MonsterRepos()
    {
        if (Card.Attack == 0) return Card.IsAttack();
        if (Card.IsCode(CardId.SpindrelMoneySpider) || Bot.HasInMonstersZone(CardId.SpindrelMoneySpider)) return Card.IsDefense();
        if (Card.IsFacedown() && IsSpindrel(Card) && Bot.HasInHandOrInSpellZone(CardId.SpindrelSnarl)) return true;
        return Util.IsAllEnemyBetter(true) ? Card.IsAttack() : Card.IsDefense();
    }

    /// <summary>Summons any monster whose attack wins the duel.</summary>
    private bool MonsterSummon() => Bot.GetMonsterCount() == 0 && IsLethal(Card.Attack);

    private bool IsLethal(int attack) => Enemy.GetMonsterCount() == 0 && attack >= Enemy.LifePoints;

    /// <summary>Sets a blocker if the next attack would leave fewer than 1700 life points.</summary>
    private bool MonsterSet()
    {
        if ((!EnemyIsStronger && Bot.GetMonsterCount() > 0) || Card.Level > 4) return false;
        var unblocked = Enemy.GetMonsters().Where(card => card.IsAttack()).OrderBy(card => card.Attack).Skip(Bot.GetMonsterCount());
        if (Bot.LifePoints - CardQueries.TotalAttack(unblocked) >= 1700) return false;
        return SummonIn(CardPosition.FaceDownDefence);
    }

    /// <summary>Sets traps after the battle, and normal spells only if they must be set before they are activated.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead || StaysInHand()) return false;
        if (Card.HasType(CardType.Trap | CardType.QuickPlay))
        {
            AI.SelectPlace(SpellZones.ChooseForSet(Duel, Card));
            return true;
        }
        if (!Card.IsSpell() || !SpellZones.MustSetSpellsFirst(Duel)) return false;
        AI.SelectPlace(SelectSpellZone());
        return true;
    }

    private bool StaysInHand() => Card.Id switch
    {
        CardId.FairSharesAtClosingTime =>
            Bot.HasInSpellZone(Card.Id) || !Bot.HasInHandOrInSpellZone([CardId.SpindrelShuttle, CardId.SpindrelSnarl, CardId.ByOrderNoSpelling]),
        CardId.TheQuietBell => !CanActivateTrap(Card.Id),
        CardId.SpindrelShuttle => Bot.HasInSpellZone(Card.Id),
        CardId.SpindrelDarning => Bot.HasInHandOrInSpellZone(CardId.SpindrelShuttle) && !Bot.GetGraveyardMonsters().Exists(IsSpindrel),
        CardId.RuntOfTheLitter => !IsInDeck(CardId.SpindrelMoneySpider),
        _ => false,
    };
}
