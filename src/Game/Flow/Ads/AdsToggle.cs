namespace Noxa.StateFlow;

/// <summary>Lists places for ads; running it changes nothing.</summary>
public sealed class AdsToggle : Action
{
    public List<AdPlace> EnabledAds = [];

    public override bool IsDone => true;

    public override void Start()
    {
    }
}
