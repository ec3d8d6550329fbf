using ArcanSharp.KelWrapper;
using Corvane3.Rules;

namespace Auton.Game.AI;

/// <summary>What the AI can look up of a card.</summary>
public sealed class NamedCard(CardData data, int ot, string name, string description) : Card(data, ot)
{
    public string Name { get; } = name;
    public string Description { get; } = description;

    /// <summary>The record of a code, or none.</summary>
    public static NamedCard? Get(int id) => NamedCardsManager.GetCard(id);

    /// <summary>The card belongs to the set, or to the asked part of it.</summary>
    public bool HasSetcode(int setcode) => Data.BelongsTo(setcode);
}
