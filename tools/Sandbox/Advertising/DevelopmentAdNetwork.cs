/*
 * Plays an ad network inside the sandbox, with a sheet of choices for each ad. Load answers later,
 * from a routine, with either a TestAd or a message; Show then opens the sheet, and the button
 * pressed decides which events are raised. The ads keep a reference to their network, so a change
 * of IsSlow also reaches ads that are loaded already. Initialize has to come before the answer is
 * due, or the load fails.
 */
using System.Collections;
using Noxa.Engine;

namespace Noxa.Sandbox;

/// <summary>A network whose ads are plain cards. Like a real one it has none for a unit that it doesn't know.</summary>
public sealed class DevelopmentAdNetwork : IAdNetwork
{
    private string? app;

    /// <summary>Without, every load fails.</summary>
    public bool HasAds { get; set; } = true;

    /// <summary>Its answers and ads wait until it isn't any more.</summary>
    public bool IsSlow { get; set; }

    public void Initialize(string appId) => app = appId;

    public void Load(AdType format, string adUnit, Action<IFullScreenAd?, string?> answer)
    {
        RoutineHost.instance!.HostRoutine(Answer());

        IEnumerator Answer()
        {
            // Waits at least once, so the answer never comes before Load has returned. The state
            // is looked at after the wait, so what was switched in the meantime counts.
            do yield return null;
            while (IsSlow);
            if (app is null) answer(null, "The network is not initialized.");
            else if (adUnit == AdUnits.Unknown || !HasAds) answer(null, $"No ad for the unit {adUnit}.");
            else answer(new TestAd(this, adUnit), null);
        }
    }

    public void ShowInspector(Action<string?> closed) => StandInSheet.Choose(
        "AdInspector", "Ad inspector",
        $"{(app is null ? "Not initialized" : $"Initialized for {app}")}; it has {(HasAds ? "ads" : "no ads")}.",
        (HasAds ? "Have no ads" : "Have ads", () => HasAds = !HasAds), ("Close", () => closed(null)));

    private sealed class TestAd(DevelopmentAdNetwork network, string unit) : IFullScreenAd
    {
        /// <summary>
        /// isUsed bars a second Show; isDestroyed stops a first one that is still waiting.
        /// </summary>
        private bool isUsed, isDestroyed;

        public event Action? Opened;

        public event Action<string?>? FailedToShow;

        public event Action? Closed;

        public event Action<AdValue>? Paid;

        public string Adapter => "development";

        public void Show(Action<AdReward>? earned)
        {
            if (isUsed)
            {
                FailedToShow?.Invoke("The ad is used up.");
                return;
            }
            // Set before any waiting, so a second Show fails even while the first hasn't opened
            // yet.
            isUsed = true;
            if (network.IsSlow) RoutineHost.instance!.HostRoutine(OpenLater());
            else Open();

            IEnumerator OpenLater()
            {
                while (network.IsSlow) yield return null;
                // An ad destroyed while it waited stays shut and raises no event.
                if (!isDestroyed) Open();
            }

            void Open()
            {
                Opened?.Invoke();
                StandInSheet.Choose("AdSheet", "Test ad", unit,
                    ("Finish", Finish), ("Close early", () => Closed?.Invoke()), ("Fail", () => FailedToShow?.Invoke("Failed by hand.")));
            }

            void Finish()
            {
                // Closed comes last, so a listener that goes on from there already has the payment
                // and the reward. Closing early raises Closed alone.
                Paid?.Invoke(new AdValue(0, "EUR", AdValuePrecision.Precise));
                earned?.Invoke(new AdReward(1, "test"));
                Closed?.Invoke();
            }
        }

        public void Destroy() => isUsed = isDestroyed = true;
    }
}
