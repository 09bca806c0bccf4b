namespace Noxa.Switcher;

/// <summary>
/// How much work the goals still are. A goal may read "1" until the end; here whoever hops from place to place counts by the places that
/// are left, and whoever collects by what is missing.
/// </summary>
public static class GoalSteps
{
    public static float Count(GameBoard board, IReadOnlyList<Requirement> goals)
    {
        Element[] standing = [.. board.GetBoardForLayer(GameBoard.BoardLayer.Pillows).Cast<Element?>().OfType<Element>().Distinct()];
        return goals.Sum(goal =>
        {
            var asked = standing.Where(element => Requirement.IsElementARequirement(element, goal)).Take(goal.Amount).ToList();
            return goal.Amount - asked.Count + asked.Sum(element => Math.Max(1, Count(element, standing)));
        });
    }

    private static float Count(Element element, Element[] standing) => element switch
    {
        Hopper hopper => standing.Count(place => IsPlaceOf(hopper, place)) * hopper.ActivationCount.Needed - hopper.ActivationCount.Current,
        ICountingCollector collector => collector.TriggerCount.Left(),
        EaterBase eater => eater.TriggerCount.Left(),
        DrivingCollector driver => driver.TotalCollection - driver.Collected,
        FireflyJar jar => jar.Count - jar.Collected,
        _ => 1,
    };

    private static bool IsPlaceOf(Hopper hopper, Element place) =>
        place.Type == hopper.GetElementType()
        && hopper.GetElementColor() is var color && (color == ElementColor.None || color == place.Color);
}
