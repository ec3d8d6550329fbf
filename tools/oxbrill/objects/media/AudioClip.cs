/*
 * Reads a clip's description in one of two layouts, split at version 5; the fields of the other
 * layout keep their defaults. Both branches settle m_Source, m_Offset and m_Size, from which a
 * StreamedResource then opens m_AudioData.
 */
namespace Oxbrill;

/// <summary>A sound's description, and a handle on its undecoded bytes.</summary>
public sealed class AudioClip : NamedObject
{
    // Before version 5.
    public readonly int m_Format;
    public readonly FMODSoundType m_Type;
    public readonly bool m_3D, m_UseHardware;

    // From version 5.
    public readonly int m_LoadType, m_Channels, m_Frequency, m_BitsPerSample;
    public readonly float m_Length;
    public readonly bool m_IsTrackerFormat;
    public readonly int m_SubsoundIndex;
    public readonly bool m_PreloadAudioData, m_LoadInBackground, m_Legacy3D;

    public readonly string m_Source = "";
    public readonly long m_Offset, m_Size;
    public readonly AudioCompressionFormat m_CompressionFormat;
    public readonly ResourceReader m_AudioData;

    public AudioClip(ObjectReader r) : base(r)
    {
        if (r.Below(5))
        {
            m_Format = r.ReadInt32();
            m_Type = (FMODSoundType)r.ReadInt32();
            m_3D = r.ReadBoolean();
            m_UseHardware = r.ReadBoolean();
            // The two booleans before need alignment, and from 3.2 on four more bytes come before
            // the size.
            m_Size = r.Align().SkipIf(r.From(3, 2), 4).ReadInt32();
            // From 3.2 on the sound counts as inline only if the rest of the object is exactly its
            // size rounded up to four: for 10 bytes, (10 + 3) / 4 * 4 = 12 must remain.
            var followsInline = r.Below(3, 2) || r.Remaining == (m_Size + 3) / 4 * 4;
            // Otherwise an offset follows, into a file named after the assets file.
            if (!followsInline) (m_Offset, m_Source) = (r.ReadUInt32(), assetsFile.fullName + ".resS");
        }
        else
        {
            m_LoadType = r.ReadInt32();
            m_Channels = r.ReadInt32();
            m_Frequency = r.ReadInt32();
            m_BitsPerSample = r.ReadInt32();
            (m_Length, m_IsTrackerFormat, m_SubsoundIndex) = (r.ReadSingle(), r.ReadBoolean(), r.Align().ReadInt32());
            (m_PreloadAudioData, m_LoadInBackground, m_Legacy3D) = (r.ReadBoolean(), r.ReadBoolean(), r.ReadBoolean());
            (m_Source, m_Offset, m_Size) = (r.Align().ReadAlignedString(), r.ReadInt64(), r.ReadInt64());
            m_CompressionFormat = (AudioCompressionFormat)r.ReadInt32();
        }
        // Must come last: for inline bytes the handle is made from the reader and the size alone,
        // so the reader has to stand at the first of them.
        m_AudioData = new StreamedResource(m_Source, m_Offset, m_Size).Open(r);
    }
}
