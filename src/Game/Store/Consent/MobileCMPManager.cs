using System.Collections;
using Noxa.Backend;

namespace Noxa;

/// <summary>Leads the player through the consent service's forms. An error is logged, and never keeps anybody waiting.</summary>
/// <param name="service">None in a game without ads: then nobody is ever asked.</param>
/// <param name="tracking">Hears of every step, and of whether it may share data.</param>
/// <param name="canReport">Reports wait until their receiver is there; the limit on sharing does not.</param>
/// <param name="routineHost">Each answer is looked at a frame later, when the service has stored it.</param>
public sealed class MobileCMPManager(IConsentService? service, ITrackingEvents tracking, Func<bool> canReport, IRoutineHost routineHost)
    : ICMPManager
{
    private const string INITIAL = "initial";

    /// <summary>The purpose that ads can't do without: storing things on the device.</summary>
    private const int Storage = 1;

    /// <summary>The errors of a privacy form that can't be shown before the first form was answered.</summary>
    private const int InvalidOperation = 3, FormUnavailable = 7;

    private bool _showsPopup;

    public event CanRequestAds? OnCanRequestAds;

    public event Action? OnCompleted;

    public bool IsEnabled => service is not null;

    public bool IsPending { get; private set; }

    private ConsentStatus Status => service?.Status ?? ConsentStatus.Unknown;

    private string Consents => service?.PurposeConsents ?? "";

    public static TCFChoice? GetChoice(string? tcf) => tcf switch
    {
        null or "" => null,
        "1111111111" or "1111001111" => TCFChoice.FULL,
        "0" => TCFChoice.REJECTED,
        _ => TCFChoice.CUSTOM,
    };

    /// <param name="which">The purpose, counted from 1.</param>
    public bool HasGivenConsent(int which) => Consents.ElementAtOrDefault(which - 1) == '1';

    public bool CanRetrigger() => IsEnabled && Status switch
    {
        ConsentStatus.NotRequired => false,
        ConsentStatus.Obtained => !HasGivenConsent(Storage),
        _ => true,
    };

    public void Start()
    {
        if (service is null) return;
        IsPending = true;
        Logger.Log("CMP - Checking current information status...");
        service.Update(error =>
        {
            if (Complain("Consent info updated error", error)) IsPending = false;
            NextFrame(AfterConsentInfoUpdated);
        });
        // The consent of an earlier run holds meanwhile.
        CallWhenCanRequestAds(recreate: false);
    }

    public void Retrigger(string adPlace, Action onDismissed)
    {
        if (service is null)
        {
            onDismissed();
            return;
        }
        Logger.Log("CMP - Retriggering...");
        TrackCustomUserProperties();
        TrackCMPPopup(CMPAction.TRIGGER, adPlace);
        service.ShowPrivacyOptions(error =>
        {
            Complain("Show privacy options form error", error);
            if (error?.Code is InvalidOperation or FormUnavailable) service.Update(ShowFirstForm);
            else Finish();
        });

        void ShowFirstForm(FormError? updateError)
        {
            if (updateError is null) service.ShowFormIfRequired(_ => Finish());
            else Finish();
        }

        void Finish() => NextFrame(() => AfterRetriggered(adPlace, onDismissed));
    }

    private static bool Complain(string what, FormError? error)
    {
        if (error is not null) Logger.LogError($"CMP - {what}: {error.Code} {error.Message}");
        return error is not null;
    }

    private void AfterConsentInfoUpdated()
    {
        TrackCustomUserProperties();
        _showsPopup = Status == ConsentStatus.Required;
        if (_showsPopup) TrackCMPPopup(CMPAction.TRIGGER, INITIAL);
        Report((status, tcf) => tracking.TechnicalCMPStatus(status, null, tcf, GetChoice(tcf)));
        TakeOverState();
        Logger.Log("CMP - Loading form and showing when required...");
        service!.ShowFormIfRequired(error =>
        {
            IsPending = false;
            Complain("Consent gathering error", error);
            NextFrame(AfterOnFormDismissed);
        });
        CallWhenCanRequestAds(recreate: false);
    }

    private void AfterOnFormDismissed()
    {
        TrackCustomUserProperties();
        if (_showsPopup) TrackCMPPopup(CMPAction.CLOSE, INITIAL);
        Report((status, tcf) => tracking.TechnicalCMPStatus(null, status, tcf, GetChoice(tcf)));
        TakeOverState();
        CallWhenCanRequestAds(recreate: false);
        OnCompleted?.Invoke();
    }

    private void AfterRetriggered(string adPlace, Action callback)
    {
        TrackCustomUserProperties();
        TrackCMPPopup(CMPAction.CLOSE, adPlace);
        TakeOverState();
        CallWhenCanRequestAds(recreate: HasGivenConsent(Storage));
        callback();
    }

    private void TakeOverState()
    {
        if (Status != ConsentStatus.Unknown) tracking.LimitDataSharing(Status == ConsentStatus.Obtained && !HasGivenConsent(Storage));
        Logger.Log($"CMP - Consent status: {Status}. Privacy: {service!.PrivacyOptions}. Can request ads: {service.CanRequestAds}. "
            + $"IABTCF_PurposeConsents: {Consents}");
    }

    private void CallWhenCanRequestAds(bool recreate)
    {
        if (service!.CanRequestAds) OnCanRequestAds?.Invoke(recreate);
    }

    private void TrackCustomUserProperties() => Report((status, tcf) =>
    {
        tracking.SetCustomUserProperty("noxa_cmp_status", status.ToLowerInvariant());
        if (tcf != "") tracking.SetCustomUserProperty("noxa_cmp_tcf_string", tcf);
    });

    private void TrackCMPPopup(CMPAction action, string placement) =>
        Report((status, tcf) => tracking.TechnicalCMPPopup(action, status, tcf, GetChoice(tcf), placement));

    /// <summary>Tells the status and the consents as they are now, however late.</summary>
    private void Report(Action<string, string> send)
    {
        routineHost.HostRoutine(WaitAndSend($"{Status}", Consents));

        IEnumerator WaitAndSend(string status, string tcf)
        {
            while (!canReport()) yield return null;
            send(status, tcf);
        }
    }

    private void NextFrame(Action step)
    {
        routineHost.HostRoutine(WaitAndStep());

        IEnumerator WaitAndStep()
        {
            yield return null;
            step();
        }
    }
}
