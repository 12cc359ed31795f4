using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>What all games share, one piece to a scene, to be looked at.</summary>
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Game")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Pause")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Correct")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Wrong")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.CorrectAnswer")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Story")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Offline")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.QuestionIssue")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Passed")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.Failed")]
[Planet("0", "", GameBuild.Plain, typeof(GameManager_KnobTest), "Gallery.WorldPercentile")]
sealed class FrameGallery : KnobTestScene
{
    protected override void Build(GameManager_KnobTest game)
    {
        base.Build(game);
        var story = StoryCard();
        var opener = Part<Opener>("opener");
        opener.Show = ui =>
        {
            switch (Attribute.Name)
            {
                case "Gallery.Game":
                    ui.ShowProgressBarHighlightedSlot(0);
                    for (var i = 0; i < 4; i++)
                        ui.UpdateProgressBar(i, i != 2);
                    ui.SetUserScore("3000");
                    break;
                case "Gallery.Pause":
                    ui.GetPauseMenuPanel().PauseGame();
                    break;
                case "Gallery.Correct":
                    ui.ShowCorrect();
                    break;
                case "Gallery.Wrong":
                    ui.ShowWrong();
                    break;
                case "Gallery.CorrectAnswer":
                    game.panelAnswerDisplay!.corrAnsUi_qLabel().Text = "3 + 4 = 7";
                    game.StartRoutine(game.panelAnswerDisplay.PlayCorrectPanelIn());
                    game.tapToContinueCorrectAnswer!.Show();
                    break;
                case "Gallery.Story":
                    story.StartStory(2, "");
                    break;
                case "Gallery.Offline":
                    Templates.Make("Prefabs/Panel_InGameOfflineMessageBox", ui.GetUiRoot());
                    break;
                case "Gallery.QuestionIssue":
                    Templates.Make<InGameGetQuestionIssueMessageBox>("Prefabs/Panel_InGameGetQuestionIssueMessageBox", ui.GetUiRoot())!
                        .ShowMessage(InGameGetQuestionIssueMessageBox.MessageType.TECHNICAL_ERROR, "220");
                    break;
                case "Gallery.WorldPercentile":
                    var page = Templates.Make<WorldPercentilePopUpPage>("Prefabs/Panel_WorldPercentile", ui.GetUiRoot())!;
                    page.SetUp(new() { profile = new() { total_best_score = 9 }, percentile_for_all_games = [new() { percent = 3, score = 9 }] });
                    page.Show();
                    break;
                case var name:
                    var isPassed = name == "Gallery.Passed";
                    ui.ShowResultPage("220", isPassed ? 80 : 40, isPassed ? 12400 : 2000, isPassed ? 3 : 1, isPassed, isPassed, isPassed,
                        "1", "Rocket Engine", [], "9800", new() { game_pass = 10, game_daily_first = 20 });
                    break;
            }
        };
    }

    /// <summary>Shows its piece once the game would have begun.</summary>
    private sealed class Opener : Behaviour
    {
        public Action<UiManager_Tolvik> Show = static _ => { };

        protected override void Start() => After(1.1f, () =>
        {
            var ui = UiManager_Tolvik.Instance!;
            ui.GetTutorialDialogBox().Hide();
            Show(ui);
        });
    }
}
