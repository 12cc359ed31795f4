using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>The adaptive builds: a handle is drawn to the upper neighbour or to the lower one.</summary>
public abstract class SparkRailGame : SparkGame
{
    public SideRail rail;

    /// <summary>On the panel that follows a mistake.</summary>
    public RoundingRuler solved;

    protected override bool EntranceCountsAsAnswerTime => true;

    protected override string AnswerText => (rail.handle.IsUp ? Asked.Upper : Asked.Lower).ToDecimal();

    protected override void OnStart() => panelAnswerDisplay!.restAfterOut = 0.5f;

    protected override void ShowNeighbours() => rail.Show(Asked, isHeard: TimesAsked > 1);

    protected override bool Judge(RoundingRecord record) => rail.handle.IsUp == Asked.IsUp;

    protected override IEnumerator<Wait> ShowOutcome(RoundingRecord record, bool isRight)
    {
        PlaySound("lever");
        rail.Prove(Asked);
        return base.ShowOutcome(record, isRight);
    }

    protected override void FillPanel(CorrectAnswerDisplay panel, RoundingRecord record)
    {
        if (Asked.IsHalfway)
            panel.corrAnsUi_qLabel().ShowTerm("Halfway goes up");
        else
            panel.corrAnsUi_qLabel().Text = roundtext.Text;
        solved.Show(Asked);
    }
}
