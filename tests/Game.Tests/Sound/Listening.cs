namespace Noxa.Tests;

internal static class Listening
{
    /// <returns>A list that gets each of these sounds when it is first heard.</returns>
    public static List<string> ListenFor(this TestHost host, params string[] sounds)
    {
        var heard = new List<string>();
        host.World.OnPhase(FramePhase.Input, () => heard.AddRange([.. sounds.Except(heard).Where(IsPlaying)]));
        return heard;
    }

    private static bool IsPlaying(string name) => SoundController.instance!.IsPlayingAudioClip(AudioClip.Named(name));
}
