namespace Noxa.Backend;

public sealed partial class TrackingEvents
{
    public void AbTestLevels60(string group) => Tell(provider => provider.AbTestLevels60(group));
}
