/*
 * Reads a film's path, passes over its description, and opens its bytes through a
 * StreamedResource.
 */
namespace Oxbrill;

/// <summary>A film's origin, and a handle on its undecoded bytes.</summary>
public sealed class VideoClip : NamedObject
{
    public readonly string m_OriginalPath;
    public readonly StreamedResource m_ExternalResources;
    public readonly ResourceReader m_VideoData;

    public VideoClip(ObjectReader r) : base(r)
    {
        m_OriginalPath = r.ReadAlignedString();
        // Nothing here is kept, but each step must match the stored length for the resource to be
        // found.
        r.Skip(r.From(2017, 2) ? 24 : 16).Skip(20).SkipArray(2).Align().SkipArray(4).ReadStringArray();
        if (r.From(2020)) r.ReadPPtrArray<Shader>();
        m_ExternalResources = new(r.ReadAlignedString(), r.ReadInt64(), r.ReadInt64());
        // The skip is an argument and so runs before Open, which puts inline bytes after it.
        m_VideoData = m_ExternalResources.Open(r.Skip(r.From(2020) ? 2 : 1));
    }
}
