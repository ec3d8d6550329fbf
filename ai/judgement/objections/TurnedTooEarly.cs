using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>
/// A card that turns the opponent's monsters to defense position, while he can turn some up again, or bring others, before his battle. It does not wait if it
/// is a target itself.
/// </summary>
internal sealed class TurnedTooEarly : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Text.TurnsRivalsDown && !now.IsOwnTurn && now.Duel.Phase < DuelPhase.BattleStart
        && !now.Duel.ChainTargets.Contains(move.Card) ? "better in the battle" : null;
}
