/*
 * Gathers facts about the machine into one JSON text, and fetches the system's id for the device.
 * Describe fills in what the runtime and the engine know, and on Android has DescribePhone add to
 * the same object what the system answers through AndroidHelper.Ask. Nothing is kept between
 * calls, so each report is asked for anew.
 */
using System.Globalization;
using System.Runtime.InteropServices;

namespace Noxa;

/// <summary>What there is to say about the machine. Only a phone's system is asked for more than every program knows.</summary>
internal static class DeviceInfo
{
    /// <summary>
    /// Looked up by this text at run time, so it must match the Java class to the letter; the
    /// compiler can't check it.
    /// </summary>
    private const string HelperClass = "com.noxastudio.androidfingerprintlibrary.AndroidFingerprint";

    /// <summary>
    /// The first name goes into the report, the second is the static field of android.os.Build that
    /// is read: CPU_ABI ends up as "Android.Build.CpuAbi".
    /// </summary>
    private static readonly (string Key, string Field)[] BuildFields =
    [
        ("Brand", "BRAND"), ("CpuAbi", "CPU_ABI"), ("Device", "DEVICE"), ("Fingerprint", "FINGERPRINT"), ("Hardware", "HARDWARE"),
        ("ID", "ID"), ("Manufacturer", "MANUFACTURER"), ("Model", "MODEL"), ("Product", "PRODUCT"), ("Serial", "SERIAL"), ("Tags", "TAGS"),
    ];

    /// <summary>The id that the system has for this device, if it has one.</summary>
    public static string? GetUID() => AndroidHelper.Ask(bridge => bridge.Call(HelperClass, "getUID"));

    public static string Describe(string deviceIdentifier)
    {
        // Numbers go in as invariant texts, whatever the player's language. The memory size is
        // rounded down: 8000000 KB give "7812".
        var info = JsonNode.NewObject(
            ("EngineVersion", Machine.Application.Version),
            ("SystemLanguage", Machine.Application.SystemLanguage ?? ""),
            ("DeviceModel", RuntimeInformation.RuntimeIdentifier),
            ("DeviceName", Environment.MachineName),
            ("DeviceUniqueIdentifier", deviceIdentifier),
            ("GPUName", GraphicsDevice.Current?.Name ?? ""),
            ("OS", RuntimeInformation.OSDescription),
            ("ProcessorCount", Environment.ProcessorCount.ToString(CultureInfo.InvariantCulture)),
            ("SystemMemorySizeMb", (MemoryUtil.GetTotalMemoryKb() / 1024).ToString(CultureInfo.InvariantCulture)),
            ("SystemDisplaySize", $"{Screen.PixelWidth}x{Screen.PixelHeight}"));
        if (Machine.Application.Platform == PlatformKind.Android) DescribePhone(info);
        return info.ToString();
    }

    private static void DescribePhone(JsonNode info)
    {
        // The system hands out this setting only through a content resolver, which is taken from
        // the engine's activity. Its key "Android.ID" is not the "Android.Build.ID" added below.
        Add("ID", bridge => bridge.Call(
            "android.provider.Settings$Secure", "getString",
            bridge.Call(AndroidHelper.GetEngineActivity(), "getContentResolver"), "android_id"));
        Add("Arch", bridge => bridge.Call("java.lang.System", "getProperty", "os.arch"));
        foreach (var (key, field) in BuildFields) Add("Build." + key, bridge => bridge.ReadStatic("android.os.Build", field));
        Add("Build.Version.Sdk", _ => AndroidHelper.GetSDK());

        // A null answer is written as an empty text, so the key is there all the same.
        void Add(string key, Func<IHostBridge, object?> question) => info.Add("Android." + key, AndroidHelper.Ask(question) ?? "");
    }
}
