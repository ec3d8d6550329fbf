namespace Kestrel.Bot;

/// <summary>A negation of all monsters, while the opponent shows none whose effect works there. It can wait for one.</summary>
internal sealed class DimsOnlyOwn : Objection
{
    public override string? To(Move move, Outlook now) => move.Text.NegatesAllMonsters && !now.FacesEffects
        ? "would negate no monster of the opponent" : null;
}
