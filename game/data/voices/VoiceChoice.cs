namespace Kestrel.Characters;

/// <summary>A chosen line. One from the corpus has a key; one from the character's own table has an index there.</summary>
/// <param name="repeat">Every fitting line had been spoken already.</param>
public readonly record struct VoiceChoice(string? text, LineTier tier, string? key, bool repeat, int index)
{
    public static VoiceChoice None => default;

    public bool Found => !string.IsNullOrEmpty(text);
}
