using System.Security.Cryptography;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Cards;

/// <summary>Whole duels with random decks of all cards that do something, and random answers.</summary>
public class CardStormTests
{
    private const int Duels = 200;
    private const int MaxBatches = 20_000;

    private static readonly int[] Known = [.. CardTexts.Scripted.Order()];

    [Fact]
    public void No_script_fails_and_no_answer_is_refused()
    {
        using var engine = new ManagedEngine(CardTexts.All, CardTexts.All);
        Parallel.For(1, Duels + 1, seed => Play(engine, (uint)seed));
    }

    [Fact]
    public void The_same_seed_gives_the_same_duel()
    {
        using var engine = new ManagedEngine(CardTexts.All, CardTexts.All);
        for (var seed = 1u; seed <= 5; seed++) Assert.Equal(Play(engine, seed), Play(engine, seed));
    }

    private static string Play(ManagedEngine engine, uint seed)
    {
        using var duel = RandomDecks.Begin(engine, CardTexts.All, CardTexts.Scripted, seed);
        duel.Problem = problem => throw new InvalidOperationException($"Duel {seed}: {problem}");
        var player = new RandomPlayer(seed, CardTexts.All, Known);
        using var heard = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        for (var batches = 0; duel.Process() != DuelStatus.Ended; batches++)
        {
            Assert.True(batches < MaxBatches, $"Duel {seed} does not end.");
            var batch = duel.TakeMessages();
            heard.AppendData(batch);
            foreach (var message in new MessageBatch(batch))
            {
                Assert.False(message[0] == (byte)GameMessage.Retry, $"Duel {seed} refused an answer.");
                if (((GameMessage)message[0]).IsPrompt()) duel.Answer(player.AnswerTo(message));
            }
        }
        return Convert.ToHexString(heard.GetHashAndReset());
    }
}
