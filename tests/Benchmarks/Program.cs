using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;

if (args is ["trip", .. var levels])
{
    Noxa.Benchmarks.Trip.Measure(levels is [var first, var last] ? (int.Parse(first), int.Parse(last)) : (25, 28));
    return;
}

// In this process: a run takes seconds, so that it is done before every landing that touches the frame.
var config = DefaultConfig.Instance.WithArtifactsPath("artifacts/benchmarks")
    .AddJob(Job.ShortRun.WithToolchain(InProcessEmitToolchain.Instance));
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
