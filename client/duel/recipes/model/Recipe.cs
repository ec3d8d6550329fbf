using Corvane3;

namespace Kestrel.Duel.Recipe;

/// <summary>The materials that a card's summon needs.</summary>
public sealed record Recipe(int cardId, RecipeKind kind, IReadOnlyList<RecipeSlot> slots, string source)
{
    [Contract] public int minTotal => slots.Sum(slot => slot.min);

    [Contract] public int maxTotal => slots.Sum(slot => slot.max);

    public bool exact { get; init; } = true;

    public string note { get; init; } = "";

    /// <summary>It is missing for a reason that may pass, and so is not cached.</summary>
    public bool transient { get; init; }

    /// <summary>What the script asked of its card and got a guess for.</summary>
    public IReadOnlyList<string> missingMethods { get; init; } = [];

    public bool HasRecipe => kind != RecipeKind.None && slots.Count > 0;

    public static Recipe NoneFor(int cardId, string note, bool transient = false) =>
        new(cardId, RecipeKind.None, [], "none") { note = note, transient = transient };

    public string Legend() => HasRecipe ? string.Join(" + ", slots) : "";

    public override string ToString() => $"{cardId} {kind} [{Legend()}] ({source}{(exact ? "" : ", inexact")})";
}
