/*
 * Asks the current world's scenes for the name and takes null as a no.
 */
namespace Noxa;

public static class SceneUtils
{
    public static bool HasScene(string name) => World.Current.Scenes.Find(name) is not null;
}
