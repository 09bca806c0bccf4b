namespace Noxa.Server;

/// <summary>Messages that wait until a running game asks for them. It signs as for a login, and gets each of them once.</summary>
public sealed class PushMessages : Feature
{
    public override void Map(Routes routes)
    {
        routes.Post("push", call =>
        {
            var waiting = Realm.Feature<Logins>().FindByToken(call)?.Notes.Of<Mailbox>().Messages ?? [];
            var response = Response.Json(new { messages = waiting });
            waiting.Clear();
            return response;
        });
        routes.Control("push", call =>
        {
            Dictionary<string, string> data = call["reward"] is { } code ? new() { ["reward"] = code } : [];
            var message = new Message(call.Text("title"), call["text"] ?? "", data);
            foreach (var account in Realm.Addressees(call)) account.Notes.Of<Mailbox>().Messages.Add(message);
        });
    }

    private sealed record Message(string Title, string Text, Dictionary<string, string> Data);

    private sealed class Mailbox
    {
        public List<Message> Messages { get; init; } = [];
    }
}
