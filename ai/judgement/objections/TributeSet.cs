using Auton.Game.AI.Enums;

namespace Kestrel.Bot;

/// <summary>A monster that takes tributes to be set, and would not defend clearly better than each of them.</summary>
internal sealed class TributeSet : Objection
{
    private const int ClearlyBetter = 500;

    // The list of own monsters that no battle destroys leaves out those that only defend.
    public override string? To(Move move, Outlook now) =>
        now.PayersFor(move.Card, Outlook.TributesToSet(move.Card))
            .Exists(own => InvincibleEnemyMonster.Codes.Contains(own.Id) || Math.Max(own.Attack, own.Defense) + ClearlyBetter > move.Card.Def())
            ? "would defend hardly better than its tribute" : null;
}
