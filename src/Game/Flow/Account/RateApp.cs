/*
 * Requests a review flow and launches it with the info that comes back, provided that
 * NewReviewMethod is on and a ReviewManager exists. Otherwise, or after an error in either step or
 * five seconds without an answer to the request, DefaultRateFallback closes the popup and opens
 * the store.
 */
using System.Collections;
using Noxa.Backend;
using Noxa.Remote;

namespace Noxa.StateFlow;

/// <summary>Lets the system ask for a rating; where it can't, the page of the game's store opens.</summary>
public sealed class RateApp : LoadingPopup
{
    private const float SecondsToAnswer = 5;

    private bool ReviewPopupRequestedCalledBack;

    protected override void CustomizeLoadedPopupScene(PopupIdentifier identifier)
    {
    }

    protected override void LoadingStart()
    {
        if (RemoteConfig.instance?.NewReviewMethod != true || ReviewManager.instance is not { } reviews)
        {
            DefaultRateFallback();
            return;
        }
        reviews.RequestReviewFlow(response => OnReviewPopupRequested(reviews, response));
        RoutineHost.instance?.HostRoutine(GiveUpWaiting());
    }

    private IEnumerator GiveUpWaiting()
    {
        yield return Wait.Seconds(SecondsToAnswer);
        if (!ReviewPopupRequestedCalledBack) DefaultRateFallback();
    }

    private void OnReviewPopupRequested(IReviewManager reviews, ReviewResponse response)
    {
        // Set before the error is looked at, so that GiveUpWaiting stands down on any answer. The
        // five seconds limit the request alone, not the time a player spends on the review itself.
        ReviewPopupRequestedCalledBack = true;
        if (response.Error is not null) Fail(response.Error);
        else if (!CloseWhenReady) reviews.LaunchReviewFlow(response.ReviewInfo, OnReviewPopupShown);
    }

    private void OnReviewPopupShown(ReviewResponse response)
    {
        if (response.Error is not null)
        {
            Fail(response.Error);
            return;
        }
        TrackingEvents.instance?.NewAppRatingShown();
        Close();
    }

    private void Fail(string error)
    {
        Logger.LogError(error);
        DefaultRateFallback();
    }

    private void DefaultRateFallback()
    {
        // The timeout and a late error can both lead here, and this check keeps a closing popup
        // from opening the store.
        if (CloseWhenReady) return;
        Close();
        NativeAppStore.instance?.Rate();
    }
}
