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

    /// <summary>The service that this game has joined, mostly on another machine; null where it uses one of its own.</summary>
    public JoinedService? Joined { get; init; }

    public int Seed { get; init; } = 1;

    /// <summary>The wall clock.</summary>
    public TimeProvider Calendar { get; init; } = TimeProvider.System;

    /// <summary>Hears each line of the log.</summary>
    public Action<LogEntry>? Logged { get; init; }

    /// <summary>Hears, at a frame's start, what went wrong with the data folder.</summary>
    public Action<StorageTrouble>? Troubled { get; init; }

    /// <summary>
    /// For tests, in which time waits for answers: each answer arrives so many frames after its request, however long
    /// it really took. With 0 it arrives as soon as it is there.
    /// </summary>
    public int FramesPerAnswer { get; init; }
}
