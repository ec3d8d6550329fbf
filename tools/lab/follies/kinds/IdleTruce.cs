using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed partial class IdleTruce : Folly
{
    public override string Sentence =>
        "A card that only forbids attacks this turn is used while the opponent has no monster that it stops, or after his battles.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (!effect.WasIdle || effect.Player == Duel.TurnPlayer || effect is not { Source: { } source }) return;
        if (Forbids().Match(TextOf(source)) is not { Success: true } forbids) return;
        var stopsAll = !forbids.Value.StartsWith("cannot attack", StringComparison.Ordinal);
        var isLate = Duel.Phase is DuelPhase.Main2 or DuelPhase.End;
        if (isLate || !Watch.MonstersOf(1 - effect.Player).Any(card => stopsAll != Duel.Values.Is(Change.CannotAttack, card)))
            Note(effect.Player, $"{NameOf(source)}, {(isLate ? "too late" : "before nobody")}");
    }

    [GeneratedRegex("cannot attack this turn|cannot enter the Battle Phase")]
    private static partial Regex Forbids();
}
