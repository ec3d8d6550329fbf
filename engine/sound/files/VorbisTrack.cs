using System.Numerics;
using Corvane3.Loop;

namespace Corvane3.Engine.Sound;

/// <summary>
/// A long clip that can be heard while the thread pool still decodes the rest of it. Its samples are kept in half the
/// space, in blocks; who asks for a block too early decodes up to it.
/// </summary>
internal sealed class VorbisTrack : ISamples
{
    private const int BlockSize = 16384;

    /// <summary>How many blocks a reader decodes itself, in some hundredths of a second.</summary>
    private const int NearBlocks = 32;

    private readonly Lock gate = new();
    private readonly string name;
    private readonly VorbisStream stream;
    private readonly (short Left, short Right)[]?[] blocks;
    private readonly Vector2[] decoded = new Vector2[BlockSize];
    private int ready;
    private bool isStarted;
    private bool isBroken;

    public VorbisTrack(string name, VorbisStream stream)
    {
        this.name = name;
        this.stream = stream;
        blocks = new (short, short)[]?[(stream.Frames + BlockSize - 1) / BlockSize];
    }

    public void Read(long start, Span<Vector2> frames)
    {
        if (!isStarted) DecodeAhead();
        for (var i = 0; i < frames.Length; i++)
        {
            var (block, frame) = Math.DivRem(start + i, BlockSize);
            var (left, right) = Block((int)block)[frame];
            frames[i] = new Vector2(left, right) / short.MaxValue;
        }
    }

    public bool IsNear(long frame)
    {
        if (!isStarted) DecodeAhead();
        return frame / BlockSize < Volatile.Read(ref ready) + NearBlocks;
    }

    private void DecodeAhead()
    {
        isStarted = true;
        Task.Run(() =>
        {
            for (var i = 0; i < blocks.Length; i++) Block(i);
        }).Forget();
    }

    private (short Left, short Right)[] Block(int index)
    {
        if (Volatile.Read(ref blocks[index]) is { } block) return block;
        lock (gate)
        {
            while (ready <= index) Volatile.Write(ref blocks[ready++], DecodeBlock());
            return blocks[index]!;
        }
    }

    private (short Left, short Right)[] DecodeBlock()
    {
        Array.Clear(decoded);
        try
        {
            if (!isBroken) stream.Read(decoded);
        }
        catch (Exception failure)
        {
            isBroken = true;
            Log.Warn($"The sound {name} breaks off: {failure.Message}");
        }
        return Array.ConvertAll(decoded, frame => (Pack(frame.X), Pack(frame.Y)));
    }

    private static short Pack(float sample) => (short)(Math.Clamp(sample, -1, 1) * short.MaxValue);
}
