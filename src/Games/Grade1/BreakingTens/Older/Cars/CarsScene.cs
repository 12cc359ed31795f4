using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using static Tolvik.Games.Grade1.BreakingTens.GameManager_P218;

namespace Tolvik.Games.Grade1.BreakingTens;

[Planet("218", GameBuild.Plain, typeof(GameManager_P218))]
sealed class CarsScene : BreakingTensScene<GameManager_P218>
{
    private const int CardsY = 652, FansY = 430, BarrierY = 350, FanSize = 128;
    private const int AnswerY = -590, ButtonsY = -795, ButtonsX = 385, TimerY = -918;
    private const int PerRow = 5, LanePitch = 208, NearLaneY = -610, FarLaneY = -810, OffStage = 1150;

    private static readonly Color Broken = 0xB8B6CC;
    private static readonly string[] Fans = ["panda", "fox", "frog", "lion", "rabbit-face", "bear", "pig-face", "koala"];

    private static IEnumerable<int> Cars => Enumerable.Range(0, BreakingTensRules.Pieces);

    protected override void BuildShow(GameManager_P218 game)
    {
        game.backgroundMusicClip = Resources.Sound("music/quick");
        (game.redcar, game.bluecar) = (CarsArt.Car(Tint.Red), CarsArt.Car(Tint.Blue));
        Backdrop(CarsArt.Track);
        game.task = Task("Park cars to make the number", height: 150);
        Crowd(game);
        var spareBay = Bay(BreakingTensRules.Pieces);
        Hero(Animals.Dog.Wearing(Hat.Straw), spareBay.X, spareBay.Y - 100, height: 270);
        Teams(game);
        Input(game);
        CarPark(game);
        game.tutorialSteps = TutorialSteps(
            TutorialStep("Each car is 10. Park cars to make the red number."),
            TutorialStep("Set the shining number with +10 and -10. Then tap GO!"));
        TutorialEndings(CardsY, game.tutorialSteps);
        game.tutorialSteps.retryEndsWithTouch = true;
    }

    /// <summary>Where a car stands. It is low in its bay, to leave room for one on top.</summary>
    private static Vector2 Bay(int index) =>
        new((index % PerRow - 2) * CarsArt.BayWidth, CarsArt.UpperBays - 34 - index / PerRow * CarsArt.BayHeight);

    private static Vector2 WaitingPlace(int index) =>
        index < PerRow ? new((index - 2) * LanePitch, NearLaneY) : new((index - PerRow - 1.5f) * LanePitch, FarLaneY);

    private void Crowd(GameManager_P218 game)
    {
        using var _ = Inside(Group("crowd"));
        var fans = Fans.Select((face, i) => Image(face, face, (i - 3.5f) * (FanSize + 4), FansY, FanSize)).ToList();
        Sprite("barrier", CarsArt.Barrier, 0, BarrierY);
        game.crowd = Here.Animated()
            .State("Watch", 4, Each((clip, i) => clip.Jump(height: 14, at: i * 0.15f))).Loop()
            .State("Cheer", Each((clip, i) => clip.Joy(at: i % 3 * 0.1f, height: 60))).Loop()
            .State("Groan", Each((clip, _) => clip.Droop()));

        Action<AnimationClip> Each(Action<AnimationClip, int> moves) => clip =>
        {
            foreach (var (i, fan) in fans.Index())
                moves(clip.On(fan), i);
        };
    }

    private void Teams(GameManager_P218 game)
    {
        (game.teamlogoA, game.TeamAlabel) = Plate("teamlogoA", Tint.Red, -AwayX, LogoY);
        (game.teamlogoB, game.TeamBlabel) = Plate("teamlogoB", Tint.Blue, AwayX, LogoY);
        game.subtract = Sign("subtract", "−", AwayX, SignY);
        using (Inside(game.teamlogoA))
            game.spotlight = Sprite("spotlight", Look.Rounded(336, 216, 66)).Tinted(0xFFE23F).Deep(1).Object;
        game.spotlight.Animated().State("Shine", clip => clip.Pulse(seconds: 1, scale: 1.07f)).Loop();
    }

    private void Input(GameManager_P218 game)
    {
        const int barWidth = 904, barLeft = -412;
        using var _ = Inside(game.inputgroup = Group("inputgroup", 0, InputAwayY));
        game.equals = Sign("equals", "=", x: -250, AnswerY).FindInChildren<Label>()!;
        game.answerlabel = Plate("answer", Tint.Teal, 0, AnswerY).Number;
        game.decreasecollider = Key("decrease", -10, -ButtonsX, game.decrease);
        game.increasecollider = Key("increase", +10, ButtonsX, game.increase);
        game.finishcollider = Go(game.earlyfinish, () => game.HasAnswer, 0, ButtonsY, width: 400).Object.Get<BoxCollider>();

        Sprite("timer", Look.Bar(barWidth + 16, height: 48), barLeft + barWidth / 2, TimerY);
        Image("stopwatch", "stopwatch", barLeft - 58, TimerY, 72);
        var bar = Sprite("time left", Look.BarFill(barWidth, height: 34, Tint.Yellow), barLeft, TimerY);
        bar.Pivot = new(0, 0.5f);
        game.timertweenscale = bar.Object.Add(new ScaleTween { From = Vector3.One, To = new(0, 1, 1) });
        game.timertweenscale.Finished.Add(game.TrySubmit);

        Collider Key(string name, int change, float x, Action act) =>
            TensButton(name, change, x, ButtonsY, width: 240, height: 170).Calls(act).Object.Get<BoxCollider>();
    }

    private (SceneObject Plate, Label Number) Plate(string name, Tint tint, float x, float y)
    {
        using var _ = Inside(Sprite(name, Look.Tile(tint).Up(width: 300, height: 180), x, y).Deep(2));
        return (Here, Text("number", "", 0, 10, Look.Tile(tint).Letters(136), width: 260, height: 160).Deep(3));
    }

    private void CarPark(GameManager_P218 game)
    {
        using var _ = Inside(Panel("cars", depth: 5));
        game.fixedcarpos = [.. Cars.Select(Bay)];
        game.TeamACars = [.. Cars.Select(i => Car(game, i, isTeamA: true))];
        game.TeamBCars = [.. Cars.Select(i => Car(game, i, isTeamA: false))];
        var dust = Part<ParticleSystem>("transition", 0, 20).Smoke().Deep(9).Hidden();
        (dust.Area, dust.Burst) = (new(PerRow * CarsArt.BayWidth, 2 * CarsArt.BayHeight), 50);
        game.transition = dust.Object;
        game.confetti = Part<ParticleSystem>("confetti", 0, BarrierY).Confetti().Deep(9).Hidden().Object;
    }

    private CrashTenDrag Car(GameManager_P218 game, int index, bool isTeamA)
    {
        var place = WaitingPlace(index);
        using var _ = Inside(Part<Widget>($"car {(isTeamA ? 'A' : 'B')}{index}", place.X, place.Y).Deep(isTeamA ? 1 : 2).Hidden());
        Here.Add(new BoxCollider { Size = new(CarsArt.BayWidth, 190) });
        var car = Here.Add(new CrashTenDrag { manager = game, TeamA = isTeamA, defaultpos = place });
        (car.minx, car.maxx, car.miny, car.maxy) = (-560, 560, -260, 380);
        var drag = Here.Add<DragPiece>();
        drag.Pressed.Add(car.OnPickedUp);
        drag.Released.Add(car.OnRelease);
        using (Inside(car.body = Sprite("body", game.redcar)))
        {
            car.number = Text("number", "10", 0, -9, Letters.Heading with { Size = 50 }, width: 70, height: 60);
            Poses(Here.Animated());
        }
        return car;
    }

    private static void Poses(Animator car)
    {
        const float leap = 170, overRoof = 130, onRoof = 52, flat = 0.48f, crash = 0.2f;
        car.State("Stand", clip => clip.Pulse(seconds: 0.3f))
            .State("Arrive", clip => clip.Offset((0, -OffStage, 0), (Slide, 0, 0)).Eased(Ease.OutQuart).Wobble(at: 0.25f, angle: 5))
            .State("Leave", clip => clip.Offset((0, 0, 0), (Slide, OffStage, 0)).Eased(Ease.In).Turn((0, 0), (0.15f, 9)))
            .State("Charge", clip => clip.Offset((0, 0, onRoof), (0.3f, 0, leap), (Slide, 0, overRoof)).Turn((0, 18), (Slide, 0)))
            .State("OnTop", clip => Pales(clip).Offset((0, 0, overRoof), (0.35f, 0, onRoof)).Eased(Ease.BounceIn).Turn((0, 0), (0.3f, 9)))
            .State("Crushed", clip => Pales(clip).Squash((0.08f, 1, 1), (crash, 1, flat)))
            .State("Win", clip => clip.Joy(height: 60)).Loop()
            .State("Lose", clip => clip.ShakeNo(width: 14).Droop(at: 0.4f));

        static AnimationClip Pales(AnimationClip clip) => clip.Color((crash, Color.White), (0.6f, Broken));
    }
}
