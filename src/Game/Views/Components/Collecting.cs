using System.Numerics;

namespace Noxa.Switcher.View;

/// <summary>
/// Plays a collector's <see cref="Manners"/> and shows what it still wants. It waits only for pieces that were announced and for its own
/// clock, never for a count: whatever made the rules free it, it can leave.
/// </summary>
public sealed class Collecting
{
    private const double Never = double.PositiveInfinity;
    private const float FillSeconds = 0.35f;

    /// <summary>The share of its chewing after which a hidden number comes back.</summary>
    private const float HiddenShare = 0.7f;
    private const float NumberReturnSeconds = 0.1f;

    private readonly AnimatedElementView view;
    private readonly ProgressAnimationController? gauge;

    /// <summary>Those that the drawing has a place for, as they have set off.</summary>
    private readonly List<SceneObject> sent = [];

    /// <summary>Their places, in the order in which they fill: a piece may be overtaken.</summary>
    private readonly List<int> places = [];

    private double closesAt = Never, restsAt, numberReturnsAt = Never;
    private bool isOpen, isFull, hasFinished;
    private int counted, filled;

    public Collecting(AnimatedElementView view, Manners manners)
    {
        (this.view, Manners) = (view, manners);
        if (manners.Fills) gauge = ProgressAnimationController.PutOn(view.Body!);
        Whole = Left = Appetite.LeftOf(view.BaseElement);
        Show();
    }

    /// <summary>A piece has landed and is counted.</summary>
    public event Action<SceneObject>? Taken;

    /// <summary>The finale begins.</summary>
    public event System.Action? Finishing;

    public Manners Manners { get; }

    public Intake Intake { get; } = new();

    /// <summary>As the screen counts.</summary>
    public int Left { get; private set; }

    public int Whole { get; private set; }

    /// <summary>Heard instead of the kind's own way of chewing.</summary>
    public Func<AudioClip>? Chewing { get; set; }

    /// <summary>No number is written while it can't take anything.</summary>
    public bool IsAsleep { get; set; }

    public bool IsBusy => Intake.IsBusy || closesAt != Never || Time.Now < restsAt || gauge?.IsMoving == true || IsFinaleDue;

    private bool IsFinaleDue => isFull && !hasFinished && Manners.Finale is not null;

    /// <summary>The rules may free a collector later than with its last piece: then its finale is due when the board asks for it.</summary>
    public bool AskToLeave()
    {
        isFull |= view.BaseElement.CanBeRemoved();
        return !IsBusy;
    }

    /// <summary>A piece sets off.</summary>
    public void Open()
    {
        if (isOpen) return;
        isOpen = true;
        if (Manners.Opening is { } opening) view.PlayAnimation(opening);
    }

    /// <summary>
    /// Where a piece that has just set off will stay, seen from the middle. Only a drawing without a mouth keeps what it takes as one of
    /// the things that are seen there: a bauble, a dart.
    /// </summary>
    public Vector3 FindPlaceFor(SceneObject piece)
    {
        if (view.Inlet != default || view.Parts.PlaceOf(sent.Count + 1) is not { } point) return default;
        sent.Add(piece);
        places.Add(sent.Count);
        return point - view.Transform.Position;
    }

    public void Take(SceneObject piece, bool isLast)
    {
        int place = sent.LastIndexOf(piece) + 1;
        if (piece.Active && places.Remove(place)) places.Insert(filled++, place);
        Left = Math.Max(0, Left - (Intake.Arrived - counted));
        counted = Intake.Arrived;
        if (isLast) Left = Appetite.LeftOf(view.BaseElement);
        if (!Manners.CountsAtEnd || isLast && !Manners.HidesNumber) Show();
        if (piece.Active)
        {
            if (!Manners.Eats || Manners.Taking is not null) view.Speak(Moment.Take);
            if (Manners.Taking is { } taking) restsAt = Time.Now + view.PlayAnimation(Named(taking));
        }
        Taken?.Invoke(piece);
        if (!isLast) return;
        (isOpen, closesAt) = (false, restsAt);
        isFull |= view.BaseElement.CanBeRemoved();
        Update();
    }

    /// <summary>Once a frame.</summary>
    public void Update()
    {
        // Locks learn how many keys they have only when the whole board stands.
        if (Intake.Arrived == 0 && Appetite.LeftOf(view.BaseElement) is var wanted && wanted > Whole)
        {
            Whole = Left = wanted;
            Show();
        }
        if (Time.Now >= closesAt) Close();
        if (Time.Now >= numberReturnsAt) BringNumberBack();
        if (!IsFinaleDue || Intake.IsBusy || closesAt != Never || gauge?.IsMoving == true) return;
        if (Time.Now < restsAt + AnimatedElementView.ScaledDuration(Manners.Pause)) return;
        hasFinished = true;
        restsAt = Time.Now + view.PlayAnimation(Manners.Finale!);
        Finishing?.Invoke();
    }

    public void Show()
    {
        view.Parts.ShowProgress(Left, Whole, places);
        if (Whole > 0) gauge?.MoveTo(1 - (float)Left / Whole, Intake.Arrived == 0 ? 0 : FillSeconds);
        bool needsNumber = view.Body!.FindPart("counter") is not null || Whole > 1 && !view.Parts.CanCount(Whole);
        view.Badge.Write(Manners.WritesNumber && needsNumber && !IsAsleep ? Left : 0);
    }

    private void Close()
    {
        (closesAt, restsAt) = (Never, Time.Now);
        if (Manners.Closing is not { } closing) return;
        if (Chewing is not null) view.PlayAudioClip(Chewing());
        else if (Manners.Eats) view.Speak(Moment.Eat);
        float seconds = view.PlayAnimation(Named(closing), animationRepeatCount: Manners.Repeats);
        if (Manners.HidesNumber) HideNumber(seconds);
        if (!Manners.ChewsAside && !(isFull && Manners.LeavesChewing)) restsAt += seconds;
    }

    private void HideNumber(float chewingSeconds)
    {
        view.Badge.FadeOut(chewingSeconds * HiddenShare);
        numberReturnsAt = Time.Now + chewingSeconds * HiddenShare;
    }

    private void BringNumberBack()
    {
        numberReturnsAt = Never;
        Show();
        view.Badge.FadeIn(NumberReturnSeconds);
    }

    private string Named(string motion) => Manners.IsNumbered ? $"{motion}{Math.Max(1, Whole - Left)}" : motion;
}
