using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

// Questions that many conditions ask, and the choice of enemy cards to remove.
public sealed partial class SpindrelExecutor
{
    private const int SpindrelSet = 0x103;

    protected override DeckCounts DeckCountTable { get; } = new(
        (3, [CardId.SpindrelWeaver, CardId.SpindrelMoneySpider]),
        (2, [CardId.SpindrelChangeling, CardId.SpindrelUnpicker, CardId.SpindrelDarning, CardId.SpindrelSnarl]),
        (1, [CardId.SpindrelDoorcurtain, CardId.LetSleepingThingsLie]));

    private static readonly int[] SpindrelMonsters =
        [CardId.SpindrelWeaver, CardId.SpindrelChangeling, CardId.SpindrelMoneySpider, CardId.SpindrelUnpicker, CardId.SpindrelDoorcurtain];

    /// <summary>The cards that the Shuttle may return to the deck; the hand and the field are searched in an order of their own.</summary>
    private static readonly int[] ShuttleCosts = [.. SpindrelMonsters, CardId.SpindrelDarning, CardId.SpindrelSnarl];

    /// <summary>Negating cards that a face-up Snarl makes harmless.</summary>
    private static readonly int[] CountersStoppedBySnarl = [.. KnownCards.SimpleNegations, CardId.SpindrelSnarl];

    private bool IsEnemyEndPhase => Duel is { Player: 1, Phase: DuelPhase.End };

    /// <summary>True if the card is negated and no Snarl lets its effect through.</summary>
    private bool IsSilenced => Card.IsDisabled() && !IsSnarlWorking();

    private bool HasNotSpecialSummoned => !changelingCameFromHand && CanChangelingSummonFromDeck();

    /// <summary>True if any trap that the bot activates now will summon the Changeling.</summary>
    private bool ChangelingIsWaiting => HasNotSpecialSummoned && Bot.HasInHand(CardId.SpindrelChangeling);

    private bool EnemyIsStronger => Util.GetOneEnemyBetterThanMyBest() != null;

    private List<ClientCard> WeakestMonstersFirst => [.. Bot.GetMonsters().OrderBy(card => card.Attack)];

    private List<ClientCard> StrongestEnemiesFirst => [.. Enemy.GetMonsters().OrderBy(card => card.Attack).Reverse()];

    private bool IsEnemyLastLink(int id) => Util.GetLastChainCard() is { Controller: 1 } last && last.IsCode(id);

    private static bool IsSpindrel(int id) =>
        id is CardId.SpindrelGreatWheel or CardId.SpindrelSnarl or CardId.SpindrelDarning || SpindrelMonsters.Contains(id);

    private static bool IsSpindrel(ClientCard? card) => card != null && card.HasSetcode(SpindrelSet);

    private static bool IsFaceupSpindrel(ClientCard? card) => IsSpindrel(card) && card!.IsFaceup();

    private bool IsAnySpindrelInDeck() => SpindrelMonsters.Any(IsInDeck);

    /// <summary>True if the bot plans to lose its last monster in battle, so that Fair Shares can be activated from the hand.</summary>
    private bool IsFairSharesPlanned() =>
        Bot.HasInHand(CardId.FairSharesAtClosingTime) && Bot.GetSpellCount() == 0 && Duel.Phase < DuelPhase.Main2
        && Enemy.GetFieldCount() > 2 && Bot.HasInMonstersZone(CardId.CuckooInTheVestry);

    private int GetSequence(ClientCard card) => Card.Location == CardLocation.MonsterZone ? Array.IndexOf(Bot.MonsterZone, card) : -1;

    private bool CanActivateTrap(int id) =>
        id is not (CardId.LetSleepingThingsLie or CardId.FairSharesAtClosingTime) && (id != CardId.TheQuietBell || Bot.LifePoints > 1500);

    private bool CanChangelingBeSummoned() =>
        Bot.GetSpells().Where(card => card.IsFacedown()).Concat(Bot.Hand).Any(card => card.IsTrap() && CanActivateTrap(card.Id));

    private bool CanChangelingSummonFromDeck() => !changelingSummonedFromDeck && !summonedOther;

    /// <summary>Returns the zone that a Great Wheel in this zone points to, or -1.</summary>
    private static int GetZoneUnderWheel(int zone) => zone switch { >= 0 and <= 3 => zone + 1, 5 => 1, 6 => 3, _ => -1 };

    private IEnumerable<int> WheelZones => Enumerable.Range(0, Bot.MonsterZone.Length).Where(zone => IsWheel(Bot.MonsterZone[zone]));

    private IEnumerable<int> ZonesUnderWheels => WheelZones.Select(GetZoneUnderWheel).Where(zone => zone >= 0);

    private static bool IsWheel(ClientCard? card) => card?.IsCode(CardId.SpindrelGreatWheel) == true;

    private ClientCard? PartnerOfWheelIn(int zone) => Bot.MonsterZone.ElementAtOrDefault(GetZoneUnderWheel(zone));

    private bool IsUnderWheel(int zone) => ZonesUnderWheels.Contains(zone);

    /// <summary>True if there is no Wheel, or if a summoned monster could stand where one points.</summary>
    private bool SummonSuitsWheels => !WheelZones.Any() || ZonesUnderWheels.Any(zone => Bot.MonsterZone[zone] == null);

    private bool IsSnarlWorking() =>
        Bot.GetSpells().Exists(card => card.IsCode(CardId.SpindrelSnarl) && card.IsFaceup() && !card.IsDisabled() && !Duel.CurrentChain.Contains(card));

    private bool IsSpindrelBeingNegated =>
        Duel.CurrentChain is [.., { Controller: 0, Location: CardLocation.SpellZone or CardLocation.MonsterZone } own, { Controller: 1 } answer]
        && IsSpindrel(own) && answer.IsCode(CountersStoppedBySnarl);

    private bool IsWorthAnswering() => !(IsSpindrelBeingNegated && IsSnarlWorking());

    private bool ShouldPlaySnarl() => IsSpindrelBeingNegated && !IsSnarlWorking();

    /// <summary>True if a spell or trap would resolve. Monsters that negate it do not count while the bot can answer them.</summary>
    private bool WouldResolve(bool isCounter = false, ClientCard? target = null)
    {
        target ??= Card;
        if (IsNegated) return false;
        if (target.Location is not (CardLocation.Hand or CardLocation.SpellZone)) return true;
        var canAnswer = isCounter || Bot.HasInHandOrHasInMonstersZone(CardId.WillOTheDitch) || Bot.HasInSpellZone(CardId.TheQuietBell);
        if (!canAnswer && Enemy.HasInMonstersZone(CardId.OldManOfTheMoss, notDisabled: true)) return false;
        return Negation.LetsThrough(Duel, target, canAnswer);
    }

    /// <summary>Finds a floodgate. <paramref name="isBounce"/> takes traps only, since a spell that returns to the hand is activated again at once.</summary>
    private ClientCard? FindFloodgate(bool isBounce) => Enemy.GetSpells().Find(card =>
        card.IsFloodgate() && card.IsFaceup() && !card.IsCode(CardId.NoWordsAfterCurfew, CardId.ByOrderNoSpelling)
        && (!isBounce || card.IsTrap()) && !card.IsShouldNotBeTarget());

    private ClientCard? FindProblematicCard(bool isBounce) =>
        Enemy.MonsterZone.GetFloodgate(canBeTarget: true)
        ?? FindFloodgate(isBounce)
        ?? (IsOwnTurn || IsBattlePhase ? Enemy.MonsterZone.GetDangerousMonster(canBeTarget: true) : null)
        ?? Enemy.MonsterZone.GetInvincibleMonster(canBeTarget: true)
        ?? StrongestEnemiesFirst.Find(card =>
            CardQueries.IsBoss(card) && !card.IsCode(CardId.AerolanceKindling, CardId.AerolanceDrizzle)
            && CardQueries.CanBeTargeted(card, true, CardType.Monster));

    private ClientCard? FindBestEnemyCard()
    {
        var monster = Util.GetProblematicEnemyMonster(0, true) ?? (EnemyIsStronger ? Enemy.MonsterZone.GetHighestAttackMonster(true) : null);
        if (monster != null) return monster;
        var spells = Shuffles.Fair(Enemy.GetSpells());
        return spells.Find(IsWorking) ?? spells.FirstOrDefault() ?? Shuffles.Fair(Enemy.GetMonsters()).FirstOrDefault();
    }

    private static bool IsWorking(ClientCard card) => card.IsFaceup() && !card.IsDisabled();

    /// <summary>True if a Money Spider can attack this turn.</summary>
    private bool CanMoneySpiderAttack()
    {
        if (IsEnemyTurn) return false;
        var canRevive = (Bot.HasInMonstersZone(CardId.SpindrelWeaver) && !weaverRevived) || (!summoned && Bot.HasInHand(CardId.SpindrelWeaver));
        return Bot.HasInMonstersZone(CardId.SpindrelMoneySpider) || (!summoned && Bot.HasInHand(CardId.SpindrelMoneySpider))
            || (canRevive && Bot.HasInGraveyard(CardId.SpindrelMoneySpider));
    }

    /// <summary>True if there is an enemy card that a Money Spider should be fetched against.</summary>
    private bool HasProblemToBounce() => (Util.GetProblematicEnemyCard(Util.GetBestBotMonster()?.Attack ?? 0, true) ?? FindProblematicCard(false)) != null;
}
