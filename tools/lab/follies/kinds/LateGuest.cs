using System.Text.RegularExpressions;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tools.Lab;

internal sealed partial class LateGuest : Folly
{
    private readonly List<(int Player, Card Guest, int Life)> guests = [];

    public override string Sentence =>
        "A monster that an effect brings only until the end of the turn leaves again without having fought, or been used for anything.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (effect is not { Source: { } source } || !BringsGuests().IsMatch(TextOf(source))) return;
        foreach (var card in Watch.MonstersOf(effect.Player))
            if (card.ReasonCard == source && card.ArrivedInTurn == Duel.Turn) guests.Add((effect.Player, card, card.Lives));
    }

    public override void OnFought(Fight fight) => guests.RemoveAll(one => one.Guest == fight.Attacker || one.Guest == fight.Target);

    public override void OnMove(in Move move)
    {
        if (Duel.Phase != DuelPhase.End) return;
        var code = move.Code;
        if (guests.FindIndex(one => one.Guest.Code == code) is >= 0 and var index)
        {
            Note(guests[index].Player, NameOf(code));
            guests.RemoveAt(index);
        }
    }

    public override void OnCommand(in SelectIdleCmd offered, CommandAnswer answer) =>
        guests.RemoveAll(one => one.Guest.Lives != one.Life || one.Guest.ArrivedInTurn != Duel.Turn);

    [GeneratedRegex("Special Summon .*(Banish|Return|Destroy) them during the End Phase")]
    private static partial Regex BringsGuests();
}
