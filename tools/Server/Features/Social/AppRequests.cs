/*
 * Keeps the requests between people on the social network in one book, where each person reads and
 * deletes those addressed to them. A request to one of the scenario's friends is not stored; Send
 * has Write put the friend's answer into the sender's own list instead.
 */
using System.Text.Json;

namespace Noxa.Server;

/// <summary>What people send each other through the social network. The scenario's friends answer at once.</summary>
public sealed class AppRequests : Feature
{
    private const int MostRecipients = 50, LongestData = 255;

    private SocialNetwork Network => Realm.Feature<SocialNetwork>();

    public override void Map(Routes routes)
    {
        routes.Post("social/apprequests", Network.Guard(Send));
        routes.Get("social/me/apprequests", Network.Guard((_, login) => new
        {
            data = from request in Network.Book.Requests
                   where request.To == login.Person
                   let sender = Network.Find(request.From)
                   let author = new { sender.Id, sender.Name, first_name = sender.Name.Split(' ')[0] }
                   select new { request.Id, request.Message, request.Data, @from = author },
        }));
        // Ids of requests to somebody else are ignored, and the answer counts only what was
        // removed.
        routes.Delete("social", Network.Guard((call, login) => new
        {
            deleted = Network.Book.Requests.RemoveAll(request =>
                request.To == login.Person && call.Text("ids").Split(',').Contains(request.Id)),
        }));
        routes.Control("mail", call =>
        {
            string friend = Realm.Account(call.Long("friend")).SocialId ?? throw Refusal.Unacceptable("This friend is not on the network.");
            foreach (var player in Realm.Addressees(call).Where(player => player.SocialId is not null))
                Write(friend, player.SocialId!, call.Text("type"));
        });
    }

    private object Send(Call call, NetworkLogin sender)
    {
        string[] recipients = call["to"]?.Split(',') ?? [];
        if (recipients.Length > MostRecipients || call["data"]?.Length > LongestData)
            throw Refusal.Unacceptable("The request is too large.");
        // Asking a friend brings the thing itself, and sending a friend something brings thanks in
        // kind; anything else gets no answer.
        string? answer = call["action_type"] switch
        {
            "askfor" => "GOT",
            "send" when call.Json<Note>("data").Type == "GOT" => "BACK",
            _ => null,
        };
        int id = ++Network.Book.LastRequestId;
        // All recipients share the number, so request 7 to a and b is stored as 7_a and 7_b. A
        // name given twice would make the same id twice.
        foreach (string recipient in recipients.Distinct())
        {
            if (Realm.Feature<Friends>().All.All(friend => friend.Entry.SocialId != recipient))
                Network.Book.Requests.Add(new($"{id}_{recipient}", sender.Person, Network.Find(recipient).Id,
                    call.Text("message"), call["data"]));
            else if (answer is not null) Write(recipient, sender.Person, answer);
        }
        return new { request = $"{id}", to = recipients };
    }

    /// <summary>
    /// Takes a number of its own for each answer, so that its id differs from that of the request
    /// it answers.
    /// </summary>
    private void Write(string from, string to, string type) => Network.Book.Requests.Add(
        new($"{++Network.Book.LastRequestId}_{to}", from, to, "Have fun!", JsonSerializer.Serialize(new Note(type), Formats.Wire)));

    private sealed record Note(string Type);
}
