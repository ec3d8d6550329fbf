namespace Kestrel.Bot;

/// <summary>An effect that only takes another of the player's own cards back to the hand, while none of them gains by that.</summary>
internal sealed class IdleReturn : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Text.OnlyTakesOwnBack && !now.Bot.GetMonsters().Exists(now.GainsByReturn) ? "would only take back an own card" : null;
}
