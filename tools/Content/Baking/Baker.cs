/*
 * Finds the jobs of all steps, compares their keys with the manifest of the last run, and makes
 * what differs, from the cache or anew. Run holds a lock file in the output folder from before the
 * manifest is read until after it is saved, so builds of one working copy follow one another.
 * Faults are gathered while the other jobs go on; if there is one, the exit code is 1 and neither
 * the constants nor the manifest are written.
 */
using System.Collections.Concurrent;
using System.Diagnostics;

namespace Noxa.Content;

/// <summary>Bakes in parallel what has changed since the last time, and takes from the cache what another working copy has baked.</summary>
internal sealed class Baker(IContentStep[] steps)
{
    private static readonly TimeSpan ReportEvery = TimeSpan.FromSeconds(5);

    private readonly ConcurrentQueue<string> faults = new();
    private int baked;
    private int fetched;

    public int Run()
    {
        var clock = Stopwatch.StartNew();
        // Must come before WaitForTurn: a missing folder raises an IOException there too, and the
        // wait would never end.
        Directory.CreateDirectory(Place.Output);
        using var turn = WaitForTurn();
        var manifest = Manifest.Load();
        var jobs = steps.SelectMany(step => Find(step)).ToArray();
        var due = jobs.Where(job => !manifest.Holds(job.Job.Output, job.Key)).ToArray();
        if (due.Length > 0) Console.WriteLine($"content: {due.Length} of {jobs.Length} files to bake");

        var nextReport = ReportEvery;
        int done = 0;
        // One at a time to whoever is free: long ones must not queue behind one another.
        Parallel.ForEach(Partitioner.Create(due, EnumerablePartitionerOptions.NoBuffering), entry =>
        {
            Make(entry.Job, entry.Key);
            int count = Interlocked.Increment(ref done);
            // Guards nextReport, which the parallel entries share; the return below ends only this
            // entry, not the loop.
            lock (clock)
            {
                if (clock.Elapsed < nextReport) return;
                nextReport = clock.Elapsed + ReportEvery;
                Console.WriteLine($"content: {count} of {due.Length}, {entry.Job.Output}");
            }
        });
        foreach (string fault in faults.Distinct().Order(StringComparer.Ordinal)) Console.Error.WriteLine(fault);
        // The old manifest stays, so files made in this run count as due again; while their keys
        // are unchanged, the next run takes them from the cache.
        if (!faults.IsEmpty) return 1;

        ConstantsFile.Write(jobs.Select(entry => entry.Job));
        manifest.Save(jobs.Select(entry => (entry.Job.Output, entry.Key)));
        if (baked > 0) BakeCache.DropUnused();
        if (due.Length > 0) Console.WriteLine($"content: {baked} baked, {fetched} from the cache, in {clock.Elapsed.TotalSeconds:0.0} s");
        return 0;
    }

    private static IEnumerable<(BakeJob Job, string Key)> Find(IContentStep step)
    {
        var recipe = new Recipe(step.CodeFolder);
        // Computing a key reads and hashes the sources, hence in parallel; the jobs still keep the
        // step's order.
        return step.FindJobs().AsParallel().AsOrdered().Select(job => (job, recipe.Key(job)));
    }

    private void Make(BakeJob job, string key)
    {
        try
        {
            if (BakeCache.Find(key) is { } known) Interlocked.Increment(ref fetched);
            else
            {
                known = job.Make();
                BakeCache.Store(key, known);
                Interlocked.Increment(ref baked);
            }
            BakeCache.Replace(Path.Combine(Place.Output, job.Output), known);
        }
        catch (ContentFault fault) { faults.Enqueue(fault.AsBuildError); }
        catch (Exception e)
        {
            // A job without inputs has no source to name, so the content folder takes its place.
            faults.Enqueue(new ContentFault(job.Inputs is [var source, ..] ? source : Place.Sources, $"can't be baked: {e}").AsBuildError);
        }
    }

    /// <summary>Two builds of one working copy may start at the same time.</summary>
    private static FileStream WaitForTurn()
    {
        while (true)
        {
            try { return new FileStream(Path.Combine(Place.Output, ".lock"), FileMode.OpenOrCreate, FileAccess.Write, FileShare.None); }
            catch (IOException) { Thread.Sleep(100); }
        }
    }
}
