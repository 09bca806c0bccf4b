using System.Collections;
using System.Text;
using Noxa.Engine;

namespace Noxa.Sandbox;

/// <summary>The way to the social network that the development server plays.</summary>
/// <param name="address">With a slash at its end.</param>
internal sealed class NetworkWire(string address)
{
    private const int TimeoutSeconds = 5;

    /// <summary>None in a run that names no network.</summary>
    public static NetworkWire? From(IConfig config) =>
        config.GetString("facebook.graph_url") is { Length: > 0 } url ? new NetworkWire(url) : null;

    /// <summary>Fields without a value are left out. An answer that is no JSON comes from somebody else, as a hotel's login page.</summary>
    public void Call(GraphMethod method, string path, Action<SocialAnswer> callback,
        params IEnumerable<(string Name, string? Value)> fields)
    {
        string form = string.Join('&',
            fields.Where(it => it.Value is not null).Select(it => $"{it.Name}={Uri.EscapeDataString(it.Value!)}"));
        string url = address + path.TrimStart('/');
        var request = method == GraphMethod.POST
            ? new WebRequest(url, "POST", Encoding.UTF8.GetBytes(form), "application/x-www-form-urlencoded")
            : new WebRequest(url + (path.Contains('?') ? '&' : '?') + form, method.ToString());
        request.TimeoutSeconds = TimeoutSeconds;
        RoutineHost.instance!.HostRoutine(Await(request, callback));
    }

    /// <summary>Lets the player say who they are.</summary>
    /// <param name="question">Stands over the choice.</param>
    /// <param name="chosen">Gets the test account's id.</param>
    /// <param name="otherwise">Gets the failure, or the cancellation.</param>
    public void ChooseAccount(string question, Action<string> chosen, Action<SocialAnswer> otherwise) =>
        Call(GraphMethod.GET, "accounts", answer =>
        {
            if (answer.HasError)
            {
                otherwise(answer);
                return;
            }
            var accounts = answer.Json.Items;
            var choice = Ui.Widgets.Choice(accounts.Select(account => account["name"].AsText)).Named("Accounts");
            // A second player should not become the first by a hasty click.
            choice.Value = Math.Max(0, accounts.ToList().FindIndex(account => !account["isTaken"].AsBool));
            NetworkSheet.Ask(question, choice, () => chosen(accounts[choice.Value]["id"].AsText), otherwise);
        });

    private static IEnumerator Await(WebRequest request, Action<SocialAnswer> callback)
    {
        using (request)
        {
            yield return request.Send();
            bool isAnswer = JsonNode.TryParse(request.Text, out _);
            callback(new SocialAnswer(request.Text, request.Error ?? (isAnswer ? null : "The network has not answered.")));
        }
    }
}
