using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BreakingTens;

[Planet("218", GameBuild.Plain, typeof(GameManager_P218))]
sealed class CarsScene : BreakingTensScene<GameManager_P218>
{
    private const float Slide = GameManager_P218.Slide;
    private static readonly Color Broken = 0x9A98B4;
    private static readonly string[] Fans = ["panda", "fox", "frog", "lion", "rabbit-face", "bear", "pig-face", "koala"];

    protected override void BuildShow(GameManager_P218 game)
    {
        game.backgroundMusicClip = Resources.Sound("music/quick");
        (game.redcar, game.bluecar) = (CarsArt.Car(Tint.Red), CarsArt.Car(Tint.Blue));
        Backdrop(CarsArt.Track);
        game.task = Task("Park cars to make the number", 150);
        Crowd(game);
        Numbers(game);
        using (Inside(Panel("cars", 5)))
        {
            var cars = Enumerable.Range(0, BreakingTensRules.Pieces).ToArray();
            game.fixedcarpos = [.. cars.Select(i => new Vector2((i % 5 - 2) * CarsArt.BayWidth, CarsArt.UpperBays - 34 - i / 5 * CarsArt.BayHeight))];
            game.TeamACars = [.. cars.Select(i => Car(game, i, isTeamA: true))];
            game.TeamBCars = [.. cars.Select(i => Car(game, i, isTeamA: false))];
            var dust = Part<ParticleSystem>("transition", 0, 20).Smoke().Deep(9).Hidden();
            (dust.Area, dust.Burst) = (new(950, 380), 50);
            game.transition = dust.Object;
            game.confetti = Part<ParticleSystem>("confetti", 0, 380).Confetti().Deep(9).Hidden().Object;
        }
        game.dragHint = IdleHint(Vector2.Zero, new Vector2(0, 720));
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Each car is 10. Park cars to make the red number."),
            TutorialStep("Set the shining number with +10 and -10. Then tap GO!"));
        TutorialEndings(game, 652, game.tutorialSteps);
    }

    private void Crowd(GameManager_P218 game)
    {
        using (Inside(Group("crowd")))
        {
            var fans = Fans.Select((face, i) => Image(face, face, (i - 3.5f) * 132, 430, 128)).ToList();
            Sprite("barrier", CarsArt.Barrier, 0, 350);
            fans.Add(Sprite("marshal", Cast.Alien(Mood.Happy, 230), 408, -74));
            Action<AnimationClip> Each(Action<AnimationClip, int> moves) => clip =>
            {
                foreach (var (i, fan) in fans.Index())
                    moves(clip.On(fan), i);
            };
            game.crowd = Here.Animated()
                .State("Watch", 4, Each((clip, i) => clip.Jump(14, i * 0.15f))).Loop()
                .State("Cheer", Each((clip, i) => clip.Joy(i % 3 * 0.1f, height: 60))).Loop()
                .State("Groan", Each((clip, _) => clip.Droop()));
        }
    }

    private void Numbers(GameManager_P218 game)
    {
        (game.teamlogoA, game.TeamAlabel) = Plate("teamlogoA", Tint.Red, -1000, -343);
        (game.teamlogoB, game.TeamBlabel) = Plate("teamlogoB", Tint.Blue, 1000, -343);
        game.subtract = Sign("subtract", "−", 1000, -340);
        using (Inside(game.teamlogoA))
        {
            var light = Sprite("spotlight", Look.Rounded(336, 216, 66)).Tinted(0xFFE23F).Deep(1);
            light.Animated().State("Shine", clip => clip.Pulse(0, 1, 1.07f)).Loop();
            game.spotlight = light.Object;
        }
        using (Inside(game.inputgroup = Group("inputgroup", 0, -935)))
        {
            Sign("equals", "=", -250, -590);
            game.answerlabel = Plate("answer", Tint.Teal, 0, -590).Number;
            game.decreasecollider = Stepper("decrease", -10, -385, -795, 240, 170).Calls(game.decrease).Object.Get<BoxCollider>();
            game.increasecollider = Stepper("increase", 10, 385, -795, 240, 170).Calls(game.increase).Object.Get<BoxCollider>();
            game.finishcollider = Button("finish", 0, -795, Look.Go, "GO!", 400, 160).Calls(game.earlyfinish).Object.Get<BoxCollider>();
            Sprite("timer", Look.Bar(920, 48), 40, -918);
            Image("stopwatch", "stopwatch", -470, -918, 72);
            var bar = Sprite("time left", Look.BarFill(904, 34, Tint.Yellow), -412, -918);
            bar.Pivot = new(0, 0.5f);
            game.timertweenscale = bar.Object.Add(new ScaleTween { From = Vector3.One, To = new(0, 1, 1), FollowsGameTime = true });
            game.timertweenscale.Finished.Add(game.TrySubmit);
        }
    }

    private (SceneObject Plate, Label Number) Plate(string name, Tint tint, float x, float y)
    {
        using (Inside(Sprite(name, Look.Tile(tint).Up(300, 180), x, y).Deep(2)))
        {
            var number = Text("number", "", 0, 10, Look.Tile(tint).Letters(136), 260, 160).Deep(3);
            number.Animated().State("Idle").State("Changed", clip => clip.Pulse(0, 0.25f, 1.25f));
            return (Here, number);
        }
    }

    private SceneObject Sign(string name, string sign, float x, float y)
    {
        using (Inside(Sprite(name, Look.Round(Tint.White).Up(130, 130), x, y)))
        {
            Text("sign", sign, 0, 8, Letters.Heading with { Size = 100 }, 110, 114);
            return Here;
        }
    }

    private CrashTenDrag Car(GameManager_P218 game, int index, bool isTeamA)
    {
        var place = index < 5 ? new Vector2((index - 2) * 208, -610) : new Vector2((index - 6.5f) * 208, -810);
        var frame = Part<Widget>($"car {(isTeamA ? 'A' : 'B')}{index}", place.X, place.Y).Deep(isTeamA ? 1 : 2).Hidden();
        frame.Object.Add(new BoxCollider { Size = new(204, 190) });
        var car = frame.Object.Add(new CrashTenDrag { manager = game, TeamA = isTeamA, defaultpos = place, minx = -560, maxx = 560, miny = -260, maxy = 380 });
        var drag = frame.Object.Add<DragPiece>();
        drag.Pressed.Add(car.OnPickedUp);
        drag.Released.Add(car.OnRelease);
        using (Inside(car))
        using (Inside(car.body = Sprite("body", game.redcar)))
        {
            car.number = Text("number", "10", 0, -9, Letters.Heading with { Size = 50 }, 70, 60);
            Here.Animated()
                .State("Stand", clip => clip.Squash((0, 1.12f, 0.8f), (0.15f, 0.95f, 1.08f), (0.3f, 1, 1)))
                .State("Arrive", clip => clip.Offset((0, -1150, 0), (Slide, 0, 0)).Eased(Ease.OutQuart).Turn((0.25f, 0), (0.4f, -7), (0.6f, 0)))
                .State("Leave", clip => clip.Offset((0, 0, 0), (Slide, 1150, 0)).Eased(Ease.In).Turn((0, 0), (0.15f, 9)))
                .State("Charge", clip => clip.Offset((0, 0, 60), (0.3f, 0, 170), (Slide, 0, 130)).Turn((0, 18), (Slide, 0)))
                .State("OnTop", clip => clip.Offset((0, 0, 130), (0.35f, 0, 52)).Eased(Ease.BounceOut).Turn((0, 0), (0.3f, 9)).Color((0.2f, Color.White), (0.6f, Broken)))
                .State("Crushed", clip => clip.Squash((0.08f, 1, 1), (0.2f, 1, 0.4f), (0.35f, 1, 0.48f)).Color((0.2f, Color.White), (0.6f, Broken)))
                .State("Win", clip => clip.Joy(height: 60)).Loop()
                .State("Lose", clip => clip.ShakeNo(width: 14).Droop(0.4f));
        }
        return car;
    }
}
