/*
 * Prints a survey of the questions that a planet's maker draws at each of the five levels.
 * LevelSurvey does the counting; the code here only shortens and formats its figures. No stage is
 * opened.
 */
using Tolvik.Game.Framework;

namespace Tolvik.StageTool;

/// <summary>The command "questions": what a planet's maker makes, level by level.</summary>
internal static class QuestionReport
{
    private const int Samples = 8, MostAnswersListed = 12;

    public static int Run(Words words)
    {
        var id = words.Next();
        words.End();
        var planet = QuestionBank.Find(id) ?? throw new InvalidOperationException($"Planet {id} has no question maker");
        Console.WriteLine($"{id} {planet.Title}: {planet.Skill}");
        for (var level = 1; level <= 5; level++)
        {
            var survey = new LevelSurvey(QuestionBank.MakerOf(id)!, level);
            Console.WriteLine($"\nlevel {level}: {survey.Different.Count} of {LevelSurvey.Draws} differ");
            Line("answers", Answers(survey.Answers));
            Line("places, first to last", survey.Places.Select(Percent));
            Line("smallest to biggest", survey.PlacesBySize.Select(Percent));
            // Line prints nothing for an empty list, so this heading shows up only at a level
            // where some lazy way pays.
            Line("LAZY WIN", survey.LazyWays.Where(way => way.Pays).Select(way => $"{way}"));
            foreach (var question in survey.Different.Take(Samples))
                Console.WriteLine($"    {question.Text}");
        }
        return 0;
    }

    /// <summary>
    /// Twelve answers are listed one by one; thirteen become a count, a range and the three most
    /// frequent. The range takes the first and last entry, so it relies on the survey's order.
    /// </summary>
    private static IEnumerable<string> Answers(IReadOnlyList<(string Answer, double Part)> answers) => answers.Count <= MostAnswersListed
        ? answers.Select(Answer)
        : [$"{answers.Count} from {answers[0].Answer} to {answers[^1].Answer}; most often", .. answers.OrderBy(each => -each.Part).Take(3).Select(Answer)];

    private static string Answer((string Answer, double Part) each) => $"{each.Answer} ({Percent(each.Part)})";

    private static string Percent(double part) => $"{part * 100:0}%";

    private static void Line(string name, IEnumerable<string> values)
    {
        if (values.Any())
            Console.WriteLine($"  {name}: {string.Join("  ", values)}");
    }
}
