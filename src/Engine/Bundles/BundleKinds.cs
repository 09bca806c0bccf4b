/*
 * Maps each kind's word to a type and a finder that turns an entry's source into the asset.
 * AssetBundle checks TypeOf first and calls Find only when that type fits the wanted one.
 */
namespace Noxa.Engine;

/// <summary>What bundles can hold, and how each kind of asset is found by its source.</summary>
public static class BundleKinds
{
    public const string Text = "text";
    public const string Manifest = "manifest";
    public const string Scene = "scene";

    private static readonly Dictionary<string, (Type Type, Func<string, object?> Find)> Known = [];

    static BundleKinds()
    {
        Register(Text, text => text);
        Register(Manifest, BundleManifest.Read);
        // The asset is the scene's name itself, so a request for strings finds scenes as well as
        // texts.
        Register(Scene, name => SceneManager.Exists(name) ? name : null);
        Register("sound", AudioClip.Named);
        Register("drawing", Drawing.Get);
        Register("puppet", Puppets.Get);
        Register("template", Templates.Find);
    }

    /// <summary>
    /// A word registered again replaces its earlier finder.
    /// </summary>
    public static void Register<T>(string kind, Func<string, T?> find) where T : class => Known[kind] = (typeof(T), find);

    internal static Type? TypeOf(string kind) => Known.TryGetValue(kind, out var known) ? known.Type : null;

    internal static object? Find(BundleEntry entry) => Known.TryGetValue(entry.Kind, out var known) ? known.Find(entry.Source) : null;
}
