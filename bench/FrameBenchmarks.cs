using BenchmarkDotNet.Attributes;
using Corvane3.Loop;

namespace Corvane3.Bench;

/// <summary>What a frame costs. Wanted: 1,000 tweens in at most 1 ms, and nothing allocated.</summary>
[MemoryDiagnoser]
public class FrameBenchmarks
{
    private readonly FrameLoop loop = new();

    [Params(0, 1000)]
    public int Tweens { get; set; }

    [GlobalSetup]
    public void Start()
    {
        foreach (var phase in Enum.GetValues<FramePhase>()) loop.On(phase, static () => { });
        Frame.Main = loop;
        for (var i = 0; i < Tweens; i++)
            Tween.To(new Place(), static p => p.X, static (p, x) => p.X = x, 1, 1).Repeated(Tween.Forever, yoyo: true);
        Frame.Until(() => false).Forget();
    }

    [Benchmark]
    public void Step() => loop.Step();

    private sealed class Place : ILifetime
    {
        public bool IsAlive => true;

        public float X { get; set; }
    }
}
