using ArcanSharp.KelWrapper.Enums;
using Corvane3;
using static Auton.Game.AI.Decks.HexworkExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells and traps.
public sealed partial class HexworkExecutor
{
    private const int ApplyNowDescription = 94;

    private static readonly int[] CounterCards = [LampBoyOnCall, StruckFromTheParishBook, WeHaveOneOfThoseAtHome];

    private bool IsPlayable => !IsInGrave && !WouldBeNegated();

    private bool IsMillInVain => Card.IsCode(DiggingTillSomethingMoves, MowingToMatchNextDoor) && WouldBeBanished();

    /// <summary>True if Storm with Two Mouths should be activated first, since it needs a field without face-up cards.</summary>
    private bool IsStormWaiting() =>
        Bot.HasInHandOrInSpellZone(StormWithTwoMouths) && Faceup([.. Bot.GetMonsters(), .. Bot.GetSpells()]).Count == 0 && StormWithTwoMouthsEffect();

    /// <summary>Sets traps and quick-play spells after the battle, unless they are useless or needed as discards.</summary>
    private bool SpellSet()
    {
        if (IsBattleAhead) return false;
        var isUseless = Card.Id switch
        {
            WeHaveOneOfThoseAtHome => Duel.Turn > 4,
            HexworkPrenticePiece or HexworkUnpicking => !Bot.GetMonsters().Exists(IsHexwork),
            HexworkRushOrder => true,
            HexworkStandingOrder => !Bot.Banished.Exists(IsHexwork) && !Bot.Graveyard.Exists(IsHexwork),
            _ => false,
        };
        if (isUseless || (Card.IsSpell() && SpellsReserved >= CountRecyclable() + SpellsInHand.Count)) return false;
        var isFast = Card.HasType(CardType.Trap | CardType.QuickPlay);
        if (!isFast && (Card.IsCode(BadPenny) || !SpellZones.MustSetSpellsFirst(Duel))) return false;
        AI.SelectPlace(isFast ? SpellZones.ChooseForSet(Duel, Card) : SpellZones.Choose(Duel, Card, false, []));
        return true;
    }

    /// <summary>Sets a spell if the opponent's pendulum card punishes a field without set cards.</summary>
    private bool SpellSetAgainstEmptyBackRow() =>
        Card.IsSpell() && Util.GetScales(1).Exists(card => card.IsCode(Card19619755)) && Bot.GetMonsterCount() > 0
        && Facedown(Bot.GetSpells()).Count == 0 && Place();

    /// <summary>Activates the spell if it is useful and at least two discards are left.</summary>
    private bool SpellEffectWithDiscardsLeft() => CountDiscardableSpells() >= 2 && SpellEffect();

    /// <summary>Activates the spell if it is useful. A ward needs a Spellcaster on the field or one that can be summoned.</summary>
    private bool SpellEffect()
    {
        if (WouldSpellBeNegated() || IsMillInVain) return false;
        var hasSpellcaster = Bot.GetMonsters().Exists(IsSpellcaster) || (!summoned && Bot.Hand.Exists(card => IsSpellcaster(card) && card.Level <= 4));
        return (hasSpellcaster || !Card.IsCode(SaltAlongTheSill, HorseshoeOverTheDoor)) && Place();
    }

    /// <summary>Activates the spell if the bot could respond to a negation or has a second copy, else at random.</summary>
    private bool SpellEffectWithAnswer()
    {
        if (WouldSpellBeNegated() || IsMillInVain) return false;
        return Bot.HasInHandOrInSpellZone(CounterCards) || Bot.Hand.GetCardCount(Card.Id) >= 2 ? Place() : Program.Rand.Next(2) == 1;
    }

    /// <summary>Returns a Hexwork spell from the graveyard.</summary>
    private bool RecycleEffect()
    {
        if (!IsInGrave || !IsHexworkSpell(Card)) return false;
        if (Card.HasType(CardType.Continuous)) SelectSpellZone(false);
        return Record();
    }

    /// <summary>Activates Curtains Drawn Early to draw two cards, unless it would be negated.</summary>
    private bool CurtainsDrawnEarlyEffect()
    {
        if (WouldSpellBeNegated()) return false;
        AI.SelectOption(1);
        return Place();
    }

    /// <summary>Activates Not Another Word if the opponent has a floodgate monster that is not negated.</summary>
    private bool NotAnotherWordEffect() => !WouldSpellBeNegated() && Enemy.GetMonsters().Exists(card => card.IsFloodgate() && !card.IsDisabled()) && Place();

    /// <summary>Activates Storm with Two Mouths if it would destroy a floodgate or several cards.</summary>
    private bool StormWithTwoMouthsEffect()
    {
        var best = Bot.Hand.Where(card => card.IsMonster() && card.Level <= 4).Select(card => card.Attack).Append(0).Max();
        var attackers = Enemy.GetMonsters().FindAll(card => card.IsAttack());
        var hitsMonsters = attackers.Exists(CardExtension.IsFloodgate) || attackers.Count(card => card.Attack >= best) > 1;
        if (!hitsMonsters && Enemy.GetSpellCount() <= 1 && Util.GetProblematicEnemySpell() == null) return false;
        AI.SelectOption(hitsMonsters || attackers.Count == 0 || Enemy.GetSpellCount() == 0 ? 0 : 1);
        return Place();
    }

    /// <summary>Activates Situation Vacant if a spell can be spared; searches for an apprentice, or the Inspector if he is of more use.</summary>
    private bool HexworkSituationVacantEffect()
    {
        if (!IsPlayable || SpellsInHand.Count(card => card != Card) + CountRecyclable() - 1 < SpellsReserved) return false;
        var isStaffed = summoned && (Bot.GetMonsters().Exists(IsHexwork) || Bot.Hand.Exists(IsSmallHexwork));
        if (isStaffed && Bot.HasInHand(HexworkInspector)) return false;
        int[] wanted = isStaffed && !HasFaceupHexwork ? [HexworkInspector, .. Apprentices] : [.. Apprentices, HexworkInspector];
        return ChooseIds(wanted) && Place() && Record();
    }

    /// <summary>Activates the Morning Bell if there is a good monster to summon.</summary>
    private bool HexworkMorningBellEffect() => IsPlayable && ChooseMorningBellMonster() is > 0 and var id && ChooseIds(id) && Place() && Record();

    /// <summary>Activates Struck from the Parish Book if the enemy's graveyard has the monster to negate, a target or a dangerous monster.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (WouldBeNegated()) return false;
        if (Duel.LastChainPlayer != 1) return Strike(GetDangerousCardsInEnemyGrave(true)) && (IsInSpellZone || Place());
        if (Util.GetLastChainCard() is { } last && last.IsMonster())
        {
            var code = last.GetOriginCode();
            if (code == 0 || CheckCard24224830(code)) return false;
            if (Strike(Enemy.GetGraveyardMonsters().Where(card => card.IsOriginalCode(code)).Take(1))) return IsInSpellZone || Place();
        }
        return Strike(Enemy.Graveyard.Where(Util.IsChainTarget).Take(1))
            || (Util.IsChainTarget(Card) && Strike(Enemy.GetGraveyardMonsters().OrderByDescending(card => card.Attack)));
    }

    private bool Strike(IEnumerable<ClientCard> cards)
    {
        if (cards.ToList() is not [var first, ..] targets) return false;
        currentNegatingIdList.Add(first.GetOriginCode());
        return Select(targets);
    }

    /// <summary>Activates the Unpicking if there is a spell or trap to destroy; early on the opponent's turn only a face-up trap.</summary>
    private bool HexworkUnpickingEffect()
    {
        if (!IsPlayable) return false;
        var cards = Enemy.GetSpells();
        var floodgates = cards.FindAll(card => card.IsFloodgate() && !card.IsDisabled());
        var (spellGates, trapGates) = (floodgates.FindAll(card => card.IsSpell()), floodgates.FindAll(card => card.IsTrap()));
        var spells = ShuffleCardList(Faceup(cards).Where(card => card.IsSpell()));
        var traps = ShuffleCardList(Faceup(cards).Where(card => card.IsTrap()));
        var hidden = ShuffleCardList(Facedown(cards));
        var isEarly = IsEnemyTurn && Duel.Phase != DuelPhase.End;
        if (isEarly && trapGates.Count + traps.Count == 0) return false;
        List<ClientCard> targets = isEarly
            ? [.. trapGates, .. traps, .. spellGates, .. spells, .. hidden]
            : [.. spellGates, .. trapGates, .. spells, .. traps, .. hidden];
        return targets.Count > 0 && Select(targets.Distinct()) && Place() && Record();
    }

    /// <summary>Activates We Have One of Those at Home if the bot's deck has a copy of the card to negate.</summary>
    private bool WeHaveOneOfThoseAtHomeEffect()
    {
        if (WouldBeNegated() || DoesWardNegateLastLink() || Duel.LastChainPlayer != 1) return false;
        if (Util.GetLastChainCard()?.GetOriginCode() is not (> 0 and var code) || CheckCard24224830(code) || !IsInDeck(code)) return false;
        AI.SelectAnnounceID(code);
        currentNegatingIdList.Add(code);
        return IsInSpellZone || Place();
    }

    /// <summary>Activates the Rush Order if the hand has a level 7 monster.</summary>
    private bool HexworkRushOrderEffect() =>
        IsPlayable && !IsStormWaiting() && Bot.HasInHand(ImportantHexworks) && ChooseIds(ImportantHexworks) && Place() && Record();

    /// <summary>Activates the Pattern Book if a Spellcaster can still battle this turn.</summary>
    private bool HexworkPatternBookEffect() =>
        !WouldSpellBeNegated() && !IsInGrave && Duel.Phase != DuelPhase.Main2 && Bot.GetMonsters().Exists(IsSpellcaster) && Place();

    /// <summary>Activates the Loose Page if it can summon an apprentice and a discard is left for her. Always uses it in the graveyard.</summary>
    private bool LoosePageOfCharmsEffect()
    {
        if (IsInGrave)
            return Facedown(Enemy.GetSpells()).Count > 0
                ? ChooseIds(HorseshoeOverTheDoor, SaltAlongTheSill)
                : ChooseIds(SaltAlongTheSill, HorseshoeOverTheDoor);
        if (WouldSpellBeNegated() || CountDiscardableSpells(Card) < 1) return false;
        var target = Array.Find([HexworkErrandGirl, HexworkDarner, HexworkCrockmender], id => !replacedApprentices.Contains(id) && Bot.HasInGraveyard(id));
        return target != 0 && (Card.Location == CardLocation.Hand ? Place() : ChooseIds(target));
    }

    /// <summary>Activates the first Ragbag if there is a Hexwork monster on the field.</summary>
    private bool HexworkRagbagEffect() =>
        !WouldSpellBeNegated() && !IsInGrave && !Bot.HasInSpellZone(HexworkRagbag, notDisabled: true) && HasFaceupHexwork && Place();

    /// <summary>Activates A Finger on the Lips if a monster is worth negating. A set copy also answers cards in its column and its own removal.</summary>
    private bool AFingerOnTheLipsEffect()
    {
        if (WouldSpellBeNegated() || DoesWardNegateLastLink()) return false;
        var target = Duel.LastChainPlayer == 0 ? null : Enemy.GetMonsters().Find(NeedsNegating);
        if (target == null && IsInSpellZone && ColumnNegation.IsDue(Util, Card))
            target = FaceupEnemies.Where(CardQueries.IsOpenToTraps).MaxBy(card => card.Attack);
        var last = Util.GetLastChainCard();
        if (target == null && last is { Controller: 1, Location: CardLocation.MonsterZone } && CardQueries.IsOpenToTraps(last)) target = last;
        if (!Choose(target)) return false;
        if (IsInSpellZone) negatedColumns.Add(SpellZones.IndexOf(Bot, Card));
        return IsInSpellZone || Place();
    }

    private bool NeedsNegating(ClientCard card)
    {
        var spoilsBattle = card.IsMonsterDangerous() || card.IsMonsterInvincible()
            || (card.IsMonsterHasPreventActivationEffectInBattle() && Bot.HasInMonstersZone(HexworkOldMistress));
        return !card.IsDisabled() && (card.IsMonsterShouldBeDisabledBeforeItUseEffect() || card.IsFloodgate() || (IsBattlePhase && spoilsBattle));
    }

    /// <summary>Always activates the Prentice Piece on the field. In the graveyard it needs enough used spells to pay for a monster's level.</summary>
    private bool HexworkPrenticePieceEffect()
    {
        if (IsInSpellZone)
            return !WouldBeNegated() && Select(ShuffleCardList(Bot.GetGraveyardSpells().Concat(Enemy.GetGraveyardSpells()).Where(card => IsInDeck(card.Id))));
        if (IsStormWaiting()) return false;
        var spells = Bot.GetGraveyardSpells();
        var pool = ShuffleCardList(spells.Where(card => !IsHexwork(card) && !card.IsCode(BadPenny)));
        if (Bot.HasInGraveyard(HexworkStandingOrder)) pool.InsertRange(0, ShuffleCardList(spells.Where(IsHexwork)));

        var spareDiscards = CountDiscardableSpells() - SpellsReserved - Apprentices.Count(id => Bot.HasInMonstersZone(id));
        var apprentices = spareDiscards >= 1 && IsOwnTurn ? Apprentices.Except(replacedApprentices) : [];
        var choice = apprentices.Concat(Bot.HasInMonstersZone(HexworkForewoman) ? SeniorsMistressFirst : Seniors)
            .FirstOrDefault(id => HexworkLevels[id] <= pool.Count && IsInDeck(id));
        if (choice == 0) return false;
        AI.SelectNumber(HexworkLevels[choice]);
        AI.SelectCard(pool);
        AI.SelectNextCard(choice);
        return true;
    }

    /// <summary>Returns a banished monster with the Standing Order to search for a spell. In the graveyard it recovers banished spells.</summary>
    private bool HexworkStandingOrderEffect()
    {
        if (ActivateDescription == ApplyNowDescription) return true;
        if (!IsInSpellZone)
            return IsInGrave && !Bot.HasInHandOrInSpellZoneOrInGraveyard(HexworkPrenticePiece) && Select(Bot.Banished.Where(IsHexworkSpell));
        if (WouldBeNegated() || Duel.LastChainPlayer == 0 || !SelectFirst([.. Seniors, .. Apprentices], Bot.HasInBanished)) return false;
        AI.SelectNextCard(Array.Find(SpellsByWorth, id => !Bot.HasInHandOrInSpellZoneOrInGraveyard(id)));
        return true;
    }

    // The conditions below have no row in the action table.

    /// <summary>Activates Overtime if no enemy monster beats the bot's best, and there are set cards or at least two monsters to attack.</summary>
    [Contract] public bool Card10805153Activate()
    {
        if (!IsPlayable || Util.GetBestBotMonster(true) is not { } best || Util.GetOneEnemyBetterThanMyBest() != null) return false;
        var isUseful = Facedown(Enemy.GetSpells()).Count > 0 || Enemy.GetMonsters().Count(card => card.GetDefensePower() < best.Attack) >= 2;
        return isUseful && Choose(best) && Place() && Record();
    }

    /// <summary>Activates Crossroads Bonfire with the effect that suits the life points after the cost of 1000.</summary>
    [Contract] public bool Card67616300() =>
        !WouldSpellBeNegated() && Bot.LifePoints > 1000
        && ActivateDescription == AIUtil.GetStringId(CrossroadsBonfire, Enemy.LifePoints >= Bot.LifePoints - 1000 ? 0 : 1);

    /// <summary>Sets a spell by the standard rule, and pre-loads its zone.</summary>
    [Contract] public new bool DefaultSetForCard53765052() => base.DefaultSetForCard53765052() && Place();
}
