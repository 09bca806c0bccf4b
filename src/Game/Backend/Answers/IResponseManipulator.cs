namespace Noxa.Backend;

public interface IResponseManipulator
{
    /// <param name="response">The answer; its "events" may be rewritten.</param>
    /// <param name="endPoint">The last part of the call's path, or nothing for data that shipped with the game.</param>
    void ManipulateEvents(JsonNode response, string endPoint);
}
