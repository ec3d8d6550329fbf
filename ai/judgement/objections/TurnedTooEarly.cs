using ArcanSharp.KelWrapper.Enums;

namespace Kestrel.Bot;

/// <summary>A card that turns the opponent's monsters to defense position, while he can turn all of them up again before his battle.</summary>
internal sealed class TurnedTooEarly : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Texts.Of(move.Card.Data).TurnsRivalsDown && !now.IsOwnTurn && now.Duel.Phase < DuelPhase.BattleStart
        && !now.Enemy.GetMonsters().Exists(rival => rival.SummonTurn == now.Duel.Turn) ? "they would stand up again" : null;
}
