namespace Noxa.Backend.Internal;

/// <summary>In a browser the page does the counting, and only needs to know where the player stands.</summary>
public sealed class FirebaseWebGLTrackingProvider : UserProperties
{
    protected override void SetProperty(string name, string value) => Machine.Bridge.CallScript("SetUserProperty", name, value);
}
