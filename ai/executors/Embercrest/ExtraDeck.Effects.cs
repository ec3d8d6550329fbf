using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.CardLists;
using static Auton.Game.AI.Decks.EmbercrestExecutor.CardId;

namespace Auton.Game.AI.Decks;

// The effects of the extra deck monsters, and the choices among several effects.
public sealed partial class EmbercrestExecutor
{
    private const int ReplaceDestruction = SystemText.ReplaceDestruction;

    // Numbers of the options of Three Ways to Read Smoke and of the Reckoner.
    private const int OptionDraw = 0;
    private const int OptionTakeControl = 1;
    private const int OptionLookAtHand = 2;
    private const int OptionDoubleAttack = 2;

    /// <summary>Codes of the cards that target a monster to negate it.</summary>
    private static readonly int[] TargetingNegations = [.. KnownCards.TargetingNegations, MagistrateOfSmallHours];

    /// <summary>Uses the Magistrate early against a card that would negate the bot's monsters.</summary>
    private bool MagistrateOfSmallHoursEffectFirst() =>
        Negate(Enemy.GetMonsters().Concat(Enemy.GetSpells()).FirstOrDefault(card => IsWorking(card) && NegatesMonsters(card))) && Use(MagistrateNegates);

    private bool NegatesMonsters(ClientCard card) =>
        (card.IsCode(44665365, 48546368, 54178659) && card.IsMonster())
        || (card.IsCode(4280258) && card.Attack >= 800)
        || (card.IsCode(47297616) && card is { Attack: >= 500, Defense: >= 500 })
        || (card.IsCode(19652159) && card is { Attack: >= 1000, Defense: >= 1000 })
        || (card.IsCode(79600447) && Enemy.GetMonsters().Exists(other => other.IsFaceup() && other.IsCode(23288411) && other.Attack >= 1000));

    /// <summary>
    /// Negates the best target with the Magistrate. After the Lookout, even a used monster of the bot is targeted, since the extra chain link protects
    /// the search.
    /// </summary>
    private bool MagistrateOfSmallHoursEffect()
    {
        if (WouldBeNegated()) return false;
        var followsLookout = Util.GetLastChainCard() is { Controller: 0 } last && last.IsCode(Lookout);
        if (followsLookout && Negate(EnemyBadgers.Except(currentNegateCardList).FirstOrDefault())) return Use(MagistrateNegates);
        var targets = GetNormalEnemyTargetList(false, true).FindAll(IsWorking);
        currentNegateCardList.AddRange(targets.Take(1));
        return (ChooseAll(targets) || (followsLookout && Choose(Bot.GetMonsters().Find(HasNothingToLose)))) && Use(MagistrateNegates);
    }

    private bool HasNothingToLose(ClientCard card) =>
        IsWorking(card) && card.HasType(CardType.Effect) && !Duel.CurrentChain.Contains(card)
        && (card.IsCode(Kindler, TinderGirl) || (card.IsCode(AshRaker) && Used(AshRaker))
            || (IsXyz(card) && !card.HasXyzMaterial() && !card.IsCode(GreatBeacon, Warden, DrummerWhoWakesTheValley)));

    /// <summary>Always uses the Beacon's effects to attach a card and to survive. Destroys an enemy card, or the Beacon itself if it can return.</summary>
    private bool GreatBeaconEffect()
    {
        if (ActivateDescription == ReplaceDestruction) return beaconToDestroy != Card && Use(BeaconSurvives);
        if (WouldBeNegated()) return false;
        if (ActivateDescription != AIUtil.GetStringId(GreatBeacon, 1)) return Use(GreatBeacon);

        var isAimedAt = Util.GetLastChainCard() is { Controller: 1 } last && last.IsCode(TargetingNegations);
        var isSpent = Card.Overlays.Count == 1 && !Used(GreatBeacon) && GetProblematicEnemyCardList().Count == 0;
        if ((isAimedAt || isSpent || IsComing(FairSharesAtClosingTime) || IsComing(Card35480699)) && CanBeaconReturn())
        {
            beaconToDestroy = Card;
            return true;
        }
        return GetDestructibleCards(isAimedAt).Count > 0;
    }

    private bool IsComing(int id) =>
        Duel.CurrentChain.Exists(card => card.Controller == 1 && card.IsCode(id) && !card.IsDisabled()) && !DefaultCheckWhetherCardIdIsNegated(id);

    /// <summary>True if the Bellows or a set Rekindling would summon the Beacon again after it has destroyed itself.</summary>
    private bool CanBeaconReturn() =>
        (Card.Overlays.Contains(TwoHandedBellows) && !Used(BellowsRevive) && !DefaultCheckWhetherCardIdIsNegated(TwoHandedBellows)
            && !WouldBeBanished())
        || Bot.GetSpells().Exists(card => card.IsFacedown() && card.IsCode(Rekindling) && !Duel.ChainTargets.Contains(card))
        || (IsComing(FairSharesAtClosingTime) && Bot.GetMonsters().Exists(card => card.Overlays.Contains(TwoHandedBellows)));

    /// <summary>The Warden attaches a card when summoned. He searches if there are two materials that the Reckoner does not need.</summary>
    private bool WardenEffect()
    {
        if (WouldBeNegated()) return false;
        if (ActivateDescription != AIUtil.GetStringId(Warden, 1)) return Use(Warden);
        var donors = Bot.GetMonsters().Where(card => !card.IsCode(ReckonerOfTheNightWatch) || card.IsDisabled() || Used(ReckonerOfTheNightWatch));
        return CountMaterials(donors) >= 2 && Use(WardenSearches);
    }

    /// <summary>Always activates the Bellows. Even if negated, they detach a card that Rekindling can summon.</summary>
    private bool TwoHandedBellowsEffect()
    {
        if (Card.Location == CardLocation.MonsterZone) return WouldBeNegated() ? HoldsRekindling : Use(TwoHandedBellows);
        if (Card.Location != CardLocation.Grave || WouldBeNegated()) return false;
        var buried = Bot.Graveyard.FindAll(IsXyz);
        var material = Find(buried, MagistrateOfSmallHours) ?? buried.Find(card => !card.HasAttribute(LightAndDark)) ?? buried.FirstOrDefault();
        if (BellowsRevivalTarget(buried.FindAll(card => card.IsCanRevive())) is { } revived && material != null) AI.SelectCard([revived, material]);
        return Use(BellowsRevive);
    }

    private ClientCard? BellowsRevivalTarget(IList<ClientCard> targetList)
    {
        var (warden, beacon) = (Find(targetList, Warden), Find(targetList, GreatBeacon));
        if (Find(targetList, BadgerSleepingItOff) is { } badger && !DefaultCheckWhetherCardIdIsNegated(BadgerSleepingItOff)
            && (beacon == null || Used(GreatBeacon)) && (warden == null || Duel.Turn != 1)) return badger;
        if (Find(targetList, EelThatGuardsTheDrowned) is { } eel && !DefaultCheckWhetherCardIdIsNegated(EelThatGuardsTheDrowned)
            && !resolvedCards.Contains(EelThatGuardsTheDrowned) && IsEelUseful()) return eel;
        var isWardenIdle = warden == null || (Used(WardenSearches) && !Bot.HasInHandOrInSpellZone(ChainOfFires));
        return beacon ?? (isWardenIdle ? ShuffleList(targetList).FirstOrDefault() : warden);
    }

    /// <summary>Destroys floodgates and lasting cards at once with the Dust Devil, and set cards at the end of the opponent's turn.</summary>
    private bool DustDevilOnTheDroveEffect()
    {
        if (WouldBeNegated()) return false;
        var spells = Enemy.GetSpells().Except(currentDestroyCardList).ToList();
        var lasting = IsOwnTurn ? [] : spells.FindAll(card => card.IsFaceup() && card.HasType(ThreatRanking.Lasting));
        lasting.RemoveAll(card => card.IsCode(ThreatRanking.NotToDestroy));
        if (Remove(Enemy.SpellZone.GetFloodgate() ?? ShuffleList(lasting).FirstOrDefault())) return true;
        var hidden = spells.FindAll(card => card.IsFacedown());
        return (IsOwnTurn || IsEnemyEndPhase || DefaultOnBecomeTarget())
            && Remove(ShuffleList(hidden.Where(enemyPlaceThisTurn.Contains)).FirstOrDefault() ?? ShuffleList(hidden).FirstOrDefault());
    }

    /// <summary>Activates the Bailiff to destroy all other cards if the bot is behind.</summary>
    private bool HollowVigilBailiffEffect() => !WouldBeNegated() && DefaultCard46772449Effect();

    /// <summary>Uses the Eel to lock the graveyard on the opponent's turn. On the bot's turn it only detaches a monster for Rekindling.</summary>
    private bool EelThatGuardsTheDrownedEffect()
    {
        if (resolvedCards.Contains(EelThatGuardsTheDrowned)) return false;
        if (IsOwnTurn) return HoldsRekindling && Card.Overlays.Exists(id => id is AshRaker or TinderGirl or Lookout && !Bot.HasInHand(id) && !Used(id));
        return !WouldBeNegated() && (seenDeckTypes.Contains(Setcode119) || Enemy.GetFieldCount() > 0);
    }

    /// <summary>Activates the Reckoner to draw or to double an attack.</summary>
    private bool ReckonerOfTheNightWatchEffect() => !WouldBeNegated() && (CanReckonerDraw() || ReckonerDoubleTarget() != null) && Use(ReckonerOfTheNightWatch);

    private bool CanReckonerDraw() => !WaspInTheJamSolved && Bot.Deck.Count >= 2;

    /// <summary>The best attacker if doubling its attack wins a battle or the duel, else null.</summary>
    private ClientCard? ReckonerDoubleTarget()
    {
        if (Util.IsTurn1OrMain2() || Bot.GetMonsters().Where(CanStillAttack).MaxBy(card => card.Attack) is not { } best) return null;
        var foes = FaceupEnemies.Where(card => card.IsDisabled() || !card.IsMonsterInvincible());
        if (foes.MaxBy(card => card.GetDefensePower()) is { } foe)
        {
            var power = foe.GetDefensePower() - (foe.IsAttack() ? 1 : 0);
            if (best.Attack < power && power < 2 * best.Attack) return best;
        }
        if (resolvedCards.Contains(HollowVigilBailiff)) return null;
        var missing = Enemy.LifePoints - GetBotCurrentTotalAttack();
        return missing > 0 && best.Attack >= missing ? best : null;
    }

    /// <summary>Destroys the Powder Monkey and an enemy monster if the bot is behind, or to make room for the Lookout.</summary>
    private bool PowderMonkeyOfTheQuarryEffect()
    {
        if (IsAhead() && !Bot.HasInHand(Lookout)) return false;
        if ((GetProblematicEnemyMonster(true, CardType.Monster) ?? Enemy.GetMonsters().MaxBy(card => card.Attack)) is not { } target) return false;
        AI.SelectCard(Card);
        AI.SelectNextCard(target);
        currentDestroyCardList.Add(target);
        return true;
    }

    public override int OnSelectOption(IList<int> options)
    {
        if (Offers(ThreeWaysToReadSmoke)) return ChooseSmokeEffect(options);
        if (!Offers(ReckonerOfTheNightWatch)) return base.OnSelectOption(options);
        var doubling = options.IndexOf(AIUtil.GetStringId(ReckonerOfTheNightWatch, OptionDoubleAttack));
        if (doubling >= 0 && ReckonerDoubleTarget() != null) return doubling;
        return CanReckonerDraw() ? options.IndexOf(AIUtil.GetStringId(ReckonerOfTheNightWatch, OptionDraw)) : -1;

        bool Offers(int id) => Enumerable.Range(0, 3).Any(option => options.Contains(AIUtil.GetStringId(id, option)));
    }

    private int ChooseSmokeEffect(IList<int> options) =>
        WantedSmokeEffects().Select(option => options.IndexOf(AIUtil.GetStringId(ThreeWaysToReadSmoke, option))).FirstOrDefault(index => index >= 0, -1);

    private IEnumerable<int> WantedSmokeEffects()
    {
        if (EnemyHasFloodgate || EnemyBadgers.Count > 0) yield return OptionTakeControl;
        if (!WaspInTheJamSolved && !CanContinueSummoning()) yield return OptionDraw;
        if (Enemy.Hand.Count > 0) yield return OptionLookAtHand;
    }
}
