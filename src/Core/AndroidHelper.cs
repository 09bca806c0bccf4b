namespace Noxa;

/// <summary>Questions to the system of an Android phone.</summary>
public static class AndroidHelper
{
    private const string PlayerClass = "noxa.engine.Player";

    /// <summary>What the system's own dialogs need to stand on.</summary>
    public static object? GetEngineActivity() => Machine.Bridge.ReadStatic(PlayerClass, "currentActivity");

    /// <summary>The answer as text; null on any other system, and when this one has none.</summary>
    public static string? Ask(Func<IHostBridge, object?> question)
    {
        if (Machine.Application.Platform != PlatformKind.Android) return null;
        try
        {
            return question(Machine.Bridge)?.ToString();
        }
        catch (MissingMemberException error)
        {
            Logger.LogWarning(error.Message);
            return null;
        }
    }

    /// <summary>The level of the system's interfaces; 0 when it doesn't say.</summary>
    public static int GetSDK()
    {
        try
        {
            return (int)Machine.Bridge.ReadStatic("android.os.Build$VERSION", "SDK_INT")!;
        }
        catch (Exception error)
        {
            Logger.LogError(error);
            return 0;
        }
    }
}
