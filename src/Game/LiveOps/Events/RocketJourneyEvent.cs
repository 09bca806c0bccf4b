namespace Noxa.Backend.Events;

/// <summary>The player has come much further elsewhere, and the map shall show the flight.</summary>
public sealed class RocketJourneyEvent : Event
{
    public RocketJourneyEvent(EventId id) : base(id) => When = Noxa.Events.When.PreMapEntered;

    /// <summary>The number of the level where the flight begins.</summary>
    public int LastCurrentLevel { get; private set; }

    public override void LoadDataFromJson(JsonNode data) => LastCurrentLevel = data["begin"].AsInt;

    public override JsonNode SaveDataToJson() => JsonNode.NewObject(("begin", LastCurrentLevel));
}
