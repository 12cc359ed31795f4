using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketLaunch;

[Planet("200", GameBuild.Plain, typeof(GameManager_P200)), Planet("200", GameBuild.Adaptive, typeof(GameManager_P200_AL))]
sealed partial class LaunchScene : GameScene<LaunchGame>
{
    private const float SentenceY = 108, ControlsY = -66;
    private const int BothX = 230, BothWidth = 400, BothHeight = 190;
    private static readonly Vector2 TanksPlace = new(-215, 140), RocketPlace = new(290, 195), HeroFeet = new(390, -282);
    private static readonly Tint LeftTint = Tint.Pink, RightTint = Tint.Blue;

    protected override void Build(LaunchGame game)
    {
        game.gameTitle = LaunchGame.Title;
        game.backgroundMusicClip = Resources.Sound("music/space");
        Backdrop(Backdrops.Snow(3).With("launch camp", LaunchArt.Camp));
        Sprite("pad", LaunchArt.Pad, RocketPlace.X, RocketPlace.Y - 390);
        game.tanks = Tanks(TanksPlace.X, TanksPlace.Y).Faded(0);
        Board(game);
        using (Inside(Group("launch place", RocketPlace.X, RocketPlace.Y)))
            Rocket(game);
        game.hero = Hero(LaunchArt.Chief, HeroFeet.X, HeroFeet.Y, 380);
        game.task = Task(LaunchGame.MakeTen, 150);
        FuelDesk(game);
        AnswerDesk(game);
        game.idleHint = IdleHint(game.NextGesture);
        if (game is GameManager_P200_AL adaptive)
            Coaching(adaptive);
        else
            Tutorial(game);
    }

    private FuelTanks Tanks(float x, float y)
    {
        const float numbersY = 354;
        using var _ = Inside(Part<Widget>("tanks", x, y));
        var tanks = Here.Add<FuelTanks>();
        Sprite("stand", LaunchArt.Stand, 0, -330);
        (tanks.left, tanks.right) = (Tank("left", -LaunchArt.TankX, LeftTint), Tank("right", LaunchArt.TankX, RightTint));
        (tanks.plus, tanks.minus) = (Sign(Icon.Plus), Sign(Icon.Minus));
        using (Inside(Sprite("ten line", LaunchArt.TenLine)))
            Sum("ten", "10", 0, 2, Letters.Heading with { Size = 66 }, 96, 84);
        return tanks;

        SceneObject Sign(Icon icon) => Sprite($"{icon}", Look.Sign(icon, 92), 0, numbersY).Tinted(Tint.White.Ink).Object;

        FuelTank Tank(string name, float tankX, Tint tint)
        {
            var tank = Part<FuelTank>(name, tankX);
            using var _ = Inside(tank);
            tank.shine = Sprite("shine", Look.Rounded(248, 202, 72), 0, numbersY - 3).Tinted(Tint.Yellow.Lower).Hidden().Object;
            Sprite("glass", LaunchArt.Tank(tint));
            tank.fuel = Sprite("fuel", LaunchArt.Fuel(tint)).Filled(FillKind.Up);
            tank.number = Sum("number", "", 0, numbersY, Letters.Heading with { Size = 120 }, 170, 140);
            return tank;
        }
    }

    private void Board(LaunchGame game)
    {
        using var _ = Inside(game.board = Card("board", TanksPlace.X, 240, 560, 380).Hidden().Object);
        PopsIn(Here);
        game.boardAsked = Sum("asked", "", 0, 88, Letters.Heading with { Size = 100 }, 510, 140);
        game.boardMade = Sum("made", "", 0, -66, Letters.Heading with { Size = 100 }, 510, 140);
    }

    private void Rocket(LaunchGame game)
    {
        const float ignition = 0.9f, bang = 2, landing = 2.6f, hop = 130;
        using var _ = Inside(game.rocket = Group("rocket"));
        var dust = Part<ParticleSystem>("dust", 0, -360).Smoke().Scaled(2.5f).Hidden().Object;
        var confetti = Part<ParticleSystem>("confetti", 0, 100).Confetti().Hidden().Object;
        using var ship = Inside(Group("ship"));
        var noises = Here.Add(new RocketLaunch_AnimEvents { source = Sound("noises").Follows(AudioSettingType.SOUND_EFFECT) });
        var flame = Sprite("flame", Props.Flame(340), 0, -470).Hidden();
        var hull = Sprite("hull", LaunchArt.Rocket(Mood.Happy));
        var puff = Sprite("puff", Props.Explosion(300), -130, -370).Hidden();
        game.rocketAnimator = Here.Animated().State(LaunchGame.Resting)
            .State(LaunchGame.Succeeding, clip => clip
                .Offset((0, 0, 0), (ignition, 0, 0), (LaunchGame.SucceedTime, 0, 2200)).Eased(Ease.In)
                .At(0, noises.Audio_Charge).At(ignition, noises.Audio_Fly).At(ignition, () => dust.Replay())
                .At(ignition, () => game.hero.Answer(true)).At(bang, () => confetti.Replay())
                .On(hull).Pictures(1, LaunchArt.Rocket(Mood.Cheering)).ShakeNo(0, ignition, 8)
                .On(flame).Shown((0, false), (ignition, true)).PopIn(ignition))
            .State(LaunchGame.Failing, clip => clip
                .Offset((0, 0, 0), (ignition, 0, 0), (bang, 0, hop), (landing, 0, 0)).Eased(Ease.InOut).Wobble(bang, 1.6f, 8)
                .At(0, noises.Audio_Charge).At(ignition, noises.Audio_Fly).At(bang, noises.Audio_Explode)
                .At(bang, () => game.hero.Answer(false)).At(landing, () => dust.Replay())
                .On(hull).Pictures(1, LaunchArt.Rocket(Mood.Surprised)).ShakeNo(0, ignition, 8)
                .On(flame).Shown((0, false), (ignition, true), (bang, false)).PopIn(ignition)
                .On(puff).Shown((0, false), (bang, true)).PopIn(bang).FadeOut(landing, 0.5f));
    }

    private void FuelDesk(LaunchGame game)
    {
        using var _ = Inside(game.panel_Game = Desk("fuel desk", -LaunchGame.Aside));
        game.askedLabel = Sentence();
        game.slider = FuelSlider(ControlsY).Calls(game.Slider_Snap);
        game.slider.DragEnded.Add(game.Slider_LetGo);
        game.plusControls = game.slider.Object;
        using (Inside(game.minusControls = Group("both tanks", 0, ControlsY)))
        {
            game.bothDown = BothButton(-1).Calls(game.Tank2_NumberDecrease);
            game.bothUp = BothButton(1).Calls(game.Tank2_NumberIncrease);
        }
    }

    private void AnswerDesk(LaunchGame game)
    {
        using (Inside(game.questionBox = Desk("answer desk", LaunchGame.Aside)))
        {
            game.q_Label = Sentence();
            game.answer = Stepper("answer", 0, ControlsY, 0, FuelSum.Most).Calls(game.OnAnswerChanged);
        }
        OnlyWhileOpen(game, game.answer);
        if (game is GameManager_P200_AL)
            GreyGo();
        game.button_Submit = Go(game.Button_Submit, () => game.answer.Value > 0, isOpen: () => game.TakesAnswer);
    }

    private SceneObject Desk(string name, float x) => Card(name, x, LaunchGame.DeskY, 1000, 390, Tint.Cream).Object;

    private Label Sentence() => Sum("sentence", "", 0, SentenceY, Letters.Heading with { Size = 116 }, 680, 140);

    /// <summary>The thumb cuts the whole sum into the two tanks' colours.</summary>
    private Slider FuelSlider(float y)
    {
        const int reach = 190;
        var (track, filling) = Track(y);
        using var _ = Inside(track);
        Here.Add<BoxCollider>().Size = new(LaunchArt.TrackWidth + reach, reach);
        return Here.Add(new Slider { Filling = filling, Thumb = Sprite("thumb", LaunchArt.Thumb).Object });
    }

    private (Sprite Whole, Sprite Filling) Track(float y)
    {
        var whole = Sprite("slider", LaunchArt.Track(RightTint), 0, y);
        using var _ = Inside(whole);
        return (whole, Sprite("left part", LaunchArt.Track(LeftTint)).Filled(FillKind.Right));
    }

    private Button BothButton(int change) =>
        WithDiscs(Button(change > 0 ? "both up" : "both down", change * BothX, 0, Look.Tile(Tint.White), "", BothWidth, BothHeight), change);

    /// <summary>A key bears its change twice, on a disc in each tank's colour.</summary>
    private TKey WithDiscs<TKey>(TKey key, int change) where TKey : Component
    {
        using var _ = Inside(key);
        foreach (var (tint, discX) in new[] { (LeftTint, -86), (RightTint, 86) })
            using (Inside(Sprite($"{tint.Name} tank", Look.Round(tint).Up(150, 150), discX, 8)))
                Sum("change", $"{change:+0;-0}", 0, 8, Look.Tile(tint).Letters(76), 124, 104);
        return key;
    }
}
