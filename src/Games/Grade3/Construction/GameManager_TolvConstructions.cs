using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Construction;

/// <summary>Sides, perimeters and areas in metres.</summary>
public sealed class GameManager_TolvConstructions : ConstructionGame
{
    protected override bool StepsComeAgain => false;

    protected override Plan Example { get; } = new SitePlan(Asked.Perimeter, new(6, 3));

    protected override ResponseQuestion_Construction TutorialQuestion => new SitePlan(Asked.Perimeter, new(2, 1)).ToRecord();

    protected override string AnswerText => IsAdaptive ? AskedFor + base.AnswerText : base.AnswerText;

    private string AskedFor => ((SitePlan)Plan!).Asked switch
    {
        Asked.Perimeter => "Perimeter : ",
        Asked.Area => "Area : ",
        _ => "Unknown Side : ",
    };

    /// <summary>A quicker way than the wheels, which turn along. Neither end is passed.</summary>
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
        .. from id in Enumerable.Range(0, 5)
           let sides = (GameRandom.Range(2, 10), GameRandom.Range(2, 6))
           select new SitePlan(Asked.Area, new(Math.Max(sides.Item1, sides.Item2), Math.Min(sides.Item1, sides.Item2))).ToRecord(id),
    ];
}
