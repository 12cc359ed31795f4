using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BreakingTens;

/// <summary>A biscuit stall at the fair. The pig bakes, the pipe serves, and the monster is the customer.</summary>
[Planet("218", GameBuild.Adaptive, typeof(GameManager_P218_2))]
sealed partial class LingosScene : BreakingTensScene<GameManager_P218_2>
{
    private const int DisplayY = 490, Ground = -240;
    private const int BakerX = -352, BakerHeight = 390;
    private const int MonsterX = 30, MonsterHeight = 570, MonsterY = Ground + MonsterHeight / 2 - 16;
    private const int PipeWidth = 230, PipeHeight = 320, PipeButton = 180;

    private static readonly Vector2 MonsterMouth = new(MonsterX, MonsterY - 75), PipeMouth = new(385, 30), Wish = new(340, 280);

    protected override void BuildShow(GameManager_P218_2 game)
    {
        (game.eatsound, game.pipesound) = (Resources.Sound("bite"), Resources.Sound("throw"));
        Backdrop(Backdrops.Fair());
        game.task = Task("Feed the monster to take away", height: 150);
        Equation(game);
        game.baker = Hero(Animals.Pig.Wearing(Hat.Chef), BakerX, Ground, BakerHeight);
        Monster(game);
        WishBubble(game);
        Pipe(game);
        TrayOfLingos(game);
        game.submitcollider = Go(() => game.StartRoutine(game.HandIn()), () => game.HasAnswer).Object.Get<BoxCollider>();
        Explanations();
        RightAnswer(game);
    }

    private void Equation(GameManager_P218_2 game)
    {
        const float line = GameManager_P218_2.Line, scale = 1.8f;
        var letters = Letters.Number with { Size = 82 };
        var display = Sprite("display", Look.Display(width: 940, height: 190), 0, DisplayY);
        using (Inside(Part<Widget>("equation", 0, DisplayY + 4 - line * scale).Scaled(scale)))
        {
            game.questionlabel = Label("first", "", 0, line, letters);
            game.questionlabel2 = Label("second", "", 0, line, letters);
            game.solvedlabel = Label("solved", "", 0, line, letters).Hidden();
        }
        ShownWithText(display, game.questionlabel);
    }

    private void Monster(GameManager_P218_2 game)
    {
        game.outputlingocoll = Group("feeding place", MonsterX, MonsterY + 30).Add(new BoxCollider { Size = new(560, MonsterHeight) });
        var hearts = Part<ParticleSystem>("hearts", MonsterX, MonsterY).Hearts(760).Deep(-1).Hidden();
        var stars = Part<ParticleSystem>("stars", MonsterX, MonsterY).StarBurst().Deep(-1).Hidden();
        (stars.Burst, stars.Speed) = (30, (1000, 1500));
        var smoke = Part<ParticleSystem>("smoke", MonsterMouth.X, MonsterMouth.Y).Smoke().Deep(1).Hidden();
        game.monsteranim = Sprite("monster", Face(Mood.Happy), MonsterX, MonsterY).Animated()
            .State("MonsterMuncherIdling", clip => clip.Breathe()).Loop()
            .State("MonsterMuncherGape", clip => clip.Pictures(1, Face(Mood.Cheering)).Breathe(seconds: 0.5f)).Loop()
            .State("MonsterMuncherChew", Chew).Then("MonsterMuncherIdling")
            .State("MonsterMuncherWin", GameManager_P218_2.Verdict, Dance)
            .State("MonsterMuncherLose", GameManager_P218_2.Verdict, Sigh);

        static Picture Face(Mood mood) => Cast.Monster(mood, MonsterHeight);

        static void Chew(AnimationClip clip) => clip
            .Pictures(perSecond: 7, Face(Mood.Happy), Face(Mood.Surprised))
            .Pulse(at: 0, seconds: 0.35f, scale: 1.07f).Wobble(angle: 3);

        void Dance(AnimationClip clip) => clip
            .Pictures(perSecond: 2.2f, Face(Mood.Happy), Face(Mood.Cheering))
            .Joy(seconds: 1.4f, height: 60).Wobble(at: 1.5f, seconds: 1.4f)
            .On(hearts).Shown((0, true)).On(stars).Shown((0, true));

        void Sigh(AnimationClip clip) => clip
            .Pictures(1, Face(Mood.Sad)).ShakeNo(at: 0.2f, seconds: 0.9f).Droop(at: 1.2f)
            .On(smoke).Shown((0, true));
    }

    private void WishBubble(GameManager_P218_2 game)
    {
        using (Inside(game.wish = Sprite("wish", Look.Bubble(width: 250, height: 200), Wish.X, Wish.Y).Hidden().Object))
        {
            Here.Animated().State("Come", clip => clip.PopIn());
            game.wishlabel = Text("number", "", 0, 24, Letters.Heading with { Size = 110, Color = Tint.Pink.Lower }, width: 200, height: 130);
        }
    }

    /// <summary>It rises from behind the tray.</summary>
    private void Pipe(GameManager_P218_2 game)
    {
        using (Inside(Group("pipe", PipeMouth.X, PipeMouth.Y)))
        {
            game.shootfoodanim = Sprite("pipe", Props.Pipe(PipeWidth, PipeHeight, Tint.Teal), 0, -PipeHeight / 2).Animated()
                .State("Idle")
                .State("shootfood", clip => clip.Pulse(seconds: 0.3f, scale: 1.08f));
            var add = TensButton("add", +10, 0, -PipeHeight / 2 - 14, PipeButton, PipeButton).Calls(game.addfood);
            game.pipecollider = add.Object.Get<BoxCollider>();
            OnlyWhileOpen(game, add);
        }
    }
}
