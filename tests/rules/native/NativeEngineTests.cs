using ArcanSharp.KelWrapper.Enums;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Tests.Rules;

public class NativeEngineTests
{
    private static readonly int Known = CardPool.Monster(4, 1800, 1200);

    [Fact]
    public void A_duel_through_a_library_is_the_same_duel()
    {
        using var native = new NativeEngine(FakeLibrary.Find, new CardPool(), new NoScripts());
        native.Probe(Known);
        Assert.Equal(Play(new ManagedEngine(new CardPool()).CreateDuel(3)), Play(native.CreateDuel(3)));
    }

    /// <summary>Rooms and replays have eight seeds for each duel.</summary>
    [Fact]
    public void A_library_that_takes_one_seed_plays_by_eight_and_always_the_same()
    {
        using var native = new NativeEngine(FakeLibrary.Find, new CardPool(), new NoScripts());
        string[] duels = [.. new uint[] { 7, 7, 8 }.Select(last => Play(native.CreateDuel([0, 1, 2, 3, 4, 5, 6, last])))];
        Assert.Equal((true, false), (duels[0] == duels[1], duels[0] == duels[2]));
    }

    [Fact]
    public void What_is_no_fitting_engine_is_refused()
    {
        var lacking = Assert.Throws<NativeEngineException>(
            () => new NativeEngine(name => name == "process" ? 0 : FakeLibrary.Find(name), new CardPool(), new NoScripts()));
        Assert.Contains("process", lacking.Message);
        using var native = new NativeEngine(FakeLibrary.Find, new OtherLayout(), new NoScripts());
        Assert.Throws<NativeEngineException>(() => native.Probe(Known));
        Assert.Throws<NativeEngineException>(() => NativeEngine.Load("no such file", new CardPool(), new NoScripts(), Known));
    }

    [Fact]
    public void Open_duels_end_with_the_engine()
    {
        using (var native = new NativeEngine(FakeLibrary.Find, new CardPool(), new NoScripts())) native.CreateDuel(1);
        Assert.Equal(0, FakeLibrary.OpenDuels);
    }

    [Fact]
    public void A_message_that_nobody_knows_ends_the_duel_with_the_librarys_name()
    {
        using var native = new NativeEngine(FakeLibrary.Find, new CardPool(), new NoScripts()) { Name = "other.so" };
        using var duel = native.CreateDuel(1);
        FakeLibrary.Told = [120, 0, 0];
        var failure = Assert.Throws<NativeEngineException>(() => duel.Process());
        Assert.Equal(("other.so", DuelStatus.Ended), (failure.Library, duel.Status));
    }

    private static string Play(IRulesDuel created)
    {
        using var duel = created;
        for (var i = 0; i < 60; i++) duel.AddCard(CardPool.Monster(1 + i % 6, 100 * i), i % 2, i % 2, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
        duel.Start(0);
        var player = new RandomPlayer(3);
        var heard = new List<byte>();
        while (duel.Status != DuelStatus.Ended)
        {
            duel.Process();
            foreach (var message in new MessageBatch(duel.TakeMessages()))
            {
                heard.AddRange(message);
                if (((GameMessage)message[0]).IsPrompt()) duel.Answer(player.AnswerTo(message));
            }
            heard.AddRange(duel.QueryCards(0, CardLocation.MonsterZone, Query.Code | Query.Position | Query.Attack));
        }
        return Convert.ToHexString(heard.ToArray());
    }

    private sealed class NoScripts : IScriptSource
    {
        public byte[]? Read(string name) => null;
    }

    /// <summary>The first answer is for the test, every other one for the engine.</summary>
    private sealed class OtherLayout : ICardSource
    {
        private bool isAsked;

        public bool TryGet(int code, out CardData card)
        {
            new CardPool().TryGet(code, out card);
            if (isAsked) (card.Attack, card.Race) = ((int)card.Race, (CardRace)card.Attack);
            return isAsked = true;
        }
    }
}
