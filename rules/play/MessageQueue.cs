using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>Collects what the duel says and hands it out in batches of whole messages.</summary>
internal sealed class MessageQueue
{
    private const int BatchLength = 4096;

    private readonly List<int> ends = new(64);
    private MessageWriter written;
    private int end, taken, takenMessages;

    /// <summary>Counts the messages that tell what was done, and do not ask.</summary>
    public int News { get; private set; }

    /// <summary>Counts the bytes of all messages.</summary>
    public long Length { get; private set; }

    public bool FitsInOneBatch => end - taken <= BatchLength;

    /// <summary>Queues a message. One that is too long for the wire fails, and nothing of it is told.</summary>
    public void Send<T>(in T message) where T : IMessage<T>, allows ref struct
    {
        written.CutAt(end);
        written.Message(in message);
        End(T.Id);
    }

    public void Send(GameMessage message)
    {
        written.CutAt(end);
        written.Message(message);
        End(message);
    }

    /// <summary>The bytes hold until the next message.</summary>
    public ReadOnlySpan<byte> TakeBatch()
    {
        var start = taken;
        while (takenMessages < ends.Count && ends[takenMessages] - start <= BatchLength) taken = ends[takenMessages++];
        var batch = written.Written[start..taken];
        if (taken == end) Clear();
        return batch;
    }

    private void End(GameMessage id)
    {
        if (written.Length - end > BatchLength) throw new ArgumentException($"A message of {written.Length - end} bytes is too long.");
        Length += written.Length - end;
        ends.Add(end = written.Length);
        if (id != GameMessage.Hint && !id.IsPrompt()) News++;
    }

    private void Clear()
    {
        written.Clear();
        ends.Clear();
        end = taken = takenMessages = 0;
    }
}
