namespace Noxa;

/// <summary>The folders that the machine gives the game; paths without a separator at their end.</summary>
public interface IFolders
{
    /// <summary>What the player must never lose: saved games, settings, logs.</summary>
    string PersistentData { get; }

    /// <summary>What can be fetched or made again.</summary>
    string TemporaryCache { get; }

    /// <summary>The content that ships with the game; read only.</summary>
    string StreamingAssets { get; }
}
