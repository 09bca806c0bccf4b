namespace Noxa;

/// <param name="recreate">Ads that are loaded already were loaded under another consent.</param>
public delegate void CanRequestAds(bool recreate);

/// <summary>Asks players whether ads may know them. Without ads there is nothing to ask.</summary>
public interface ICMPManager
{
    /// <summary>May be raised several times.</summary>
    event CanRequestAds? OnCanRequestAds;

    /// <summary>The player has answered, or did not have to.</summary>
    event Action? OnCompleted;

    bool IsEnabled { get; }

    /// <summary>The form is on its way or on the screen.</summary>
    bool IsPending { get; }

    /// <summary>Shows the form to those who have to see it.</summary>
    void Start();

    bool CanRetrigger();

    /// <summary>Shows the form once more.</summary>
    void Retrigger(string adPlace, Action onDismissed);
}

public static class CMPManager
{
    public static ICMPManager? instance;
}
