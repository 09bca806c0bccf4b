/*
 * Creates a ribbon under its own transform whenever it is enabled and plays the named animation on
 * it, mirrored if asked. Disabling clears it away, so each showing starts with a new one.
 */
using Noxa.Assets;
using static Noxa.Engine.UiBuilder;

namespace Noxa;

/// <summary>Ties a ribbon to the offer of extra moves each time it is shown.</summary>
public sealed class EndswipeRibbonSpawner : Component
{
    public Template Template = new("Ribbon", () => Figure(Pictures.Interface.OfferRibbon, 84).At(Corner.Middle).SceneObject);
    public string AnimationName = "tie";
    public int PlayTimes = 1;
    public bool FlipX;

    protected override void OnEnable()
    {
        if (Template.Instantiate(Transform).GetComponentInChildren<PuppetGraphic>()?.Puppet is not { } ribbon) return;
        ribbon.FlipX = FlipX;
        ribbon.Play(AnimationName, PlayTimes);
    }

    protected override void OnDisable()
    {
        // Every child is destroyed, so nothing else should be placed under this transform.
        foreach (var ribbon in Transform.Children) ribbon.SceneObject.Destroy();
    }
}
