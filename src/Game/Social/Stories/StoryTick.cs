namespace Noxa;

/// <summary>The player's say on whether what a popup celebrates is posted as a story.</summary>
public sealed class StoryTick : Component
{
    public Toggle? Toggle;

    public bool IsWanted => IsOffered && Toggle is { IsOn: true };

    private static bool IsOffered => Options.ShareTickOnPopups && Facebook.instance?.IsLoggedIn == true;

    protected override void Awake()
    {
        Toggle?.SetWithoutNotice(Options.instance?.ShareOnWin == true);
        Toggle?.OnValueChanged = isOn => Options.instance?.ShareOnWin = isOn;
        SceneObject.Active = IsOffered;
    }
}
