namespace Kestrel.Bot;

/// <summary>A card that works on the opponent's monsters with a counter, while none has one.</summary>
internal sealed class NoCounters : Objection
{
    public override string? To(Move move, Outlook now) =>
        now.Texts.Of(move.Card.Data).NeedsCounter && !now.Enemy.GetMonsters().Exists(rival => rival.Counters > 0) ? "no monster with a counter" : null;
}
