using System.Security.Cryptography;
using ArcanSharp.KelWrapper;
using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

/// <summary>Whole duels with random answers.</summary>
public class StormTests
{
    private const int DeckLength = 40;
    private const int Duels = 100;

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Every_duel_ends_without_a_refused_answer_or_a_lost_card(bool hasEffects)
    {
        for (var seed = 1u; seed <= Duels; seed++) Play(seed, hasEffects, CheckTable);
    }

    [Fact]
    public void The_same_seed_and_answers_give_the_same_bytes()
    {
        Assert.Equal(Play(7, hasEffects: true), Play(7, hasEffects: true));
        Assert.NotEqual(Play(7, hasEffects: true), Play(8, hasEffects: true));
    }

    private static string Play(uint seed, bool hasEffects, Action<ManagedDuel>? check = null)
    {
        using var duel = NewDuel(seed, hasEffects);
        duel.Problem = problem => Assert.Fail(problem);
        var player = new RandomPlayer(seed);
        using var heard = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        for (var batches = 0; duel.Process() != DuelStatus.Ended; batches++)
        {
            Assert.True(batches < 20_000, $"Duel {seed} does not end.");
            var batch = duel.TakeMessages();
            heard.AppendData(batch);
            foreach (var message in new MessageBatch(batch))
            {
                Assert.False(message[0] == (byte)GameMessage.Retry, $"Duel {seed} refused an answer.");
                if (((GameMessage)message[0]).IsPrompt()) duel.Answer(player.AnswerTo(message));
            }
            check?.Invoke(duel);
        }
        heard.AppendData(duel.TakeMessages());
        return Convert.ToHexString(heard.GetHashAndReset());
    }

    private static void CheckTable(ManagedDuel duel)
    {
        for (var player = 0; player < 2; player++) Assert.True(duel.Table[player].LifePoints > 0 || duel.Status == DuelStatus.Ended);
        Assert.Null(new TableAudit(duel).FindFault());
    }

    private static ManagedDuel NewDuel(uint seed, bool hasEffects)
    {
        var cards = new TestCards();
        var special = EffectSamples.AddTo(cards);
        var duel = (ManagedDuel)new ManagedEngine(cards, logic: cards).CreateDuel(seed);
        var random = new MtRandom(seed);
        for (var i = 0; i < 2 * DeckLength; i++)
        {
            var level = 1 + random.Next(8);
            var code = CardPool.Monster(level, 400 + level * 200 + random.Next(6) * 100, random.Next(25) * 100);
            if (hasEffects && random.Next(2) == 0) code = special[random.Next(special.Length)];
            duel.AddCard(code, i % 2, i % 2, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
        }
        duel.Start(DuelOptions.WithRule(0, 5));
        return duel;
    }
}
