namespace Noxa.Backend.Internal;

/// <summary>The two calls of the counting pixel in the page around a browser build.</summary>
public static class PixelJSWrapper
{
    public static void Track(string name, string jsonString) => Machine.Bridge.CallScript("PixelTrack", name, jsonString);

    public static void TrackCustom(string name, string jsonString) => Machine.Bridge.CallScript("PixelTrackCustom", name, jsonString);
}
