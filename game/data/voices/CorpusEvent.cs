namespace Kestrel.Characters;

/// <summary>The category and sub-category under which lines for an event are looked up.</summary>
public readonly record struct CorpusEvent(VoiceController.Category category, int sub = CorpusEvent.AnySub)
{
    public const int AnySub = -1;

    public static implicit operator CorpusEvent(VoiceController.Category category) => new(category);
}
