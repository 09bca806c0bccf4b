namespace Noxa.Backend;

public partial interface ITrackingEvents
{
    void AbTestLevels60(string group);
}
