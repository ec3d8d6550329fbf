namespace Corvane3.Engine.Sound;

/// <summary>Keeps a long clip as its file, and its samples only while it plays.</summary>
internal sealed class PackedTrack(string name, byte[] data, VorbisTrack first)
{
    private readonly WeakReference<VorbisTrack> track = new(first);
    private VorbisTrack? unheard = first;

    public ISamples Open()
    {
        if (!track.TryGetTarget(out var samples))
        {
            samples = new VorbisTrack(name, new VorbisStream(data));
            track.SetTarget(samples);
        }
        unheard = null;
        return samples;
    }
}
