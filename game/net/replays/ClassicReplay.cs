using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Net;

/// <summary>
/// All that a duel came from: seeds, settings, decks, and every answer the players gave. An engine plays the same duel
/// from it again. Players stand by side: in a tag duel the second and the fourth are the partners.
/// </summary>
public sealed partial class ClassicReplay
{
    public const int SeedCount = 8;

    private MessageWriter answers;

    /// <summary>Eight, or a single one in replays of the first format.</summary>
    public IReadOnlyList<uint> Seeds { get; init; } = new uint[SeedCount];

    public int StartLp { get; init; } = 8000;

    public int StartHand { get; init; } = 5;

    public int DrawCount { get; init; } = 1;

    /// <summary>The bits of <see cref="DuelOptions"/>.</summary>
    public uint Options { get; init; }

    public IReadOnlyList<ReplayPlayer> Players { get; init; } = [];

    public bool IsTag => Players.Count > 2;

    /// <summary>The same duel before anybody has said anything.</summary>
    public ClassicReplay WithoutAnswers() => new()
    {
        Seeds = Seeds, StartLp = StartLp, StartHand = StartHand, DrawCount = DrawCount, Options = Options, Players = Players,
    };

    public void AddAnswer(ReadOnlySpan<byte> answer)
    {
        answers.Byte(answer.Length);
        answers.Bytes(answer);
    }

    /// <summary>The players' answers, in the order in which they were given.</summary>
    public IEnumerable<byte[]> Answers()
    {
        var all = answers.Written.ToArray();
        for (var at = 0; at < all.Length && at + all[at] < all.Length; at += 1 + all[at]) yield return all.AsSpan(at + 1, all[at]).ToArray();
    }
}
