using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SushiShapes;

/// <summary>Seconds of a panel that passes by itself: its slide, its stay from when it set out, and the rest after that.</summary>
public sealed record PassingPanel(float Slide, float Stay, float Rest);

// What follows from an answer.
public abstract partial class SushiGame
{
    private const float BeforeVerdict = 0.1f;

    /// <summary>Shows the right pieces before a wrong answer is told; null where the build has none, or one that waits for a tap.</summary>
    protected virtual PassingPanel? PassingPanel => IsAdaptive ? null : new(0.3f, 2.5f, 0.7f);

    /// <summary>The panel also shows what was not wanted.</summary>
    protected virtual bool PanelShowsOthers => false;

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P112 question, bool isRight)
    {
        if (!IsTutorial && !IsTimeUp)
        {
            bowl.Close();
            PlaySound("sushi-lid");
            yield return bowl.RideOff();
        }
        yield return BeforeVerdict;
        Chef?.Answer(isRight);
        guest.Answer(isRight);
        if (isRight && bowl.Served is [var first, ..])
        {
            treat.Picture = SushiArt.Piece(first);
            treat.Object.Replay();
        }
        if (!isRight && !IsTutorial && PassingPanel is { } passing)
            yield return Wait.For(RunPassing(panelAnswerDisplay!, passing));
        PlaySound(isRight ? "sushi-yum" : "sushi-oh");
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P112 question)
    {
        panel.corrAnsUi_qLabel().Text = questionLabel.Text.Replace('\n', ' ');
        solved.Show(Order, PanelShowsOthers);
    }

    protected override IEnumerator<Wait> TakeOut(ResponseQuestion_P112 question, bool isRight)
    {
        const float quickly = 0.1f, slowly = 0.5f, rest = 0.2f;
        var closing = IsAdaptive ? quickly : slowly;
        mat?.ScaleTo(1, closing);
        foreach (var piece in board.Lying)
            piece.Object.ScaleTo(0, closing);
        // After the tutorial and the timer the bowl still stands in the middle.
        if (IsTutorial || IsTimeUp)
            yield return bowl.RideOff();
        if (IsAdaptive)
            yield return rest;
    }

    private IEnumerator<Wait> RunPassing(CorrectAnswerDisplay panel, PassingPanel times)
    {
        FillPanel(panel, Question);
        panel.corrAnsUi_TweenPos().Duration = times.Slide;
        StartRoutine(panel.PlayCorrectPanelIn());
        yield return times.Stay;
        StartRoutine(panel.PlayCorrectPanelOut());
        yield return times.Rest;
    }
}
