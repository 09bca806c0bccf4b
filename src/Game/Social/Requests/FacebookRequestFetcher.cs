namespace Noxa;

/// <summary>Looks for new requests once, as its screen opens.</summary>
public sealed class FacebookRequestFetcher : Component
{
    protected override void Start()
    {
        if (!Platform.IsWeb) Requests.instance?.Fetch();
        SceneObject.Active = false;
    }
}
