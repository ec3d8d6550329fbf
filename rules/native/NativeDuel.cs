/*
 * Drives one duel in the native engine through its handle. After the setup calls and Start, the
 * caller repeats Process, TakeMessages and, when the status is Asking, Answer. Process runs the
 * engine, Listen fetches its batch into the message buffer, and Understand derives the status from
 * that batch. Calls into the engine are made under engine.Gate, which the duels of one engine
 * share. Queries use a second buffer, so they leave the messages alone.
 */
using System.Text;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules.Messages;

namespace Corvane3.Rules;

/// <summary>One duel of a <see cref="NativeEngine"/>.</summary>
internal sealed unsafe class NativeDuel(NativeEngine engine, nint handle) : IRulesDuel
{
    /// <summary>The longest message, since the engine announces lengths in 16 bits.</summary>
    public const int BufferLength = 0x10000;

    private const int MaxAnswerLength = 64;
    private const int MaxEmptyRuns = 10;
    private const int FieldLength = 256;

    private readonly byte[] messages = new byte[BufferLength];
    /// <summary>
    /// Shared by the queries: each one overwrites the result of the one before, so use or copy a
    /// returned span first.
    /// </summary>
    private readonly byte[] records = new byte[BufferLength];
    private int length;
    /// <summary>
    /// Set by Answer and cleared by Process, so that one answer lets the engine go on only once.
    /// </summary>
    private bool isAnswered;

    private NativeCalls Calls => engine.Calls;

    public DuelStatus Status { get; private set; }

    public Action<string>? Problem { get; set; }

    public void SetPlayer(int player, int lifePoints, int startHand, int drawCount)
    {
        lock (engine.Gate) Calls.SetPlayerInfo(handle, player, lifePoints, startHand, drawCount);
    }

    /// <summary>
    /// Owner, player, location, sequence and position each travel as one byte and must lie within 0
    /// to 255.
    /// </summary>
    public void AddCard(int code, int owner, int player, CardLocation location, int sequence, CardPosition position)
    {
        lock (engine.Gate) Calls.NewCard(handle, (uint)code, (byte)owner, (byte)player, (byte)location, (byte)sequence, (byte)position);
    }

    public void AddTagCard(int code, int owner, CardLocation location)
    {
        lock (engine.Gate) Calls.NewTagCard(handle, (uint)code, (byte)owner, (byte)location);
    }

    public bool LoadScript(string name)
    {
        // An engine without this entry point has a null pointer here, which must not be called.
        if (Calls.PreloadScript == null) return false;
        lock (engine.Gate)
        {
            // GetBytes adds no terminator, so the zero byte that ends a native string is appended
            // by hand.
            fixed (byte* text = Encoding.UTF8.GetBytes(name + '\0'))
                if (Calls.PreloadScript(handle, text) != 1) return false;
            if (Status == DuelStatus.Asking) Listen(); // what the script did is told at once
            return true;
        }
    }

    public void Start(uint options)
    {
        lock (engine.Gate) Calls.StartDuel(handle, (int)options);
    }

    public DuelStatus Process()
    {
        // A duel that is over, or one still waiting for an answer, must not run on; the last
        // status is simply given again.
        if (Status == DuelStatus.Ended || (Status == DuelStatus.Asking && !isAnswered)) return Status;
        isAnswered = false;
        lock (engine.Gate)
        {
            for (var run = 0; run < MaxEmptyRuns; run++)
            {
                // Only the low 16 bits count: 0x10000 gives 0 and is an empty run, 0x10005 gives
                // 5. After ten empty runs in a row the duel is ended, so a silent engine cannot
                // hold the loop forever.
                if ((Calls.Process(handle) & 0xFFFF) == 0) continue;
                Listen();
                return Status = Understand(messages.AsSpan(0, length));
            }
        }
        Problem?.Invoke("The rules engine has nothing more to say.");
        return Status = DuelStatus.Ended;
    }

    /// <summary>
    /// Hands over the batch and empties it, so a second call gives nothing. The span looks into the
    /// buffer itself and holds only until the engine is listened to again.
    /// </summary>
    public ReadOnlySpan<byte> TakeMessages()
    {
        var taken = messages.AsSpan(0, length);
        length = 0;
        return taken;
    }

    public void Answer(int value)
    {
        lock (engine.Gate) Calls.SetResponseI(handle, (uint)value);
        isAnswered = true;
    }

    public void Answer(ReadOnlySpan<byte> answer)
    {
        // A longer answer is dropped without a word; isAnswered stays false, so Process keeps
        // returning Asking.
        if (answer.Length > MaxAnswerLength) return;
        // SetResponseB takes no length, so the answer goes over in a buffer of fixed size.
        var padded = stackalloc byte[MaxAnswerLength];
        answer.CopyTo(new Span<byte>(padded, MaxAnswerLength));
        lock (engine.Gate) Calls.SetResponseB(handle, padded);
        isAnswered = true;
    }

    public ReadOnlySpan<byte> QueryCard(int player, CardLocation location, int sequence, Query fields)
    {
        lock (engine.Gate)
            fixed (byte* into = records)
                return records.AsSpan(0, Calls.QueryCard(handle, (byte)player, (byte)location, (byte)sequence, (int)fields, into, 0));
    }

    public ReadOnlySpan<byte> QueryCards(int player, CardLocation location, Query fields)
    {
        lock (engine.Gate)
            fixed (byte* into = records)
                return records.AsSpan(0, Calls.QueryFieldCard(handle, (byte)player, (byte)location, (int)fields, into, 0));
    }

    public int CountCards(int player, CardLocation location)
    {
        lock (engine.Gate) return Calls.QueryFieldCount(handle, (byte)player, (byte)location);
    }

    public ReadOnlySpan<byte> QueryField()
    {
        lock (engine.Gate)
            fixed (byte* into = records) Calls.QueryFieldInfo(handle, into);
        return records.AsSpan(0, FieldLength);
    }

    public void Dispose()
    {
        engine.Close(handle);
        Status = DuelStatus.Ended;
    }

    /// <summary>
    /// The caller must hold engine.Gate. The new batch replaces the old one, so that one has to be
    /// taken before.
    /// </summary>
    private void Listen()
    {
        fixed (byte* into = messages) length = Calls.GetMessage(handle, into);
    }

    private DuelStatus Understand(ReadOnlySpan<byte> batch)
    {
        try
        {
            return StatusAfter(batch);
        }
        catch (Exception unknown) when (unknown is InvalidDataException or EndOfStreamException)
        {
            // The exception skips the assignment in Process, so the status is set here; later
            // calls then return Ended without running the engine.
            Status = DuelStatus.Ended;
            throw new NativeEngineException($"\"{engine.Name}\" sent what nobody understands: {unknown.Message}", unknown) { Library = engine.Name };
        }
    }

    /// <summary>The engine does not say whether it waits; its last message does.</summary>
    private static DuelStatus StatusAfter(ReadOnlySpan<byte> batch)
    {
        var last = GameMessage.Waiting;
        foreach (var message in new MessageBatch(batch))
        {
            last = (GameMessage)message[0];
            // A win decides at once, whatever follows it in the batch.
            if (last == GameMessage.Win) return DuelStatus.Ended;
        }
        // Retry counts as a question too: the engine wants another answer to the same one.
        return last.IsPrompt() || last == GameMessage.Retry ? DuelStatus.Asking : DuelStatus.Running;
    }
}
