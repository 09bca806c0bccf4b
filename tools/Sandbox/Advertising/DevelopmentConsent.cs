/*
 * Stands in for a consent service, with the answer kept in the player's preferences and the need
 * for one read from the configuration. Status is worked out from both at each call, and
 * PrivacyOptions and CanRequestAds follow from it. Update has to finish before ShowFormIfRequired,
 * which shows no form while the status is unknown.
 */
using Noxa.Engine;

namespace Noxa.Sandbox;

/// <summary>A consent form with two answers, which it keeps. Whether the player lives where one is needed is a setting.</summary>
public sealed class DevelopmentConsent : IConsentService
{
    public const string RequiredSetting = "sandbox.consent_required";

    private const string PurposesKey = "IABTCF_PurposeConsents";

    private readonly PlayerPrefsWrapper prefs = new();
    /// <summary>
    /// Null until the action that Update queues has run.
    /// </summary>
    private bool? isRequired;

    /// <summary>
    /// A kept answer outweighs the setting, and a refusal is an answer too.
    /// </summary>
    public ConsentStatus Status => PurposeConsents != "" ? ConsentStatus.Obtained : isRequired switch
    {
        null => ConsentStatus.Unknown,
        true => ConsentStatus.Required,
        false => ConsentStatus.NotRequired,
    };

    public PrivacyOptionsStatus PrivacyOptions => Status switch
    {
        ConsentStatus.Unknown => PrivacyOptionsStatus.Unknown,
        ConsentStatus.NotRequired => PrivacyOptionsStatus.NotRequired,
        _ => PrivacyOptionsStatus.Required,
    };

    public bool CanRequestAds => Status is ConsentStatus.NotRequired or ConsentStatus.Obtained;

    public string PurposeConsents => prefs.GetString(PurposesKey, "") ?? "";

    public void Update(Action<FormError?> done) => MainThreadDispatcher.Instance.Enqueue(() =>
    {
        isRequired = Config.instance!.GetInt(RequiredSetting) == 1;
        done(null);
    });

    public void ShowFormIfRequired(Action<FormError?> dismissed)
    {
        // Calls dismissed in every case, at once when no form is needed, so the caller can simply
        // go on from there.
        if (Status == ConsentStatus.Required) ShowPrivacyOptions(dismissed);
        else dismissed(null);
    }

    public void ShowPrivacyOptions(Action<FormError?> dismissed)
    {
        StandInSheet.Choose("ConsentSheet", "Test consent form", "May ads store things on this device, and know who you are?",
            ("Accept", () => Keep("1111111111")), ("Refuse", () => Keep("0")));

        void Keep(string purposes)
        {
            // Stored before dismissed is called, so the caller already sees the new status.
            prefs.SetString(PurposesKey, purposes);
            dismissed(null);
        }
    }
}
