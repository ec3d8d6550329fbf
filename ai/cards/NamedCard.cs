using ArcanSharp.KelWrapper;
using Corvane3.Rules;

namespace Auton.Game.AI;

/// <summary>A card's data, name and text from the database.</summary>
public sealed class NamedCard(CardData data, int ot, string name, string description) : Card(data, ot)
{
    public string Name { get; } = name;
    public string Description { get; } = description;

    /// <summary>The card with this code, or null.</summary>
    public static NamedCard? Get(int id) => NamedCardsManager.GetCard(id);

    /// <summary>True if the card belongs to this set or subset.</summary>
    public bool HasSetcode(int setcode) => Data.BelongsTo(setcode);
}
