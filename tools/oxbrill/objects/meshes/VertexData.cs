/*
 * Holds vertices whose attributes are interleaved in streams, and can pull one channel out of
 * them. The constructor reads channels, streams or both by version, and derives the missing side
 * from the other before it reads the bytes. Both derivations rest on Width, so they agree on how
 * much room a channel takes. Gather then needs the channel's stream to exist in m_Streams.
 */
namespace Oxbrill;

/// <summary>The interleaved vertex buffer. Old files store only its streams and new ones only its channels; the other is derived.</summary>
public sealed class VertexData
{
    /// <summary>
    /// Indexed by channel. Mask bits beyond this table are ignored when channels are derived.
    /// </summary>
    private static readonly (byte Format, byte Dimension)[] OldChannels = [(0, 3), (0, 3), (2, 4), (0, 2), (0, 2), (0, 4)];

    public readonly uint m_CurrentChannels, m_VertexCount;
    public readonly ChannelInfo[] m_Channels;
    public readonly StreamInfo[] m_Streams;

    /// <summary>The bytes themselves, despite the name.</summary>
    public byte[] m_DataSize;

    public VertexData(ObjectReader r)
    {
        if (r.Below(2018)) m_CurrentChannels = r.ReadUInt32();
        m_VertexCount = r.ReadUInt32();
        if (r.From(4))
        {
            m_Channels = r.ReadArray(() => new ChannelInfo(r));
            m_Streams = r.From(5) ? StreamsOfChannels(r.version) : r.ReadArray(() => StreamInfo.Read(r));
        }
        else
        {
            m_Streams = r.ReadArray(() => StreamInfo.Read(r), 4);
            m_Channels = ChannelsOfStreams(r.version);
        }
        m_DataSize = r.Aligned(r.ReadUInt8Array());
    }

    /// <summary>The components of one channel for all vertices, side by side and little-endian.</summary>
    internal byte[] Gather(ChannelInfo channel, int componentSize, EndianType endian)
    {
        // For offset 12, stride 32, width 12 and 3 vertices, the last vertex ends at 12 + 64 + 12
        // = 88, which must fit in the buffer.
        var stream = m_Streams[channel.stream];
        var width = channel.dimension * componentSize;
        long start = (long)stream.offset + channel.offset, count = m_VertexCount;
        // The first test also bounds the allocation below when a small stride makes vertices
        // overlap. The last vertex needs only its width, not a whole stride.
        if (count * width > m_DataSize.Length || (count > 0 && start + (count - 1) * stream.stride + width > m_DataSize.Length))
            throw new InvalidDataException("A vertex channel reaches beyond the vertex buffer.");

        var bytes = new byte[count * width];
        for (var vertex = 0; vertex < count; vertex++) Array.Copy(m_DataSize, start + vertex * stream.stride, bytes, vertex * width, width);
        // Bytes are reversed within each component, so the components keep their order.
        if (endian == EndianType.BigEndian)
            for (var at = 0; at < bytes.Length; at += componentSize) Array.Reverse(bytes, at, componentSize);
        return bytes;
    }

    private StreamInfo[] StreamsOfChannels(int[] version)
    {
        // Max fails on an empty sequence, so no channels gives no streams. A number that no
        // channel uses still gets an entry, with mask and stride 0.
        var streams = new StreamInfo[m_Channels.Length == 0 ? 0 : m_Channels.Max(channel => channel.stream) + 1];
        var offset = 0u;
        for (var s = 0; s < streams.Length; s++)
        {
            uint mask = 0, stride = 0;
            // A channel of dimension 0 is absent: it sets no mask bit and adds nothing to the
            // stride.
            foreach (var (index, channel) in m_Channels.Index().Where(entry => entry.Item.stream == s && entry.Item.dimension > 0))
            {
                mask |= 1u << index;
                stride += (uint)Width(channel, version);
            }
            streams[s] = new StreamInfo(mask, offset, stride);
            // Streams start at multiples of 16: stride 20 with 3 vertices ends at 60, and the next
            // stream starts at 64.
            offset = (offset + stride * m_VertexCount + 15) & ~15u;
        }
        return streams;
    }

    private ChannelInfo[] ChannelsOfStreams(int[] version)
    {
        // Channels that no stream claims keep this default, so an index still means the same
        // channel.
        var channels = Array.ConvertAll(OldChannels, _ => new ChannelInfo());
        foreach (var (s, stream) in m_Streams.Index())
        {
            var offset = 0;
            // Channels lie in index order within a vertex, so each offset is the sum of the widths
            // before it.
            foreach (var c in Enumerable.Range(0, channels.Length).Where(stream.Has))
            {
                channels[c] = new ChannelInfo((byte)s, (byte)offset, OldChannels[c].Format, OldChannels[c].Dimension);
                offset += Width(channels[c], version);
            }
        }
        return channels;
    }

    private static int Width(ChannelInfo channel, int[] version) =>
        channel.dimension * MeshHelper.GetFormatSize(MeshHelper.ToVertexFormat(channel.format, version));
}
