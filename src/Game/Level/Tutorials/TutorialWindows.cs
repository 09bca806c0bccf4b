/*
 * Cuts a window for each name when its frame wakes and clears the cutter when the frame goes to
 * sleep. Names and Windows must therefore be set before the first waking.
 */
using System.Numerics;

namespace Noxa;

/// <summary>While its frame is shown, some things of the screen below stay bright.</summary>
internal sealed class TutorialWindows : Component
{
    /// <summary>Leaves some air around things of the map.</summary>
    private const float Room = 1.15f;

    public IReadOnlyList<string> Names = [];

    public PopupMasks Windows = null!;

    protected override void OnEnable()
    {
        foreach (string name in Names)
        {
            // Names of TutorialObjectType are tried first and must match in case; only other names
            // are searched for in the active scene.
            if (Enum.TryParse(name, out TutorialObjectType type))
            {
                // Starts empty; the TutorialMaskSetter gives it size and place in LateUpdate and
                // follows the thing from then on.
                var window = Windows.Generate(default, default);
                window.SceneObject.Add(new TutorialMaskSetter { ObjectType = type, ToSet = window });
                continue;
            }
            var thing = SceneObjectUtil.FindRecursiveInScene(World.Current.Scenes.Active, name);
            if (thing is { Transform: RectTransform rect }) Windows.Generate(rect);
            else if (thing?.GetComponent<MapTarget>() is { } target)
            {
                var area = target.Area.Transform(thing.Transform.WorldMatrix);
                // An area 2 units wide in the world gets a window 2.3 wide around the same center.
                Windows.GenerateFromWorld(new Vector3(area.Center, 0), area.Size * Room);
            }
            else Logger.LogWarning($"A tutorial wants to show \"{name}\", which isn't there.", this);
        }
    }

    protected override void OnDisable()
    {
        // When the scene is torn down, the cutter can be gone before this component.
        if (Windows.IsAlive()) Windows.Clear();
    }
}
