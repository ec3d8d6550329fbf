using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>A card that negates the opponent's monsters with a counter, while none that has one has an effect.</summary>
internal sealed class NoCounters : Objection
{
    public override bool IsCertain => true;

    public override string? To(Move move, Outlook now) =>
        move.Text.NegatesMarked && !now.Enemy.GetMonsters().Exists(IsTarget) ? "no effect monster with a counter" : null;

    private static bool IsTarget(ClientCard rival) => rival.Counters > 0 && rival.Is(CardType.Effect) && !rival.IsDisabled();
}
