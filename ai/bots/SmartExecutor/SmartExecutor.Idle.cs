using ArcanSharp.KelWrapper.Enums;
using Auton.Game;
using Auton.Game.AI;

namespace Kestrel.Bot;

// Cards that would do what they say, and come to nothing.
public sealed partial class SmartExecutor
{
    /// <summary>About one attack: below this, life points buy nothing on the bot's own turn.</summary>
    private const int LifeReserve = 2000;

    /// <summary>Most monsters of most decks have it.</summary>
    private const int UsualLevel = 4;

    /// <summary>A monster from the graveyard that leaves with this turn could at least be material, or stop a direct attack.</summary>
    private bool HasWorkForGuests => Duel.Player == 0
        ? CanStillAttack && Bot.GetGraveyardMonsters().Exists(card => PartnerFor(card) != null)
        : Bot.UnderAttack && Bot.GetMonsterCount() == 0;

    private bool AnswersItself(ClientCard card) => CurrentTiming >= 0 && Duel.LastChainPlayer == 0 && card.InSpellZone() && card.IsFacedown();

    /// <summary>The reason why playing the card would come to nothing this turn, or null.</summary>
    private string? IdleObjection(ClientCard card)
    {
        var text = texts.Of(card.Data);
        if (text.GrantsSummon && (Duel.MainPhase.SummonableCards.Count > 0 || !Bot.Hand.Exists(IsWorthSummoning))) return "no second summon to make";
        if (text.DeclaresAttribute && !Enemy.GetMonsters().Exists(rival => rival.CanAttack())) return "no attribute to name";
        if (text.DeclaresName && !ShownByEnemy.Any()) return "no card to name";
        if (WouldOnlyRemake(card, text)) return "costs a monster as strong as the new one";
        if (card.Location == CardLocation.Hand && IsPlayedInVain(card, text) is { } vain) return vain;
        if (text.BringsGuests && !HasWorkForGuests) return "would bring monsters for nothing";
        return Duel.Player == 0 ? OwnTurnObjection(text) : null;
    }

    private string? OwnTurnObjection(CardText text)
    {
        if (text.LendsOwn && !Bot.Hand.Concat(Bot.Graveyard).Any(IsGuest)) return "would leave without an attack";
        if (text.BorrowsEnemy && !Enemy.GetMonsters().Exists(card => card.Attack <= text.TargetLimit && CanStrikeNow(card)))
            return "would go back without an attack";
        if (text.BoostsForTurn && !(CanStillAttack && Bot.HasAttackingMonster()) && !Bot.Graveyard.Exists(card => IsRevivedBy(text, card)))
            return "nobody to strengthen for an attack";
        return text.LifeCost is > 0 and var price && Bot.LifePoints - price < LifeReserve ? "too few life points to pay with" : null;

        bool IsGuest(ClientCard card) => card.KnownLevel() <= 4 && !card.Is(CardType.Ritual) && CanStrikeNow(card);
    }

    private static bool IsRevivedBy(CardText text, ClientCard card) => text.RevivedSet.Length > 0 && card.Location == CardLocation.Grave
        && card.Is(CardType.Monster) && card.Name?.Contains(text.RevivedSet, StringComparison.Ordinal) == true;

    private string? IsPlayedInVain(ClientCard card, CardText text)
    {
        if (card.Is(CardType.Field) && Bot.GetFieldSpellCard()?.Id == card.Id && !text.ActsWhenPlayed) return "already in play";
        return card.Is(CardType.Pendulum) && Bot.GetSpells().Exists(LeavesNoRoom) ? "no room between the scales" : null;

        bool LeavesNoRoom(ClientCard scale) => scale.IsFaceup() && scale.Is(CardType.Pendulum) && Math.Abs(scale.Data!.LScale - card.Data!.LScale) < 2;
    }

    /// <summary>True for a fusion or ritual spell that has too little material besides monsters that are no weaker than the new one.</summary>
    private bool WouldOnlyRemake(ClientCard spell, CardText text)
    {
        if (!text.IsFusionSpell && !text.IsRitualSpell) return false;
        var hand = Bot.Hand.FindAll(card => card != spell && card.Is(CardType.Monster));
        if (text.IsRitualSpell) return !hand.Exists(ritual => ritual.Is(CardType.Ritual) && !IsFaceUp(ritual) && LevelsFor(ritual) >= ritual.KnownLevel());

        var best = Bot.ExtraDeck.Where(card => card.Is(CardType.Fusion)).Select(card => card.Atk()).DefaultIfEmpty().Max();
        return Bot.GetMonsters().Count(card => !card.IsExtraCard() && card.Attack < best)
            + (text.FusesHand ? hand.Count : 0) + (text.FusesGraveyard ? Bot.GetGraveyardMonsters().Count : 0) < 2;

        int LevelsFor(ClientCard ritual) =>
            hand.Concat(Bot.GetMonsters()).Where(card => card != ritual && card.Atk() < ritual.Atk()).Sum(card => card.KnownLevel());
    }

    private bool IsWorthSummoning(ClientCard card) => card.Is(CardType.Monster) && card.KnownLevel() <= 4 && SummonScore(card).Score > 0;

    /// <summary>If the monster came to the bot's field now, it would beat whatever the opponent has besides it.</summary>
    private bool CanStrikeNow(ClientCard card) => CanStillAttack && card.Is(CardType.Monster) && card.Atk() > 0 && Enemy.GetMonsters().TrueForAll(rival =>
        rival == card || card.Atk() > (rival.IsSeen() ? Math.Max(rival.Attack, rival.GetDefensePower()) : unknownDefense));
}
