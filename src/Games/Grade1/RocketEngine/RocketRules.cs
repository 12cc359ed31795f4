using System.Numerics;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>A port and the thruster that belongs on it, by their texts.</summary>
public sealed record RocketPair(string Port, string Thruster);

/// <summary>What a child matches in one question.</summary>
/// <param name="Product">Rocket Factor: the number that every pair must make.</param>
public sealed record RocketQuestion(IReadOnlyList<RocketPair> Pairs, int Product = 0);

/// <summary>The texts on the rocket, already shuffled; some thrusters may fit no port.</summary>
public sealed record RocketTexts(IReadOnlyList<string> Ports, IReadOnlyList<string> Thrusters);

/// <summary>
/// Three games share one rocket: a child drags thrusters onto its ports so that each pair matches. They differ in
/// what matches, and in how a question is written down.
/// </summary>
public abstract class RocketRules
{
    /// <summary>Ports, and thrusters, that a rocket has room for.</summary>
    public const int Most = 6;

    /// <summary>The rules of planet 220, 221 or 233; null for any other.</summary>
    public static RocketRules? For(string planetId) => planetId switch
    {
        "220" => new RocketEngineRules(),
        "221" => new RocketFactorRules(),
        "233" => new RocketRepairRules(),
        _ => null,
    };

    /// <summary>Records that the plain build takes for one question.</summary>
    public abstract int RecordsPerQuestion { get; }

    /// <summary>How far to the right the rocket flies in.</summary>
    public abstract float RocketPlace { get; }

    /// <summary>The size of ports and thrusters.</summary>
    public virtual float PieceScale => 1;

    /// <summary>The astronaut hands the thrusters over one at a time.</summary>
    public bool HasDispenser => ThrusterPlaces.Count == 0;

    /// <summary>Where the ports stand on the rocket, for this many of them.</summary>
    public abstract IReadOnlyList<Vector2> PortPlaces(int count);

    /// <summary>Where the loose thrusters lie below the rocket; none where they are handed over one at a time.</summary>
    public virtual IReadOnlyList<Vector2> ThrusterPlaces => [];

    /// <summary>How far a docked thruster stands from its port, beside their widths.</summary>
    public abstract Vector2 DockOffset { get; }

    /// <summary>Where a right pair stands on the correct-answer panel: on a slanting line.</summary>
    public virtual Vector2 PanelPlace(int pair, int count)
    {
        if (count < 2)
            return Vector2.Zero;
        var size = new Vector2(count >= 4 ? 350 : 0, count == 2 ? 110 : 230);
        return size * (pair / (count - 1f) - 0.5f);
    }

    /// <summary>A question of the plain build; null when the records do not hold it.</summary>
    /// <param name="index">Number of the question, from 0. The id of its first record goes with the answer.</param>
    public RocketQuestion? Read(IReadOnlyList<ResponseQuestion_P220> records, int index)
    {
        var own = records.Skip(index * RecordsPerQuestion).Take(RecordsPerQuestion).Select(Read).ToList();
        if (own.Count < RecordsPerQuestion || own.Contains(null))
            return null;
        return Playable(own[0]! with { Pairs = [.. own.SelectMany(question => question!.Pairs)] });
    }

    /// <summary>The question that one record holds, as the adaptive build takes it; null when it holds none.</summary>
    public RocketQuestion? Read(ResponseQuestion_P220 record) => Playable(ReadPairs(record));

    /// <summary>The question that teaches the game.</summary>
    public abstract RocketQuestion Tutorial(int level);

    /// <summary>True when this thruster belongs on this port.</summary>
    public abstract bool Fits(RocketQuestion question, string port, string thruster);

    /// <summary>What ports and thrusters show: shuffled, and with thrusters that fit nowhere where the game has them.</summary>
    public RocketTexts Deal(RocketQuestion question, int level, Random random)
    {
        var thrusters = question.Pairs.Select(pair => pair.Thruster).ToList();
        AddDistractors(question, level, thrusters, random);
        return new(random.Shuffled(question.Pairs.Select(pair => pair.Port)), random.Shuffled(thrusters));
    }

    protected abstract RocketQuestion? ReadPairs(ResponseQuestion_P220 record);

    protected virtual void AddDistractors(RocketQuestion question, int level, List<string> thrusters, Random random) { }

    protected static RocketQuestion? Pair(string? ports, string? thrusters)
    {
        var (left, right) = (Split(ports), Split(thrusters));
        return left.Length == right.Length ? new([.. left.Zip(right, (port, thruster) => new RocketPair(port, thruster))]) : null;
    }

    protected static string[] Split(string? list) =>
        (list ?? "").Split(',', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries);

    /// <summary>A question must have a port, fit on the rocket, and be right when each thruster sits where it belongs.</summary>
    private RocketQuestion? Playable(RocketQuestion? question) =>
        question?.Pairs.Count >= 1 && question.Pairs.Count <= PortPlaces(question.Pairs.Count).Count
        && question.Pairs.All(pair => Fits(question, pair.Port, pair.Thruster)) ? question : null;
}
