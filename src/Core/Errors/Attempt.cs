namespace Noxa;

/// <summary>For work with files that the game can do without: a full or locked disk is logged and the game goes on.</summary>
public static class Attempt
{
    public static void Disk(Action access)
    {
        try
        {
            access();
        }
        catch (Exception error) when (IsDiskFault(error))
        {
            Logger.LogException(error);
        }
    }

    public static T? Disk<T>(Func<T?> access)
    {
        T? result = default;
        Disk(() => { result = access(); });
        return result;
    }

    /// <summary>A denied access is no input/output error to the library.</summary>
    public static bool IsDiskFault(Exception error) => error is IOException or UnauthorizedAccessException;
}
