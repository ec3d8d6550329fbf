using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Engines;
using BenchmarkDotNet.Jobs;

namespace Corvane3.Bench;

/// <summary>Measures each frame alone, by the main thread's own time. The first ones also load the program itself.</summary>
internal sealed class SingleFrames : ManualConfig
{
    public SingleFrames() =>
        AddJob(Job.Default.WithClock(new ThreadClock()).WithStrategy(RunStrategy.Monitoring).WithWarmupCount(300)
            .WithIterationCount(600).WithInvocationCount(1).WithUnrollFactor(1));
}
