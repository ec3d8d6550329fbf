namespace Auton.Game.AI;

/// <summary>Registers an executor under the name of the deck that it plays.</summary>
[AttributeUsage(AttributeTargets.Class, Inherited = false)]
public sealed class DeckAttribute(string name, string? file = null, string level = DeckAttribute.Normal) : Attribute
{
    /// <summary>The only level from which a random deck is chosen.</summary>
    public const string Normal = "Normal";

    public const string Easy = "Easy";
    public const string NotFinished = "NotFinished";
    public const string Test = "Test";

    /// <summary>No opponent, but a player for the developer commands.</summary>
    public const string Tool = "Tool";

    public string Name { get; } = name;

    /// <summary>The deck file to load, without its extension.</summary>
    public string File { get; } = string.IsNullOrEmpty(file) ? name : file;

    public string Level { get; } = level;
}
