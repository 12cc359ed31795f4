using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>
/// The adaptive build: the arrows go round, the banners on the wall change, and after a wrong answer the drop is shown
/// filled with cases.
/// </summary>
public sealed class GameManager_RivudadiMissionV3 : SpyDropGame
{
    public Tween? tweenerLengthChange;

    /// <summary>What each of the three banners on the wall may show.</summary>
    public List<SceneObject> objectGroupLogo1 = [], objectGroupLogo2 = [], objectGroupLogo3 = [];

    public Label labelAnswerDisplayA, labelAnswerDisplayB;
    public MeasuredDrop measuredDrop;

    private Routine? darkening;

    public GameManager_RivudadiMissionV3() => totalGameTime = 270;

    protected override void SetUpQuestion()
    {
        base.SetUpQuestion();
        labelCurrentLength.Object.Get<ColorTween>().Reset();
        foreach (var group in new[] { objectGroupLogo1, objectGroupLogo2, objectGroupLogo3 })
        {
            var drawn = GameRandom.Pick(group);
            foreach (var member in group)
                member.Active = member == drawn;
            drawn.Get<AlphaTween>().Restart();
        }
    }

    protected override int ChangeLength(int change)
    {
        tweenerLengthChange?.Restart();
        return SpyDropRules.ChangeRope(Length, change, wraps: true);
    }

    protected override void OnAlerted()
    {
        base.OnAlerted();
        labelCurrentLength.Object.Get<ColorTween>().Restart();
    }

    protected override IEnumerator<Wait> ShowFeedback(bool isRight)
    {
        darkening = StartRoutine(spriteScreenCover.ScreenCoverFadeIn());
        ShowVerdict(isRight);
        yield return isRight ? 0 : timeBeforePanel;
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P215 question)
    {
        labelAnswerDisplayA.Text = labelCurrentQuestion.Text;
        labelAnswerDisplayB.Text = $"{Asked.Cases}";
        measuredDrop.Span(Asked.Cases);
        measuredDrop.counted.Count = 0;
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P215 question)
    {
        measuredDrop.counted.Count = Asked.Cases;
        yield return Asked.Cases * MeasuredDrop.Beat;
    }

    protected override IEnumerator<Wait> RunDarkening(bool isRight)
    {
        if (!isRight)
            yield return 0.5f;
        if (darkening is { Running: true })
            yield return darkening;
    }
}
