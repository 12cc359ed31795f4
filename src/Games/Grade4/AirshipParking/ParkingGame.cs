using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade4.AirshipParking;

/// <summary>
/// Airships with digits want to park on a field, so that its three rows are a true sum. They come in groups that keep their
/// shape, and some are too many.
/// </summary>
public abstract class ParkingGame : TutoredGame<ResponseQuestion_P195>
{
    private static readonly string[] BuiltIn = ["3962+3433=7395", "3191+1110=4301", "3977+2343=6320", "4213+1144=5357", "1568+1688=3256"];

    /// <summary>Says what to do. After GO it shows the sum that was parked, also when the field is empty again.</summary>
    public Label task;
    public ParkingField harbour;
    public Apron apron;
    public Button resetButtonObject;

    /// <summary>Drifts before field and groups while they are made ready.</summary>
    public SceneObject? clouds;

    /// <summary>Shown once, before anything is asked.</summary>
    public WaitingCard? story;

    [NotCopied] public Equation Asked { get; private set; } = Equation.Read(BuiltIn[0]);

    public bool HasAnswer => harbour.Parked.IsFull;

    public bool GivesResult => FormationLevel <= Formation.LastWithResult;

    /// <summary>Which formations come: see <see cref="Formation.Draw"/>.</summary>
    protected virtual int FormationLevel => CurrentLevel;

    protected override ResponseQuestion_P195? TutorialQuestion => Equation.Read(BuiltIn[0]).ToRecord();

    protected override string AnswerText => $"{harbour.Parked}";

    public void OnClickResetButton()
    {
        if (!IsOpen)
            return;
        ClearField();
        apron.PutActivePuzzlePiecesOnScreen();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList = OneForEachLevel(BuiltIn.Select(Equation.Read));

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P195 question)
    {
        if (TimesAsked == 1 && story is not null)
            yield return Wait.For(story.ShowUntilTapped());
        Asked = Equation.Read(question.question);
        apron.Deal(ChooseGroups());
        ClearField();
        if (clouds is null)
            yield break;
        if (!IsTutorial)
            clouds.ScaleTo(1, 0);
        yield return 0.2f;
        clouds.ScaleTo(0, 0.3f);
        yield return 0.5f;
    }

    protected virtual IReadOnlyList<AirshipGroup> ChooseGroups() => Formation.Draw(Asked, FormationLevel, GameRandom.Dice);

    protected override void Update() => resetButtonObject.Object.Active = IsOpen;

    protected override bool Judge(ResponseQuestion_P195 question) => harbour.Parked is { IsFull: true, IsTrue: true };

    /// <summary>Who hasn't parked by now flies off.</summary>
    protected override void OnAnswerSubmitted() => apron.TurnOff();

    /// <summary>The berths let go of their airships: off they fly, or down they sink.</summary>
    protected IEnumerator<Wait> RunDeparture(bool isRight)
    {
        if (harbour.Parked.Told is { Length: > 0 } told)
            task.ShowSum(told);
        yield return 0.5f;
        foreach (var berth in harbour.gridScriptArray)
            berth.DisplayAirship();
        yield return 1.5f;
        PlaySound(isRight ? "airships-rise" : "airships-sink");
        foreach (var berth in harbour.gridScriptArray)
            if (isRight)
                berth.AirshipFlying();
            else
                berth.AirshipDropping();
    }

    private void ClearField() => harbour.Show(Asked, GivesResult);
}
