using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>An effect that turns a monster in its player's turn, when no attack would gain by it.</summary>
internal sealed class IdleTurn : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.IsOwnTurn && move.Text.TurnsMonster
        && (now.Duel.Phase >= DuelPhase.Main2 || !now.Enemy.GetMonsters().Exists(now.FallsOnlyTurned)) ? "helps no attack" : null;
}
