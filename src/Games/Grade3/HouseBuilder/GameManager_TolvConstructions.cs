using Tolvik.Engine;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>Sides, perimeters and areas in metres.</summary>
public sealed class GameManager_TolvConstructions : HouseBuilderGame
{
    protected override bool StepsComeAgain => false;

    protected override Plan Example { get; } = new SitePlan(Asked.Perimeter, new(6, 3));

    protected override ResponseQuestion_Construction TutorialQuestion => new SitePlan(Asked.Perimeter, new(2, 1)).ToRecord();

    protected override string AnswerText => IsAdaptive ? AskedFor + base.AnswerText : base.AnswerText;

    /// <summary>What was asked for, as the service writes it in the record.</summary>
    private string AskedFor => Question.question switch
    {
        { } asked when asked.Contains("Area") => "Area : ",
        { } asked when asked.Contains("Perimeter") => "Perimeter : ",
        { } asked when asked.Contains("Unknown") => "Unknown Side : ",
        _ => "",
    };

    /// <summary>Adds 1 or 5 to the number, or takes it away. The wheels turn with it, and stop at 0 and 99.</summary>
    public void Step(int by)
    {
        if (!IsOpen)
            return;
        PlaySound("tick");
        wheels.Value = Math.Clamp(wheels.Value + by, 0, Plan.LargestAnswer);
    }

    protected override Plan Read(ResponseQuestion_Construction question) => SitePlan.Read(question);

    protected override void GenerateDummyQuestions() => dummyQuestionList =
    [
        .. from _ in Enumerable.Range(0, 5)
           let sides = (GameRandom.Range(2, 10), GameRandom.Range(2, 6))
           select new SitePlan(Asked.Area, new(Math.Max(sides.Item1, sides.Item2), Math.Min(sides.Item1, sides.Item2))).ToRecord(),
    ];
}
