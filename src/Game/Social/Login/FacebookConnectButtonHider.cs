namespace Noxa;

/// <summary>Its object is there only for those who are not in the social network.</summary>
public sealed class FacebookConnectButtonHider : LoginListener
{
    public SceneObject[] AdditionalSceneObjects = [];

    protected override void Refresh() => Show(!IsOnFacebook, [SceneObject, .. AdditionalSceneObjects]);
}
