using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.TreasureDoor;

/// <summary>The adaptive build: after a miss the tablets lie in order, and the expression is worked out bracket by bracket.</summary>
public sealed class GameManager_P211_AL : GameManager_P211
{
    private const float LetterTime = 0.1f, StepTime = 0.5f;
    private const int PanelRoom = 780, WidestLetter = 110;

    /// <summary>On the panel.</summary>
    public DoorTablet[] letters = [];
    public Label[] steps = [];

    protected override ResponseQuestion_P211? TutorialQuestion => null;

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P211 question)
    {
        panel.corrAnsUi_qLabel().Text = Asked.Answer;
        var count = Asked.Expression.Length;
        var apart = PanelRoom / Math.Max(1f, count - 1);
        foreach (var (k, letter) in letters.Index())
        {
            letter.Object.Hide();
            if (k >= count)
                continue;
            letter.Object.LocalPosition = new(k * apart - PanelRoom / 2f, letter.Object.Y, 0);
            letter.Show(Asked.Expression[k], (int)Math.Min(WidestLetter, apart / 1.1f));
        }
        Wipe(steps);
        Wipe(working);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P211 question)
    {
        foreach (var letter in letters.Take(Asked.Expression.Length))
        {
            letter.Object.Show();
            letter.Object.Pop();
            yield return LetterTime;
        }
        yield return Wait.For(RunSteps(steps, Asked, StepTime));
    }
}
