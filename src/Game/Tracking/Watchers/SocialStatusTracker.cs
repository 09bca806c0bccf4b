using Noxa.Backend;

namespace Noxa.Tracking;

/// <summary>Reports at the run's first login where the player is signed in, and at later ones when that has changed.</summary>
public static class SocialStatusTracker
{
    public static void Watch(ISession session, IFacebook facebook, IAppleSignIn? apple, ITrackingEvents tracking)
    {
        (bool, bool)? reported = null;
        session.OnLoginLoggedIn += () =>
        {
            var now = (Facebook: facebook.IsLoggedIn, Apple: apple?.IsLoggedIn == true);
            if (reported == now) return;
            reported = now;
            tracking.NetworkSocialStatus(now.Facebook, now.Apple);
        };
    }
}
