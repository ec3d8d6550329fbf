using System.Globalization;

namespace Corvane3;

/// <summary>The account whose decks are synced.</summary>
internal sealed record CloudUser(string Id, string Name)
{
    /// <summary>
    /// Whether a deck file is this account's, or nobody's yet. Some versions of the game write the name instead of the id. A name that is a
    /// number may be another account's id.
    /// </summary>
    public bool Owns(string owner) => owner == "" || owner == Id || owner == Name && !int.TryParse(owner, CultureInfo.InvariantCulture, out _);
}
