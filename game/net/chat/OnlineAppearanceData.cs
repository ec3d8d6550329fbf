namespace Corvane3.Net;

/// <summary>How a player has dressed their side of the table, and which character and deck they play. Zeros and empty texts mean none.</summary>
public sealed record OnlineAppearanceData
{
    public int Case { get; init; }
    public int Protector { get; init; }
    public int Field { get; init; }
    public int Grave { get; init; }
    public int Stand { get; init; }
    public int Mate { get; init; }
    public int Face { get; init; }
    public int Frame { get; init; }
    public string DeckName { get; init; } = "";
    public string CharacterId { get; init; } = "";
    public string DeckGroup { get; init; } = "";

    /// <summary>A person wears this: an AI announces no deck.</summary>
    public bool IsPersons => DeckName != "";
}
