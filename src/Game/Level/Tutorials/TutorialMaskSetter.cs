using System.Numerics;

namespace Noxa;

/// <summary>Lays a window of the shadow over a thing of the map, and keeps it there: boxes move up when those above them go.</summary>
public sealed class TutorialMaskSetter : Component
{
    public TutorialObjectType ObjectType;
    public RectTransform ToSet = null!;

    private RectTransform? target;

    protected override void Start() =>
        target = SceneObjectUtil.FindRecursiveInScene<TutorialObjectController>(World.Current.Scenes.Active)?.Find(ObjectType);

    protected override void LateUpdate()
    {
        if (!target.IsAlive()) return;
        ToSet.SizeDelta = target.Size;
        ToSet.Position = target.TransformPoint(new Vector3(target.Rect.Center, 0)) with { Z = ToSet.Position.Z };
        ToSet.GetComponent<CanvasTutorialMask>()?.AddToFilter();
    }
}
