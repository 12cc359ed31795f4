namespace Tolvik.Engine;

/// <summary>What a running game is given from outside.</summary>
public sealed record GameOptions
{
    /// <summary>Where settings, results and saves live.</summary>
    public required string DataFolder { get; init; }

    public IHost Host { get; init; } = new SilentHost();

    /// <summary>Folders of packed content; later ones come first when both hold a name.</summary>
    public IReadOnlyList<string> ContentFolders { get; init; } = [];

    /// <summary>Plain settings of this installation: addresses, keys, switches. Names are those of the settings file.</summary>
    public IReadOnlyDictionary<string, string> Settings { get; init; } = new Dictionary<string, string>();

    /// <summary>Believed by its own certificate, where the game's service is another machine's.</summary>
    public JoinedService? Joined { get; init; }

    public int Seed { get; init; } = 1;

    /// <summary>The wall clock.</summary>
    public TimeProvider Calendar { get; init; } = TimeProvider.System;

    /// <summary>Hears each line of the log.</summary>
    public Action<LogEntry>? Logged { get; init; }

    /// <summary>Hears, at a frame's start, what went wrong with the data folder.</summary>
    public Action<StorageTrouble>? Troubled { get; init; }

    /// <summary>
    /// On the stage time waits for answers: an open request is handed over a fixed number of frames after it was asked,
    /// however long it really took. 0 hands over as soon as there is an answer.
    /// </summary>
    public int FramesPerAnswer { get; init; }
}
