using System.Numerics;

namespace Noxa;

/// <summary>The creatures of an episode. Those whom nobody sees sleep.</summary>
public sealed class EpisodeInhabitants : Component
{
    /// <summary>Who is about to come into view is awake already.</summary>
    private const float Foresight = 1;

    private readonly List<Puppet> everybody = [];

    public void Configure(List<CloudData> places)
    {
        foreach (var data in places)
        {
            var creature = new SceneObject(data.SpriteName[(data.SpriteName.LastIndexOf('/') + 1)..])
                .With<Puppet>(it => (it.Drawing, it.SortingOrder) = (data.SpriteName, MapLayout.Inhabitants));
            creature.Transform.LocalPosition = data.Position;
            creature.Transform.LocalScale = data.Scale;
            creature.Transform.SetParent(Transform, keepWorldPlace: false);
            everybody.Add(creature.GetComponent<Puppet>()!);
        }
        WakeThoseInView();
    }

    protected override void OnEnable() => MapController.OnMoved += WakeThoseInView;

    protected override void OnDisable() => MapController.OnMoved -= WakeThoseInView;

    private void WakeThoseInView()
    {
        if (Camera.Main is not { } camera) return;
        var view = camera.VisibleWorld.Grow(Foresight);
        foreach (var puppet in everybody)
        {
            var place = puppet.Transform.Position;
            puppet.SceneObject.Active = view.Contains(new Vector2(place.X, place.Y));
        }
    }
}
