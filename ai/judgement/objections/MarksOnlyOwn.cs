namespace Kestrel.Bot;

/// <summary>An effect that places a counter on a monster, while the opponent has none that could get it.</summary>
internal sealed class MarksOnlyOwn : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Texts.Of(move.Card.Data).MarksMonster && !now.Enemy.GetMonsters().Exists(rival => rival.IsFaceup()) ? "could only mark own monsters" : null;
}
