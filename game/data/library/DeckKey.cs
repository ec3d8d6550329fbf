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

    /// <summary>The first free key for a copy: "Boots - Copy", "Boots - Copy 2" and so on.</summary>
    /// <param name="isTaken">Whether a key is not free although the library has no such deck.</param>
    public DeckKey FreeCopy(Func<DeckKey, bool>? isTaken = null) => (this with { Name = $"{Loc.DeckTitle(Name)} - {Loc.Text("Copy")}" }).Free(isTaken);

    /// <summary>Returns this deck or, if there is one of its name, the first free number of it.</summary>
    public DeckKey Free(Func<DeckKey, bool>? isTaken = null)
    {
        var key = this;
        for (var number = 2; key.Exists || isTaken?.Invoke(key) == true; number++) key = this with { Name = $"{Name} {number}" };
        return key;
    }

    public override string ToString() => string.IsNullOrEmpty(Group) ? Name : $"{Group}/{Name}";
}
