namespace Noxa;

/// <summary>Takes its object away in a build that has no link for it to pass on.</summary>
public sealed class NeedsShareLink : Component
{
    public string Place = "";

    protected override void Start()
    {
        if (!ShareLinkPlaces.IsSet(Place)) SceneObject.Active = false;
    }
}
