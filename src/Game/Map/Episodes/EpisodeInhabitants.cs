using System.Numerics;

namespace Noxa;

/// <summary>The creatures of an episode. Those whom nobody sees sleep.</summary>
public sealed class EpisodeInhabitants : Component
{
    /// <summary>Who is about to come into view is awake already.</summary>
    private const float Foresight = 1;

    private readonly List<SceneObject> everybody = [];

    public void Configure(List<CloudData> places)
    {
        foreach (var data in places)
        {
            // Asleep from the start: each is loaded when it is first seen, not all in the frame in which the land comes.
            var creature = new SceneObject(data.SpriteName[(data.SpriteName.LastIndexOf('/') + 1)..]) { Active = false }
                .With<Puppet>(it => (it.Drawing, it.SortingOrder) = (data.SpriteName, MapLayout.Inhabitants));
            creature.Transform.LocalPosition = data.Position;
            creature.Transform.LocalScale = data.Scale;
            creature.Transform.SetParent(Transform, keepWorldPlace: false);
            everybody.Add(creature);
        }
        WakeThoseInView();
    }

    protected override void OnEnable() => MapController.OnMoved += WakeThoseInView;

    protected override void OnDisable() => MapController.OnMoved -= WakeThoseInView;

    private void WakeThoseInView()
    {
        if (Camera.Main is not { } camera) return;
        var view = camera.VisibleWorld.Grow(Foresight);
        foreach (var creature in everybody)
        {
            var place = creature.Transform.Position;
            creature.Active = view.Contains(new Vector2(place.X, place.Y));
        }
    }
}
