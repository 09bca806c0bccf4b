namespace Noxa;

/// <summary>A barrier on the track for each gift that is still to come, and the station for those who have all.</summary>
public sealed class CoinsPopupTrainBlockade : Component
{
    private static readonly string[] Medals = ["bronze", "silver", "gold"];

    /// <summary>In the order of the medals.</summary>
    public Puppet[] Blockades = [];

    public SceneObject CloseBlockade = null!;

    private Puppet? Closest => Array.Find(Blockades, blockade => blockade.SceneObject.Active);

    /// <param name="targetPlace">The number of gifts to come.</param>
    public void Configure(int targetPlace)
    {
        CloseBlockade.Active = targetPlace < 1;
        foreach (var (place, blockade) in Blockades.Index())
        {
            blockade.SceneObject.Active = Blockades.Length - place <= targetPlace;
            foreach (string medal in Medals) blockade.FindPart(medal)!.IsVisible = medal == Medals[place];
        }
    }

    public RectTransform GetClosestVisibleBlockade() => (RectTransform)(Closest?.Transform ?? CloseBlockade.Transform);

    public void OpenClosest()
    {
        if (Closest is not { } blockade) return;
        blockade.Completed += _ => blockade.SceneObject.Active = false;
        blockade.Play("open", 1);
    }
}
