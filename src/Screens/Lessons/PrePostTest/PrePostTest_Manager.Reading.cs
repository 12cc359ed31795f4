using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

// Up to grade 2 a test is read aloud: the question, then the answers from A to D. Any numbers and sums can be said, and the
// questions for which the spoken lines hold a clip. Other words that a teacher wrote pass in silence.
public sealed partial class PrePostTest_Manager
{
    private static readonly Dictionary<string, string> Signs =
        new() { ["+"] = "plus", ["-"] = "minus", ["−"] = "minus", ["×"] = "times", ["÷"] = "divided by", ["="] = "equals", ["?"] = "what" };

    public Narrator narrator;

    /// <summary>Reads the question once more. It is there where anything can be said.</summary>
    public SceneObject hearButton;

    private Routine? reading;

    /// <summary>What is said of a text; nothing where a part of it can't be said.</summary>
    public static string[] Spoken(string? text)
    {
        if (string.IsNullOrWhiteSpace(text))
            return [];
        string[] parts = IsSum().IsMatch(text) ? [.. NumberOrSign().Matches(text).Select(part => Signs.GetValueOrDefault(part.Value, part.Value))] : [text];
        return Array.TrueForAll(parts, Narrator.HasClip) ? parts : [];
    }

    public void ReadAgain()
    {
        EndReading();
        BeginReading(currentQuestionClass);
    }

    private void BeginReading(PrePost_Question asked)
    {
        hearButton.Active = asked.grade?.ToUpperInvariant() is "K" or "0" or "1" or "2"
            && asked.Choices().Append(asked.question).Append(asked.sprite_id).Any(text => Spoken(text).Length > 0);
        if (hearButton.Active)
            reading = StartRoutine(RunReading(asked));
    }

    private void EndReading()
    {
        reading?.Stop();
        narrator.Say();
        optionObjectList.ForEach(static answer => answer.ScaleTo(1, 0.1f));
    }

    private IEnumerator<Wait> RunReading(PrePost_Question asked)
    {
        yield return narrator.Say([.. Spoken(asked.question), .. Spoken(asked.sprite_id)]);
        foreach (var (answer, choice, _) in optionObjectList.Zip(asked.Choices(), randomArrangementArray).OrderBy(answer => answer.Third))
            if (Spoken(choice) is { Length: > 0 } words)
            {
                yield return 0.35f;
                answer.ScaleTo(1.08f, 0.1f);
                yield return narrator.Say(words);
                answer.ScaleTo(1, 0.1f);
            }
    }

    [GeneratedRegex(@"^[\d\s,+\-−×÷=?]*\d[\d\s,+\-−×÷=?]*$")]
    private static partial Regex IsSum();

    [GeneratedRegex(@"\d+|[+\-−×÷=?]")]
    private static partial Regex NumberOrSign();
}
