namespace Corvane3;

/// <summary>
/// What is known of a configuration key. The default stands as it is stored. For an item it is the kind, whose first in the catalog is meant.
/// </summary>
public readonly record struct ConfigKey(string Name, ConfigKind Kind, string Default, bool IsSecret = false);
