namespace Noxa;

/// <summary>Hears from the device when its mute switch is turned. Desktops have none, so nobody calls there.</summary>
public sealed class MuteSwitchDetector : Component, IHostCallReceiver
{
    public static MuteSwitchDetector? Instance;

    public Action<bool>? onMuteSwitchChanged;

    public bool isMuted => false;

    /// <param name="message">"True" or "False".</param>
    public void OnMuteStateChanged(string message) => onMuteSwitchChanged?.Invoke(bool.Parse(message));

    Action<string>? IHostCallReceiver.Find(string method) => method == nameof(OnMuteStateChanged) ? OnMuteStateChanged : null;

    protected override void Awake() => this.Claim(ref Instance);
}
