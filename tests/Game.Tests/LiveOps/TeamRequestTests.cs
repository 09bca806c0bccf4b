/*
 * Requests in a team's chat are compared as values: their kind, friend, item, numbers and friends
 * count, but not whether one has helped.
 */
using Noxa.Backend.Events;

namespace Noxa.Tests;

public class TeamRequestTests
{
    [Fact]
    public void RequestsAreToldApartByWhatTheySayAndByTheirKind()
    {
        var data = JsonNode.Parse("""{"friend_id":9,"item":{"id":101,"amount":1},"required":3,"received":1,"friends":[5,7]}""");
        var (plain, life, friends) = (new OrvioTeamRequest(data), new OrvioTeamLifeRequest(data), new OrvioTeamFriendRequest(data));
        Assert.Equal((false, true), (plain.IsReady(), life.IsReady()));
        Assert.Equal(data.ToString(), friends.SaveDataToJson(JsonNode.NewObject()).ToString());

        // A set needs equal hash codes as well as equality, so it tests both. The order of friends
        // matters: [7, 5] is not [5, 7].
        HashSet<OrvioTeamRequest> known = [plain, friends];
        Assert.Contains(new OrvioTeamRequest(plain.Item, 2, 3, 1, [5, 7]), known);
        Assert.Contains(friends with { Helped = true }, known);
        OrvioTeamRequest[] others = [life, friends with { FriendId = new PlayerId(8) }, new(plain.Item, 2, 3, 1, [7, 5])];
        Assert.All(others, other => Assert.DoesNotContain(other, known));
    }
}
