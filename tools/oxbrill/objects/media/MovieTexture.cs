namespace Oxbrill;

/// <summary>The older form of a film, with its bytes inline.</summary>
public sealed class MovieTexture : Texture
{
    public readonly PPtr<AudioClip> m_AudioClip;
    public readonly byte[] m_MovieData;

    public MovieTexture(ObjectReader r) : base(r) => (m_AudioClip, m_MovieData) = (new(r.Skip(1).Align()), r.ReadUInt8Array());
}
