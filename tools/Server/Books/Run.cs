namespace Noxa.Server;

/// <summary>Something that goes on for a while for one player. A new note is one that has never begun.</summary>
public class Run
{
    public DateTime EndsAt { get; set; }

    /// <summary>The player has had its popup.</summary>
    public bool IsAnnounced { get; set; }
}
