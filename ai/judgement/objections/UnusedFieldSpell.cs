using ArcanSharp.KelWrapper.Enums;
using Auton.Game;

namespace Kestrel.Bot;

/// <summary>
/// A field spell that would replace a copy of itself, while the effect of that one can still be used. A row of the action table may decide about both.
/// </summary>
internal sealed class UnusedFieldSpell : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Card is { Location: CardLocation.Hand } card && now.Bot.GetFieldSpellCard() is { } own && own.Id == card.Id
        && now.Duel.MainPhase.ActivableCards.Contains(own) && now.ObjectionTo(new Move(MoveKind.Activate, own)) is null or { By: ReservedCard }
            ? "the one in play comes first" : null;
}
