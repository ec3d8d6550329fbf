using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.MazegildExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Questions about the moment and about the bot's own cards.
public sealed partial class MazegildExecutor
{
    private const CardType WithoutLevel = CardType.Xyz | CardType.Link;

    private static readonly int[] HouseTraps = [MazegildInvitation, MazegildChangeOfRooms];
    private static readonly int[] TrapSetters = [MazegildWarmingPan, MazegildChandelier];
    private static readonly int[] Furniture = [MazegildWarmingPan, MazegildChandelier, MazegildDinnerBell];
    private static readonly int[] BoardWipes = [90448279, FairSharesAtClosingTime, _CardId.HollowVigilBailiff];

    private bool IsEndPhase => Duel.Phase > DuelPhase.Main2;
    private bool IsOwnTurnBeforeEnd => IsOwnTurn && !IsEndPhase;

    /// <summary>True at the last chance of the turn. The Butler only works in a main phase, so for him it comes earlier.</summary>
    private bool IsLate => IsEndPhase || (Card.IsCode(MazegildButler) && IsMainPhaseEnding);

    private bool HasNoMonster => Bot.GetMonsterCount() == 0;
    private bool EnemyHasNoMonster => Enemy.GetMonsterCount() == 0;
    private bool IsAttackedDirectly => Bot.UnderAttack && HasNoMonster;
    private bool IsLosingBattle => Bot.UnderAttack && (Bot.BattlingMonster?.GetDefensePower() ?? 0) <= (Enemy.BattlingMonster?.GetDefensePower() ?? 0);
    private bool HasRoomForSummon => summoningCodes.Count < GetEmptyMainMonsterZoneCount();

    private List<ClientCard> SetCards => Bot.GetSpells().FindAll(card => card.IsFacedown());
    private bool HasMazegildMonster => FaceupMonsters.Exists(IsMazegild);
    private bool HasFetterlessMonster => FaceupMonsters.Exists(IsFetterless);
    private bool HasLargeFiend => FaceupMonsters.Exists(card => IsFiend(card) && card.Level >= 8 && !card.HasType(WithoutLevel));
    private bool HasActiveDowager => HasActive(MazegildDowager);
    private bool CanGetDowager => HasActiveDowager || CanChangeOfRoomsSummon(MazegildDowager);
    private bool HasChangeOfRooms => Bot.HasInSpellZoneOrInGraveyard(MazegildChangeOfRooms);
    private bool HasUnusedChangeOfRooms => HasChangeOfRooms && !WasUsed(MazegildChangeOfRooms);
    private bool MaidWouldSearch => !WasUsed(MazegildMaid) && !WouldBeNegatedOnField(CardType.Monster);
    protected override bool IsNegated => WouldBeNegated(false, 0);

    private static bool IsFiend(ClientCard card) => card.HasRace(CardRace.Fiend);
    private static bool IsMazegild(ClientCard card) => card.HasSetcode(SetcodeMazegild);
    private static bool IsFetterless(ClientCard card) => card.HasSetcode(SetcodeFetterless);
    private static bool IsNormalTrap(ClientCard card) => card.Type == CardType.Trap;
    private static bool IsSmallMonster(ClientCard card) => card.IsMonster() && card.Level <= 4;
    private static bool IsLink2(ClientCard card) => card.HasType(CardType.Link) && card.LinkCount == 2;

    private static IEnumerable<List<ClientCard>> Pairs(List<ClientCard> cards) => CardContainer.GetCombinations(cards, 2).Select(pair => pair.ToList());

    private bool HasSet(int id) => SetCards.Exists(card => card.IsCode(id));
    private bool HasSetThisTurn(int id) => SetCards.Exists(card => card.IsCode(id) && setTrapThisTurn.Contains(card));
    private bool HasSetEarlier(int id) => SetCards.Exists(card => card.IsCode(id) && !setTrapThisTurn.Contains(card));
    private bool HasUsableSet(int id) => !WasUsed(id) && (canUseFreshTrap ? HasSet(id) : HasSetEarlier(id));
    private bool Lacks(int id) => !Bot.HasInHandOrInMonstersZoneOrInGraveyard(id);
    private bool IsReady(int id) => !WasUsed(id) && !CheckCard24224830(id);
    private bool WouldBeNegatedOnField(CardType type = 0) => WouldBeNegated(true, type);

    /// <summary>True if no monster of the hand that could be summoned instead has less printed attack than the current card.</summary>
    private bool IsWeakestInHand(Func<ClientCard, bool> competes) =>
        !Bot.Hand.Exists(card => IsSmallMonster(card) && competes(card) && card.Data?.Attack < (Card.Data?.Attack ?? 0));

    private int GetEmptyMainMonsterZoneCount() => Bot.MonsterZone.Take(5).Count(card => card == null);

    private bool CanChangeOfRoomsSummon(int cardId) => Bot.HasInHandOrInGraveyard(cardId) || IsInDeck(cardId);

    private bool WouldSpellBeNegated() => Negation.HitsSpellOrTrap(Duel, Card, negatedColumns);

    /// <summary>True if the current card's effect would be negated, or with <paramref name="toFieldCheck"/>, would be once the card is on the field.</summary>
    private bool WouldBeNegated(bool toFieldCheck, CardType type)
    {
        var mayBeSpellOrTrap = Card.IsSpell() || Card.IsTrap() || !type.HasFlag(CardType.Spell | CardType.Trap);
        if ((mayBeSpellOrTrap && WouldSpellBeNegated()) || CheckCard24224830(Card.Id)) return true;

        if (type.HasFlag(CardType.Monster) && !Card.IsMonster()) return Card.IsDisabled();
        if (!toFieldCheck && Card.Location != CardLocation.MonsterZone) return Card.IsDisabled();

        var fearsBadger = Card.IsDefense() || (toFieldCheck && !type.HasFlag(CardType.Link));
        if (fearsBadger && Enemy.MonsterZone.Concat(Bot.MonsterZone).Any(Negation.IsSleepingBadger)) return true;
        return Enemy.HasInSpellZone(BadLightForReading, notDisabled: true, faceUp: true) || Card.IsDisabled();
    }

    /// <summary>True if cards are banished instead of going to the graveyard.</summary>
    private bool WouldBeBanished() => sextonOnStrikeCount > 0 || CardQueries.IsGraveyardLocked(Duel);

    private bool IsAhead() => GetProblematicEnemyMonster(0) == null && !(IsEnemyTurn && HasNoMonster);

    /// <summary>True if the opponent draws for each special summon and the bot can afford to stop.</summary>
    private bool ShouldStopSummoning(bool isMazegild)
    {
        if (!IsAhead() || !enemyUsedMothAtTheWindow) return false;
        if (Duel.Turn != 1 && Duel.Phase < DuelPhase.Main2) return false;
        return !isMazegild || !canUseFreshTrap || HasMazegildMonster || (IsOwnTurn && !summoned) || setTrapThisTurn.Count == 0;
    }

    private bool CanAttackDirectly() => EnemyHasNoMonster && !WasUsed(NightPorterOfTheHalt) && Duel.Turn >= 2 && IsOwnTurn && Duel.Phase < DuelPhase.Main2;

    private int GetMaterialAttack(IEnumerable<ClientCard> materials) =>
        Util.IsTurn1OrMain2() ? 0 : materials.Where(card => card.IsAttack() || !summonThisTurn.Contains(card)).Sum(card => card.Attack);

    private int GetBotCurrentTotalAttack(List<ClientCard>? exceptList = null) => GetMaterialAttack(Bot.GetMonsters().Except(exceptList ?? []));

    /// <summary>True if the present attackers do not win, but would with a monster of this attack in place of the materials.</summary>
    private bool WouldFinish(int attack, List<ClientCard>? materials = null) =>
        GetBotCurrentTotalAttack() < Enemy.LifePoints && GetBotCurrentTotalAttack(materials) + attack >= Enemy.LifePoints;

    private int CompareUsableAttack(ClientCard cardA, ClientCard cardB)
    {
        var order = Usable(cardA).CompareTo(Usable(cardB));
        return order != 0 ? order : CardContainer.CompareCardLevel(cardA, cardB);

        int Usable(ClientCard card) => card.IsDefense() && summonThisTurn.Contains(card) ? 0 : card.Attack;
    }

    private List<ClientCard> WeakestFirst(IEnumerable<ClientCard> cards) => [.. cards.Order(Comparer<ClientCard>.Create(CompareUsableAttack))];

    private List<ClientCard> GetLinkMaterials(bool useAdvancedMonster, Func<ClientCard, bool> exceptRule) =>
        WeakestFirst(FaceupMonsters.Where(card => !exceptRule(card) && !IsWorthKeeping(card, useAdvancedMonster)));

    private List<ClientCard> FiendMaterials() => GetLinkMaterials(true, card => !IsFiend(card));

    private bool IsWorthKeeping(ClientCard card, bool useAdvancedMonster)
    {
        var isNew = summonThisTurn.Contains(card);
        if (card.IsCode(RatcatcherBelowStairs)) return isNew;
        if (card.IsCode(MazegildDowager)) return !card.IsDisabled() && HasChangeOfRooms;
        return card.IsCode(TheThirteenthGuest, MazegildHostess) && !useAdvancedMonster && (card.IsAttack() || !isNew);
    }

    /// <summary>Returns 1 if the Goat can still join as material: it needs a set card to destroy, and the Hound fetches it only once.</summary>
    private int GoatsToCome() => !WasUsed(FetterlessGoat) && SetCards.Count > 0 && (!WasUsed(FetterlessHound) || Bot.HasInHand(FetterlessGoat)) ? 1 : 0;

    /// <summary>True if one more Fiend would be enough for the Hound and a link monster after it.</summary>
    private bool LacksOneFiendForLinks(List<ClientCard> fiends)
    {
        var count = fiends.Count + GoatsToCome();
        return count == 2 || (count == 1 && fiends.ContainsCardWithId(FetterlessHound));
    }

    private bool HasLinkAfterHound => (!EnemyHasNoMonster && Bot.HasInExtra(FetterlessRam)) || Bot.HasInExtra(FetterlessBull);

    private ClientCard? LastInGrave(int id, bool properlySummoned = false) =>
        Bot.Graveyard.FindLast(card => card.IsCode(id) && (!properlySummoned || card.ProcCompleted != 0));

    private ClientCard? RevivableGuest() => announcedSummonTypes.Contains(AnnounceSynchro) ? null : LastInGrave(TheThirteenthGuest, true);

    private ClientCard? StrongestRevivableFiend() =>
        Bot.Graveyard.Where(card => card != Card && card.IsMonster() && IsFiend(card) && card.IsCanRevive()).MaxBy(card => card.Attack);
}
