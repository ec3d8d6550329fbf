using ArcanSharp.KelWrapper.Enums;
using static Auton.Game.AI.Decks.JapelingExecutor.CardId;

namespace Auton.Game.AI.Decks;

// Spells, traps and hand effects from outside the troupe.
public sealed partial class JapelingExecutor
{
    /// <summary>The enemy's turn.</summary>
    private bool Card23434538_act() => IsEnemyTurn && !IsNegated;

    /// <summary>The last link is the enemy's, and no better answer is ready.</summary>
    private bool Hand_act_eff()
    {
        if (IsNegated || Duel.LastChainPlayer != 1) return false;
        if (Card.IsCode(WillOTheDitch)) return !(Card.Location == CardLocation.Hand && Bot.HasInMonstersZone(WillOTheDitch));
        if (Util.GetLastChainCard() is { Location: CardLocation.Hand } last && last.HasSetcode(_Setcode.Set286)) return false;
        return !(Bot.HasInHand(WaspInTheJam) && Bot.HasInSpellZone(JapelingChangeOfProgramme));
    }

    /// <summary>A problematic monster, or any when the trap is about to be lost; the bot has to survive the blast.</summary>
    private bool Card83555666_act()
    {
        if (IsOwnLastLink(WillOTheDitch) || !spell_trap_activate()) return false;
        var target = Util.GetProblematicEnemyMonster() ?? (Util.IsChainTarget(Card) ? Util.GetBestEnemyMonster() : null);
        return target?.Attack < Bot.LifePoints && Choose(target);
    }

    private bool IsOwnLastLink(int code) => Duel.LastChainPlayer == 0 && Util.GetLastChainCard()?.IsCode(code) == true;

    /// <summary>An enemy monster has chained, and a copy of it lies in the graveyard.</summary>
    private bool Card24224830_eff()
    {
        if (!spell_trap_activate() || Duel.LastChainPlayer != 1 || Util.GetLastChainCard() is not { } last || !last.IsMonster()) return false;
        var code = last.GetOriginCode();
        if (CheckWhetherNegated(code) || !Choose(Enemy.Graveyard.Find(card => card.GetOriginCode() == code))) return false;
        currentNegatingIdList.Add(code);
        return true;
    }

    /// <summary>The bot has no monster, and none in the hand that beats the enemy's.</summary>
    private bool Card53129443_eff()
    {
        if (!spell_trap_activate() || Bot.GetMonsterCount() > 0) return false;
        var own = Bot.Hand.GetMonsters().Select(card => card.Attack).Append(-1).Max();
        var theirs = FaceupEnemies.Select(card => card.GetDefensePower()).Append(-1).Max();
        return (Enemy.GetMonsters().Exists(card => card.IsMonsterDangerous()) || theirs >= own) && Place();
    }

    /// <summary>Turns up a set field spell, unless it is one that harms its owner.</summary>
    private bool field_activate() =>
        Card.IsFacedown() && Card.HasType(CardType.Field) && Card.Location == CardLocation.SpellZone && !Card.IsCode(Card71650854, Card78082039);

    /// <summary>Two cards, or a floodgate that the Errand cannot take from the graveyard.</summary>
    private bool Card18144506_Act() =>
        spell_trap_activate() && (Util.GetProblematicEnemySpell() == null ? Enemy.GetSpellCount() >= 2 : !Bot.HasInGraveyard(CrowsErrand)) && Place();

    /// <summary>A set card that is not locked; from the graveyard, a face-up one.</summary>
    private bool Card5133471()
    {
        if (!Bot.HasInSpellZone(JapelingFootlights)) card35371948_locked = null;
        var target = Card.Location == CardLocation.Grave
            ? Util.GetBestEnemySpell(true)
            : Enemy.GetSpells().Find(card => card.IsFacedown() && card != card35371948_locked);
        return spell_trap_activate() && Choose(target) && Place();
    }

    /// <summary>Under the card that punishes a side without set cards, one card is set first.</summary>
    private bool Card19619755() => IsInForce(CardId.Card19619755) && !Card.HasType(CardType.Field)
        && !Bot.SpellZone[..5].Any(card => card?.IsFacedown() == true) && Place(false);

    private bool IsInForce(int code) => Duel.Fields.Any(side => side.HasInSpellZone(code, notDisabled: true));

    /// <summary>The enemy's turn ends, the card is about to be lost, or the attacks would be lethal.</summary>
    private bool Card73915051_Act()
    {
        if (!spell_trap_activate() || IsOwnTurn) return false;
        if (Duel.Phase == DuelPhase.End) return true;
        var isSwept = Util.GetLastChainCard()?.IsCode(HighWindOnWashingDay) == true && !Bot.HasInSpellZone(LetSleepingThingsLie);
        if (Duel.LastChainPlayer == 1 && (Util.IsChainTarget(Card) || isSwept)) return true;
        return IsBattlePhase && CardQueries.TotalAttack(Enemy.GetMonsters().Where(card => card.IsAttack() && !card.Attacked)) >= Bot.LifePoints;
    }

    /// <summary>Once in the enemy's turn. With the Change of Programme set, it asks for that trap and follows it.</summary>
    private bool Card94145021_act()
    {
        if (IsNegated || IsOwnTurn || card94145021_used) return false;
        card94145021_useful = true;
        card94145021_used = !Bot.HasInSpellZone(JapelingChangeOfProgramme) || Util.ChainContainsCard(JapelingChangeOfProgramme);
        return card94145021_used;
    }

    /// <summary>The deck can bear it.</summary>
    private bool Card35261759_Act() => spell_trap_activate() && Bot.Deck.Count >= 16 && Place();

    /// <summary>Traps and quick-play spells; under the curfew, other spells too.</summary>
    private bool SpellSet()
    {
        if (Card.IsCode(ARowOfScarecrows) && Bot.HasInSpellZone(ARowOfScarecrows)) return false;
        if (DefaultSpellSet()) return Place(false);
        if (!IsInForce(_CardId.NoWordsAfterCurfew)) return false;
        return Card.IsCode(JapelingFootlights) ? !Bot.HasInSpellZone(JapelingFootlights) : Card.IsSpell() && Place(false);
    }
}
