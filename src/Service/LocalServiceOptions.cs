using System.Net.Sockets;
using System.Text.Json.Nodes;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Framework;
using Tolvik.Service.Data;

namespace Tolvik.Service;

public sealed record LocalServiceOptions
{
    /// <summary>Holds the database, the teacher's file, and the secrets where none are given.</summary>
    public required string DataFolder { get; init; }

    /// <summary>0 takes a free one.</summary>
    public int Port { get; init; }

    /// <summary>A loopback socket in place of <see cref="Port"/>. If it listens already, who calls there early waits for the service to start.</summary>
    public Socket? Listener { get; init; }

    /// <summary>
    /// The name or address at which other machines reach this one. The service then answers there, by HTTPS and only who brings the
    /// join key. Null keeps it to this machine.
    /// </summary>
    public string? SharedAs { get; init; }

    /// <summary>The game must use the same: results are signed with them.</summary>
    public Secrets? Secrets { get; init; }

    /// <summary>Content bundles, laid out as the game asks for them. Without it, those that were packed with the program.</summary>
    public string? ContentFolder { get; init; }

    /// <summary>It serves others than the game around it, so whoever signs up with an address need not be that child's parent.</summary>
    public bool RunsAlone { get; init; }

    /// <summary>Whether only the game around it uses this service, with the same data folder.</summary>
    public bool IsOwnersAlone => !RunsAlone && SharedAs is null;

    /// <summary>A new database begins with two demo players, for tests and tools. The programs say no, unless it is for development.</summary>
    public bool HasDemoPlayers { get; init; } = true;

    /// <summary>A developer's controls may set a balance.</summary>
    public bool IsDevelopment { get; init; }

    /// <summary>What makes the tables.</summary>
    public IReadOnlyList<SchemaStep> SchemaSteps { get; init; } = SchemaStep.All;

    /// <summary>Sets the day for rewards and missions.</summary>
    public TimeProvider Clock { get; init; } = TimeProvider.System;

    /// <summary>The planets that a child can open.</summary>
    public IReadOnlyList<PlanetEntry> Planets { get => field ?? PlanetCatalog.All; init; }

    /// <summary>Planet, level and seed in, questions out; null when the planet has none.</summary>
    public Func<string, int, int, JsonArray?> PlainQuestions { get; init; } = QuestionBank.Plain;

    /// <summary>Planet and seed in, a group of questions for each level out; null when the planet has none.</summary>
    public Func<string, int, JsonArray?> AdaptiveQuestions { get; init; } = QuestionBank.Adaptive;

    /// <summary>With a seed, two runs that ask the same get the same questions.</summary>
    public int? Seed { get; init; }

    /// <summary>Every game begins at this level, 1 to 5, whatever the player has reached: for tests and tools.</summary>
    public int? Level { get; init; }

    /// <summary>A game that is silent for so long has left its room.</summary>
    public TimeSpan RoomSilence { get; init; } = RoomRules.Silence;

    /// <summary>Told of each call that broke inside the service and of a flaw in the teacher's file; never of passwords or codes.</summary>
    public Action<string> Log { get; init; } = Console.Error.WriteLine;

    /// <summary>Told, on any thread, what a player should know about the data folder.</summary>
    public Action<StorageTrouble> Troubled { get; init; } = _ => { };

    /// <summary>Told, on any thread, of place and reason when the teacher's file turns out broken, and when it was saved; once for each flaw.</summary>
    public Action<FormattableString, DateTime> ClassFileBroken { get; init; } = (_, _) => { };

    /// <summary>Lets a test answer a call, named by its whole path, in the service's place.</summary>
    public Func<string, Fault?>? Faults { get; init; }
}

/// <summary>A slow, lost or broken answer.</summary>
/// <param name="AfterWork">The call takes effect first: its answer is lost on the way.</param>
public sealed record Fault(string Body, int Status = 200, TimeSpan Delay = default, bool AfterWork = false);
