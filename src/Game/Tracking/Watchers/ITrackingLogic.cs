namespace Noxa;

/// <summary>Reports that need more than one event to be worked out.</summary>
public interface ITrackingLogic
{
    void Initialize();

    void TrackLivesHave(int lives);

    void TrackOrvioTeamIdentityType(bool loggedIntoFB, bool myProfileSet, Level currentLevel, bool teamUnlocked);

    void TrackFacebookLoginType();

    void TrackAdVariant(IReadOnlyCollection<AdPlace> places);
}
