using System.Text.Json.Nodes;
using System.Text.Json;
using Tolvik.Game.Core;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Framework;

/// <summary>
/// Put on a <see cref="QuestionMaker{TQuestion}"/>: the planet whose questions it makes. That is all it takes for
/// the game to have questions, offline and from the local service.
/// </summary>
/// <param name="planetId">Decimal number.</param>
/// <param name="title">The game's title, as a child reads it.</param>
/// <param name="skill">What the game trains, as a parent reads it on the result page.</param>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true, Inherited = false)]
public sealed class QuestionsForAttribute(string planetId, string title, string skill) : Attribute
{
    public string PlanetId { get; } = planetId;
    public string Title { get; } = title;
    public string Skill { get; } = skill;

    /// <summary>The picture by which a child knows the game's planet, such as "rocket".</summary>
    public string Emblem { get; init; } = "";
}

/// <summary>A question as a game's rules know it, which can write itself for the service.</summary>
public interface IQuestion<out TRecord> where TRecord : ResponseQuestion
{
    TRecord ToRecord();
}

/// <summary>A set of questions for one planet. Games derive from <see cref="QuestionMaker{TQuestion}"/>.</summary>
public abstract class QuestionMaker
{
    /// <summary>How many questions a plain game asks.</summary>
    public virtual int QuestionsPerGame => 5;

    /// <summary>
    /// A mistake tells the child the right answer, as with two choices. An adaptive game then always asks another question; else
    /// it asks the same one again at levels 1 and 2. It also has one heart less, since guessing is easy.
    /// </summary>
    public virtual bool IsToldByMiss => false;

    /// <summary>How many a plain game is sent: never under seven, however short it is.</summary>
    public int QuestionsPerSet => Math.Max(QuestionsPerGame, 5) + QuestionBank.Spare;

    /// <summary>The records of this many questions, for a plain build or for an adaptive one.</summary>
    internal abstract JsonArray MakeSet(string planetId, int level, int seed, int count, bool adaptive);

    /// <summary>What is sent as a plain game's "questions": the list itself, unless the game reads more there than that.</summary>
    public virtual JsonNode Wrap(JsonArray questions, int level) => questions;

    /// <summary>One question, as far as it can be judged without knowing the game.</summary>
    internal abstract DrawnQuestion Draw(int level, int seed);

    /// <summary>What tells the questions of a set apart, in the order asked.</summary>
    public abstract IEnumerable<string> Identities(int level, int seed, int count);
}

/// <summary>
/// Makes a game's questions. A game brings one class: <see cref="Make(int, Random)"/> says what is asked at each level,
/// <see cref="Write"/> and <see cref="WriteAdaptive"/> put a question into the records that the game's builds read.
/// A maker knows no scene and no translation, and draws nothing but from the random numbers it is given.
/// </summary>
/// <typeparam name="TQuestion">The question as the game's rules know it.</typeparam>
public abstract class QuestionMaker<TQuestion> : QuestionMaker
{
    /// <summary>How often a question is drawn anew before the level is taken to have no more.</summary>
    private const int MostTries = 300;

    /// <summary>One question of a level from 1 to 5: always the same for the same seed.</summary>
    public TQuestion Make(int level, int seed) => Make(level, Draws(level, seed));

    /// <summary>Questions of a level; one comes again only after the level has shown all it has, and never twice running.</summary>
    public IEnumerable<TQuestion> MakeMany(int level, int seed, int count)
    {
        var random = Draws(level, seed);
        var asked = new HashSet<string>();
        string? last = null;
        for (var i = 0; i < count; i++)
        {
            var question = MakeOther(level, random, asked);
            if (asked.Contains(Identity(question)))
            {
                question = MakeOther(level, random, [last!]);
                asked.Clear();
            }
            asked.Add(last = Identity(question));
            yield return question;
        }
    }

    public sealed override IEnumerable<string> Identities(int level, int seed, int count) => MakeMany(level, seed, count).Select(Identity);

    private TQuestion MakeOther(int level, Random random, HashSet<string> asked)
    {
        var question = Make(level, random);
        for (var tries = 1; tries < MostTries && asked.Contains(Identity(question)); tries++)
            question = Make(level, random);
        return question;
    }

    protected abstract TQuestion Make(int level, Random random);

    /// <summary>Neighbouring seeds and levels would start with much the same draws; spread out, they do not.</summary>
    private static Random Draws(int level, int seed) => new(unchecked((seed * 5 + level) * (int)2654435761));

    /// <summary>
    /// The record, or the records, that a plain build reads for one question. An <see cref="IQuestion{TRecord}"/> writes its own, and a
    /// record is sent as it is. The id, the level and the subject are filled in later.
    /// </summary>
    protected virtual IEnumerable<ResponseQuestion> Write(TQuestion question) => question switch
    {
        IQuestion<ResponseQuestion> asked => [asked.ToRecord()],
        ResponseQuestion record => [record],
        _ => throw new NotSupportedException($"{GetType()} doesn't say how to write a question"),
    };

    /// <summary>The record that an adaptive build reads; the same one unless the game says otherwise.</summary>
    protected virtual ResponseQuestion WriteAdaptive(TQuestion question) => Write(question).Single();

    /// <summary>Two questions with the same identity are the same to a child.</summary>
    protected virtual string Identity(TQuestion question) => GameJson.Write(WriteAdaptive(question));

    /// <summary>What the child has to find, for the survey of a level; the record's answer unless the game says otherwise.</summary>
    protected virtual string Answer(TQuestion question) => WriteAdaptive(question).answer ?? "";

    /// <summary>
    /// What the child picks the answer from, in the order shown, for the survey of a level. Null takes the record's options,
    /// so a game that deals or shuffles them on the stage says here how.
    /// </summary>
    protected virtual IReadOnlyList<string>? Choices(TQuestion question, int level, Random random) => null;

    internal sealed override DrawnQuestion Draw(int level, int seed)
    {
        var random = Draws(level, seed);
        var question = Make(level, random);
        return DrawnQuestion.Of(Identity(question), WriteAdaptive(question), Answer(question), Choices(question, level, random));
    }

    internal override JsonArray MakeSet(string planetId, int level, int seed, int count, bool adaptive)
    {
        var questions = MakeMany(level, seed, count);
        // An adaptive game picks from its set by chance: a question that stood there twice could be asked twice running.
        var records = adaptive ? questions.DistinctBy(Identity).Select(WriteAdaptive) : questions.SelectMany(Write);
        var set = new JsonArray();
        foreach (var record in records)
        {
            // Some builds read the id as a whole number, so it is one, and it fits 32 bits.
            record.id = $"{planetId}{level}{(uint)seed % 1000:000}{set.Count + 1:00}";
            record.difficulty = level.ToString();
            record.subject = [];
            set.Add(JsonSerializer.SerializeToNode(record, record.GetType(), GameJson.Options));
        }
        return set;
    }
}
