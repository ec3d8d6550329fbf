using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI;

// Ready conditions for spells, and for setting spells and traps.
public abstract partial class DefaultExecutor
{
    private const int MaxSetCards = 4;

    protected bool DefaultSpellSet() =>
        (Card.IsTrap() || Card.HasType(CardType.QuickPlay) || DefaultSpellMustSetFirst())
        && Bot.GetSpellCountWithoutField() < MaxSetCards;

    protected bool DefaultSpellMustSetFirst() =>
        Bot.HasInSpellZone(_CardId.NoWordsAfterCurfew, true, true) || Enemy.HasInSpellZone(_CardId.NoWordsAfterCurfew, true);

    protected bool DefaultField() => Bot.GetFieldSpellCard() == null;

    /// <summary>While the enemy has "Keeper of the Toll Book", sets a spell first that could be activated from the hand.</summary>
    protected virtual bool DefaultSetForCard53765052()
    {
        if (!Card.IsSpell() || Card.HasType(CardType.QuickPlay) || Card.IsCode(_CardId.CurtainsDrawnEarly)) return false;
        if (!Enemy.HasInMonstersZone(_CardId.KeeperOfTheTollBook, true, faceUp: true)) return false;
        if (Bot.GetSpells().Exists(card => card.IsFacedown() && card.IsSpell() && Duel.MainPhase.ActivableCards.Contains(card))) return false;
        return Executors.Any(entry => entry.Type == ExecutorType.Activate && entry.CardId == Card.Id && entry.Holds());
    }

    /// <summary>Chooses the effect of "Crossroads Bonfire" by life points. False if the deck has a row of its own for the card.</summary>
    protected bool DefaultCard67616300()
    {
        if (Executors.Count(entry => entry.Type == Type && entry.CardId == Card.Id) > 1) return false;
        if (Card.IsFacedown()) return true;
        if (Bot.LifePoints <= 1000) return false;
        var effect = Enemy.LifePoints < Bot.LifePoints ? 1 : 0;
        return ActivateDescription == AIUtil.GetStringId(_CardId.CrossroadsBonfire, effect);
    }

    protected bool DefaultCard49568943() => !DefaultSpellWillBeNegated();

    /// <summary>Picks targets for "The Moor at Midnight": floodgates first, then monsters that no battle beats, then those that cannot be targeted.</summary>
    protected bool DefaultCard75952542()
    {
        if (DefaultSpellWillBeNegated()) return false;
        var monsters = Enemy.MonsterZone.GetMatchingCards(card => card.IsFaceup()).OrderByDescending(card => card.Attack).ToList();
        List<ClientCard> targets =
        [
            .. monsters.Where(card => card.IsFloodgate() && !card.IsShouldNotBeTarget()),
            .. monsters.Where(card => card.IsMonsterDangerous() && !card.IsShouldNotBeTarget()),
            .. monsters.Where(card => card.IsShouldNotBeTarget()),
        ];
        if (targets.Count == 0) return false;
        AI.SelectCard(targets);
        return true;
    }

    protected bool DefaultCard35261759() => Bot.Deck.Count > 15;

    protected bool DefaultCard1475311() => Bot.Hand.Exists(card => card.HasAttribute(CardAttribute.Dark));
}
