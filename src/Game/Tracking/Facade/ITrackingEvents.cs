namespace Noxa.Backend;

/// <summary>Everything that the game reports about itself, an area to a file. A provider names only the reports that it acts on.</summary>
public partial interface ITrackingEvents;
