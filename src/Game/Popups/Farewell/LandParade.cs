using System.Numerics;
using static Noxa.Engine.UiBuilder;

namespace Noxa.Ui;

/// <summary>Lets all lands pass by in the order in which the player has crossed them. Each is as wide as the window.</summary>
public sealed class LandParade : Component
{
    private const float SecondsForLand = 3.5f;

    private Vector2 land;
    private int count;
    private float passed;

    protected override void Start()
    {
        if (PlayerProgress.instance is not { } progress) return;
        var window = (RectTransform)Transform;
        (land, count) = (window.Size, progress.LastLevel.EpisodeId);
        // The first one comes once more behind the last.
        for (int i = 0; i <= count; i++)
        {
            var picture = new EpisodeLandSetter { EpisodeId = i % count + 1 };
            window.Containing(Make<Image>("Land").Size(land.X, land.Y).At((i + 0.5f) * land.X, land.Y / 2).With(picture));
            picture.Configure();
        }
    }

    protected override void LateUpdate()
    {
        if (count == 0 || PressMotion.IsCalm) return;
        passed = (passed + Time.UnscaledDeltaTime / SecondsForLand) % count;
        ((RectTransform)Transform).Pose = new Pose(1, new Vector2(-passed * land.X, 0));
    }
}
