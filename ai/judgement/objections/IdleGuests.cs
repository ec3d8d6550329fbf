namespace Kestrel.Bot;

/// <summary>Monsters from the graveyard that leave with this turn, and could be neither material nor shield.</summary>
internal sealed class IdleGuests : Objection
{
    public override string? To(Move move, Outlook now) =>
        move.Text is { BringsGuests: true } text && !HasWork(text.GuestSet, now) ? "would bring monsters for nothing" : null;

    private static bool HasWork(string set, Outlook now) => now.IsOwnTurn
        ? now.CanStillAttack && now.Bot.GetGraveyardMonsters().Exists(card => now.Texts.IsOf(card.Data, set) && now.PartnerFor(card) != null)
        : now.Bot.UnderAttack && now.Bot.GetMonsterCount() == 0;
}
