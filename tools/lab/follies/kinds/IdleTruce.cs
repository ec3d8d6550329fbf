using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed partial class IdleTruce : Folly
{
    public override string Sentence => "A card that only forbids attacks this turn is used while the opponent has no monster, or after his battles.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (!effect.WasIdle || effect.Player == Duel.TurnPlayer || effect is not { Source: { } source } || !Forbids().IsMatch(TextOf(source))) return;
        var isLate = Duel.Phase is DuelPhase.Main2 or DuelPhase.End;
        if (isLate || !Watch.MonstersOf(1 - effect.Player).Any()) Note(effect.Player, $"{NameOf(source)}, {(isLate ? "too late" : "before nobody")}");
    }

    [GeneratedRegex("cannot attack this turn|cannot enter the Battle Phase")]
    private static partial Regex Forbids();
}
