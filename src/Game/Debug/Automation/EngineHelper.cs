using System.Collections;
using System.Globalization;

namespace Noxa.TestTool.Helper;

/// <summary>Lets a driver find things, call them and change the scene.</summary>
public static class EngineHelper
{
    private const float SecondsBetweenChecks = 0.1f;

    /// <summary>A driver may name a scene by its place here.</summary>
    public static readonly IReadOnlyList<string> ScenesInBuild =
        [SceneNames.Startup, SceneNames.StartScreen, SceneNames.Map, SceneNames.InGame, SceneNames.InGameNightmare];

    /// <summary>The active ones of all scenes.</summary>
    public static IEnumerable<SceneObject> GetRoots() => World.Current.Scenes.Loaded.Append(World.Current.Scenes.Kept)
        .SelectMany(scene => scene.Roots).Select(root => root.SceneObject).Where(root => root.Active);

    public static IEnumerable<SceneObject> GetAllSceneObjects() => GetRoots().SelectMany(WithOffspring);

    public static SceneObject? FindObjectWithID(int id) => GetAllSceneObjects().FirstOrDefault(thing => thing.InstanceId == id);

    public static SceneObject? FindObjectWithName(string name) => GetAllSceneObjects().FirstOrDefault(thing => thing.Name == name);

    /// <param name="componentName">The type's full name.</param>
    public static SceneObject? FindObjectWithComponent(string componentName) =>
        GetAllSceneObjects().FirstOrDefault(thing => thing.Components.Any(part => part.GetType().FullName == componentName));

    public static bool IsVisible(SceneObject thing) => thing.Transform is RectTransform rect
        ? thing.GetComponent<Graphic>() is null || UiSpace.OnStage(rect).Overlaps(Screen.Visible)
        : thing.GetComponent<Renderer>() is { IsRunning: true } picture && Camera.Main?.VisibleWorld.Overlaps(picture.Bounds) == true;

    /// <summary>Calls the public method of that name on each component of an object that has it, with the first of the values.</summary>
    /// <returns>Whether any has it.</returns>
    public static bool CallFunction(string functionName, string objectInstanceID, params object[] values)
    {
        object[] arguments = [.. values.Take(1)];
        bool isCalled = false;
        foreach (var part in FindObjectWithID(int.Parse(objectInstanceID, CultureInfo.InvariantCulture))?.Components.ToArray() ?? [])
        {
            if (part.GetType().GetMethod(functionName, Type.GetTypeArray(arguments)) is not { } method) continue;
            method.Invoke(part, arguments);
            isCalled = true;
        }
        return isCalled;
    }

    public static IEnumerator ChangeScene(string sceneName, TestToolDefaultDelegate afterLoad, string data)
    {
        var load = World.Current.Scenes.Load(sceneName);
        while (!load.IsDone) yield return Wait.Seconds(SecondsBetweenChecks);
        afterLoad(data);
    }

    public static IEnumerator ChangeScene(int sceneID, TestToolDefaultDelegate afterLoad, string data) =>
        ChangeScene(ScenesInBuild[sceneID], afterLoad, data);

    public static IEnumerator ChangeScene(string sceneName, TestToolSendDelegate afterLoad, Commands command, string data) =>
        ChangeScene(sceneName, loaded => afterLoad(command, loaded), data);

    public static IEnumerator ChangeScene(int sceneID, TestToolSendDelegate afterLoad, Commands command, string data) =>
        ChangeScene(ScenesInBuild[sceneID], afterLoad, command, data);

    public static IEnumerator ChangeScene(int sceneID)
    {
        yield return World.Current.Scenes.Load(ScenesInBuild[sceneID]);
        yield return Wait.Seconds(1);
    }

    /// <summary>Only the game takes the network for gone; the machine keeps it.</summary>
    public static void DisableWifi() => Reachability.IsSwitchedOff = true;

    public static void EnableWifi() => Reachability.IsSwitchedOff = false;

    public static void SavePreferences() => Machine.Preferences.Save();

    /// <summary>Clears the way for a fresh start: the objects of all scenes, the bundles and what was downloaded.</summary>
    public static void RemoveAllSavedObjects()
    {
        GoOnAfter(() => GetRoots().Where(root => root.GetComponent<AppTestClient>() is null).ToList().ForEach(root => root.Destroy()));
        GoOnAfter(() => AssetBundles.instance?.BundlesLoaded.ToList().ForEach(AssetBundles.instance.Unload));
        DownloadCache.ClearAll();
    }

    private static void GoOnAfter(Action step)
    {
        try
        {
            step();
        }
        catch (Exception error)
        {
            Logger.Log(Logger.Category.TestTool, error);
        }
    }

    private static IEnumerable<SceneObject> WithOffspring(SceneObject thing) =>
        thing.Active ? thing.Transform.Children.SelectMany(child => WithOffspring(child.SceneObject)).Prepend(thing) : [];
}
