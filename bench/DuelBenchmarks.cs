using ArcanSharp.KelWrapper.Enums;
using BenchmarkDotNet.Attributes;
using Corvane3.Rules;
using Corvane3.Rules.Messages;

namespace Corvane3.Bench;

/// <summary>The rules engine alone, with random answers. Wanted: a duel in at most 1 ms, and turns that allocate nothing.</summary>
[MemoryDiagnoser]
public class DuelBenchmarks
{
    private readonly ManagedEngine engine = new(new Monsters());
    private readonly RandomPlayer player = new(1);
    private IRulesDuel endless = null!;
    private uint seed;

    [GlobalSetup]
    public void Begin() => endless = NewDuel(drawCount: 0, lifePoints: int.MaxValue);

    [Benchmark]
    public void WholeDuel()
    {
        using var duel = NewDuel(drawCount: 1, lifePoints: 8000);
        while (duel.Status != DuelStatus.Ended) Resume(duel);
    }

    /// <summary>Runs the next 100 prompts of a duel that never ends.</summary>
    [Benchmark]
    public void HundredPrompts()
    {
        for (var i = 0; i < 100; i++) Resume(endless);
    }

    private void Resume(IRulesDuel duel)
    {
        duel.Process();
        foreach (var message in new MessageBatch(duel.TakeMessages()))
            if (((GameMessage)message[0]).IsPrompt()) duel.Answer(player.AnswerTo(message));
    }

    private IRulesDuel NewDuel(int drawCount, int lifePoints)
    {
        var duel = engine.CreateDuel(++seed);
        for (var side = 0; side < 2; side++)
        {
            duel.SetPlayer(side, lifePoints, 5, drawCount);
            foreach (var code in Monsters.Deck) duel.AddCard(code, side, side, CardLocation.Deck, 0, CardPosition.FaceDownDefence);
        }
        duel.Start(DuelOptions.WithRule(0, 5));
        return duel;
    }
}
