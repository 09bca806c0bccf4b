namespace Noxa;

/// <summary>Reports that need more than one event to be worked out.</summary>
public interface ITrackingLogic
{
    void TrackFacebookLoginType();

    void TrackAdVariant(IReadOnlyCollection<AdPlace> places);
}

public sealed partial class TrackingLogic
{
    public static ITrackingLogic? instance;
}
