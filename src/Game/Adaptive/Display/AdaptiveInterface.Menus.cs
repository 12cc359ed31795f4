using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Adaptive;

// The pause menu with its sound switches, and the menu for developers.
sealed partial class AdaptiveInterface
{
    /// <summary>Over the hints, which the back key may interrupt.</summary>
    private const int PauseDepth = PanelDepths.PauseMenu + 200;

    private AdaptiveLearningPauseMenu PauseMenu()
    {
        using (Inside(Panel("pause menu", PauseDepth)))
        {
            var menu = Here.Add<AdaptiveLearningPauseMenu>();
            menu.clickingSound = Resources.Sound("tap");
            menu.blockerObjectOne = Blocker("blocker").Hidden().Object;
            menu.darkLayerObject = Veil(0.7f).Hidden().Scaled(0).Object;
            using (Inside(menu.pauseMenuPanelObject = Sprite("sheet", Look.Dialog(900, 1080)).Hidden().Scaled(0).Object))
            {
                Text("title", "Pause", 0, 410, Letters.Heading with { Size = 96 }, 700);
                menu.resumeButtonObject = GoOnButton("go on", 130).Calls(menu.ClickToResume).Object;
                menu.restartButtonObject = SmallChoice("again", -280, Icon.Replay, Tint.Blue, "START AGAIN").Calls(menu.ClickToRestart).Object;
                SmallChoice("sounds", 0, Icon.Sound, Tint.Purple, "SOUNDS").Calls(menu.ClickToOpenAudioSettings);
                menu.menuButtonObject = SmallChoice("menu", 280, Icon.Home, Tint.Orange, "MAIN MENU").Calls(menu.ClickToMainMenu).Object;
                menu.mainMenuButtonLabel = menu.menuButtonObject.FindInChildren<Label>(hiddenToo: true);
                // For grown-ups, so it stands apart and quiet.
                using (Inside(menu.feedbackButtonObject = Button("feedback", 0, -800, Look.Pill(640, Finger)).Calls(menu.ClickToGiveFeedback).Object))
                {
                    Sprite("sign", Look.Sign(Icon.Mail, 70), -244, 0);
                    Text("word", "Tell us what you think", 40, 0, Letters.Counter with { Size = 44, Color = Color.White }, 470);
                }
                NewStarsQuestion(menu);
            }
            SoundSettings(menu);
            return menu;
        }
    }

    /// <summary>NO lies over all that leads out of the menu: a tap too many does nothing.</summary>
    private void NewStarsQuestion(AdaptiveLearningPauseMenu menu)
    {
        var narrator = NewNarrator();
        using (Inside(Panel("new stars", PauseDepth + 10).Hidden()))
        {
            menu.newStarsDialog = Here.Add<ConfirmationDialogBox>();
            menu.spokenLoss = Here.Add(new SpokenLine { narrator = narrator });
            Veil();
            using (Inside(Sheet("sheet", 0, 0, 900, 1080, Tint.Purple)))
            {
                Text("title", "Stop now?", 0, 410, Letters.Heading with { Size = 96 }, 700);
                menu.stars = [.. Enumerable.Range(-2, AdaptiveStanding.MostStars).Select(place =>
                {
                    using var _ = Inside(Sprite("place", Look.StarEmpty(130), place * 148, 255));
                    return Sprite("star", Look.Star(144)).Deep(1).Object.Add(new AlphaTween { From = 1, Style = TweenStyle.PingPong, Method = Ease.InQuart });
                })];
                menu.loss = Text("words", "Your new stars will be gone.", 0, 110, Letters.Heading with { Size = 60 }, 780);
                menu.wayOutSign = SignButton("yes", -70, Look.Orange, Icon.Home, "YES").Calls(menu.newStarsDialog.ClickYes)
                    .Caption!.Find("sign")!.Get<Sprite>();
                SignButton("no", -310, Look.Go, Icon.Play, "NO").Calls(menu.newStarsDialog.ClickNo);
            }
        }
    }

    private void SoundSettings(AdaptiveLearningPauseMenu menu)
    {
        using (Inside(Panel("sound settings", PauseDepth + 10)))
        {
            menu.blockerObjectTwo = Blocker("blocker").Hidden().Object;
            // It covers the menu. OK lies over none of the menu's buttons, and no switch over SOUNDS: a tap too many does nothing.
            using (Inside(menu.audioSettingPanelObject = Sprite("sheet", Look.Dialog(900, 1360, Tint.Purple)).Hidden().Scaled(0).Object))
            {
                Text("title", "Sounds", 0, 550, Letters.Heading with { Size = 96 }, 700);
                SoundSwitch("Music", "music-notes", 350, AudioSettingManager.IsBackgroundMusicOn(),
                    AudioSettingManager.SetBackgroundMusic_ON, AudioSettingManager.SetBackgroundMusic_OFF);
                SoundSwitch("Sounds and voices", "loudspeaker", 150, AudioSettingManager.IsSoundEffectOn(),
                    AudioSettingManager.SetSoundEffect_ON, AudioSettingManager.SetSoundEffect_OFF);
                Sprite("friend", Cast.Alien(Mood.Happy, 440), 0, -180);
                Button("save", 0, -520, Look.Go, "OK", 480, 164).Calls(menu.ClickToSaveAndCloseAudioSettings);
            }
        }
    }

    private void SoundSwitch(string caption, string picture, float y, bool isOn, Action switchOn, Action switchOff)
    {
        Image(picture, picture, -300, y, 120);
        Text(caption + " word", caption, -210, y, Letters.Heading with { Size = 60, Align = TextAlign.Left }, 400, 160).Pivot = new(0, 0.5f);
        var toggle = Toggle(caption, 290, y, size: Finger);
        toggle.IsOn = isOn;
        toggle.Calls(() => (toggle.IsOn ? switchOn : switchOff)());
    }

    private AdaptiveLearningDebugMenu DebugMenu()
    {
        using (Inside(Panel("debug menu", PauseDepth - 10)))
        {
            var menu = Here.Add<AdaptiveLearningDebugMenu>();
            using (Inside(menu.debugMenuPanelObject = Sprite("sheet", Look.Dialog(900, 1000, Tint.Grey)).Hidden().Scaled(0).Object))
            {
                menu.btnSpriteDebugModeOff = Button("debug off", 0, 340, Look.Grey, "DEBUG MODE: OFF", 720, Finger).Calls(menu.ToggleDebugMode).Object;
                menu.btnSpriteDebugModeOn = Button("debug on", 0, 340, Look.Go, "DEBUG MODE: ON", 720, Finger).Calls(menu.ToggleDebugMode).Object;
                IconButton("slower", -200, 170, Icon.Minus, Finger).Calls(menu.DecrementTimeScale);
                menu.lblTimeScaleCounter = Text("speed", "1", 0, 170, Letters.Heading, 200);
                IconButton("faster", 200, 170, Icon.Plus, Finger).Calls(menu.IncrementTimeScale);
                Button("right", -190, 0, Look.Go, "RIGHT", 340, Finger).Calls(menu.AnswerCorrectly);
                Button("wrong", 190, 0, Look.Red, "WRONG", 340, Finger).Calls(menu.AnswerIncorrectly);
                Button("level", 0, -170, Look.Blue, "LEVEL", 720, Finger).Calls(menu.ChooseDifficulty);
                Button("close", 0, -340, Look.Orange, "CLOSE", 720, Finger).Calls(menu.HidePanel);
            }
            return menu;
        }
    }
}
