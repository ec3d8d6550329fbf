using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;

namespace Corvane3.Tools.Lab;

internal sealed class IdleLoan : Folly
{
    private readonly List<(Card Source, Card Target)> loans = [];

    public override string Sentence =>
        "A player borrows a monster for his own turn, and it neither attacks nor is used for anything. "
        + "Not counted if it may not attack, and others do.";

    public override void OnResolved(ChainedEffect effect)
    {
        if (effect.Player == Duel.TurnPlayer && effect is { Source: { } source, Targets: [{ Location: CardLocation.MonsterZone, Lender: not null } target] })
            loans.Add((source, target));
    }

    public override void OnAttack(Fight fight) => loans.RemoveAll(loan => Duel.Values.Is(Change.CannotAttack, loan.Target));

    public override void OnTurnOver(int player)
    {
        foreach (var (source, target) in loans)
            if (target.Controller == player && target is { Location: CardLocation.MonsterZone, AttacksThisTurn: 0 })
                Note(player, $"{NameOf(target)} by {NameOf(source)}");
        loans.Clear();
    }
}
