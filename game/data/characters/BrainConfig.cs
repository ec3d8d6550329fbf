namespace Kestrel.Characters;

/// <summary>The settings of the bot that plays a character's deck.</summary>
public sealed class BrainConfig
{
    /// <summary>Plays any deck.</summary>
    public const string DefaultExecutor = "Lucky";

    /// <summary>Empty means <see cref="DefaultExecutor"/> too.</summary>
    public string? executor = DefaultExecutor;

    public string? difficulty;

    /// <summary>Tuning numbers of the scoring bot.</summary>
    public Dictionary<string, float>? knobs = [];

    /// <summary>The scoring bot's rules file in the character's folder.</summary>
    public string? rules;
}
