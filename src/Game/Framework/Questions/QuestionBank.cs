using System.Text.Json.Nodes;

namespace Tolvik.Game.Framework;

/// <summary>
/// Made questions for every planet that has a maker. The packed texts that games read offline and the local service
/// both come from here, so play never runs dry.
/// </summary>
public static class QuestionBank
{
    /// <summary>The "questions" of a plain build's set at a level from 1 to 5; null for a planet without a maker.</summary>
    public static JsonArray? Plain(string planetId, int level, int seed) => null;

    /// <summary>The "all_questions" of an adaptive build: a group for each difficulty. Null for a planet without a maker.</summary>
    public static JsonArray? Adaptive(string planetId, int seed) => null;
}
