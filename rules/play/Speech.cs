using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Collects what the duel says and hands it out in batches of whole messages.</summary>
internal sealed class Speech
{
    private const int BatchLength = 4096;

    private readonly List<int> ends = new(64);
    private MessageWriter written;
    private int taken, takenMessages;

    public bool FitsInOneBatch => written.Length - taken <= BatchLength;

    public void Tell<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        written.Message(in message);
        ends.Add(written.Length);
    }

    public void Tell(GameMessage message)
    {
        written.Message(message);
        ends.Add(written.Length);
    }

    /// <summary>The bytes hold until the next message.</summary>
    public ReadOnlySpan<byte> TakeBatch()
    {
        var start = taken;
        while (takenMessages < ends.Count && ends[takenMessages] - start <= BatchLength) taken = ends[takenMessages++];
        var batch = written.Written[start..taken];
        if (taken == written.Length) Clear();
        return batch;
    }

    private void Clear()
    {
        written.Clear();
        ends.Clear();
        taken = takenMessages = 0;
    }
}
