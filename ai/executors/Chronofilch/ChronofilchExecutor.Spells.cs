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
        SelectSTPlace(Card, avoid_Card10045474: true);
        AI.SelectOption(1);
        return true;
    }

    /// <summary>Needs a deck of 15 cards, and nothing that would negate it.</summary>
    private bool Card35261759eff() => Bot.Deck.Count >= 15 && !DefaultSpellWillBeNegated();

    /// <summary>Waits for an attack while an enemy attacker matches the bot's best.</summary>
    private bool Card36975314eff() => Bot.UnderAttack && Choose(Util.GetOneEnemyBetterThanMyBest(onlyATK: true, canBeTarget: true));

    /// <summary>Only a copy that the opponent owns.</summary>
    private bool Card76587747Effect() => Card.Owner == 1;

    private bool SpellNegatable(bool isCounter = false, ClientCard? target = null) => Negation.HitsSpellOrTrap(Duel, target ?? Card, isCounter);

    /// <summary>Pre-loads a random free zone. This deck tracks no negated columns, so a card from the hand that avoids them gets no preference.</summary>
    private void SelectSTPlace(ClientCard? card = null, bool avoid_Card10045474 = false, ICollection<int>? avoid_list = null)
    {
        var avoidsAll = avoid_Card10045474 && card?.Location == CardLocation.Hand;
        var open = Shuffles.Fair([0, 1, 2, 3, 4]).Where(zone => !avoidsAll && Bot.SpellZone[zone] == null && avoid_list?.Contains(zone) != true);
        AI.SelectPlace(SpellZones.MaskOf(open.Take(1)));
    }
}
