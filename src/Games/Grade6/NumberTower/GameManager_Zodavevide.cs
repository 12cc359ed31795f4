using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>
/// Levels above and below 0. The question tells how much is won or lost, and the child swipes the teleporter up or down to the level where
/// that leads.
/// </summary>
public sealed class GameManager_Zodavevide : QuestionGame<ResponseQuestion_P73_New>
{
    public Label task;
    public Camera_Zodavevide teleportCam;
    public BuildingCharacterType_Zodavevide building;

    /// <summary>The numbers of the levels, from the top.</summary>
    public Label[] scaleLabels = [];

    /// <summary>Marks the level on which the ride began.</summary>
    public SceneObject indicator;

    /// <summary>Asks whether this is the level, wherever the teleporter has stopped.</summary>
    public SceneObject speechBubble;

    /// <summary>Arrows up and down, in sight where there is another level.</summary>
    public SceneObject[] ways = [];
    public SwipeArea swipes;
    public GoButton submitButton;
    public SolvedRide correctAnswerObject;

    private Scale scale = new([], 0, 0);

    public GameManager_Zodavevide() => feedbackTime = 1.5f;

    public bool HasMoved => speechBubble.Active || IsBetweenMoves;

    protected override string AnswerText => scale.Labels[teleportCam.CurrentIndex];

    protected override void OnStart()
    {
        swipes.swiped = Swipe;
        const int middle = Ride.Levels / 2;
        teleportCam.SetUp(middle);
        building.Dress($"{(int)Building.Money}", middle);
        building.character.HideAll();
    }

    protected override void LateUpdate()
    {
        ways[0].Active = IsUnanswered && teleportCam.CanMove(-1);
        ways[1].Active = IsUnanswered && teleportCam.CanMove(1);
    }

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P73_New question)
    {
        scale = Scale.Read(question);
        task.ShowTerm(question.questionparam_1 ?? "");
        foreach (var (label, text) in scaleLabels.Zip(scale.Labels))
            label.ShowSum(text);
        indicator.Show();
        indicator.LocalPosition = new(0, Camera_Zodavevide.PlaceOf(scale.Start), 0);
        speechBubble.Hide();
        teleportCam.SetUp(scale.Start);
        building.Dress(question.questionparam_2, scale.Zero);
        building.character.Appear();
        building.TurnOn(scale.Start);
        yield return Wait.Frame;
    }

    protected override bool Judge(ResponseQuestion_P73_New question) => AnswerText == question.answer;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P73_New question, bool isRight)
    {
        speechBubble.Hide();
        ShowSum(teleportCam.CurrentIndex);
        return isRight ? building.RunTeleportSuccess() : building.RunTeleportFailed();
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P73_New question)
    {
        panel.corrAnsUi_qLabel().ShowTerm(question.questionparam_1 ?? "");
        correctAnswerObject.SetUp(scale);
        ShowSum(scale.Answer);
    }

    protected override void GenerateDummyQuestions() =>
        dummyQuestionList = [new Ride(Building.Money, 10, 5, 2, 3).ToRecord(), new Ride(Building.Height, 2, 1, 3, 1).ToRecord()];

    private void ShowSum(int level)
    {
        if (scale.SumTo(level) is { } sum)
            task.ShowSum(sum);
    }

    /// <summary>Each swipe counts, however quickly they come.</summary>
    private bool Swipe(Vector2 way)
    {
        if (way.Y == 0)
            return false;
        PlaySound("whoosh");
        var levels = way.Y > 0 ? -1 : 1;
        var canMove = teleportCam.CanMove(levels);
        if (canMove)
        {
            teleportCam.Goal += levels;
            Lock(RunMoves());
        }
        return canMove;
    }

    /// <summary>The question comes back where the teleporter stops.</summary>
    private IEnumerator<Wait> RunMoves()
    {
        speechBubble.Hide();
        task.Object.Parent!.Hide();
        while (Math.Sign(teleportCam.Goal - teleportCam.CurrentIndex) is var levels and not 0)
        {
            yield return Wait.For(building.RunTeleportStart());
            yield return Wait.For(teleportCam.RunCameraMovement(levels));
            if (Question.questionparam_2 == $"{(int)Building.Money}")
                PlaySound(levels < 0 ? "coins" : "drop");
            yield return Wait.For(building.RunTeleportEnd());
        }
        building.TurnOn(teleportCam.CurrentIndex);
        speechBubble.Show();
        task.Object.Parent!.Show();
    }
}
