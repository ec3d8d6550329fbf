using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A monster that comes before an effect that destroys all others, though a stronger one makes that effect worth using.</summary>
internal sealed class SweptAway : Objection
{
    private static readonly HitsOwnCards AgainstSweep = new();

    public override string? To(Move move, Outlook now)
    {
        var (own, enemies) = (now.Bot.GetMonsters(), now.Enemy.GetMonsters());
        var arriving = GoesToEnemy(move, now) ? 0 : Math.Max(move.Card.Attack, move.Card.Defense);
        var power = own.Select(card => card.GetDefensePower()).Append(arriving).Max();
        return enemies.Exists(card => card.GetDefensePower() > power) && now.Duel.MainPhase.ActivableCards.Exists(Sweeps) ? "would be swept away" : null;

        bool Sweeps(ClientCard card)
        {
            var text = now.Texts.Of(card.Data);
            return text is { HitsBothSides: true, HitsMonsters: true } && AgainstSweep.To(new Move(MoveKind.Activate, card), now) == null
                && (card.InMonsterZone() ? !text.HasSeveralEffects : card.Is(CardType.Spell) && card.Location != CardLocation.Grave);
        }
    }

    private static bool GoesToEnemy(Move move, Outlook now) => move.Kind == MoveKind.SpecialSummon
        && now.Texts.Of(move.Card.Data).SetSentOver is { Length: > 0 } set && !now.Enemy.GetMonsters().Exists(card => now.Texts.IsOf(card.Data, set));
}
