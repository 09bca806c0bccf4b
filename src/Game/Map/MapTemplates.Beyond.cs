using System.Numerics;
using Noxa.Assets;
using Noxa.Ui;

namespace Noxa;

/// <summary>What lies behind the last level: the rest of its land or the foot of the next one, under clouds, and a sign.</summary>
internal static partial class MapTemplates
{
    /// <summary>Pictures of lands are finer than the map.</summary>
    private const float LandScale = 1 / EpisodeTextures.LandDensity;

    /// <summary>How far the player can look into the land to come.</summary>
    private const float VisiblePart = 6.4f;

    private static readonly (float X, float Y, float Width)[] ComingClouds =
    [
        (-2.9f, 2.1f, 520), (3.9f, 2.3f, 520), (0.5f, 5.3f, 680), (-3.3f, 4.1f, 560), (4.2f, 4.3f, 600), (0.5f, 2.6f, 640),
        (-2.2f, 6.9f, 620), (3, 7.1f, 620),
    ];

    /// <summary>The loader stands where the next level would be, or at the next land's lower edge.</summary>
    public static Rect ComingSoonArea { get; } = EpisodeLayouts.Land with { Y = 0, Height = VisiblePart };

    private static SceneObject MakeComingSoon()
    {
        var land = MakeLand();
        land.Transform.LocalPosition = Vector3.UnitZ;
        land.Transform.LocalScale = new Vector3(LandScale, LandScale, 1);
        var made = new SceneObject("ComingSoon").Containing(land);
        foreach (var (x, y, width) in ComingClouds)
            made.Containing(Picture("Cloud", Pictures.Map.CloudBank, width, MapLayout.Clouds, x / MapLayout.Unit, y / MapLayout.Unit)
                .With<CloudDrift>());

        var text = new SceneObject("Text")
            .With<TextRenderer>(it => (it.Style, it.SortingOrder) = (Lettering.Label with { Size = 0.36f }, MapLayout.Gates))
            .With<LocalizedTextMesh>(it => (it.Key, it.WordWrap) = (new TranslationKey("map.coming_soon"), true));
        text.Transform.LocalPosition = new Vector3(0.5f, 2.5f, 0);
        return made.Containing(text);
    }
}
