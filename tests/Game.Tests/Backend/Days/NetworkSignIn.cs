/*
 * Plays the social network for the tests by answering calls to IFacebook in one Invoke, which goes
 * by the name of the method. A test sets Token and then calls Announce, which raises the callbacks
 * that the game has added. Forget drops them, so that a closed game hears nothing more.
 */
using System.Reflection;
using Noxa.Backend;

namespace Noxa.Tests.Backend;

/// <summary>The social network, as far as it says who plays.</summary>
public class NetworkSignIn : DispatchProxy
{
    private FinishedCallback? loggedIn, loggedOut;

    public string? Token { get; set; }

    public static (IFacebook Network, NetworkSignIn Test) Create()
    {
        var network = Create<IFacebook, NetworkSignIn>();
        // The proxy implements the interface and derives from this class, so both parts of the
        // pair are one object.
        return (network, (NetworkSignIn)(object)network);
    }

    /// <summary>The game that listened is closed.</summary>
    public void Forget() => loggedIn = loggedOut = null;

    public void Announce() => (Token is null ? loggedOut : loggedIn)?.Invoke();

    protected override object? Invoke(MethodInfo? method, object?[]? args)
    {
        switch (method!.Name)
        {
            case "add_" + nameof(IFacebook.OnLoggedIn):
                loggedIn += (FinishedCallback)args![0]!;
                return null;
            case "add_" + nameof(IFacebook.OnLoggedOut):
                loggedOut += (FinishedCallback)args![0]!;
                return null;
            case "get_" + nameof(IFacebook.IsLoggedIn):
                return Token is not null;
            case nameof(IFacebook.GetLoginData):
                return new FacebookLoginData(Token ?? "", "");
            case nameof(IFacebook.GetRelatedEvents):
                return Array.Empty<EventId>();
            default:
                // A value type needs a boxed default, such as false for a bool; void and reference
                // types get null.
                var type = method.ReturnType;
                return type.IsValueType && type != typeof(void) ? Activator.CreateInstance(type) : null;
        }
    }
}
