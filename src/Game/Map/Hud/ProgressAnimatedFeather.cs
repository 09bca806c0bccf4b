/*
 * Flutters the feather in place before SendFeather lets it fly.
 */
using System.Collections;

namespace Noxa;

public sealed class ProgressAnimatedFeather : ProgressAnimatedObject
{
    public float TimeScale = 2;

    public override IEnumerator Play()
    {
        var flutter = GetComponent<PuppetGraphic>()!.Puppet.Play("active", 1);
        flutter.TimeScale = TimeScale;
        // Playing faster shortens the wait: 1 second at scale 2 takes 0.5.
        yield return Wait.Seconds(flutter.Duration / TimeScale);
    }
}
