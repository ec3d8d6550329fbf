using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.CloisteriaExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Questions about the board, and where cards go.
public sealed partial class CloisteriaExecutor
{
    private bool IsEndPhase => Duel.Phase == DuelPhase.End;
    private bool BotChainedLast => Duel.LastChainPlayer == 0;
    private bool EnemyChainedLast => Duel.LastChainPlayer == 1;
    protected override bool IsNegated => WouldBeNegated(true);
    private int XyzReadyCount => Bot.GetMonsters().Count(IsXyzMaterial);
    private int SistersInHand => Bot.Hand.Count(IsCloisteriaMonster);
    private bool HasLastOffices => Bot.HasInHandOrInSpellZone(CloisteriaLastOffices);

    /// <summary>True if the bot needs a field without stray monsters, for the Schoolmistress or Last Offices.</summary>
    private bool NeedsCleanField => Bot.HasInHand(CloisteriaSchoolmistress) || HasLastOffices;

    /// <summary>True if the opponent has prevented searches and the bot is ahead, so that it can wait.</summary>
    private bool WaitsOutWasp => enemyUsedWaspInTheJam && IsAhead();

    /// <summary>True if the card is about to be removed. False against Fair Shares, where using a card up only makes the bot lose another one.</summary>
    private bool IsAboutToBeRemoved => DefaultOnBecomeTarget() && !Util.ChainContainsCard(FairSharesAtClosingTime);

    private static bool IsCloisteria(ClientCard card) => card.HasSetcode(SetcodeCloisteria);
    private static bool IsCloisteriaMonster(ClientCard card) => card.IsMonster() && IsCloisteria(card);
    private static bool IsFaceupCloisteria(ClientCard card) => card.IsFaceup() && IsCloisteria(card);
    private static bool IsXyz(ClientCard card) => card.HasType(CardType.Xyz);
    private static bool IsRank4Cloisteria(ClientCard card) => IsXyz(card) && card.Rank == 4 && IsCloisteria(card);
    private static bool IsXyzMaterial(ClientCard card) => card.IsFaceup() && !card.HasType(CardType.Xyz | CardType.Link | CardType.Token) && card.Level == 4;
    private static int GetMentionedCard(int id) => MentionedCards.GetValueOrDefault(id);

    private static List<ClientCard> ShuffleCardList(IEnumerable<ClientCard> cards) => Shuffles.Fair(cards.ToList());
    private bool IsAhead() => GetProblematicEnemyMonster(false) == null && FaceupMonsters.Count > 0;

    /// <summary>True if the opponent draws for each special summon and the bot is ahead, so that it should summon less.</summary>
    private bool ShouldSummonLess() => enemyUsedMothAtTheWindow && IsAhead();

    private bool IsInDanger() =>
        IsBattlePhase && CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack() && !card.Attacked)) >= Bot.LifePoints;

    private bool CanUseSchoolmistress() =>
        !usedSchoolmistress && !CheckCard24224830(CloisteriaSchoolmistress) && IsInDeck(CloisteriaNovice)
        && Bot.GetMonsters().TrueForAll(card => card.IsFaceup() && IsXyz(card));

    private bool ShouldFetchSchoolmistress => CanUseSchoolmistress() && IsInDeck(CloisteriaSchoolmistress) && !Bot.HasInHand(CloisteriaSchoolmistress);

    private bool PortressIsReady => !usedPortress && !CheckCard24224830(CloisteriaPortress);
    private bool PortressWouldWork => PortressIsReady && IsInDeck(CloisteriaPortress) && SistersInHand > 0;
    private bool ShouldFetchPortress => PortressWouldWork && !Bot.HasInHand(CloisteriaPortress);

    private bool ShouldNegateLastLink() => Util.GetLastChainCard() is { Controller: 1 } last && !IsLeavingAeonward(last);

    private bool WouldSpellBeNegated() => Negation.HitsSpellOrTrap(Duel, Card, negatedColumns);

    private bool WouldBeNegated(bool disablecheck)
    {
        if (((Card.IsSpell() || Card.IsTrap()) && WouldSpellBeNegated()) || CheckCard24224830(Card.Id)) return true;
        var isDefending = Card.IsMonster() && Card.Location == CardLocation.MonsterZone && Card.IsDefense();
        return (isDefending && Enemy.MonsterZone.Concat(Bot.MonsterZone).Any(Negation.IsSleepingBadger)) || (disablecheck && Card.IsDisabled());
    }

    private List<ClientCard> GetDangerousCardsInEnemyGrave(bool onlyMonster) =>
        Enemy.Graveyard.FindAll(card => card.HasSetcode(SetcodeDirgewright) && (!onlyMonster || card.IsMonster()));

    private ClientCard? GetProblematicEnemyMonster(bool canBeTarget)
    {
        var monsters = StrongestFirst(Enemy.GetMonsters());
        return monsters.GetFloodgate(canBeTarget) ?? monsters.GetDangerousMonster(canBeTarget) ?? monsters.GetInvincibleMonster(canBeTarget)
            ?? monsters.Find(card => card.IsAttack() && card.GetDefensePower() >= Util.GetBestAttack(Bot) && CardQueries.CanBeTargeted(card, canBeTarget, 0));
    }

    private ClientCard? GetProblematicEnemyCard(bool canBeTarget)
    {
        var monsters = StrongestFirst(Enemy.GetMonsters().Except(chosenForRemoval));
        var spells = ShuffleCardList(Enemy.GetSpells().Except(chosenForRemoval).Where(card => card.IsFaceup()));
        return monsters.GetFloodgate(canBeTarget) ?? spells.GetFloodgate(canBeTarget)
            ?? (IsOwnTurn || IsBattlePhase ? monsters.GetDangerousMonster(canBeTarget) : null)
            ?? monsters.GetInvincibleMonster(canBeTarget)
            ?? monsters.Find(card => CardQueries.IsBoss(card) && CardQueries.CanBeTargeted(card, canBeTarget, CardType.Monster))
            ?? spells.Find(card => card.HasType(CardType.Equip | CardType.Pendulum | CardType.Field | CardType.Continuous));
    }

    private ClientCard? GetBestEnemyMonster(bool canBeTarget) =>
        GetProblematicEnemyMonster(canBeTarget) ?? Enemy.MonsterZone.GetHighestAttackMonster(canBeTarget)
        ?? ShuffleCardList(Enemy.GetMonsters()).FirstOrDefault();

    private ClientCard? GetBestEnemySpell(bool canBeTarget)
    {
        var spells = ShuffleCardList(Enemy.GetSpells().Where(card => !(card.IsFaceup() && card.IsCode(FairSharesAtClosingTime))));
        return spells.GetFloodgate(canBeTarget)
            ?? spells.Find(card => card.IsFaceup() && card.HasType(CardType.Continuous | CardType.Field | CardType.Pendulum))
            ?? spells.FirstOrDefault();
    }

    private ClientCard? GetBestEnemyCard(bool canBeTarget, bool checkGrave)
    {
        var onField = GetBestEnemyMonster(canBeTarget) ?? GetBestEnemySpell(canBeTarget);
        return onField != null || !checkGrave ? onField : StrongestInEnemyGrave ?? ShuffleCardList(Enemy.Graveyard).FirstOrDefault();
    }

    private ClientCard? StrongestInEnemyGrave => Enemy.GetGraveyardMonsters().MaxBy(card => card.Attack);

    /// <summary>The opponent's own cards that their last effect targets, in random order. Banishing one of them makes that effect fail.</summary>
    private List<ClientCard> CardsEnemyCountsOn(bool withGrave)
    {
        var places = CardLocation.MonsterZone | CardLocation.SpellZone | CardLocation.FieldZone | (withGrave ? CardLocation.Grave : 0);
        return EnemyChainedLast ? ShuffleCardList(Duel.LastChainTargets.Where(card => card.Controller == 1 && (card.Location & places) != 0)) : [];
    }

    private void SelectSpellZone() => AI.SelectPlace(SpellZones.Choose(Duel, Card, true, negatedColumns));

    /// <summary>Pre-loads a zone if the card is not on the field yet. Always returns true.</summary>
    private bool Place()
    {
        if (Card.Location != CardLocation.SpellZone) SelectSpellZone();
        return true;
    }

    /// <summary>Pre-loads Xyz materials: first monsters that are not Cloisterias, and sisters that have used their transformation.</summary>
    private void SelectXyzMaterial(int num, bool needCloisteria)
    {
        var pool = WeakestFirst(Bot.GetMonsters().Where(IsXyzMaterial));
        List<ClientCard> required = [.. pool.Where(IsCloisteria).Take(needCloisteria ? 1 : 0)];
        if (pool.Count < num || (needCloisteria && required.Count == 0)) return;
        pool.RemoveAll(required.Contains);
        AI.SelectMaterials([.. required.Concat(pool.OrderBy(card => !IsOutsider(card) && !IsSpent(card))).Take(num)]);

        static bool IsOutsider(ClientCard card) => card.Data != null && !IsCloisteria(card);
        bool IsSpent(ClientCard card) => card.Id != CloisteriaSchoolmistress && transformedSisters.Contains(card.Id);
    }

    /// <summary>Detaches the first material. No card has the code 0, so the prompt falls back to its first card.</summary>
    private void SelectDetachMaterial() => AI.SelectCard(0);

    /// <summary>Sets traps and quick-play spells after the battle, but only one copy of each Cloisteria card.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        if (CloisteriaSpellsAndTraps.Contains(Card.Id) && Bot.HasInSpellZone(Card.Id)) return false;
        if (!Card.HasType(CardType.Trap | CardType.QuickPlay)) return false;
        AI.SelectPlace(SpellZones.ChooseForSet(Duel, Card));
        return true;
    }

    protected override bool DefaultSetForCard53765052() => base.DefaultSetForCard53765052() && Place();
}
