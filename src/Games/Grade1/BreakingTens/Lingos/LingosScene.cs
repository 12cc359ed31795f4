using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BreakingTens;

[Planet("218", GameBuild.Adaptive, typeof(GameManager_P218_2))]
sealed class LingosScene : BreakingTensScene<GameManager_P218_2>
{
    private const float Flight = GameManager_P218_2.Flight;

    /// <summary>On the stage: what the lingos' places count from, and the monster's mouth.</summary>
    private static readonly Vector2 Origin = new(-62, -130), Mouth = new(0, -10);

    /// <summary>From <see cref="Origin"/>.</summary>
    private static readonly Vector2 PipeMouth = new(484, -199);
    private static readonly IReadOnlyList<Vector2> Places =
        [.. Enumerable.Range(0, BreakingTensRules.Pieces).Select(i => new Vector2(-370 + i % 5 * 152, -230 - i / 5 * 156))];

    protected override void BuildShow(GameManager_P218_2 game)
    {
        (game.eatsound, game.pipesound) = (Resources.Sound("bite"), Resources.Sound("throw"));
        Backdrop(Backdrops.Candy());
        game.task = Task("Feed the monster to take away", 150);
        Sprite("display", Look.Display(900, 190), 0, 490);
        using (Inside(Part<Widget>("equation", 0, 638).Scaled(1.8f)))
        {
            game.questionlabel = Label("first", "", 0, -80, Letters.Number with { Size = 82, Color = 0xFFE07A });
            game.questionlabel2 = Label("second", "", 0, -80, Letters.Number with { Size = 82 });
        }
        Monster(game);
        Lingos(game);
        Counter(game);
        Pipe(game);
        game.submitcollider = Button("submit", -128, -850, Look.Go, "GO!", 480, 160).Calls(game.HandIn).Object.Get<BoxCollider>();
        game.dragHint = IdleHint(Vector2.Zero, Mouth - Origin - Places[0]);
        Instruction("Make the number with +10. Drag tens to the monster to take them away.");
        using (AnswerPictures())
        using (Inside(Group("tray", 66, 290)))
        {
            Tray();
            game.showcorrectlingo = [.. Places.Select(place => Sweet("lingo", place.X, place.Y).Object)];
        }
        game.showcorrectquestion = game.panelAnswerDisplay!.corrAnsUi_qLabel().At(0, 210);
        (game.showcorrectquestion.FontSize, game.showcorrectquestion.Height) = (120, 160);
    }

    private void Tray()
    {
        Sprite("tray", Look.Tile(Tint.Purple).Up(810, 380), -66, -314);
        foreach (var place in Places)
            Sprite("dent", Look.Circle(126), place.X, place.Y).Tinted(0x404C2B82);
    }

    private void Monster(GameManager_P218_2 game)
    {
        game.outputlingocoll = Group("feeding place", 0, 90).Add(new BoxCollider { Size = new(640, 620) });
        var hearts = Part<ParticleSystem>("hearts", 0, 60).Hearts(760).Deep(-1).Hidden();
        var stars = Part<ParticleSystem>("stars", 0, 120).StarBurst().Deep(-1).Hidden();
        (stars.Burst, stars.Speed) = (30, (1000, 1500));
        var smoke = Part<ParticleSystem>("smoke", Mouth.X, Mouth.Y).Smoke().Deep(1).Hidden();
        Picture Face(Mood mood) => Cast.Monster(mood, 620);
        game.monsteranim = Sprite("monster", Face(Mood.Happy), 0, 70).Animated()
            .State("MonsterMuncherIdling", clip => clip.Breathe()).Loop()
            .State("MonsterMuncherGape", clip => clip.Pictures(1, Face(Mood.Cheering)).Breathe(0.5f)).Loop()
            .State("MonsterMuncherChew", clip => clip.Pictures(7, Face(Mood.Happy), Face(Mood.Surprised))
                .Squash((0, 1, 1), (0.12f, 1.1f, 0.9f), (0.28f, 0.97f, 1.04f), (0.44f, 1.07f, 0.93f), (0.7f, 1, 1))).Then("MonsterMuncherIdling")
            .State("MonsterMuncherWin", 3, clip => clip.Pictures(2.2f, Face(Mood.Happy), Face(Mood.Cheering)).Joy(0, 1.4f, 60).Wobble(1.5f, 1.4f)
                .On(hearts).Shown((0, true)).On(stars).Shown((0, true)))
            .State("MonsterMuncherLose", 3, clip => clip.Pictures(1, Face(Mood.Sad)).ShakeNo(0.2f, 0.9f).Droop(1.2f).On(smoke).Shown((0, true)));
    }

    private void Counter(GameManager_P218_2 game)
    {
        using (Inside(Sprite("counter", Look.Display(300, 150), -128, -672)))
        {
            game.countlabel = Text("number", "0", 0, 4, Letters.Number with { Size = 108 }, 240, 130);
            game.countlabel.Animated().State("Idle").State("Changed", clip => clip.Pulse(0, 0.3f, 1.3f));
        }
    }

    private void Lingos(GameManager_P218_2 game)
    {
        using (Inside(Group("lingos", Origin.X, Origin.Y)))
        {
            Tray();
            game.lingos = [.. Enumerable.Range(0, BreakingTensRules.Pieces).Select(i => Lingo(game, i))];
            game.lingoparentanim = Here.Animated().State("New State").State("SuckInLingo", GameManager_P218_2.Suction, clip =>
            {
                foreach (var (i, lingo) in game.lingos.Index())
                {
                    var (start, way) = (i * 0.04f, Mouth - Origin - lingo.place);
                    clip.On(lingo).Offset((start, 0, 0), (start + 0.5f, way.X, way.Y)).Eased(Ease.BackIn).Scale((start + 0.35f, 1), (start + 0.5f, 0));
                }
            });
        }
    }

    private Lingo Lingo(GameManager_P218_2 game, int index)
    {
        var (place, crumbs) = (Places[index], Part<ParticleSystem>("crumbs").StarBurst().Deep(3).Hidden());
        (crumbs.Size, crumbs.Speed) = ((26, 50), (300, 600));
        var frame = Part<Widget>($"lingo {index}", place.X, place.Y).Deep(2).Hidden();
        frame.Object.Add(new BoxCollider { Size = new(152, 156) });
        var lingo = frame.Object.Add(new Lingo { manager = game, place = place, lingoparticle = crumbs.Object });
        var drag = frame.Object.Add<DragPiece>();
        drag.Pressed.Add(lingo.OnPickedUp);
        drag.Released.Add(lingo.OnRelease);
        var from = PipeMouth - place;
        using (Inside(lingo))
        using (Inside(Group("flight")))
        {
            var sweet = Sweet("sweet", 0, 0);
            Here.Animated().State("LingoIn", GameManager_P218_2.Settling, clip => clip
                .Offset((0, from.X, from.Y), (0.08f, from.X, from.Y), (Flight, 0, 0)).Eased(Ease.Linear)
                .On(sweet).Jump(330, 0, Flight).Spin(0, Flight)
                .Squash((Flight, 1, 1), (0.7f, 1.2f, 0.75f), (0.9f, 0.92f, 1.1f), (1.1f, 1.05f, 0.95f), (1.3f, 1, 1)));
        }
        return lingo;
    }

    private Sprite Sweet(string name, float x, float y)
    {
        var sweet = Sprite(name, LingosArt.Lingo, x, y);
        using (Inside(sweet))
            Text("number", "10", 0, 4, Look.Tile(Tint.Pink).Letters(66), 110, 90);
        return sweet;
    }

    private void Pipe(GameManager_P218_2 game)
    {
        var mouth = Origin + PipeMouth;
        using (Inside(Panel("pipe", 3, mouth.X, mouth.Y)))
        {
            game.shootfoodanim = Sprite("pipe", Props.Pipe(200, 720, Tint.Teal), 0, -280).Animated().State("Idle")
                .State("shootfood", clip => clip.Squash((0, 1.1f, 0.94f), (0.1f, 0.92f, 1.05f), (0.35f, 1, 1)));
            game.pipecollider = Stepper("add", 10, 0, -180, 200, 200).Calls(game.addfood).Object.Get<BoxCollider>();
        }
    }
}
