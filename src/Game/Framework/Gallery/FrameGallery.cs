using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>What all games share, one piece to a scene, to be looked at. Each is there from the start and stays.</summary>
[Scene("Gallery.Game"), Scene("Gallery.Pause"), Scene("Gallery.Correct"), Scene("Gallery.Wrong"), Scene("Gallery.CorrectAnswer")]
[Scene("Gallery.Story"), Scene("Gallery.TutorialDialog"), Scene("Gallery.Tutorial"), Scene("Gallery.Instruction"), Scene("Gallery.Hint")]
[Scene("Gallery.Offline"), Scene("Gallery.QuestionIssue")]
[Scene("Gallery.Passed"), Scene("Gallery.Failed"), Scene("Gallery.Quiz"), Scene("Gallery.NewStar"), Scene("Gallery.WorldPercentile")]
sealed class FrameGallery : KnobTestScene
{
    private const float Day = 24 * 60 * 60;

    private static UiManager_Tolvik Ui => UiManager_Tolvik.Instance!;

    protected override void Build(GameManager_KnobTest game)
    {
        base.Build(game);
        // The game is only the ground: it neither loads nor asks.
        game.Enabled = false;
        var story = StoryCard();
        Gesture Knob() => Gesture.Turn(Image("knob", "compass", 0, 0, 380).Object, 130);
        Gesture Watch() => Gesture.Hold(Image("watch", "stopwatch", 0, 0, 380).Object);
        HintAnimation("Spin the knob 25 times!", Knob);
        var instruction = InstructionAnimation("Spin the knob 25 times!", Knob);
        var tutorial = TutorialAnimation(("Spin the knob 25 times!", Knob), ("Fast!", Watch));
        Part<Opener>("opener").Show = Attribute.Name["Gallery.".Length..] switch
        {
            "Game" => ShowProgress,
            "Pause" => () => Ui.GetPauseMenuPanel().PauseGame(),
            "Correct" => () => Hold(Ui.feedbackPanel.correctCard),
            "Wrong" => () => Hold(Ui.feedbackPanel.wrongCard),
            "CorrectAnswer" => () => ShowRightAnswer(game),
            "Story" => () => story.StartStory(1, "155"),
            "TutorialDialog" => ShowTutorialDialog,
            "Tutorial" => () => tutorial.ShowAnimation(),
            "Instruction" => () => instruction.OpenInstruction(isLoop: true),
            "Hint" => () => Ui.ShowHintAnimation(),
            "Offline" => () => Make<InGameOfflineMessageBox>("InGameOfflineMessageBox").internetCheckingInterval = Day,
            "QuestionIssue" => () => Make<InGameGetQuestionIssueMessageBox>("InGameGetQuestionIssueMessageBox")
                .ShowMessage(InGameGetQuestionIssueMessageBox.MessageType.TECHNICAL_ERROR, "220"),
            "Failed" => () => Ui.ShowResultPage("220", 40, 2000, 1, true, false, false, "1", "Rocket Engine", [], "9800", null),
            "Quiz" => ShowQuizResult,
            "NewStar" => () => ShowPassed().panelYouGotAStar.Show(),
            "WorldPercentile" => ShowPercentile,
            _ => () => ShowPassed(),
        };
    }

    private static T Make<T>(string panel) where T : Behaviour => Templates.Make<T>("Prefabs/Panel_" + panel, Ui.GetUiRoot())!;

    private static void ShowProgress()
    {
        for (var i = 0; i < 4; i++)
            Ui.UpdateProgressBar(i, i != 2);
        Ui.SetUserScore("3000");
    }

    private static void Hold(SceneObject card)
    {
        card.X = 0;
        card.Show();
        var background = Ui.feedbackPanel.bg;
        (background.LocalScale, background.Y) = (new(1), card.Y);
    }

    private static void ShowRightAnswer(GameManager_Tolvik game)
    {
        var panel = game.panelAnswerDisplay!;
        panel.corrAnsUi_qLabel().Text = "3 + 4 = 7";
        panel.StartRoutine(panel.PlayCorrectPanelIn());
        game.tapToContinueCorrectAnswer!.Show();
    }

    private static void ShowTutorialDialog()
    {
        var dialog = Ui.GetTutorialDialogBox();
        dialog.Get<ConfirmationDialogBox>().SetUp(() => dialog.Hide(), () => dialog.Hide());
        dialog.Show();
    }

    private static ResultPageScript_Normal ShowPassed()
    {
        Ui.ShowResultPage("220", 80, 12400, 3, true, true, true, "1", "Rocket Engine", [], "9800", new() { game_pass = 10, game_daily_first = 20 });
        return Ui.resultPage!.normalResultPage!;
    }

    private static void ShowQuizResult()
    {
        var page = Make<ResultPageScript_Quiz>("ResultPage_Quiz");
        page.SetUp(Ui.resultPage!);
        page.Show(4, 1275, 5275);
    }

    private static void ShowPercentile()
    {
        var page = Make<WorldPercentilePopUpPage>("WorldPercentile");
        page.SetUp(new()
        {
            profile = new() { total_best_score = 9 },
            percentile_for_all_games = [new() { percent = 3, score = 9 }],
            system_planet = [new() { subsystem = [new() { planet = [new() { name = "Rocket Engine", result_progress = new() { best_score = 9 } }] }] }],
        });
        page.Show();
    }
}

/// <summary>Shows a scene's piece at its start, with whatever slides or grows already in its place.</summary>
sealed class Opener : Behaviour
{
    public Action Show = static () => { };

    /// <summary>Once, when everything else has started.</summary>
    protected override void Update()
    {
        Enabled = false;
        UiManager_Tolvik.Instance?.GetLoadingScreen().Hide();
        Show();
        foreach (var tween in Finder.All<Tween>().Where(tween => tween.Style == TweenStyle.Once).ToList())
            tween.Finish();
    }
}
