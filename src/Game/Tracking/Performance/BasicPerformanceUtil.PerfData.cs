/*
 * Gathers the raw figures of a run for BasicPerformanceUtil and turns them into JSON. AddFrame and
 * AddLoading collect times by scene and by scene change, while the memory figures are set from
 * outside. ToJson only reads, so it can run repeatedly; Clear then starts a new count.
 */
namespace Noxa;

public sealed partial class BasicPerformanceUtil
{
    private sealed class PerfData
    {
        /// <summary>
        /// Limits in seconds, in rising order. The last one catches very long frames and is finite,
        /// as JSON has no number for infinity.
        /// </summary>
        private static readonly double[] FrameTimeBuckets = [0.017, 0.025, 0.034, 0.042, 0.067, (double)decimal.MaxValue];

        private readonly Dictionary<string, Histogram> FrameTimes = [];
        private readonly Dictionary<string, List<float>> FullSceneLoading = [];
        /// <summary>
        /// The minimum starts at the largest float so that the first frame replaces it; it means
        /// nothing while TotalFrames is 0.
        /// </summary>
        private float MinFrameTime = float.MaxValue, MaxFrameTime;
        private double TotalFrameTime;

        public uint TotalFrames { get; private set; }

        public bool FirstLaunch { get; set; }

        public int MaxMemoryUsageKb { get; set; }

        public int MaxSystemMemoryKb { get; set; }

        /// <summary>
        /// Frames of 0.016, 0.020 and 0.030 seconds give a minimum of 0.016, a maximum of 0.030
        /// and, in ToJson, an average of 0.066 / 3 = 0.022.
        /// </summary>
        public void AddFrame(string scene, float seconds)
        {
            if (!FrameTimes.TryGetValue(scene, out var times)) FrameTimes[scene] = times = new Histogram(FrameTimeBuckets);
            times.Add(seconds);
            (MinFrameTime, MaxFrameTime) = (Math.Min(MinFrameTime, seconds), Math.Max(MaxFrameTime, seconds));
            TotalFrames++;
            TotalFrameTime += seconds;
        }

        /// <summary>
        /// Each time is kept singly, so the list grows with every scene change until Clear.
        /// </summary>
        public void AddLoading(string change, float seconds)
        {
            if (!FullSceneLoading.TryGetValue(change, out var times)) FullSceneLoading[change] = times = [];
            times.Add(seconds);
        }

        /// <summary>The memory's peaks stay.</summary>
        public void Clear()
        {
            FrameTimes.Clear();
            FullSceneLoading.Clear();
            (MinFrameTime, MaxFrameTime, TotalFrameTime, TotalFrames, FirstLaunch) = (float.MaxValue, 0, 0, 0, false);
        }

        /// <summary>
        /// Separate from ToJson because Save puts this part alone into the browser's cookie.
        /// </summary>
        public JsonNode MemoryToJson() => JsonNode.NewObject(("max_usage_kb", MaxMemoryUsageKb), ("max_system_kb", MaxSystemMemoryKb));

        /// <summary>
        /// The limits go along with the counts, so a reader can interpret them. The average is 0
        /// without frames, which avoids dividing by zero.
        /// </summary>
        public JsonNode ToJson() => JsonNode.NewObject(
            ("frames", JsonNode.NewObject(
                ("times", Lists(FrameTimes, times => times.Counts.Select(count => (JsonNode)(long)count))),
                ("time_buckets", JsonNode.NewArray(FrameTimeBuckets.Select(limit => (JsonNode)limit))),
                ("min_time", MinFrameTime), ("max_time", MaxFrameTime), ("avg_time", TotalFrames == 0 ? 0 : TotalFrameTime / TotalFrames))),
            ("memory", MemoryToJson()),
            ("loading", JsonNode.NewObject(("full_scene", Lists(FullSceneLoading, times => times.Select(seconds => (JsonNode)seconds))))),
            ("first_launch", FirstLaunch));

        /// <summary>
        /// Makes one array per name: "Map-&gt;Level" with times 1.5 and 2 becomes {"Map-&gt;Level":
        /// [1.5, 2]}.
        /// </summary>
        private static JsonNode Lists<T>(Dictionary<string, T> byName, Func<T, IEnumerable<JsonNode>> items) =>
            JsonNode.NewObject([.. byName.Select(entry => (entry.Key, (JsonNode?)JsonNode.NewArray(items(entry.Value))))]);
    }
}
