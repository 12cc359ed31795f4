using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>Somebody sleeps in a laboratory. A number that is rounded rightly sends the spark that wakes him.</summary>
public abstract class SparkGame : QuestionGame<RoundingRecord>
{
    private static readonly Color Woken = 0x9CF58C;

    public Sleeper sleeper;
    public Label question, roundtext;

    /// <summary>Seconds that a spark flashes until it wakes him or dies, from then to the sound of praise, and on to its card.</summary>
    protected float timeToWake, timeToFail, timeAwake, timeToCard;

    [NotCopied] public Rounding Asked { get; private set; }

    /// <summary>A number that is round already stands at the lower end of the ruler, not at the upper.</summary>
    protected virtual bool RoundLiesBelow => false;

    /// <summary>The number as it is shown, and what it is rounded to.</summary>
    protected abstract (string? Number, Fraction Place) Read(RoundingRecord record);

    /// <summary>Shows the two neighbours, and makes the controls ready.</summary>
    protected abstract void ShowNeighbours();

    protected override IEnumerator<Wait> BringIn(RoundingRecord record)
    {
        var (number, place) = Read(record);
        Asked = Rounding.Read(number, record.answer, place, RoundLiesBelow);
        ShowNumber(Asked.Number.ToDecimal(), Color.White);
        roundtext.ShowTerm(TaskFor(place));
        sleeper.Sleep();
        ShowNeighbours();
        yield return 0;
    }

    protected override IEnumerator<Wait> ShowOutcome(RoundingRecord record, bool isRight)
    {
        sleeper.Spark();
        yield return isRight ? timeToWake : timeToFail;
        if (isRight)
        {
            sleeper.Wake();
            ShowNumber($"{Asked.Number.ToDecimal()} ≈ {Asked.Answer.ToDecimal()}", Woken);
            question.Object.Pop();
            yield return timeAwake;
        }
        else
            sleeper.Fail();
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        PlaySound(isRight ? winningSoundClip : losingSoundClip);
        yield return isRight ? timeToCard : 0;
        ShowCard(isRight);
        yield return !IsAdaptive ? feedbackTime : isRight ? 0.5f : SoonerPanel;
    }

    private void ShowNumber(string text, Color color)
    {
        question.ShowSum(text);
        question.Color = color;
    }

    private static string TaskFor(Fraction place) => place.ToDecimal() switch
    {
        "10" => "Round to nearest Tens",
        "100" => "Round to nearest Hundreds",
        "1000" => "Round to nearest Thousands",
        "0.1" => "Round to nearest Tenths",
        "0.01" => "Round to nearest Hundredths",
        "0.001" => "Round to nearest Thousandths",
        _ => throw new FormatException($"Nobody rounds to {place}"),
    };
}
