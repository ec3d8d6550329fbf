using ArcanSharp.KelWrapper.Enums;

namespace Corvane3.Rules;

/// <summary>
/// One duel of a rules engine. Set players, cards and scripts, start it, then process and answer by turns until it has ended.
/// One thread at a time. Every span given out holds only until the next call.
/// </summary>
/// <remarks>
/// Players are 0 (moves first) and 1. The host tells Start, UpdateData and UpdateCard itself, as only it knows who watches.
/// A batch of messages ends where a host has to tell of changed cards at once: after the opening draws, ShuffleHand, TagSwap and
/// ReloadField. A prompt is always the last message of its batch. Queries show the duel as it is after the batch.
/// </remarks>
public interface IRulesDuel : IDisposable
{
    DuelStatus Status { get; }

    /// <summary>Is told what went wrong in a script.</summary>
    Action<string>? Problem { get; set; }

    /// <summary>Sets up a player. It has to come before the start.</summary>
    void SetPlayer(int player, int lifePoints, int startHand, int drawCount);

    /// <summary>
    /// Adds a card before the start, or to a duel that waits for an answer. Does nothing when the place is taken.
    /// In the deck, sequence 0 is the top, 1 the bottom, and 2 means shuffled in.
    /// </summary>
    void AddCard(int code, int owner, int player, CardLocation location, int sequence, CardPosition position);

    /// <summary>Adds a card of the partner, who takes over in turn.</summary>
    void AddTagCard(int code, int owner, CardLocation location);

    /// <summary>Loads and runs a script, before the start or while the duel waits. False when it is missing or fails.</summary>
    bool LoadScript(string name);

    /// <summary>Takes the bits of <see cref="DuelOptions"/>.</summary>
    void Start(uint options);

    /// <summary>Plays on for a while. Nothing happens while the duel waits for an answer.</summary>
    DuelStatus Process();

    /// <summary>What the duel had to say since the last call: whole messages one after another, never more than 4096 bytes.</summary>
    ReadOnlySpan<byte> TakeMessages();

    void Answer(int value);

    /// <summary>Takes at most 64 bytes; a longer answer is ignored. An answer that breaks the rules leads to Retry and the prompt stands.</summary>
    void Answer(ReadOnlySpan<byte> answer);

    /// <summary>A length and a query record; the length alone (4) for an empty place.</summary>
    ReadOnlySpan<byte> QueryCard(int player, CardLocation location, int sequence, Query fields);

    /// <summary>One record after another, each with its length in front: 7 for the monster zones, 8 for the spell zones.</summary>
    ReadOnlySpan<byte> QueryCards(int player, CardLocation location, Query fields);

    int CountCards(int player, CardLocation location);

    /// <summary>The whole field as a ReloadField message with its id.</summary>
    ReadOnlySpan<byte> QueryField();
}
