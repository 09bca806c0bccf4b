namespace Noxa;

/// <summary>What the game needs to know of the earlier edition once its data is taken over.</summary>
public interface IDataMigration
{
    /// <summary>The data was taken over in this run, and its player was connected to the social network.</summary>
    bool FBConnected { get; }

    /// <summary>After all documents were wiped: the earlier edition's files are still there, and must not bring the player back.</summary>
    void StayCompleted();
}
