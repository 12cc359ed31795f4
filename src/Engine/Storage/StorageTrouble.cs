namespace Tolvik.Engine;

/// <summary>What went wrong with the data folder, as far as a player should hear of it.</summary>
public enum StorageTrouble
{
    /// <summary>A file was damaged or missing, and its copy took its place.</summary>
    Mended,

    /// <summary>A file was damaged and had no good copy.</summary>
    FileLost,

    /// <summary>The database was damaged and had no good copy: players and stars begin anew.</summary>
    PlayersLost,

    /// <summary>The secrets and their copy are gone, and new ones were made.</summary>
    KeysLost,

    /// <summary>The disk is full or takes no writing.</summary>
    CannotSave,
}
