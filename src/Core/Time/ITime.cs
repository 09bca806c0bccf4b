namespace Noxa;

public interface ITime
{
    /// <summary>Seconds since the program started.</summary>
    float RealtimeSinceStartup { get; }

    /// <summary>Whole seconds since 1970, rounded.</summary>
    long UnixTimestamp { get; }

    long UnixTimestampMiliseconds { get; }

    DateTime GetLocalDateTime(double additionalSeconds);

    DateTime UnixTimeStampToDateTime(long unixTimeStamp);
}
