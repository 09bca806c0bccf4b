namespace Noxa;

/// <summary>Shows things only to those who are in the social network.</summary>
public sealed class FacebookLoginActivator : LoginListener
{
    public SceneObject[] ManagedObjects = [];

    protected override void Refresh() => Show(IsOnFacebook, ManagedObjects);
}
