namespace Noxa;

public partial class Crashlytics
{
    /// <summary>None in builds without a reporting service.</summary>
    public static ICrashlytics? Instance { get; set; }
}
