using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>From the top: who plays, the row of topics, the ring, the card of the planet in front, and a band for the rest.</summary>
[Scene(Name)]
sealed partial class PlanetRingScene : RingDesign
{
    public const string Name = "UI_V2";

    private const int HeaderY = 872, HeaderHeight = 112, RowY = 728, NameY = 568, RingY = 222, CardY = -440, BandY = -850;
    private const int LanguagesDepth = 8, TutorialDepth = 10, WaitingDepth = 20;

    /// <summary>Quick enough for a colour to arrive while its grade passes.</summary>
    private const float SkyPace = 3;

    private ObjectRecorder hub;
    private UserMapAPI_SM2 map;
    private SettScrollVPosByGrade placement;
    private UI2SFX sounds;
    private (CamBGColoring Above, SpriteColorTransitioner Below) sky;

    protected override void Build()
    {
        Hub();
        Sky();
        var stage = Group("stage", 0, RingY);
        using (Inside(stage))
            Ring();
        var menu = Group("menu");
        menu.Add<MainUIRootReg>();
        using (Inside(menu))
        {
            Header();
            Topics();
            PlanetCard();
            Band();
            Thanks(stage);
        }
        SignUp();
        Tutorial();
        map.loadingPage = play.loadingPage = LoadingPage(WaitingDepth);
        menu.Add<LoadingPanelFix>().loadingPanel = map.loadingPage;
        map.shownWithMap = [menu, stage];
    }

    private void Hub()
    {
        hub = Part<ObjectRecorder>(Tagger.uImanager).Tagged(Tagger.uImanager);
        var thing = hub.Object;
        map = thing.Add<UserMapAPI_SM2>();
        map.up = thing.Add<UserProfileUI>();
        map.up.Enabled = false;
        map.up.sprites = [.. Enumerable.Range(0, AvatarPictures.Count + 1).Select(number => AvatarPictures.Of(number, 104))];
        placement = thing.Add<SettScrollVPosByGrade>();
        sounds = thing.Add<UI2SFX>();
        sounds.a = thing.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        (sounds.swipeClip, sounds.confirmClip, sounds.selectClip) = (Resources.Sound("whoosh"), Resources.Sound("great"), Resources.Sound("page"));
        (sounds.subButtonClip, sounds.cancelButton) = (Resources.Sound("tick"), Resources.Sound("slide"));
        Part<UI2BgMusic>("music").bgMusic = [Resources.Sound("music/menu")!];
    }

    private void Sky()
    {
        using var _ = Inside(Panel("sky", -1));
        sky = (Sprite("above", Look.Rectangle(8, 8), 0, 0, 1080, 1920).Tinted(MenuArt.SkyAbove[0]).Object.Add<CamBGColoring>(),
            Sprite("below", PlanetMenuScene.Dawn(), 0, 0, 1080, 1920).Tinted(MenuArt.SkyBelow[0]).Object.Add<SpriteColorTransitioner>());
        sky.Above.tranSpeed = sky.Below.tranSpeed = SkyPace;
        sky.Below.Object.Add<SelfRegisterBG>();
        Sprite("stars", PlanetMenuScene.FarStars(), 0, -4);
    }

    private void Header()
    {
        using var _ = Inside(Group("header", 0, HeaderY));
        var panel = map.up!;
        using (Inside(Sprite("player", Look.Pill(520, HeaderHeight), -250)))
        {
            var writing = Letters.Counter with { Size = 46, Color = Color.White, Markup = false };
            panel.avatarObj = Sprite("avatar", null, -198, 0, 104, 104);
            panel.firstName = Text("name", "", 10, 24, writing, 290);
            panel.nickName1 = Text("nickname", "", 10, -24, writing with { Size = 40, Color = Tint.Yellow.Upper }, 290);
            panel.nickName2 = Text("second nickname", "", 10, -24, writing, 290);
            using (Inside(Sprite("grade", Look.Circle(76), 206).Tinted(Tint.Orange.Lower)))
                panel.grade = Text("number", "", 0, 0, Letters.Light with { Size = 46 }, 60);
        }
        panel.totalStars = Counter("stars", "", 390, 0, 240, Look.Star(168), HeaderHeight);
    }

    private void Band()
    {
        var back = IconButton("back", -430, BandY, Icon.Back, 150).Object.Add<BackBtnUI2>();
        back.sceneToLoad = GameSetting.SceneOfMenu;
        back.Object.Get<Button>().Calls(back.OnClick);
        Grades();
        Languages();
        using (Inside(Group("sign up place", 40, BandY)))
        {
            var offer = Button("sign up", 0, 0, Look.Orange, "Sign up", 400, 140).Object;
            var wobble = offer.Add<SignUpTweener>();
            wobble.ts = offer.Add<RotationTween>();
            signUp = offer.Add<ShowSignUp>();
            offer.Get<Button>().Calls(signUp.OnClick);
        }
    }

    /// <summary>Behind the magnifier, in place of the ring.</summary>
    private void Grades()
    {
        const int size = 230, step = 270;
        var contents = Part<ContentSwitchTemp>("contents", 0, RingY - 60);
        contents.menuStuff = [hub.scrollV.Object.Parent!, passing.gradeIconBG.Object.Parent!, topicName, surroundings];
        using (Inside(contents.contentButton = Group("grades").Hidden()))
        {
            Text("title", "Choose a grade", 0, 400, Letters.Title, 900);
            for (var grade = 0; grade < PlanetTree.Grades; grade++)
            {
                var (number, row) = (grade, grade < 3 ? 0 : grade < 5 ? 1 : 2);
                var x = row == 0 ? grade - 1 : row == 1 ? grade - 3.5f : grade - 5.5f;
                Button("grade " + PlanetTree.NameOfGrade(grade), x * step, 170 - row * step, Look.Round(GradeTints[grade]), PlanetTree.NameOfGrade(grade), size, size)
                    .Calls(contents.OnClick).Calls(() => topics.ShowGrade(number));
            }
        }
        var magnifier = IconButton("find", -250, BandY, Icon.Search, 150).Object.Add<MagGlassContentTemp>();
        magnifier.magGlassBtn = contents;
        magnifier.Object.Get<Button>().Calls(magnifier.OnClick);
    }

    private void Languages()
    {
        var settings = IconButton("languages", 430, BandY, Icon.Globe, 150).Object.Add<SettingsTweener>();
        (settings.sfx, settings.audio_Tween) = (sounds, Resources.Sound("slide"));
        settings.Object.Get<Button>().Calls(settings.OnClick);
        using var _ = Inside(Panel("choice of language", LanguagesDepth, 320, BandY));
        settings.languangeButtonObjectArray = [.. LanguagePanel.Offered.Select((language, place) => Language(language.Code, language.Name, place))];

        PositionTween Language(string code, string name, int place)
        {
            var holder = Part<PositionTween>(code, 1000, 165 * (place + 1));
            using var inside = Inside(holder);
            var choice = Button("button", 0, 0, Look.Blue, "", 380, 140).Object.Add<LangBTNTweenReset>();
            (choice.language, choice.settings) = (code, settings);
            choice.Object.Get<Button>().Calls(choice.OnClick);
            using var face = Inside(choice);
            if (code == GameSetup.LANGUAGE_CODE_OF_SIMPLIFIED_CHINESE)
                Sprite("name", ChineseName(), 0, 8, 200);
            else
                Text("name", "", 0, 8, Look.Blue.Letters(64), 330).Text = name;
            return holder;
        }
    }
}
