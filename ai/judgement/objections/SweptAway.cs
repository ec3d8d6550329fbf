using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A monster that comes before a spell that destroys all monsters, though a stronger one makes the spell worth playing.</summary>
internal sealed class SweptAway : Objection
{
    public override string? To(Move move, Outlook now)
    {
        var (own, enemies) = (now.Bot.GetMonsters(), now.Enemy.GetMonsters());
        var power = own.Select(card => card.GetDefensePower()).Append(Math.Max(move.Card.Attack, move.Card.Defense)).Max();
        return enemies.Count > own.Count && enemies.Exists(card => card.GetDefensePower() > power) && now.Duel.MainPhase.ActivableCards.Exists(Sweeps)
            ? "would be swept away" : null;

        bool Sweeps(ClientCard card) => card.Is(CardType.Spell) && now.Texts.Of(card.Data) is { HitsBothSides: true, HitsMonsters: true };
    }
}
