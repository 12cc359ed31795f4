using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Framework;

[Scene("Test.Back.Game"), Scene("Test.Back.Page"), Scene("Test.Back.Planet"), Scene("Test.Back.System")]
sealed class BackScene : GameDesign
{
    protected override void Build()
    {
        Group("PanelGame");
        Group("menu").Tag = "PauseMenu";
        var back = Part<BackButtonScript>("back");
        back.mSceneType = Attribute.Name switch
        {
            "Test.Back.Game" => BackButtonScript.SceneType.Game,
            "Test.Back.Page" => BackButtonScript.SceneType.ConfirmationPage,
            "Test.Back.Planet" => BackButtonScript.SceneType.Planet,
            _ => BackButtonScript.SceneType.System,
        };
        back.ObjectsToDisable = [Group("thing")];
        back.exitGamePanel = Group("exit");
        back.GoToSystem = "Test.Back.System";
        back.ratingCardPanel = Group("card").Hidden();
        back.ratingCardScript = Part<RatingCard>("card script").Object;
        back.ratingCardScript.Get<RatingCard>().panel = back.ratingCardPanel;
    }

    private sealed class RatingCard : Behaviour
    {
        public SceneObject panel;

        public void NoThanksDisable() => panel.Hide();
    }
}

[Scene("Test.Dialog")]
sealed class DialogScene : GameDesign
{
    protected override void Build()
    {
        var sound = Part<SoundManager_Tolvik>("sound");
        (sound.backgroundMusic, sound.soundEffect) = (Sound("music"), Sound("effects"));
        var dialog = YesNoDialog("dialog", "Tutorial", "Shall I show you?", 100);
        dialog.speechAudioClips = [new("hello", 2, () => null), new("shall I", 2, () => null)];
    }
}

public class DialogTests
{
    [Theory]
    [InlineData("Test.Back.Game")]
    [InlineData("Test.Back.Page")]
    public void The_back_key_stops_the_game_and_starts_it_again(string scene)
    {
        using var stage = new PlayStage();
        stage.Open(scene).Frames(2);
        for (var times = 0; times < 2; times++)
        {
            stage.Key(Key.Escape);
            Assert.Equal((0, true, false), (GameClock.Scale, BackButtonScript.isEnablePauseMenu, Shown()));
            stage.Key(Key.Escape);
            Assert.Equal((1, false, true), (GameClock.Scale, BackButtonScript.isEnablePauseMenu, Shown()));
        }
        stage.Key(Key.Escape);
        stage.Find<BackButtonScript>().Exit_No();
        Assert.True(stage.Frames(1) is not null && Shown());

        bool Shown() => Finder.Named("thing") is not null;
    }

    [Fact]
    public void While_the_game_panel_is_hidden_the_back_key_opens_no_pause_menu()
    {
        using var stage = new PlayStage();
        var panel = stage.Open("Test.Back.Game").Frames(1).Find("PanelGame");
        panel.Hide();
        stage.Key(Key.Escape);
        Assert.Equal((1, false, true), (GameClock.Scale, BackButtonScript.isEnablePauseMenu, panel.Active));
    }

    [Fact]
    public void The_back_key_first_dismisses_the_rating_card_and_then_leaves()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Back.Planet").Frames(1);
        Finder.Named("card", hiddenToo: true)!.Show();
        Assert.Equal("Test.Back.Planet", stage.Key(Key.Escape).SceneName);
        Assert.Equal("Test.Back.System", stage.Key(Key.Escape).SceneName);
    }

    [Theory]
    [InlineData(0.5f, "Button_2")]
    [InlineData(5, "Button_1")]
    public void A_dialog_that_speaks_lowers_the_music_until_it_is_answered_or_done(float seconds, string answer)
    {
        using var stage = new PlayStage();
        var answers = new List<string>();
        var dialog = stage.Open("Test.Dialog").Find<ConfirmationDialogBox>();
        dialog.SetUp(() => answers.Add("Button_2"), () => answers.Add("Button_1"));
        var music = stage.Find("music").Get<AudioSource>();
        var full = music.Volume;
        stage.Seconds(0.4f);
        Assert.True(music.Volume < full);
        stage.Seconds(seconds).Tap(answer).Seconds(0.4f);
        Assert.Equal((full, null), (music.Volume, dialog.Object.Find<AudioSource>()));
        Assert.Equal([answer], answers);
    }

    [Fact]
    public void A_chosen_level_opens_the_game_anew_for_practice()
    {
        using var stage = new PlayStage();
        stage.Open("Test.Empty");
        var panel = Templates.Make("Prefabs/Panel_DifficultySelection", Finder.First<InterfaceRoot>()!.Object);
        stage.Seconds(0.5f).Tap("Button_3").Frames(2);
        Assert.False(panel.Exists());
        Assert.Equal(("3", "?difficulty=3", true), (DifficultySelectorScript.selectedDifficultyString, DifficultySelectorScript.selectedDifficultiesURL, DifficultySelectorScript.isPracticeMode));
    }
}
