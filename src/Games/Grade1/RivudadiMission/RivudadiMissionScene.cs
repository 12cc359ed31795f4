using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Art = Tolvik.Games.Grade1.RivudadiMission.RivudadiMissionArt;

namespace Tolvik.Games.Grade1.RivudadiMission;

[Planet("215", GameBuild.Plain, typeof(GameManager_RivudadiMissionV2))]
[Planet("215", GameBuild.Adaptive, typeof(GameManager_RivudadiMissionV3))]
[Planet("215", GameBuild.First, typeof(GameManager_RivudadiMission))]
sealed partial class RivudadiMissionScene : MiniGameScene<RivudadiMissionGame>
{
    /// <summary>The room is enlarged until ten case lengths fill the height between bar and console.</summary>
    private const float RoomY = -20, RoomScale = 1.2f;

    /// <summary>In the room's units. The line runs from the agent's soles to the upper edge of the plans.</summary>
    private const float LineTop = 440, Floor = -572, CaseX = -272, CaseY = 250;
    private const int PlansHeight = 96, AgentHeight = 200;

    protected override void Build(RivudadiMissionGame game)
    {
        game.gameTitle = "Zoriroze Vidiraz";
        Sounds(game);
        Backdrop(Art.Hall);
        // Between two questions the lights go out in the empty hall.
        game.spriteScreenCover = Cover();
        game.spriteScreenCover.cover.Tinted(0x9088B8).Picture = Art.Hall;
        game.spriteScreenCover.cover.UseNaturalSize();
        List<SceneObject>[] paintings;
        using (Inside(Group("room", 0, RoomY)))
        {
            Here.LocalScale = new(RoomScale);
            paintings = [Frame(280, 250, "crown", "gem", "trophy"), Frame(280, -60, "earth", "planet", "volcano"), Frame(-280, -60, "t-rex", "ghost", "robot")];
            Guards(game);
            Objective(game);
            Line(game);
            Agent(game);
            Case(game);
        }
        Alarm(game);
        Question(game);
        Console(game);
        if (game is GameManager_RivudadiMissionV3 adaptive)
            BuildAdaptive(adaptive, paintings);
        else
            Tutorial(game);
        if (game is GameManager_RivudadiMission first)
            Story(first);
    }

    private static void Sounds(RivudadiMissionGame game)
    {
        game.backgroundMusicClip = Resources.Sound("music/sneaking");
        (game.clipCaseUp, game.clipCaseSnap, game.clipCaseDown) = (Resources.Sound("pick-up"), Resources.Sound("count"), Resources.Sound("drop"));
        (game.clipButtonPress, game.clipSubmit, game.clipGrab) = (Resources.Sound("tick"), Resources.Sound("submit"), Resources.Sound("magic"));
        (game.clipArrival, game.clipRopeLoop, game.clipRopeShake) = (Resources.Sound("slide"), Resources.Sound("winch"), Resources.Sound("creak"));
        (game.clipKnockIntoObjective, game.clipObjectiveDrop) = (Resources.Sound("hit"), Resources.Sound("land"));
        (game.clipGuardTurn, game.clipGuardLaugh, game.clipAlarm) = (Resources.Sound("question"), Resources.Sound("laugh"), Resources.Sound("alarm"));
    }

    /// <summary>One of the bad guys' paintings. The first motif is shown.</summary>
    private List<SceneObject> Frame(float x, float y, params string[] motifs)
    {
        using (Inside(Sprite("frame", Art.Frame, x, y)))
            return [.. motifs.Select((motif, i) =>
            {
                var picture = Image(motif, motif, 0, 0, 100).Tinted(0xB4ACE6).Object;
                picture.Add(new AlphaTween { To = 1, Duration = 1.2f });
                picture.Active = i == 0;
                return picture;
            })];
    }

    private void Guards(RivudadiMissionGame game)
    {
        game.objectGuardSprite = [Art.Guard(Mood.Happy), Art.Guard(Mood.Surprised)];
        foreach (var x in (float[])[-236, 236])
        {
            using (Inside(Group("guard", x, Floor)))
            {
                var guard = Sprite("figure", game.objectGuardSprite[0]).Deep(2);
                guard.Pivot = new(0.5f, 0);
                game.objectGuard.Add(guard);
                Sprite light;
                using (Inside(guard))
                    light = Sprite("torchlight", Art.Torchlight, -80, 42).Deep(1);
                light.Pivot = new(1, 0.5f);
                game.animatorGuard.Add(Here.Animated()
                    .State("Watch", clip => clip.Breathe(3).On(light).Turn((0, 4), (1.5f, -16), (3, 4))).Loop().When("alerted", "Alerted")
                    .State("Alerted", clip => clip.Jump(30, 0, 0.4f).On(light).Turn((0, -34), (0.2f, -40), (0.4f, -34))).Loop().When(guards => !guards.IsSet("alerted"), "Watch"));
            }
            var mark = Sprite("mark", Art.ExclamationMark, x, RivudadiMissionGame.MarkHeight).Deep(12).Hidden();
            mark.Pivot = new(0.5f, 0);
            game.objectGuardExclamationMark.Add(mark);
        }
    }

    private void Objective(RivudadiMissionGame game)
    {
        game.spriteObjectiveBeam = Sprite("beam", Art.Beam, 0, Floor + 26).Deep(1);
        game.spriteObjectiveBeam.Pivot = new(0.5f, 0);
        game.spriteObjectiveBeam.Animated().State("Shimmer", clip => clip.Stretch((0, 1, 1), (0.9f, 0.88f, 1), (1.8f, 1, 1))).Loop();
        Sprite("projector", Art.Projector, 0, Floor + 16).Deep(2);
        using (Inside(game.spriteObjective = Sprite("plans", Art.Plans(PlansHeight)).Deep(7)))
        {
            Sprite("glow", Look.Glow(330)).Tinted(0xC0FFE9A8).Deep(1);
            Part<ParticleSystem>("sparkle", 0, -10).Sparkle(420, 220).Scaled(0.5f).Deep(6);
        }
    }

    private void Line(RivudadiMissionGame game)
    {
        // Lengths are reckoned to the middle of the plans, and drawn to their upper edge.
        const float lift = PlansHeight / 2f;
        (game.objectCaseSnapInitial, game.objectCaseSnapPerOther) = (new(0, LineTop - lift, 0), new(0, -Art.CaseLength, 0));
        (game.objectCaseSlotHighlightOffsetPositionY, game.spriteMeasuringLineEndOffsetY, game.spriteMeasuringLineOffsetY) = (lift, lift, -lift);
        game.objectCaseSnapThresholdPositionX = 80;
        using (Inside(game.spriteMeasuringLine = Sprite("line", Art.Lane, 0, LineTop).Deep(3).Hidden()))
            Sprite("top", Art.LineEnd).Deep(4);
        game.spriteMeasuringLine.Pivot = new(0.5f, 1);
        game.spriteMeasuringLineEnd = Sprite("end", Art.LineEnd).Deep(4).Hidden();

        using (Inside(game.objectCaseSlotHighlight = Group("next slot").Hidden()))
            Sprite("outline", Art.CaseOutline, 0, -Art.CaseLength / 2f).Deep(4).Animated().State("Call", clip => clip.Alpha((0, 1), (0.5f, 0.5f), (1, 1))).Loop();
        using (Inside(game.objectCaseSlot = Group("slot").Hidden()))
        {
            // The ticks reach out from under the finger that hides the case.
            var ticks = Sprite("ticks", Art.Ticks, 0, -Art.CaseLength / 2f).Deep(4);
            var snapped = Sprite("snapped case", Art.Case, 0, -Art.CaseLength / 2f).Deep(8);
            Here.Animated().State("Snap", clip => clip.On(snapped).Stretch((0, 1.25f, 1), (0.18f, 1, 1)).On(ticks).Stretch((0, 0.6f, 1), (0.18f, 1, 1)));
        }
    }

    private void Agent(RivudadiMissionGame game)
    {
        const float home = LineTop - 0.3f * PlansHeight, hat = LineTop - home + AgentHeight * 0.94f;
        using (Inside(game.objectCharacter = Group("agent", 0, home)))
        {
            Sprite("rope", Art.Rope, 0, hat - 20).Deep(5).Pivot = new(0.5f, 0);
            var figure = Sprite("figure", Art.Agent(Mood.Happy, AgentHeight), 0, hat).Deep(6);
            figure.Pivot = new(0.5f, 0.97f);
            Sprite loot;
            using (Inside(figure))
                loot = Sprite("loot", Art.Plans(64), 84, -70).Turned(-16).Deep(7).Hidden();
            var stars = Part<ParticleSystem>("stars", 0, 70).StarBurst().Deep(5).Hidden();
            AnimationClip Feeling(AnimationClip clip, Mood mood) => clip.On(figure).Pictures(1, Art.Agent(mood, AgentHeight));
            Here.Animated()
                .State("Hang", clip => Feeling(clip, Mood.Happy).Turn((0, -3), (1.5f, 3), (3, -3))).Loop()
                .State("Drop", clip => Feeling(clip, Mood.Happy).Turn((0, 0), (0.2f, 3), (0.6f, -3), (0.8f, 0))).Loop()
                .State("Dangle", clip => Feeling(clip, Mood.Thinking).Stretch((0, 1, 1), (0.15f, 0.94f, 1.1f), (0.4f, 1, 1)).Wobble(0.5f, 1, 14))
                .State("Bump", clip => Feeling(clip, Mood.Surprised).Stretch((0, 1, 1), (0.1f, 1.12f, 0.86f), (0.3f, 1, 1)).Wobble(0.1f, 1.2f, 20))
                .State("Caught", clip => Feeling(clip, Mood.Sad).Wobble(0, 1.2f, 7))
                .State("Grab", clip => Feeling(clip, Mood.Cheering).Pulse(0, 0.6f, 1.15f).On(stars).Shown((0, true), (0.6f, true)))
                .State("Climb", clip => Feeling(clip, Mood.Cheering).Turn((0, -8), (0.3f, 8), (0.6f, -8)).On(loot).Shown((0, true)).On(stars).Shown((0, true))).Loop();
        }
    }

    private void Case(RivudadiMissionGame game)
    {
        Sprite("case's place", Art.Niche, CaseX, CaseY);
        var glow = Sprite("case highlight", Art.Halo, CaseX, CaseY).Deep(1).Hidden();
        glow.Animated().State("Call", clip => clip.Pulse(0, 1.2f, 1.18f)).Loop();
        game.objectCaseHighlight = glow.Object;
        using (Inside(Group("case", CaseX, CaseY).Hidden()))
        {
            game.objectCase = Here.Add<CaseObject_RivudadiMission>();
            game.objectCase.spriteRenderer = Sprite("picture", Art.Case).Deep(10);
            // Large enough to be met through its snapped picture, wherever in the slot it was let go.
            game.objectCase.collision = Here.Add(new BoxCollider { Size = new(260, 200) });
            var drag = Here.Add<DragPiece>();
            drag.Pressed.Add(game.DragCaseOn);
            drag.Released.Add(game.DragCaseOff);
            Here.Add<Widget>().Depth = 10;
        }
    }

    private void Alarm(RivudadiMissionGame game)
    {
        float[] lamps = [-490, 490];
        foreach (var x in lamps)
            Sprite("lamp", Art.AlarmLamp(lit: false), x, -300);
        using (Inside(game.spriteScreenFlash = Sprite("flash", Art.RedLight).Deep(11).Hidden()))
        {
            Here.Add(new AlphaTween { From = 0.15f, To = 1, Duration = 0.45f, Style = TweenStyle.PingPong, Method = Ease.InOut, FollowsGameTime = true });
            foreach (var x in lamps)
                Sprite("lit lamp", Art.AlarmLamp(lit: true), x, -300).Deep(11);
        }
    }

    private void Question(RivudadiMissionGame game)
    {
        using (Inside(game.objectCurrentQuestionWindow = Sprite("question", Art.Speech, 300, 640).Deep(5).Hidden().Object))
        {
            Here.Animated().State("Ask", clip => clip.PopIn(0.5f));
            game.labelCurrentQuestion = Text("text", "", 20, 6, Letters.Heading with { Size = 54 }, 340, 170).Deep(5);
        }
    }

    private void Console(RivudadiMissionGame game)
    {
        using (Inside(Panel("console", 10, 0, -838)))
        {
            Sprite("desk", Look.Board(1050, 220));
            IconButton("shorter", -415, 6, Icon.Back, 150, Tint.Blue).Calls(game.TapOnLeft);
            using (Inside(Sprite("display", Look.Display(290, 160), -182, 6)))
            {
                game.labelCurrentLength = Text("length", "0", -62, 4, Letters.Number, 140, 150);
                Sprite("unit", Art.Case, 66, 4);
            }
            IconButton("longer", 51, 6, Icon.Next, 150, Tint.Blue).Calls(game.TapOnRight);
            Sprite("socket", Look.Slot(330, 150), 322, 6);
            game.objectAnswerSubmitButton = PopsIn(Button("submit", 322, 6, Look.Go, "GO!", 340, 160).Calls(game.TapButtonSubmit).Hidden()).Object;
        }
    }
}
