using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>The adaptive kindergarten builds: they greet the child, say the order, go by her level, and have a chef for each.</summary>
public abstract class SpokenCollectGame : CollectGame
{
    private const float BeforeGreeting = 0.5f, BetweenLines = 0.3f, BeforeRide = 1, BeforePieces = 1;

    protected abstract string Greeting { get; }

    protected override int BoardLevel => CurrentLevel;

    protected override bool PanelShowsOthers => false;

    protected override string? LidSound => null;

    protected override float GuestVolume => 0.7f;

    protected override (float, float) Lingering => (0, 0.5f);

    protected override void OnAnswerSubmitted() => StopSpeaking();

    /// <summary>With only four shapes, every fourth draw would ask for the last one again: another record stands in for it.</summary>
    protected override ResponseQuestion_P112 GetCurrentQuestion()
    {
        if (IsAskedAgain)
            return Question;
        var drawn = base.GetCurrentQuestion();
        if (drawn.question != Question.question)
            return drawn;
        var others = GetQuestions($"{CurrentLevel}")?.FindAll(record => record.question != drawn.question);
        return others is [_, ..] ? GameRandom.Pick(others) : drawn;
    }

    protected override IEnumerator<Wait> ComeIn()
    {
        yield return Wait.For(OpenMat(after: 0.5f, seconds: 0.1f, rest: 0.3f));
        SpeakQuestion();
        yield return BeforeRide;
        bowl.RideIn();
        yield return BeforePieces;
        yield return Wait.For(LayOut());
    }

    protected override IEnumerator<Wait> RunIntroAudio()
    {
        yield return BeforeGreeting;
        yield return narrator!.Say(Greeting);
        yield return BetweenLines;
    }

    protected override IEnumerator<Wait> RunQuestionAudio()
    {
        foreach (var line in SpokenOrder)
        {
            yield return narrator!.Say(line);
            yield return BetweenLines;
        }
    }
}

public sealed class P01_Dorivudizu_K_502_ScriptManager_Proto : SpokenCollectGame
{
    private const float EmptyBoardTime = 0.1f;

    protected override string Greeting => "Welcome to the sushi bar!";

    protected override IEnumerator<Wait> ResetQuestion()
    {
        ClearAway();
        yield return EmptyBoardTime;
        yield return Wait.For(base.ResetQuestion());
    }
}

public sealed class P01_Dorivudizu_K_503_ScriptManager_Proto : SpokenCollectGame
{
    protected override string Greeting => "Our guests are hungry!";
}
