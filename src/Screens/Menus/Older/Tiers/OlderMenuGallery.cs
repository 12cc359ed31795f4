/*
 * Builds a scene in which the small behaviours can be tried by hand. Planets stand one above the
 * other, and a camera that moves by touch travels along them. A separate interface panel lies over
 * them with the texts, the pieces to tap or drag and the buttons to other scenes. The helper
 * methods place things in whichever group is open, so Build opens the panel before it calls Pieces
 * and Ways.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus.Older.Ring;

namespace Tolvik.Screens.Menus.Older.Tiers;

/// <summary>The small behaviours of the older menus at work: swipe up and down to go from planet to planet.</summary>
[Scene("Gallery.OlderMenus")]
sealed class OlderMenuGallery : ScreenDesign
{
    private const int Planets = 4, Step = 1100;

    protected override void Build()
    {
        var camera = Part<Camera>("camera");
        // Inside the camera the backdrop travels along and stays behind whichever planet is in
        // view.
        using (Inside(camera))
            Backdrop();
        // This box and a planet's box of 300 overlap once their centres are less than 160 apart on
        // both axes.
        camera.Object.Add<BoxCollider>().Size = new(20, 20);
        // The upper limit is the place of the last planet: 3 steps of 1100 are 3300 units, divided
        // because the limit is in world units.
        var moving = camera.Object.Add<MoveCamTouch>();
        (moving.orgSpeed, moving.clampUp) = (1.2f, (Planets - 1) * Step / Camera.UnitsPerWorld);
        for (var i = 0; i < Planets; i++)
            Planet(i);
        InterfaceCamera();
        // Stays open to the end of Build, so what Pieces and Ways make belongs to the panel and
        // not to the moving camera's world.
        using var _ = Inside(Panel("interface", 1));
        Here.Layer = Game.Core.InterfaceCamera.Layer;
        Text("blinking", "Swipe up or down", 0, 860, Letters.Light).Object.Add<BlinkingDot>();
        Text("term", "", 0, 760, Letters.Light, 900).Object.Add<LocalizeTestingLabel>();
        Pieces();
        Ways();
    }

    private void Planet(int number)
    {
        using var _ = Inside(Group("planet", 0, number * Step));
        Here.Tag = Tagger.Planets;
        Here.Add<BoxCollider>().Size = new(300, 300);
        var ball = Sprite("ball", PlanetRing.GetPlanetSprite(100 + number, 460));
        var growing = Here.Add<SpriteScaleControll>();
        // Only the ball is the target, not the group that carries the collider and the stars.
        growing.trgt = ball.Object;
        var fading = Here.Add<SpriteAlphaController>();
        // Five stars in a row, at -300, -150, 0, 150 and 300, faded out at first.
        fading.sprites = [.. Enumerable.Range(0, 5).Select(i => Sprite("star", Look.Star(90), (i - 2) * 150, -330).Faded(0))];
        var moon = Image("moon", "moon", 380, 0, 90).Object.Add<SolarCamera>();
        (moon.trgt, moon.snapSpeed) = (Here, 60);
        Sprite("shadow", Look.Circle(200), 0, -250).Tinted(0x40000000).Deep(-1).Object.Add<LookAtTargetM>();
        // MeshRendererSwithcer turns this circle's widget off at Start.
        Sprite("meeting place", Look.Circle(60)).Object.Add<MeshRendererSwithcer>();
    }

    private void Pieces()
    {
        const int y = -540;
        var sounds = Part<UI2SFX>("sounds");
        (sounds.a, sounds.cancelButton) = (sounds.Object.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT), Resources.Sound("slide"));
        var sound = IconButton("sound", -430, y, Icon.Sound).Object.Add<PlaySFXButton>();
        sound.sfx = sounds;
        // PlaySFXButton is tied to the button by hand here, whereas the doors below need no such
        // call: their behaviours are IClicked.
        sound.Object.Get<Button>().Calls(sound.OnClick);
        var label = Text("written", "", 130, y, Letters.Light, 300).Object.Add<SetLabelText>();
        IconButton("write", -100, y, Icon.Edit).Calls(() => label.SetLabelTxt("Written"));
        var piece = Image("piece", "rocket", 360, y, 130);
        Touchable(piece);
        piece.Object.Add<DragPiece>();
        var home = piece.Object.Add<PlanetOriginalPos>();
        IconButton("put back", -265, y, Icon.Replay).Calls(home.ResetPlanetPos);
        Door("pieces", "toolbox", -460).Add<EnvButton>().gameName = "Gallery.MenuPieces";
        Door("boxes", "gift", 460).Add<EnviromentLoader>().SceneToLoad = "Gallery";
        using var _ = Inside(Group("pull", 460, 300));
        var list = ScrollView("pulled up", 0, 0, 130, 420);
        // The list's own scrolling is off, so that SnapperUI2 alone moves the panel.
        list.Enabled = false;
        // While a finger is down, the goal grows by 500 a frame from 200. The first frame aims at
        // 700 and, at 60 frames a second, goes 5/60 of the way, about 58; past 600 the panel is
        // set back to 600.
        var pull = list.Object.Add<SnapperUI2>();
        (pull.panel, pull.snappingLimit) = (list.Object.Get<Panel>(), 600);
        using var __ = Inside(list);
        // The two minus signs cancel out: the stars stand at 150, 250 and so on up to 950. They go
        // upwards because SnapperUI2 lowers the panel as its offset grows.
        for (var i = 0; i < 9; i++)
            Sprite("star", Look.Star(90), 0, 150 - i * -100);

        SceneObject Door(string name, string picture, float x)
        {
            var door = Image(name, picture, x, 640, 120);
            Touchable(door);
            return door.Object;
        }
    }

    private void Ways()
    {
        var ring = Button("ring", -270, -700, Look.Blue, "The ring", 500, 130).Object.Add<LoadLevelSceneBTN>();
        ring.levelName = PlanetRingScene.Name;
        ring.Object.Get<Button>().Calls(ring.LoadScene);
        // SceneLoad takes one off the 2 and passes 1 on to SceneTransitionV4; a second tap does
        // nothing, as it loads only once.
        var tiers = Button("tiers", 270, -700, Look.Blue, "The tiers", 500, 130).Object.Add<SceneLoad>();
        (tiers.nextScene, tiers.useSceneTransitionV4) = (TiersScene.Name, 2);
        tiers.Object.Get<Button>().Calls(tiers.Load);
        // The first name is this scene's own, so trying again loads it anew.
        var again = Part<TryAgainScript>("again");
        (again.restartCurrentLevelString, again.finishGameString) = ("Gallery.OlderMenus", "Gallery");
        Button("try again", -270, -860, Look.Orange, "Try again", 500, 130).Calls(again.resetLevel);
        Button("end", 270, -860, Look.Go, "Gallery", 500, 130).Calls(again.loadEnd);
    }
}
