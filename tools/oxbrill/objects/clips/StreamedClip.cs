using System.Runtime.InteropServices;

namespace Oxbrill;

/// <summary>Curves stored as frames of cubic segments.</summary>
public sealed record StreamedClip(uint[] data, uint curveCount)
{
    public List<StreamedFrame> ReadData()
    {
        using var r = new EndianBinaryReader(new MemoryStream(MemoryMarshal.AsBytes(data.AsSpan()).ToArray()), EndianType.LittleEndian);
        var frames = new List<StreamedFrame>();
        while (r.Remaining > 0) frames.Add(new(r.ReadSingle(), r.ReadArray(() => new StreamedCurveKey(r.ReadInt32(), r.ReadSingleArray(4)))));

        // The first frame and the last are only markers, and the second has nothing before it.
        var previous = new Dictionary<int, (float Time, StreamedCurveKey Key)>();
        foreach (var (number, frame) in frames.SkipLast(1).Index())
        {
            foreach (var key in frame.keyList)
                if (number >= 2 && previous.TryGetValue(key.index, out var last)) key.inSlope = last.Key.CalculateNextInSlope(frame.time - last.Time, key);
            foreach (var key in frame.keyList.DistinctBy(key => key.index)) previous[key.index] = (frame.time, key);
        }
        return frames;
    }
}
