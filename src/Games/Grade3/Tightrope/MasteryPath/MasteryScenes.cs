using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Lessons;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>The mastery path leads from the flight to the map, and from there to the lesson and the game, and back.</summary>
static class MasteryScenes
{
    public const string Flight = "QuestionSolver_SystemMenu", Map = "QuestionSolver_Map", Lesson = "QuestionSolver_Lesson", Game = "P209_QuestionSolver";
}

[Scene(MasteryScenes.Flight)]
sealed class MasteryFlightScene : GameDesign
{
    /// <summary>Where the planet stands; the ship counts its places from there.</summary>
    private const int PlanetY = 1020;

    protected override void Build()
    {
        var menu = Part<SystemMenu_QuestionSolver>("menu");
        Sound("music", Resources.Sound("music/calm"), loop: true).Follows(AudioSettingType.BACKGROUND_MUSIC).PlayOnEnabled = true;
        menu.playerShipSound = Sound("engine", Resources.Sound("engine"), loop: true).Follows(AudioSettingType.SOUND_EFFECT);
        using (Inside(menu.ui_Camera = Part<Camera>("camera").Object))
            Backdrop(Backdrops.Space(seed: 6));
        using (Inside(Group("sky", 0, PlanetY)))
        {
            menu.playerShip = Group("ship", 0, -1700);
            using (Inside(menu.playerShip))
            {
                menu.playerThrusters = [Part<ParticleSystem>("left flame", -24, -110).Flame().Turned(180), Part<ParticleSystem>("right flame", 24, -110).Flame().Turned(180)];
                Sprite("hull", Spaceships.OfPlayer(0, 260));
            }
            var planet = Sprite("planet", MasteryArt.Planet);
            menu.planet = planet.Object.Add(new SystemMenu_PlanetInfo_QuestionSolver
            {
                planetInfoHeader = "Fraction Fair", planetInfoBody = "Watch the lesson, then help the mouse across the rope.", planetSceneName = MasteryScenes.Map,
            });
            using (Inside(planet))
                Image("tent", "circus-tent", 0, -330, 340);
            menu.sceneTransition = Growing(Sprite("transition", Look.Circle(400)).Tinted(0xFFE3B0).Deep(50).Hidden(), from: 0, to: 14, 0.6f);
        }
        InterfaceCamera();
        using var _ = Inside(Panel("interface", 1));
        Here.Layer = Game.Core.InterfaceCamera.Layer;
        IconButton("back", -440, 860, Icon.Back).Calls(() => SceneLoader.Load(GameSetting.SCENE_OF_PLANET_SELECTION_MENU));
        var fly = Button("fly", 0, -800, Look.Go, "FLY", 420, 170);
        fly.Pressed.Add(menu.movingShip);
        fly.Released.Add(menu.stopShip);
        menu.flightControl = fly.Object;
        var message = Card("message", 0, 330, 900, 620);
        menu.planetMessage = Growing(message, from: 0, to: 1, 0.3f);
        using (Inside(message))
        {
            menu.planetLabelHeader = Text("title", "", 0, 210, Letters.Heading, 800);
            menu.planetLabelBody = Text("text", "", 0, 50, Letters.Body, 800, 190);
            Button("enter", 0, -170, Look.Go, "ENTER", 460, 160).Calls(menu.EnterSelectedPlanet);
        }
    }

    private static ScaleTween Growing(Widget thing, float from, float to, float seconds) =>
        thing.Object.Add(new ScaleTween { From = new(from), To = new(to), Duration = seconds, Method = Ease.InOut, Enabled = false });
}

/// <summary>The film about equal fractions, with a player for who comes from the map.</summary>
[Scene(MasteryScenes.Lesson)]
sealed class MasteryLessonScene : GameDesign
{
    private const int KeysY = -820, KeySize = 190;

    public override System.Numerics.Vector2 StageSize => Film.Landscape;

    protected override void Build()
    {
        Backdrop(Look.Rectangle(8, 8)).Tinted(Tint.Night.Lower);
        var screen = Panel("screen", 1, 0, 125).Scaled(0.86f);
        screen.ClipSize = StageSize;
        var reel = LessonList.All.First(static lesson => lesson.Name == "EquivalentFractions").PlaceIn(screen.Object);
        reel.Narration.PlayOnEnabled = true;
        var state = reel.Animate("Lesson").SpeedFrom(Animation_QuestionSolver.AnimationSpeed);
        var player = Part<Animation_QuestionSolver>("player");
        (player.learningAnimation, player.loopClip, player.voicePack, player.nextSceneName) = (state, state.Clip, reel.Object, MasteryScenes.Map);
        using (Inside(Panel("keys", 10)))
        {
            player.resetButton = Key("restart", -1540, Icon.Replay, player.resetAnimation, Tint.Purple);
            player.rewindButton = Key("rewind", -300, Icon.Rewind, player.rewindingAnimation);
            player.playButton = Key("play", 0, Icon.Play, player.resumeNormalAnimation, Tint.Green);
            player.resumeButton = Key("pause", 0, Icon.Pause, player.pauseAnimation);
            player.forwardButton = Key("forward", 300, Icon.FastForward, player.forwardingAnimation);
            Key("leave", 1540, Icon.Home, () => SceneLoader.Load(MasteryScenes.Map), Tint.Orange);
        }
        using var _ = Inside(player.endPanel = Panel("end", 20).Hidden().Object);
        Veil();
        using var __ = Inside(Sheet("sheet", 0, 0, 1500, 900));
        Text("title", "Now you know equal fractions!", 0, 220, Letters.Heading with { Size = 110 }, 1300, 260);
        Button("again", -360, -200, Look.Blue, "WATCH AGAIN", 660, 220).Calls(player.LearnAgain);
        Button("finish", 360, -200, Look.Go, "GO ON", 660, 220).Calls(player.FinishLesson);
    }

    private SceneObject Key(string name, float x, Icon icon, Action does, Tint? tint = null) =>
        IconButton(name, x, KeysY, icon, KeySize, tint).Calls(does).Object;
}
