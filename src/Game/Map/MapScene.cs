/*
 * Builds the object tree of the world map and wires its parts by direct reference. The layouts are
 * read once and feed both the controller's level pins and one loader per episode. The controller
 * has to exist before the loaders, the projection's subscription and the services, as they take it
 * or its handler. Changes of the camera projection go on to the controller and to the play
 * beacon's controller.
 */
using Noxa.Assets;
using Noxa.StateFlow;
using static Noxa.Engine.UiBuilder;
using static Noxa.Ui.Widgets;

namespace Noxa;

/// <summary>The world map.</summary>
public static class MapScene
{
    private static readonly Color Sea = Color.Parse("#43B4EA");

    /// <summary>Two turns of the wheel lead through an episode.</summary>
    private const float WheelStep = 110;

    /// <summary>The episodes take turns.</summary>
    private static readonly string[] Tunes = [Music.Map1Meadow, Music.Map2Ferry, Music.Map3Hills];

    [Scene(SceneNames.Map)]
    public static SceneObject Build()
    {
        var layouts = EpisodeLayouts.Read();
        var episodes = new SceneObject("Episodes");
        var avatars = new SceneObject("Avatars");
        var beacon = MapTemplates.MakeBeacon();
        // Goes to both the play beacon's controller and MapHud.Build, so the two work with the
        // same rectangle.
        var limiter = Make<RectTransform>("FreeBand").Fill(new Padding(0, 0, 0, 24));

        var map = new SceneObject("Map").Containing(episodes, beacon, avatars);
        var projection = new MapCameraProjectionController { EpisodesRoot = episodes.Transform };
        var camera = new SceneObject("Camera") { Tag = "MainCamera" }.With<Camera>(it => it.BackgroundColor = Sea)
            .With<AudioListener>().With<CameraDeactivator>();
        var eye = camera.GetComponent<Camera>()!;
        // MapOffsetY is also read by MapPositionSetter and MapNotchFitter below. At 0 the setter
        // puts the root at height 0 and the fitter adds nothing to the inset.
        var controller = map.Add<MapController>(it =>
        {
            (it.MapCamera, it.EpisodesRoot, it.LevelPinData, it.MapOffsetY) =
                (eye, episodes.Transform, EpisodeLayouts.CollectPins(layouts), 0);
            (it.DefaultHint, it.FeatureTipTemplate) = (MapTemplates.Hint, MapTemplates.Hint);
            (it.SBHintTemplate, it.DynamitHint) = (MapTemplates.BoosterHint, MapTemplates.DynamiteHint);
            (it.ShowTipsForSpecialBoosters, it.MouseWheelSpeed) = (true, WheelStep);
        });
        // The list counts from 0 and episodes from 1, so layouts[0] goes to Episode1.
        for (int i = 0; i < layouts.Count; i++) episodes.Containing(MakeLoader(i + 1, layouts[i], controller));
        episodes.Containing(MakeComingSoonLoader(controller));
        // Subscribed before the projection joins the camera, so the controller hears of changes
        // raised from that moment on.
        projection.OnProjectionChanged += controller.OnCameraProjectionChanged;
        camera.Add(projection);

        map.With<ActionHandler>()
            .With<MapUpdater>()
            .With<TimeToFirstInteractionTracker>()
            .With<GameBoardTutorialController>()
            .With<MapPositionSetter>(it => (it.MapRoot, it.MapController) = (map, controller))
            .With<MapNotchFitter>(it => (it.MapRootObject, it.MapController) = (map, controller))
            .With<MapPointer>(it => it.MapCamera = eye)
            .With<MapKeyboard>()
            .With<PhysicalQuitButtonController>(it => it.ActivateAction = ActionTemplates.AskToQuit)
            .With<MapAvatarController>(it =>
            {
                (it.AvatarTemplate, it.AvatarsRoot) = (MapTemplates.Avatar, avatars.Transform);
                (it.OnLifeSend, it.OnLifeSendSuccess) = (ActionTemplates.SendLife, ActionTemplates.NoteSentLife);
                it.OnNoInternetAction = ActionTemplates.ShowNoInternet;
            })
            .With<MapPlayBeaconButtonController>(it =>
                (it.MapCamera, it.PlayBeacon, it.OnClick, it.MobileLimiter) =
                    (eye, beacon.GetComponent<MapPlayBeacon>()!, ActionTemplates.PlayLevel, limiter));
        // The component is looked up anew at each change, so this line depends on
        // MapPlayBeaconButtonController being added in the chain above.
        projection.OnProjectionChanged += _ => map.GetComponent<MapPlayBeaconButtonController>()!.OnLayoutChanged();

        var services = new SceneObject("Services")
            .With<MapEnteredEventProcessor>(it => (it.Map, it.MapController) = (ActionTemplates.ToMap.EventToActionMap, controller))
            .With<SyncFinishedEventProcessor>(it => it.Map = ActionTemplates.ToMap.EventToActionMap)
            .With<OnRewardReceivedEventProcessor>(it => it.Map = ActionTemplates.ToMap.EventToActionMap)
            .With<LatePaymentThanks>()
            .With<MobileProgressSync>().With<RequestCenterSync>().With<ToplistPrefetcher>()
            .Containing(new SceneObject("Mail").With<FacebookRequestFetcher>());

        var popups = Canvas("Popups", PopupPlace());
        popups.SortingLayer = Layers.Popups;
        var border = new SceneObject("Border").With<MapBorder>();
        return Group(SceneNames.Map, MusicController.Build(ChooseTune()), Events(), camera, map, border, services,
            MapHud.Build(limiter, controller), popups, MapHud.BuildRewards());
    }

    /// <summary>
    /// The remainder wraps the episodes around the three tunes: episode 1 gives index 0, episode 3
    /// gives 2, and episode 4 gives 3 % 3 = 0, the meadow again. Missing progress counts as episode
    /// 1, and Max turns the -1 of an episode 0 into 0, since a negative index would throw.
    /// </summary>
    private static string ChooseTune() => Tunes[Math.Max(0, (PlayerProgress.instance?.ActualLevel.EpisodeId ?? 1) - 1) % Tunes.Length];

    /// <summary>
    /// The episode number counts from 1 and sets the name, the first level and the place, so the
    /// three agree. The layout is passed on as text and is not parsed here.
    /// </summary>
    private static SceneObject MakeLoader(int episode, string layout, MapController controller)
    {
        var loader = new SceneObject($"Episode{episode}").With<MapEpisodeAsyncLoader>(it =>
        {
            (it.Controller, it.FirstEpisodeLevel, it.EpisodeJson) = (controller, new Level(1, episode, 1), layout);
            (it.EpisodeTemplate, it.Area) = (MapTemplates.Episode, EpisodeLayouts.Land);
        });
        loader.Transform.LocalPosition = EpisodeLayouts.PlaceOf(episode);
        return loader;
    }

    /// <summary>
    /// Uses the same loader type as the episodes, but with IsCommingSoon set and neither a layout
    /// nor a first level. The name comes from MapController's constant, so it has to be changed
    /// there. Unlike MakeLoader, this sets no position.
    /// </summary>
    private static SceneObject MakeComingSoonLoader(MapController controller) =>
        new SceneObject(MapController.ComingSoonName).With<MapEpisodeAsyncLoader>(it =>
            (it.Controller, it.IsCommingSoon, it.LastEpisodeTemplate, it.Area) =
                (controller, true, MapTemplates.ComingSoon, MapTemplates.ComingSoonArea));
}
