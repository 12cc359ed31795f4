using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;
using static Tolvik.Screens.Lessons.PrePostTest_Manager;

namespace Tolvik.Screens.Lessons;

/// <summary>A calm flight through space: one question, four big answers, and a rocket on its way to a planet.</summary>
[Scene(GameSetting.SCENE_OF_PRE_POST_TEST)]
sealed class PrePostTestScene : ScreenDesign
{
    private const int CardTop = 740, CardWidth = 1000, WordsWidth = 880, AnswerWidth = 484, AnswerHeight = 380, Gap = 32;

    /// <summary>What a teacher wrote is shown as it stands.</summary>
    private static readonly TextStyle Written = Letters.Heading with { Markup = false };

    private PrePostTest_Manager test;

    protected override void Build()
    {
        test = Part<PrePostTest_Manager>("test");
        test.bgmAudioSource = Sound("music", Resources.Sound("music/calm"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC);
        test.sfxAudioSource = Sound("effects").Follows(AudioSettingType.SOUND_EFFECT);
        test.narrator = Speaker();
        test.resultPanelBGMAudio = Resources.Sound("win");
        Sky(Panel("sky", -1));
        Progress();
        Question();
        test.hearButton = IconButton("hear", -435, CardTop - 765, Icon.Sound, 130, Tint.Orange).Hidden().Calls(test.ReadAgain).Object;
        Answers();
        Result();
        Loading();
        OfflineWarning();
    }

    private void Sky(Panel sky)
    {
        (float X, float Y)[] twinkles = [(-470, 820), (180, 640), (-200, 330), (440, 120), (-420, -160), (60, -420), (470, -700), (-260, -850)];
        using var _ = Inside(sky);
        Night();
        for (var tile = -1; tile <= 1; tile++)
        {
            var stars = Sprite("stars", Stars(), 0, tile * TileHeight);
            test.backgroundPanelObjectList.Add(stars.Object);
            using var __ = Inside(stars);
            foreach (var (x, y) in twinkles)
                Sprite("twinkle", Look.Particle(Bit.Spark, 48), tile == 0 ? x : -x, y).Object.Add<PrePostTest_Star>();
        }
    }

    private void Night()
    {
        Sprite("above", Look.Rectangle(8, 8), 0, 0, 1080, 1920).Tinted(0x0F1450);
        Sprite("below", PlanetMenuScene.Dawn(), 0, 0, 1080, 1920).Tinted(0x2F7FC8);
    }

    private static Picture Stars() => Look.Paint("passing stars", 1080, TileHeight,
        canvas => new Land(canvas, 1080, TileHeight, seed: 5, Daylight.Evening).Stars(170), sharpest: 0.75f);

    private void Progress()
    {
        const int length = 780, start = -length / 2;
        using var _ = Inside(Group("progress", -30, 850));
        test.barSpriteClass = Sprite("bar", Look.Bar(length, 44));
        var flown = Sprite("flown", Look.BarFill(length, 32, Tint.Yellow), start);
        (flown.Kind, flown.Pivot) = (SpriteKind.Sliced, new(0, 0.5f));
        test.movementBarSpriteObject = flown.Object;
        Image("goal", "planet", 70 - start, 0, 160);
        test.playerIconSpriteObject = Image("rocket", "rocket", start, 0, 130).Turned(-45).Object;
    }

    private void Question()
    {
        test.lineTypePanelHeight = test.lineAndSpriteTypePanelHeight = 820;
        var card = Card("card", 0, CardTop, CardWidth, test.lineTypePanelHeight).Faded(0);
        (card.Kind, card.Pivot, card.Height) = (SpriteKind.Sliced, new(0.5f, 1), FoldedPanelHeight);
        Touchable(card);
        test.panelSpriteObject = card.Object;
        using (Inside(Panel("between questions", 1, 0, CardTop + 5 - FoldedPanelHeight / 2)))
            test.comingLabel = Text("coming", "", 0, 0, Letters.Heading, WordsWidth).Faded(0);
        using (Inside(test.lineTypeQuestionParent = Panel("in words", 1, 0, CardTop + 5 - test.lineTypePanelHeight / 2).Object))
        {
            test.lineTypeLabelClass = Text("question", "", 0, 0, Written with { Size = 100 }, WordsWidth, 440);
            test.lineTypeSpriteLabelClass =
                Text("second line", "", 0, -220, Written with { Size = 112, Color = Letters.Value.Color }, WordsWidth, 240);
        }
        using (Inside(test.lineAndSpriteTypeQuestionParent = Panel("with a picture", 1, 0, CardTop).Object))
        {
            test.lineAndSpriteTypeLabelClass = Text("question", "", 0, -120, Written, WordsWidth, 180);
            test.lineAndSpriteTypeSpriteClass = Sprite("picture", Look.Rectangle(8, 8), 0, -225 - PictureRoom / 2);
        }
    }

    private void Answers()
    {
        test.lineTypeOptionParentPoint = Group("below words", 0, -520);
        test.lineAndSpriteOptionParentPoint = Group("below a picture", 0, -520);
        using var _ = Inside(test.optionParent = Panel("answers", 1, 0, -520).Object);
        for (var i = 0; i < 4; i++)
        {
            var (x, y) = ((i % 2 - 0.5f) * (AnswerWidth + Gap), (0.5f - i / 2) * (AnswerHeight + Gap));
            var button = Button($"answer {i + 1}", x, y, Look.Tile(Tint.White), "", AnswerWidth, AnswerHeight);
            var option = button.Object.Add<PrePostTest_OptionScript>();
            (option.gameManager, option.mainParent, option.optionCollider) = (test, button.Object, button.Object.Get<BoxCollider>());
            test.optionObjectList.Add(button.Calls(option.OnClickOption).Object);
            button.Released.Add(option.LetGo);
            using var __ = Inside(button);
            option.valueLabelClass = Text("text", "", 0, 0, Written with { Size = 130 }, AnswerWidth - 70, 200);
            option.valueSpriteClass = Sprite("picture", Look.Rectangle(8, 8), 10, 14).Hidden();
            using var ___ = Inside(option.letterDisc = Sprite("disc", Look.Circle(96), 50 - AnswerWidth / 2, AnswerHeight / 2 - 46));
            option.buttonValueLabelClass = Text("letter", "", 0, 0, new() { Size = 60, Weight = 700 }, 80);
        }
    }

    private void Result()
    {
        using var _ = Inside(test.resultPanel = Panel("result", 5, 0, -80).Hidden().Object);
        Sprite("sheet", Look.Dialog(940, 1240));
        Badge("badge", "party-popper", 620);
        test.resultTitleLabelClass = Text("title", "", 0, 430, Letters.Heading, 780);
        test.resultGradeLabelClass = Text("grade", "", 0, 335, Letters.Body with { Markup = false }, 780);
        test.resultTopicLabelClass = Text("topic", "", 0, 235, Written with { Size = 60 }, 780, 130);
        test.resultUserCorrectAmountLabelClass = Row("Correct answers", "star", 80);
        test.resultTotalQuestionLabelClass = Row("Questions", "clipboard", -70);
        test.resultTotalTimeLabelClass = Row("Time", "stopwatch", -220);
        test.resultOKButtonObject = Button("OK", 0, -440, Look.Go, "OK").Calls(test.OnClickResultOKButton).Object;

        Label Row(string caption, string picture, float y)
        {
            using var row = Inside(Group(caption, 0, y));
            Sprite("plate", Look.Rounded(780, 130, 44)).Tinted(0xE4E0FA);
            Image("sign", picture, -315, 0, 96);
            Text("caption", caption, -35, 0, Letters.Body with { Align = TextAlign.Left }, 410);
            return Text("value", "", 275, 0, Letters.Value with { Size = 80 }, 190);
        }
    }

    private void Loading()
    {
        using var _ = Inside(test.loadingPanel = Panel("loading", 10).Object);
        Night();
        Sprite("stars", Stars());
        Sprite("glow", Look.Glow(900), 0, 160).Faded(0.25f);
        Image("rocket", "rocket", 0, 160, 440).Animated().State("Hover", clip => clip.Hover(2, 30)).Loop();
        Text("words", "Loading...", 0, -240, Letters.Title);
    }

    private void OfflineWarning()
    {
        var warning = Dialog("offline warning", "The test can't start",
            "Please make sure your device is connected to the internet and try again.", 20,
            ("MENU", Look.Blue), ("OK", Look.Go)).Calls(test.LeaveUntaken, test.OnClickOfflineWarningOKButton);
        test.offlineWarningPanel = warning.Panel.Hidden().Object;
        (test.offlineBackMenuButtonObject, test.offlineOKButtonObject) = (warning.Buttons[0].Object, warning.Buttons[1].Object);
    }
}
