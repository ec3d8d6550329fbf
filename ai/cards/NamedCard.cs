using ArcanSharp.KelWrapper;
using Corvane3.Rules;

namespace Auton.Game.AI;

/// <summary>A card's data, name and text from the database.</summary>
public sealed class NamedCard(CardData data, int ot, string name, string description) : Card(data, ot)
{
    public const long DestroysSpells = 1;
    public const long DestroysMonsters = 2;
    public const long ReturnsToHand = 1 << 4;

    public string Name { get; } = name;
    public string Description { get; } = description;

    /// <summary>What the card's effects do, as bits for the search of the deck editor.</summary>
    public long Category { get; init; }

    /// <summary>True if its effects destroy cards and do nothing else.</summary>
    public bool OnlyDestroys => Category != 0 && (Category & ~(DestroysSpells | DestroysMonsters)) == 0;

    /// <summary>True if its effects destroy cards or return them to the hand, and do nothing else.</summary>
    public bool OnlyRemoves => Category != 0 && (Category & ~(DestroysSpells | DestroysMonsters | ReturnsToHand)) == 0;

    /// <summary>The card with this code, or null.</summary>
    public static NamedCard? Get(int id) => NamedCardsManager.GetCard(id);

    /// <summary>True if the card belongs to this set or subset.</summary>
    public bool HasSetcode(int setcode) => Data.BelongsTo(setcode);
}
