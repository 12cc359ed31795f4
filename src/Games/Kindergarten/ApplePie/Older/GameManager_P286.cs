using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.ApplePie;

/// <summary>The plain build: one chef, and a step's card that doesn't count along.</summary>
public sealed class GameManager_P286 : PieGame
{
    private const float HeadStart = 1;

    public GameManager_P286() => (feedbackTime, timeBeforeScore, timeAfterScore, totalGameTime) = (1, 0.5f, 0.5f, 420);

    public override float WalkInTime => 2.5f;

    protected override float DispenseTime => 1.2f;

    protected override bool ScorePulsesAlways => true;

    protected override ResponseQuestion_P286 TutorialQuestion => Recipe.Of(1, add: 3, remove: CurrentLevel == 5 ? 1 : 0).ToRecord();

    public override void TolvpleMoved_Check()
    {
        if (ApplesToMove == 0)
            Lock(FinishStep());
        else
            Dispense();
    }

    protected override void GenerateDummyQuestions() => dummyQuestionList = [.. Enumerable.Repeat(TutorialQuestion, totalQuestions)];

    protected override IEnumerator<Wait> LayTable()
    {
        yield return SlideTime;
    }

    protected override IEnumerator<Wait> BeforeFirstStep()
    {
        yield return MoveDispenser(comes: true);
    }

    protected override IEnumerator<Wait> Serve(bool isRight)
    {
        Chef.Taste(isRight);
        yield return TasteTime;
        TellSum(Recipe.Sum, $"{Recipe.Total}");
        Chef.Leave(isRight);
        yield return HeadStart;
        SendPieAway(isRight);
    }
}
