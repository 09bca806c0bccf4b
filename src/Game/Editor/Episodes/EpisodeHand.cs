/*
 * Lets the pointer drag one part of the shown episode at a time. Each frame sets whether the
 * clouds are seen, looks for a new grab, drops what is held once the button is up, and otherwise
 * moves it through the serializer, which thereby learns that something changed.
 */
using System.Numerics;

namespace Noxa.LevelEditor;

/// <summary>Drags what stands on an episode: its clouds while they are shown, else pins, gate and inhabitants.</summary>
internal sealed class EpisodeHand : Component
{
    private const float Reach = 0.7f, CloudReach = 2.5f;

    public EpisodeSerializer Episode = null!;
    public Toggle ShowsClouds = null!;

    private Transform? held;
    private Vector3 grip;

    protected override void Update()
    {
        if (Episode.Target?.SceneObject is not { } episode) return;
        episode.Find("Clouds")!.Active = ShowsClouds.IsOn;
        var pointer = Camera.Main!.ScreenToWorld(Input.mousePosition);
        if (Input.GetMouseButtonDown(0) && !Input.IsPointerOverUI()) Grab(episode, pointer);
        if (!Input.GetMouseButton(0)) held = null;
        // Preview may destroy the episode in mid-drag, hence the test for life and not just for
        // null.
        if (held.IsAlive()) Episode.Move(held, pointer + grip);
    }

    private void Grab(SceneObject episode, Vector3 pointer)
    {
        var things = ShowsClouds.IsOn ? In("Clouds")
            : In("LevelPins").Concat(In("Inhabitants")).Append(episode.Find("EpisodeLock")!.Transform);
        held = things.Where(thing => Distance(thing) < (ShowsClouds.IsOn ? CloudReach : Reach)).MinBy(Distance);
        // Keeps the thing from jumping to the pointer: grabbed at x 5 with the pointer at 4.6, it
        // stays 0.4 ahead.
        if (held is not null) grip = held.Position - pointer;

        IEnumerable<Transform> In(string part) => episode.Find(part)!.Transform.Children;

        float Distance(Transform thing) => Vector2.Distance(thing.Position.AsVector2(), pointer.AsVector2());
    }
}
