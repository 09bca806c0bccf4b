/*
 * Configure reads the player's progress and ends in one of three ways: cover, draw aside or switch
 * off. Clouds are built from the layout whenever a cover is wanted and shown is empty, so the
 * count of that list tells the next call whether a cover is up. EpisodeId and Clouds must be set
 * before the first call.
 */
namespace Noxa;

/// <summary>Covers an episode with clouds while it is closed. When it opens before the player's eyes, they draw aside.</summary>
public sealed class EpisodeCloudsConfigurator : Component
{
    public int EpisodeId;

    /// <summary>The clouds of the layout.</summary>
    public List<CloudData> Clouds = [];

    private readonly List<CloudDrift> shown = [];

    [NotCopied]
    public bool IsUnlocked { get; private set; }

    public void Configure()
    {
        // Read before a branch changes Active or the list, since only clouds that are up and
        // active can draw aside.
        bool wasShown = SceneObject.ActiveInHierarchy && shown.Count > 0;
        IsUnlocked = PlayerProgress.instance?.IsLevelUnlocked(new Level(1, EpisodeId, 1)) ?? false;
        if (!IsUnlocked) Cover();
        else if (wasShown) DrawAside();
        else SceneObject.Active = false;
    }

    /// <summary>Whatever the player's progress says.</summary>
    public void Cover()
    {
        SceneObject.Active = true;
        if (shown.Count == 0) AddClouds();
    }

    private void AddClouds()
    {
        for (int i = 0; i < Clouds.Count; i++)
        {
            var data = Clouds[i];
            var cloud = new SceneObject("Cloud" + i)
                .With<SpriteRenderer>(it => (it.Sprite, it.SortingOrder) = (Drawing.Get(data.SpriteName).Whole(), MapLayout.Clouds));
            cloud.Transform.LocalPosition = data.Position;
            cloud.Transform.LocalScale = data.Scale;
            cloud.Transform.LocalEuler = data.Rotation;
            shown.Add(cloud.Add<CloudDrift>());
            // With keepWorldPlace false, the place, scale and turn set above count from this
            // parent.
            cloud.Transform.SetParent(Transform, keepWorldPlace: false);
        }
    }

    private void DrawAside()
    {
        SoundController.Say(Assets.Sounds.CloudsPart);
        foreach (var cloud in shown) cloud.Leave();
        // Emptied so that a later Cover builds new clouds.
        shown.Clear();
    }
}
