/*
 * Holds the histograms and extremes of one report period and turns them into JSON. PerformanceUtil
 * fills the public fields directly, calls ToJson when a report is taken, and then puts a new
 * object in place of this one. Counts and limits are written as separate arrays in the same order,
 * so the count at one index belongs to the limit at that index.
 */
namespace Noxa;

public static partial class PerformanceUtil
{
    /// <summary>The statistics of one report period; times in seconds, memory in kilobytes.</summary>
    public sealed class TimingData
    {
        /// <summary>
        /// Limits must rise, because a sample stops at the first one that is not below it: 0.02 s
        /// is over 0.017 and counts in the second bucket. The closing float.MaxValue takes the
        /// frames longer than 0.067 s.
        /// </summary>
        public readonly Histogram FrameTimes = new(0.017f, 0.025f, 0.034f, 0.042f, 0.067f, float.MaxValue);
        public readonly Histogram BackendRequestTimes = new(0.1f, 0.5f, 1, 2, 5, 10, float.MaxValue);
        public readonly Histogram BundleDownloadTimes = new(1, 5, 10, 20, 50, 90, float.MaxValue);
        public readonly Histogram BundleLoadTimes = new(0.1f, 0.25f, 0.5f, 1, 2, 5, 10, float.MaxValue);
        public readonly Histogram BundleCacheTimes = new(0.1f, 0.25f, 0.5f, 1, 2, 5, 10, float.MaxValue);
        /// <summary>
        /// These limits must stay equal to those of SyncSceneLoadingTimes, because ToJson writes
        /// one set of buckets for both.
        /// </summary>
        public readonly Histogram AsyncSceneLoadingTimes = new(0.15f, 0.25f, 0.5f, 0.75f, 1, 1.25f, 1.5f, 2, 5, 10, float.MaxValue);
        public readonly Histogram SyncSceneLoadingTimes = new(0.15f, 0.25f, 0.5f, 0.75f, 1, 1.25f, 1.5f, 2, 5, 10, float.MaxValue);
        /// <summary>
        /// From 100 to 250 megabytes in steps of 25, then 300; int.MaxValue takes the rest, as
        /// samples arrive as int.
        /// </summary>
        public readonly Histogram MemoryUsageKb = new(102400, 128000, 153600, 179200, 204800, 230400, 256000, 307200, int.MaxValue);
        /// <summary>
        /// Starts at the largest float, so that the first frame becomes the minimum however long it
        /// took.
        /// </summary>
        public float MinFrameTime = float.MaxValue;
        public float MaxFrameTime;
        public float MaxSceneLoadingTime;
        public int MaxMemoryUsageKb;
        public int MaxSystemMemoryKb;
        public float SecondsSinceStartup;

        public JsonNode ToJson()
        {
            var json = JsonNode.NewObject();
            Write(json, "FrameTime", FrameTimes);
            json.Add("MinFrameTime", MinFrameTime);
            json.Add("MaxFrameTime", MaxFrameTime);
            Write(json, "BackendRequestTime", BackendRequestTimes);
            Write(json, "BundleDownloadTime", BundleDownloadTimes);
            Write(json, "BundleLoadTime", BundleLoadTimes);
            Write(json, "BundleCacheTime", BundleCacheTimes);
            json.Add("AsyncSceneLoadingTimes", CountsOf(AsyncSceneLoadingTimes));
            json.Add("SyncSceneLoadingTimes", CountsOf(SyncSceneLoadingTimes));
            json.Add("SceneLoadingTimeBuckets", LimitsOf(SyncSceneLoadingTimes));
            json.Add("MaxSceneLoadingTime", MaxSceneLoadingTime);
            json.Add("MemoryUsageKb", CountsOf(MemoryUsageKb));
            json.Add("MemoryUsageKbBuckets", LimitsOf(MemoryUsageKb));
            json.Add("MaxMemoryUsageKb", MaxMemoryUsageKb);
            json.Add("MaxSystemMemoryKb", MaxSystemMemoryKb);
            json.Add("SecondsSinceStartup", SecondsSinceStartup);
            return json;
        }

        private static void Write(JsonNode json, string name, Histogram histogram)
        {
            // The plural goes on the counts alone: "FrameTime" gives "FrameTimes" and
            // "FrameTimeBuckets".
            json.Add(name + "s", CountsOf(histogram));
            json.Add(name + "Buckets", LimitsOf(histogram));
        }

        /// <summary>
        /// A long holds the whole range of uint; an int would not hold counts above 2147483647.
        /// </summary>
        private static JsonNode CountsOf(Histogram histogram) => JsonNode.NewArray(histogram.Counts.Select(count => (JsonNode)(long)count));

        private static JsonNode LimitsOf(Histogram histogram) => JsonNode.NewArray(histogram.Limits.Select(limit => (JsonNode)limit));
    }
}
