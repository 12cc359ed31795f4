using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.StarCounting;

/// <summary>The plain build: every tap counts, also a second one on the same star, and the stars fly one by one.</summary>
public sealed class GameManager_P275 : StarCountingGame
{
    private const float TimeBeforeSanta = 0.25f;

    public GameManager_P275() => (feedbackTime, timeBeforeScore, timeAfterScore) = (1, 0.5f, 0.5f);

    protected override bool StarsSleep => false;

    protected override bool ScorePulsesAlways => true;

    protected override Pace Times { get; } =
        new(PutDown: 0.5f, WalkBack: WalkTime, AfterBubble: 0.5f, JarCloses: 0.7f, WalkToJar: WalkTime, Cheer: 1.1f);

    /// <summary>Ten stars, which form a heart.</summary>
    protected override ResponseQuestion_P275 TutorialQuestion => new Starfall(10).ToRecord(level: 5);

    public override void CountStar(SkyStar star)
    {
        Button_IncreaseAnswer();
        if (star.badge.Number == 0)
            star.badge.Number = Stars.Max(other => other.badge.Number) + 1;
        a_Label.Object.Pop();
        PlaySound(StarSounds.Note(Counter));
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. Enumerable.Repeat(TutorialQuestion, totalQuestions)];

    protected override StarLayout LayOut(int stars, ResponseQuestion_P275 question)
    {
        var pattern = question.difficulty switch
        {
            "1" => Pattern.Scatter, "2" => Pattern.Line, "3" => Pattern.Circle, "4" => Pattern.Rectangle, _ => Pattern.Special,
        };
        return new(pattern, stars, isNewer: false, GameRandom.Dice);
    }

    protected override IEnumerator<Wait> Begin()
    {
        yield return TimeBeforeSanta;
    }

    protected override IEnumerator<Wait> Collect(bool areTooFew)
    {
        // What she has left out stays behind.
        foreach (var star in Stars.OrderBy(star => star.badge.Number == 0).Take(Counter))
            yield return Wait.For(FlyIntoJar([star], SkyStar.SparkleTime, areTooFew));
    }
}
