namespace Noxa;

/// <summary>Reads pictures that a web page hands over as text.</summary>
public static class JSImageLoader
{
    /// <summary>The setting in which the level editor finds the background that a designer has picked.</summary>
    public const string KEY_IN_MEMORY = "loadedImg";

    /// <summary>A background's, in pixels, on the largest screens.</summary>
    private const int LongestSide = 4096;

    private const string s_dataUrlPrefix = "data:image/png;base64,";

    /// <summary>Null for anything but a picture in PNG.</summary>
    /// <exception cref="FormatException">What follows the prefix is no Base64.</exception>
    public static Texture? ReadTexture(string dataUrl)
    {
        if (!dataUrl.StartsWith(s_dataUrlPrefix, StringComparison.Ordinal)) return null;
        return Picture.Decode(Convert.FromBase64String(dataUrl[s_dataUrlPrefix.Length..]), LongestSide)?.ToTexture();
    }

    /// <summary>A page would let the player pick a picture and call the named object back with it; no build has such a page.</summary>
    public static void GetImageFromUserAsync(string objectName, string callbackFuncName)
    {
    }
}
