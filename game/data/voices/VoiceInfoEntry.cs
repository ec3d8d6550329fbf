namespace Kestrel.Characters;

/// <summary>The labels of one category of a voice table, in the order of the file.</summary>
public sealed class VoiceInfoEntry
{
    public OrderedDictionary<string, VoiceInfo?>? rawKvp;
}
