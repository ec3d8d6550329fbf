using Corvane3.UI;

namespace Corvane3.Tests.Client;

/// <summary>Notes the sounds that somebody wanted to play.</summary>
internal sealed class RecordedSounds : ISounds
{
    private readonly List<string> all = [];

    public void PlaySE(string label, float volume = 1) => all.Add(label);

    public bool HasSE(string label) => true;

    public void PlayVoiceByResourcePath(string path) => all.Add(path);

    /// <summary>What was heard since the last time, in one line.</summary>
    public string Take()
    {
        var heard = string.Join(' ', all);
        all.Clear();
        return heard;
    }
}
