namespace Kestrel.Bot;

/// <summary>One thing that can speak against a move. It remembers nothing: what it needs to know is in the <see cref="Outlook"/>.</summary>
internal abstract class Objection
{
    public string Name => GetType().Name;

    /// <summary>
    /// True if the move could only hurt its player, as far as the cards tell. False for a judgement, such as that the card had better wait: a player may know
    /// better.
    /// </summary>
    public virtual bool IsCertain => false;

    /// <summary>True if it asks which one of the card's effects is meant.</summary>
    public virtual bool KnowsEffect => false;

    /// <summary>Why the move should not be made now, in a few words, or null.</summary>
    public abstract string? To(Move move, Outlook now);
}
