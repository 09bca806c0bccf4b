/*
 * Hands its clips to the run's sound controller as the object is enabled, disabled or clicked; the
 * click is hooked up once, in Start.
 */
namespace Noxa;

/// <summary>Lets an object sound when it appears, when it goes, and when its button is clicked.</summary>
public sealed class SoundTrigger : Component
{
    public AudioClip? OnEnabled;
    public AudioClip? OnDisabled;
    /// <summary>
    /// Once set, it also silences the common release sound, since ControlVoices skips such a
    /// control.
    /// </summary>
    public AudioClip? OnClick;

    public void OnButtonClicked() => PlaySound(OnClick);

    protected override void OnEnable() => PlaySound(OnEnabled);

    protected override void OnDisable() => PlaySound(OnDisabled);

    protected override void Start()
    {
        if (OnClick is null) return;
        if (GetComponent<Button>() is { } button) button.OnClick += OnButtonClicked;
        else Logger.LogWarning("OnClick sound specified for object that is not a button!", SceneObject);
    }

    private static void PlaySound(AudioClip? clip)
    {
        // A missing clip may pass, as the controller ignores null.
        if (SoundController.instance.IsAlive()) SoundController.instance.PlaySound(clip, loop: false);
    }
}
