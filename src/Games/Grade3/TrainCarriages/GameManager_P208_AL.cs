using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.TrainCarriages;

/// <summary>The first adaptive build. Its panel with the right answer leaves by itself.</summary>
public sealed class GameManager_P208_AL : OlderCarriageGame
{
    private const float PanelRests = 2;

    public SolvedTrains solved;

    protected override int LayoutLevel => useDummyData ? 5 : CurrentLevel;

    protected override string AnswerText => string.Join(", ", train1.Shown.Select(carriage => carriage.Count));

    protected override void FillPanel(CorrectAnswerDisplay panel, ResponseQuestion_P208 question)
    {
        panel.corrAnsUi_qLabel().ShowSum(Asked.Sum);
        solved.Show(Asked);
    }

    protected override IEnumerator<Wait> ShowOnPanel(CorrectAnswerDisplay panel, ResponseQuestion_P208 question)
    {
        yield return PanelRests;
    }
}
