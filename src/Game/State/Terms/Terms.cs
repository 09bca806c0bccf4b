/*
 * Knows whether the player has accepted the current terms, and records it when they do. The
 * accepted version is read from its own document at construction; in a browser the tutorial record
 * decides instead whether the player must act. AcceptTerms updates memory, that record, the
 * tracking and the document in turn.
 */
using System.Globalization;
using Noxa.Backend;
using Noxa.StateFlow;

namespace Noxa;

public sealed class Terms : ITerms
{
    public const string CacheName = "Noxa.Terms.dat";
    private const string TUTORIAL_NAME = "terms";
    private const int CurrentVersion = 1;

    public static ITerms? instance;

    private readonly Tutorials Tutorials;
    private readonly Flow Flow;
    private readonly ITrackingEvents Tracking;
    private readonly StateDocument Document;
    private readonly bool IsWeb;
    private int acceptedVersion;

    public Terms(Tutorials tutorials, Flow flow, IStatePersistence persistence, ITrackingEvents tracking, bool isWeb)
    {
        (Tutorials, Flow, Tracking, IsWeb) = (tutorials, flow, tracking, isWeb);
        Document = new StateDocument(CacheName, persistence);
        acceptedVersion = ReadVersion(Document);
    }

    /// <summary>
    /// Reads the document afresh, so it works before an instance exists. It does not ask the
    /// tutorials, even in a browser.
    /// </summary>
    public static bool IsAccepted(IStatePersistence persistence) =>
        ReadVersion(new StateDocument(CacheName, persistence)) >= CurrentVersion;

    /// <summary>
    /// A version of 0 counts as never accepted, not as changed. While CurrentVersion is 1 no number
    /// fits between, so this becomes true only after it is raised.
    /// </summary>
    public bool HaveChanged => acceptedVersion > 0 && acceptedVersion < CurrentVersion;

    /// <summary>In a browser the server remembers the answer.</summary>
    public bool PlayerActionNeeded() => IsWeb ? !Tutorials.IsDone(TUTORIAL_NAME) : acceptedVersion < CurrentVersion;

    public void QueueAction(FlowAction action) => Flow.QueueAction(action);

    public void AcceptTerms()
    {
        acceptedVersion = CurrentVersion;
        if (IsWeb) Tutorials.SetDone(TUTORIAL_NAME);
        TrackStatus("OK");
        // Written in a browser as well, because IsAccepted and HaveChanged go by the document's
        // version there too.
        Document.Save(JsonNode.NewObject(("Accepted", true), ("Version", CurrentVersion)));
    }

    public void TrackStatus(string status) => Tracking.PrivacyPolicy(status, CurrentVersion.ToString(CultureInfo.InvariantCulture));

    private static int ReadVersion(StateDocument document) => document.Load("Failed to load terms data.")["Version"].AsInt;
}
