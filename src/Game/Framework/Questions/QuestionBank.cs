using System.Text.Json.Nodes;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>
/// Made questions for every planet that has a maker. The packed texts that games read offline and the local service
/// both come from here, so play never runs dry.
/// </summary>
public static class QuestionBank
{
    /// <summary>A set holds a little more than a game asks: a few games look one question ahead.</summary>
    internal const int Spare = 2;

    /// <summary>
    /// The most questions that an adaptive game asks at one level: so many right answers fill the bar. At level 1 a
    /// child rises or loses its hearts sooner.
    /// </summary>
    private const int AskedAtLevel = 10;

    private static readonly Lazy<IReadOnlyDictionary<string, Entry>> Entries = new(FindMakers);

    /// <summary>The "questions" of a plain build's set at a level from 1 to 5; null for a planet without a maker.</summary>
    public static JsonArray? Plain(string planetId, int level, int seed) =>
        Entries.Value.TryGetValue(planetId, out var entry)
            ? entry.Maker.MakeSet(planetId, Math.Clamp(level, 1, 5), seed, entry.Maker.QuestionsPerSet, adaptive: false)
            : null;

    /// <summary>The "all_questions" of an adaptive build: a group for each difficulty. Null for a planet without a maker.</summary>
    public static JsonArray? Adaptive(string planetId, int seed)
    {
        if (!Entries.Value.TryGetValue(planetId, out var entry))
            return null;
        var groups = new JsonArray();
        for (var level = 1; level <= 5; level++)
        {
            groups.Add(new JsonObject
            {
                ["difficulty"] = level.ToString(),
                ["questions"] = entry.Maker.MakeSet(planetId, level, seed, AskedAtLevel + Spare, adaptive: true),
            });
        }
        return groups;
    }

    /// <summary>Title and skill of a planet; null when it has no maker.</summary>
    public static QuestionsForAttribute? Find(string planetId) => Entries.Value.GetValueOrDefault(planetId)?.Planet;

    /// <summary>Null for a planet without one.</summary>
    public static QuestionMaker? MakerOf(string planetId) => Entries.Value.GetValueOrDefault(planetId)?.Maker;

    private static Dictionary<string, Entry> FindMakers()
    {
        var makers = new Dictionary<string, Entry>();
        foreach (var found in Catalog.With<QuestionsForAttribute>())
            if (!makers.TryAdd(found.Attribute.PlanetId, new(found)))
                throw new InvalidOperationException($"Planet {found.Attribute.PlanetId} has two question makers: {makers[found.Attribute.PlanetId].Maker} and {found.Type}");
        return makers;
    }

    /// <summary>The menu asks for every planet's title, and a game for one maker: the others are never made.</summary>
    private sealed class Entry(Marked<QuestionsForAttribute> found)
    {
        private readonly Lazy<QuestionMaker> maker = new(() => (QuestionMaker)Activator.CreateInstance(found.Type)!);

        public QuestionsForAttribute Planet => found.Attribute;

        public QuestionMaker Maker => maker.Value;
    }
}
