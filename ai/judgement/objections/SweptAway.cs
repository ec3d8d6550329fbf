using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// A monster that comes before an effect that destroys all others, though a stronger one makes that effect worth using; or a spell or trap that is set before
/// one that destroys all of them.
/// </summary>
internal sealed class SweptAway : Objection
{
    private static readonly HitsOwnCards AgainstSweep = new();

    public override string? To(Move move, Outlook now)
    {
        var isSet = move.Kind == MoveKind.SetSpell;
        return (isSet || IsOutmatched(move, now)) && now.Duel.MainPhase.ActivableCards.Exists(Sweeps) ? "would be swept away" : null;

        bool Sweeps(ClientCard card)
        {
            var (text, sweep) = (now.Texts.Of(card.Data), new Move(MoveKind.Activate, card));
            return card != move.Card && text.HitsBothSides && !now.RemovesLater(card)
                && (isSet ? text.HitsBackrow && now.ObjectionTo(sweep) == null : text.HitsMonsters && AgainstSweep.To(sweep, now) == null)
                && (card.InMonsterZone() ? !text.HasSeveralEffects : card.Is(CardType.Spell) && card.Location != CardLocation.Grave);
        }
    }

    private static bool IsOutmatched(Move move, Outlook now)
    {
        var arriving = GoesToEnemy(move, now) ? 0 : Math.Max(move.Card.Attack, move.Card.Defense);
        var power = now.Bot.GetMonsters().Select(card => card.GetDefensePower()).Append(arriving).Max();
        return now.Enemy.GetMonsters().Exists(card => card.GetDefensePower() > power);
    }

    private static bool GoesToEnemy(Move move, Outlook now) => move.Kind == MoveKind.SpecialSummon
        && move.Text.SetSentOver is { Length: > 0 } set && !now.Enemy.GetMonsters().Exists(card => now.Texts.IsOf(card.Data, set));
}
