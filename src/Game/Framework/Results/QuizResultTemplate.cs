using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Framework;

[Template(ResultPageScript.QUIZ_RESULT_PAGE_PATH)]
sealed class QuizResultTemplate : GameDesign
{
    protected override void Build()
    {
        var page = Here.Add<ResultPageScript_Quiz>();
        Here.Hide();
        Here.Tag = "SoundEffect";
        Here.Add<Panel>().Depth = PanelDepths.Result;

        Blocker("blocker");
        Backdrop(Backdrops.Sunset());
        Sprite("rays", Look.Rays(1500), 0, 470).Faded(0.28f).Animated().State("Turn", clip => clip.Turn((0, 0), (90, 360)).Eased(Ease.Linear)).Loop();
        Sprite("friend", Cast.Alien(Mood.Cheering, 560), 0, 480).Animated().State("Cheer", clip => clip.Joy()).Then("Stand").State("Stand", clip => clip.Breathe()).Loop();
        Text("praise", "Quiz done!", 0, 90, Letters.Golden, 960);

        using (Inside(Card("card", 0, -270, 900, 480, Tint.Cream)))
        {
            page.totalCorrectLabel = Row("correct", 140, "bullseye", "Right answers");
            page.timeBonusLabel = Row("time", 6, "stopwatch", "Time bonus");
            page.totalScoreLabel = Row("score", -132, "trophy", "Total score");
        }
        page.okButton = Button("done", 0, -720, Look.Go, "DONE", 480, 170).Calls(page.ClickToClose);
    }

    private Label Row(string name, float y, string picture, string word)
    {
        Image(name + " sign", picture, -356, y, 92);
        var caption = Text(name + " word", word, -286, y, Letters.Value with { Size = 54, Color = 0x6B2F6B, Align = TextAlign.Left }, 380);
        caption.Pivot = new(0, 0.5f);
        return Text(name, "0", 270, y, Letters.Value with { Size = 72 }, 260);
    }
}
