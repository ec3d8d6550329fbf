namespace Kestrel.Bot;

/// <summary>A set card that would only answer the own effect.</summary>
internal sealed class AnswersItself : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.WouldAnswerItself(move.Card, move.IsChained) ? "answers its own effect" : null;
}
