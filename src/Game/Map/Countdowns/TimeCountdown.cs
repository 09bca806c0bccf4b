using System.Globalization;

namespace Noxa;

/// <summary>Shows how much time is left until something ends: days, and hours, minutes and seconds.</summary>
public class TimeCountdown : Component
{
    private const int SecondsPerMinute = 60, SecondsPerHour = 3600, SecondsPerDay = 86400;

    protected static readonly Color Red = new(1, 0, 0);

    /// <summary>Everything about the days; without it, their number and their word are switched.</summary>
    public SceneObject? DaysHolder;

    public Text? TimeCounter;
    public Text? DaysCounter;
    public LocalizedText? DaysText;

    /// <summary>Writes "2d" in place of "2".</summary>
    public bool DaysSuffix;

    public bool ShowDays = true;
    public bool ShowDaysOnlyIfGreaterThan0;

    private bool Paused;

    /// <summary>The second that the text shows, or −1.</summary>
    private int CachedSeconds = -1;

    private int shownDays = -1;

    /// <summary>There is no end to wait for.</summary>
    public bool IsInfinite { get; set; }

    /// <summary>In UTC.</summary>
    public DateTime ExpireTimestamp { get; set; }

    /// <summary>In seconds, never less than 0.</summary>
    public virtual float GetTimeLeft() => (float)Math.Max(0, (ExpireTimestamp - Machine.Clock.UtcNow).TotalSeconds);

    public virtual bool CanUpdate() => !IsInfinite && !Paused;

    /// <param name="end">In UTC.</param>
    public void EndAt(DateTime end)
    {
        ExpireTimestamp = end;
        Configure();
        Refresh();
    }

    public void Pause() => Paused = true;

    public void Resume() => Paused = false;

    /// <summary>Writes the time anew at once.</summary>
    public void Refresh()
    {
        CachedSeconds = shownDays = -1;
        Tick();
    }

    /// <summary>Decides whether the days are shown.</summary>
    public void Configure()
    {
        bool show = ShowDays && !(ShowDaysOnlyIfGreaterThan0 && SecondsLeft() < SecondsPerDay);
        if (DaysHolder.IsAlive())
        {
            DaysHolder.Active = show;
            return;
        }
        if (DaysCounter.IsAlive()) DaysCounter.SceneObject.Active = show;
        if (DaysText.IsAlive()) DaysText.SceneObject.Active = show;
    }

    protected virtual void Tick()
    {
        if (!CanUpdate()) return;
        int left = SecondsLeft();
        if (DaysCounter.IsAlive())
        {
            ShowDayCount(DaysCounter, left / SecondsPerDay);
            left %= SecondsPerDay;
        }
        int seconds = left % SecondsPerMinute;
        if (!TimeCounter.IsAlive() || seconds == CachedSeconds) return;
        CachedSeconds = seconds;
        TimeCounter.Value = string.Create(CultureInfo.InvariantCulture,
            $"{left / SecondsPerHour:d2}:{left % SecondsPerHour / SecondsPerMinute:d2}:{seconds:d2}");
    }

    protected void Colour(Color color)
    {
        if (TimeCounter.IsAlive()) TimeCounter.Color = color;
        if (DaysCounter.IsAlive()) DaysCounter.Color = color;
    }

    protected override void OnEnable() => Configure();

    protected override void Update() => Tick();

    private int SecondsLeft() => (int)MathF.Ceiling(GetTimeLeft());

    private void ShowDayCount(Text text, int days)
    {
        if (days == shownDays) return;
        shownDays = days;
        text.Value = string.Create(CultureInfo.InvariantCulture, $"{days}{(DaysSuffix ? "d" : "")}");
    }
}
