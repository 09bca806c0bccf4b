using BenchmarkDotNet.Configs;
using BenchmarkDotNet.Jobs;
using BenchmarkDotNet.Running;
using BenchmarkDotNet.Toolchains.InProcess.Emit;
using Noxa.Engine;

const string TripHelp = "trip [FIRST LAST]: plays these levels, and tells what each screen takes of memory and of the driver's time";
if (args is ["trip", .. var levels])
{
    if (Usage.Answer(TripHelp, levels) is { } told) return told;
    Noxa.Benchmarks.Trip.Measure(levels is [var first, var last] ? (int.Parse(first), int.Parse(last)) : (25, 28));
    return 0;
}

if (args.Contains("--help")) Console.WriteLine($"{TripHelp}\n\nAll else measures the rules and a busy frame:");

// In this process: a run takes seconds, so that it is done before every landing that touches the frame.
var config = DefaultConfig.Instance.WithArtifactsPath("artifacts/benchmarks")
    .AddJob(Job.ShortRun.WithToolchain(InProcessEmitToolchain.Instance));
BenchmarkSwitcher.FromAssembly(typeof(Program).Assembly).Run(args, config);
return 0;
