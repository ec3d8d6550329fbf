/*
 * Spreads the interleaved vertex data over the plain arrays of the mesh. ReadVertexData gathers
 * the bytes of each channel, converts them, and hands them on by channel number: files from before
 * 2018 go through AssignOldChannel, which renumbers for AssignChannel, and later ones also send
 * bones and weights to FillSkin.
 */
namespace Oxbrill;

public sealed partial class Mesh
{
    private const int WeightChannel = 12, BoneChannel = 13;

    private void ReadVertexData(VertexData data)
    {
        if (data.m_DataSize.Length == 0) return; // it is stored in its packed form alone
        // A vertex needs at least one byte, so a larger count is rejected; this also keeps the
        // cast within int.
        m_VertexCount = data.m_VertexCount <= data.m_DataSize.Length ? (int)data.m_VertexCount : throw new InvalidDataException("Too many vertices.");
        foreach (var (index, stored) in data.m_Channels.Index())
        {
            // Skips channels without components, and those whose stream is missing or does not
            // list them.
            if (stored.dimension == 0 || data.m_Streams.ElementAtOrDefault(stored.stream)?.Has(index) != true) continue;
            // Before 2018 channel 2 holds colours, which in this format are taken as four
            // components whatever dimension is stored.
            var channel = index == 2 && reader.Below(2018) && stored.format == 2 ? stored with { dimension = 4 } : stored;
            var format = MeshHelper.ToVertexFormat(channel.format, version);
            var bytes = data.Gather(channel, MeshHelper.GetFormatSize(format), reader.Endian);

            if (reader.Below(2018)) AssignOldChannel(index, MeshHelper.BytesToFloatArray(bytes, format));
            else if (index == BoneChannel) FillSkin(MeshHelper.BytesToIntArray(bytes, format), channel.dimension, skin => skin.boneIndex);
            else if (index == WeightChannel) FillSkin(MeshHelper.BytesToFloatArray(bytes, format), channel.dimension, skin => skin.weight);
            else AssignChannel(index, MeshHelper.BytesToFloatArray(bytes, format));
        }
    }

    private void AssignChannel(int index, float[] values)
    {
        switch (index)
        {
            case 0: m_Vertices = values; break;
            case 1: m_Normals = values; break;
            case 2: m_Tangents = values; break;
            case 3: m_Colors = values; break;
            // Channels 4 to 11 become sets 0 to 7; higher numbers are ignored.
            case < WeightChannel: SetUV(index - 4, values); break;
        }
    }

    /// <summary>Assigns a channel of files from before 2018. There the tangents came last: in channel 5, and from version 5 in channel 7.</summary>
    private void AssignOldChannel(int index, float[] values)
    {
        if (index == 7 || (index == 5 && reader.Below(5))) m_Tangents = values;
        else if (index < 7) AssignChannel(index < 2 ? index : index + 1, values);
    }

    /// <summary>
    /// Copies one channel into the array that slots picks from each vertex's skin. With dimension
    /// 2, vertex 3 takes values 6 and 7, and its other two slots stay as they were.
    /// </summary>
    private void FillSkin<T>(T[] values, int dimension, Func<BoneWeights4, T[]> slots)
    {
        if (dimension > 4) throw new InvalidDataException("A vertex has more than four bones.");
        // Weights and bones arrive in separate calls; creating the skin again in the second would
        // wipe out the first.
        if (m_Skin.Length < m_VertexCount) InitMSkin();
        for (var vertex = 0; vertex < m_VertexCount; vertex++) values.AsSpan(vertex * dimension, dimension).CopyTo(slots(m_Skin[vertex]));
    }
}
