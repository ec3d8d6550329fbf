using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells, traps and hand effects from outside the troupe.
public sealed partial class JapelingExecutor
{
    /// <summary>Activates Moth at the Window on the enemy's turn, unless it is negated.</summary>
    private bool MothAtTheWindowEffect() => IsEnemyTurn && !IsNegated;

    /// <summary>Activates the monster in response to the enemy if no better answer is ready.</summary>
    private bool NegatingTunerEffect()
    {
        if (IsNegated || Duel.LastChainPlayer != 1) return false;
        if (Card.IsCode(WillOTheDitch)) return !(Card.Location == CardLocation.Hand && Bot.HasInMonstersZone(WillOTheDitch));
        if (Util.GetLastChainCard() is { Location: CardLocation.Hand } last && last.HasSetcode(_Setcode.Set286)) return false;
        return !(Bot.HasInHand(WaspInTheJam) && Bot.HasInSpellZone(JapelingChangeOfProgramme));
    }

    /// <summary>Activates the trap against a problem monster, or any monster if the trap is about to be lost. The bot must survive the damage.</summary>
    private bool BringYourOwnFireworksEffect()
    {
        if (IsOwnLastLink(WillOTheDitch) || !spell_trap_activate()) return false;
        var target = Util.GetProblematicEnemyMonster() ?? (Util.IsChainTarget(Card) ? Util.GetBestEnemyMonster() : null);
        return target?.Attack < Bot.LifePoints && Choose(target);
    }

    private bool IsOwnLastLink(int code) => Duel.LastChainPlayer == 0 && Util.GetLastChainCard()?.IsCode(code) == true;

    /// <summary>Activates Struck from the Parish Book if the enemy's graveyard has a copy of the monster that has just used its effect.</summary>
    private bool StruckFromTheParishBookEffect()
    {
        if (!spell_trap_activate() || Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last || !last.IsMonster()) return false;
        var code = last.GetOriginCode();
        if (CheckWhetherNegated(code) || !Choose(Enemy.Graveyard.Find(card => card.GetOriginCode() == code))) return false;
        currentNegatingIdList.Add(code);
        return true;
    }

    /// <summary>Activates Night without Stars if the bot has no monster, and none in the hand that beats the enemy's.</summary>
    private bool NightWithoutStarsEffect()
    {
        if (!spell_trap_activate() || Bot.GetMonsterCount() > 0) return false;
        var own = Bot.Hand.GetMonsters().Select(card => card.Attack).Append(-1).Max();
        var theirs = FaceupEnemies.Select(card => card.GetDefensePower()).Append(-1).Max();
        return (Enemy.GetMonsters().Exists(card => card.IsMonsterDangerous()) || theirs >= own) && Place();
    }

    /// <summary>Activates a set field spell, unless it is one that harms its owner.</summary>
    private bool FieldSpellEffect() =>
        Card.IsFacedown() && Card.HasType(CardType.Field) && Card.Location == CardLocation.SpellZone && !Card.IsCode(Card71650854, Card78082039);

    /// <summary>Activates High Wind on Washing Day against two cards, or a floodgate that Crow's Errand cannot destroy from the graveyard.</summary>
    private bool HighWindOnWashingDayEffect() =>
        spell_trap_activate() && (Util.GetProblematicEnemySpell() == null ? Enemy.GetSpellCount() >= 2 : !Bot.HasInGraveyard(CrowsErrand)) && Place();

    /// <summary>Activates Crow's Errand against a set card that is not locked; from the graveyard, against a face-up card.</summary>
    private bool CrowsErrandEffect()
    {
        if (!Bot.HasInSpellZone(JapelingFootlights)) lockedCard = null;
        var target = Card.Location == CardLocation.Grave
            ? Util.GetBestEnemySpell(true)
            : Enemy.GetSpells().Find(card => card.IsFacedown() && card != lockedCard);
        return spell_trap_activate() && Choose(target) && Place();
    }

    /// <summary>Sets a card first if a card in play punishes a side without set cards.</summary>
    private bool SpellSetAgainstEmptyBackRow() => IsInForce(CardId.Card19619755) && !Card.HasType(CardType.Field)
        && !Bot.SpellZone[..5].Any(card => card?.IsFacedown() == true) && Place(false);

    private bool IsInForce(int code) => Duel.Fields.Any(side => side.HasInSpellZone(code, notDisabled: true));

    /// <summary>Activates A Row of Scarecrows at the end of the enemy's turn, before it would be lost, or if the attacks would win the duel.</summary>
    private bool ARowOfScarecrowsEffect()
    {
        if (!spell_trap_activate() || IsOwnTurn) return false;
        if (Duel.Phase == DuelPhase.End) return true;
        var isSwept = Util.GetLastChainCard()?.IsCode(HighWindOnWashingDay) == true && !Bot.HasInSpellZone(LetSleepingThingsLie);
        if (Duel.LastChainPlayer == 1 && (Util.IsChainTarget(Card) || isSwept)) return true;
        return IsBattlePhase && CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack() && !card.Attacked)) >= Bot.LifePoints;
    }

    /// <summary>Activates the Wasp once on the enemy's turn. If Change of Programme is set, lets that trap go first and follows it.</summary>
    private bool WaspInTheJamEffect()
    {
        if (IsNegated || IsOwnTurn || usedWasp) return false;
        isWaspUseful = true;
        usedWasp = !Bot.HasInSpellZone(JapelingChangeOfProgramme) || Util.ChainContainsCard(JapelingChangeOfProgramme);
        return usedWasp;
    }

    /// <summary>Activates Well of Forgetting if the deck has at least 16 cards.</summary>
    private bool WellOfForgettingEffect() => spell_trap_activate() && Bot.Deck.Count >= 16 && Place();

    /// <summary>Sets traps and quick-play spells, and other spells if they must be set first.</summary>
    private bool SpellSet()
    {
        if (Card.IsCode(ARowOfScarecrows) && Bot.HasInSpellZone(ARowOfScarecrows)) return false;
        if (DefaultSpellSet()) return Place(false);
        if (!IsInForce(_CardId.NoWordsAfterCurfew)) return false;
        return Card.IsCode(JapelingFootlights) ? !Bot.HasInSpellZone(JapelingFootlights) : Card.IsSpell() && Place(false);
    }
}
