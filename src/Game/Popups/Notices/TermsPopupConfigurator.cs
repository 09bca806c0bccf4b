using System.Collections;
using Noxa.Design;
using Noxa.StateFlow;
using Noxa.Ui;

namespace Noxa;

/// <summary>Lets the player read and accept the terms. The popup stays until everything that has to be agreed to is settled.</summary>
public sealed class TermsPopupConfigurator : PopupConfigurator
{
    private const int Welcome = 1, Changed = 2;

    /// <summary>A browser asks on the map, which its player sees only after the first levels.</summary>
    private const int LastNewLevelInBrowser = 3;

    /// <summary>One of the frames above.</summary>
    public PopupFrameCustomizer? Frames;

    /// <summary>Greets a new player.</summary>
    public LocalizedText? Header;

    private bool Accepted;

    protected override bool CanConfigure => Terms.instance is not null && PlayerProgress.instance is not null;

    public void OpenTermsOfUse() => Open("read_tos", "/tos", "terms.use.header", "terms.use.text");

    public void OpenPrivacyPolicy() => Open("read_privacy", "/privacy", "terms.privacy.header", "terms.privacy.text");

    public void AcceptTerms()
    {
        if (Accepted) return;
        Accepted = true;
        Terms.instance!.AcceptTerms();
        StartRoutine(CloseWhenAgreed());
    }

    protected override void Configure(object? action)
    {
        if (Frames.IsAlive())
        {
            bool isNew = PlayerProgress.instance!.CurrentLevel.ToInt() <= (Platform.IsWeb ? LastNewLevelInBrowser : 1);
            Frames.Current = isNew || !Terms.instance!.HaveChanged ? Welcome : Changed;
            Frames.UpdateVisibility();
            if (Frames.Current == Changed) Header.Say("popup.terms.changed_header");
        }
        Terms.instance!.TrackStatus("open");
    }

    /// <summary>The game brings its own text along, for who has no connection and for builds without a site.</summary>
    private void Open(string status, string path, string header, string text)
    {
        Terms.instance!.TrackStatus(status);
        string site = Config.instance?.GetString("support.site_url") ?? "";
        if (site != "" && Reachability.instance?.InternetReachable == true) Platform.OpenURL(site + path);
        else Actions.RunAction(new ReadTextPopup { Popup = NoticePopups.Reading, Header = header, Text = text });
    }

    private IEnumerator CloseWhenAgreed()
    {
        UserConsentManager.instance?.OnTermsAccepted();
        while (UserConsentManager.instance is { AdditionalConsentsCompleted: false }) yield return null;
        Actions.CloseThisPopup();
    }
}
