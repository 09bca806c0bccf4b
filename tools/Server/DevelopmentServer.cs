using System.Text;

namespace Noxa.Server;

/// <summary>Plays the game's backend on this machine, from the moment it is made. Each call is booked whole or not at all.</summary>
public sealed class DevelopmentServer : IDisposable
{
    private readonly Lock turn = new();
    private readonly Vault vault;
    private readonly Realm realm;
    private readonly Routes routes;
    private readonly Listener listener;

    /// <exception cref="IOException">The port or the folder is in use.</exception>
    public DevelopmentServer(ServerOptions options)
    {
        vault = new Vault(options.Folder);
        realm = new Realm(options, vault.Read());
        routes = new Routes(realm);
        lock (turn)
        {
            listener = Listen(options.Port);
            (realm.Url, realm.Ledger.Port) = (listener.Address.ToString(), listener.Address.Port);
            foreach (var feature in realm.Features) feature.Map(routes);
            vault.Keep(realm.Ledger);
        }
    }

    /// <summary>With a slash at its end.</summary>
    public string Url => realm.Url;

    /// <summary>Looks at the server's world or changes it, between two calls.</summary>
    public T Use<T>(Func<Realm, T> work)
    {
        lock (turn)
        {
            try
            {
                var result = work(realm);
                vault.Keep(realm.Ledger);
                return result;
            }
            catch
            {
                realm.Ledger = vault.Read();
                throw;
            }
        }
    }

    /// <summary>Makes a control call without the wire, such as <c>Control("clock", "seconds=3600")</c>.</summary>
    /// <exception cref="Refusal">The call makes no sense.</exception>
    public void Control(string name, string form = "") =>
        Use(_ => routes.Answer(new Call("POST", "control/" + name, "", Encoding.UTF8.GetBytes(form), null)));

    public void Dispose()
    {
        listener.Dispose();
        lock (turn) vault.Dispose();
    }

    private Listener Listen(int port)
    {
        try
        {
            return new Listener(port == 0 ? realm.Ledger.Port : port, Answer);
        }
        catch (IOException) when (port == 0)
        {
            return new Listener(0, Answer);
        }
    }

    private Response Answer(Call call)
    {
        string remark = "";
        Response response;
        try
        {
            response = Use(_ => routes.Answer(call));
        }
        catch (Refusal refusal)
        {
            response = Response.Error(refusal.Status, remark = refusal.Message);
        }
        catch (Exception fault)
        {
            response = Response.Error(500, remark = fault.ToString());
        }
        realm.Options.Log?.Invoke($"{response.Status} {call.Method} /{call.Path} {remark}".TrimEnd());
        return response;
    }
}
