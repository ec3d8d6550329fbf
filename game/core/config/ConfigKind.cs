namespace Corvane3;

/// <summary>How a configuration value is written as text.</summary>
public enum ConfigKind
{
    Text,

    /// <summary>"1" or "0".</summary>
    Bool,

    /// <summary>The value times 1000, as a whole number.</summary>
    Fraction,

    Integer,

    /// <summary>The id of a thing in the item catalog.</summary>
    Item,
}
