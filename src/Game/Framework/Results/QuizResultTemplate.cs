using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

[Template(ResultPageScript.QUIZ_RESULT_PAGE_PATH)]
sealed class QuizResultTemplate : ResultTemplate
{
    protected override void Build()
    {
        var page = Here.Add<ResultPageScript_Quiz>();
        Here.Hide();
        Here.Add<Panel>().Depth = PanelDepths.Result;

        Blocker("blocker");
        Backdrop(Backdrops.Sunset());
        Part<ParticleSystem>("confetti", 0, 420).Confetti().Deep(3);
        Cheerer(0, 480, 560);
        Text("praise", "Quiz done!", 0, 90, Letters.Golden, 960);

        using (Inside(Card("card", 0, -270, 900, 480, Tint.Cream)))
        {
            page.totalCorrectLabel = Row("correct", 140, "bullseye", "Right answers", Letters.Value with { Size = 72 }, 92);
            page.timeBonusLabel = Row("time", 6, "stopwatch", "Time bonus", Letters.Value with { Size = 72 }, 92);
            page.totalScoreLabel = Row("score", -132, "trophy", "Total score", Letters.Value with { Size = 72 }, 92);
        }
        page.okButton = Button("done", 0, -720, Look.Go, "DONE", 480, 170).Calls(page.ClickToClose);
    }
}
