using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Kindergarten.CountingSnake;

/// <summary>
/// The adaptive build on the board: it speaks, lays out fruit with room between, and shows the order after a mistake. The quest map
/// opens it without the adaptive engine.
/// </summary>
public sealed class P30_GameManager_300_Proto : BoardGame
{
    private const float Reach = 70;

    protected override bool SpreadsEggs => true;

    protected override float StepVolume => 0.5f;

    /// <summary>A fruit that is tapped says its number.</summary>
    public void OnClickEgg(Vector2 onStage)
    {
        var index = Array.FindIndex(eggObjectArray, egg => egg.Object.Active && (egg.Object.OnStage(default) - onStage).Length() < Reach);
        if (index >= 0 && !isPlayingQuestionAudio)
            SayNumber(Count.Sequence[index + 1]);
    }

    protected override float CardTime(bool isRight) => isRight ? 0 : 1.5f;

    protected override void PlayHeadOut() => PlaySound(Resources.Sound("snake-ding"), 0.7f);

    protected override void OnEaten(int number) => SayNumber(number);

    protected override void OnLaidOut()
    {
        if (IsGuided)
            return;
        var fruit = Resources.Picture(IsAdaptive ? GameRandom.Pick(SnakeArt.Fruits) : SnakeArt.Fruits[CurrentLevel - 1]);
        foreach (var egg in eggObjectArray)
            egg.picture.Picture = fruit;
    }

    protected override IEnumerator<Wait> RunUncovering()
    {
        yield return 0.2f;
        yield return Wait.For(RunBlanketAway());
        yield return 1;
        PlaySound("pop");
        ShowEggs(1);
        yield return IsTutorial ? 2 : 1;
    }

    protected override IEnumerator<Wait> RunGreeting()
    {
        Prompt();
        yield break;
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P300 question)
    {
        solved!.Feel(Mood.Happy, SnakeFigure.Bouncing);
        yield break;
    }

    protected override IEnumerator<Wait> ClearBoard(bool isRight)
    {
        if (IsTutorial)
            yield break;
        if (IsAdaptive)
            yield return CardIsRead;
        else
            yield return 1.5f;
        yield return 0.5f;
        blanket.ScaleTo(1, 0.1f);
        yield return 0.2f;
    }

    protected override IEnumerator<Wait> RunIntroAudio() => narrator.RunLines(["Welcome to the jungle!"], before: 0.5f, after: 0.3f);

    protected override IEnumerator<Wait> RunQuestionAudio() => narrator.RunLines(["Swipe in the right direction."]);
}
