using Corvane3;

namespace Kestrel.Services;

/// <summary>Names a deck of the library: written "group/name", or "name" in the root group.</summary>
public readonly record struct DeckKey(string Group, string Name)
{
    /// <summary>The deck that the player duels with.</summary>
    public static DeckKey InUse => Parse(Config.GetConfigDeckName(containType: true));

    public bool Exists => DeckStore.DeckExists(Group, Name);

    /// <summary>A null group is the root group.</summary>
    public static DeckKey Of(string? group, string? name) => new(group ?? "", name ?? "");

    /// <summary>Splits at the last "/".</summary>
    public static DeckKey Parse(string? path) =>
        path?.LastIndexOf('/') is >= 0 and var slash ? new(path[..slash], path[(slash + 1)..]) : Of("", path);

    /// <summary>The usual key for a copy. It may be taken, too.</summary>
    public DeckKey Copy() => this with { Name = $"{Name} - {Loc.Text("Copy")}" };

    public override string ToString() => string.IsNullOrEmpty(Group) ? Name : $"{Group}/{Name}";
}
