namespace Noxa;

/// <summary>Asks players whether ads may know them. Without ads there is nothing to ask.</summary>
public interface ICMPManager
{
    /// <summary>The player has answered, or did not have to.</summary>
    event Action? OnCompleted;

    /// <summary>The form is on its way or on the screen.</summary>
    bool IsPending { get; }

    bool CanRetrigger();

    /// <summary>Shows the form once more.</summary>
    void Retrigger(string adPlace, Action onDismissed);
}

public sealed partial class CMPManager
{
    public static ICMPManager? instance;
}
