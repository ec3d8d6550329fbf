using ArcanSharp.KelWrapper.Enums;

namespace Auton.Game.AI.Decks;

public sealed partial class ChronofilchExecutor
{
    /// <summary>Always; buries the clown.</summary>
    private bool Card81439173Target() => ChooseIds(Monsters.ClownWhoWillNotStayDown);

    /// <summary>From the hand or the graveyard, never once it is set.</summary>
    private bool Card10877309Effect()
    {
        if (Card.Location == CardLocation.Grave)
        {
            AI.SelectCard(Monsters.ChronofilchFence);
            AI.SelectCard(Spells.MeetBehindTheClockTower);
            return ChooseIds(Traps.WhereDidTheAfternoonGo);
        }
        if (Card.Location != CardLocation.Hand) return false;
        if (Bot.GetMonsterCount() == 0 && Bot.HasInHand(Monsters.ChronofilchRingleader)) AI.SelectCard(Monsters.ChronofilchRingleader);
        else if (Bot.GetMonsterCount() >= 2 && Bot.HasInHand(Monsters.ChronofilchLookout)) AI.SelectCard(Monsters.ChronofilchLookout);
        return true;
    }

    /// <summary>Draws two, unless it would be negated.</summary>
    private bool Card49238328Activate()
    {
        if (SpellNegatable()) return false;
        SelectSTPlace();
        AI.SelectOption(1);
        return true;
    }

    /// <summary>Needs a deck of 15 cards, and nothing that would negate it.</summary>
    private bool Card35261759eff() => Bot.Deck.Count >= 15 && !DefaultSpellWillBeNegated();

    /// <summary>Waits for an attack while an enemy attacker matches the bot's best.</summary>
    private bool Card36975314eff() => Bot.UnderAttack && Choose(Util.GetOneEnemyBetterThanMyBest(onlyATK: true, canBeTarget: true));

    /// <summary>Only a copy that the opponent owns.</summary>
    private bool Card76587747Effect() => Card.Owner == 1;

    private bool SpellNegatable() => Negation.HitsSpellOrTrap(Duel, Card);

    /// <summary>A random free zone; none for a card from the hand, since this deck records no negated columns.</summary>
    private void SelectSTPlace()
    {
        var open = Shuffles.Fair([0, 1, 2, 3, 4]).Where(zone => Card.Location != CardLocation.Hand && Bot.SpellZone[zone] == null);
        AI.SelectPlace(SpellZones.MaskOf(open.Take(1)));
    }
}
