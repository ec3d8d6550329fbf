using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Corvane3;

Language.UseOneNumberFormat();

// All benchmarks run in this process: one of their own would begin with building the whole game again.
var here = new InProcessEmitToolchain(timeout: TimeSpan.FromHours(1), logOutput: true);
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly)
    .Run(args, DefaultConfig.Instance.WithArtifactsPath("build/bench").AddJob(Job.Default.WithToolchain(here).AsMutator()));
