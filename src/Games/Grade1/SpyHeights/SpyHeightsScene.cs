using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Games.Grade1.SpyHeights.SpyHeightsGame;
using Art = Tolvik.Games.Grade1.SpyHeights.SpyHeightsArt;

namespace Tolvik.Games.Grade1.SpyHeights;

[Planet("213", GameBuild.Plain, typeof(GameManager_RivudadiSpyV2))]
[Planet("213", GameBuild.Adaptive, typeof(GameManager_RivudadiSpyV3))]
[Planet("213", GameBuild.First, typeof(GameManager_RivudadiSpy))]
sealed partial class SpyHeightsScene : MiniGameScene<SpyHeightsGame>
{
    /// <summary>The run starts two strides left of the middle, and ends as far to the right.</summary>
    private const float Mark = 2 * Stride, Roof = Ground + 4 * Stride, WaitingX = -Mark, HouseX = Mark + 25;

    private const float MarkerY = 145, WishY = 368, GuardFeet = -160;

    /// <summary>From the back to the front.</summary>
    private static class Depth
    {
        public const int Thing = 1, Symbol = 2, Spy = 3, Guard = 4, Marks = 5;
    }

    protected override void Build(SpyHeightsGame game)
    {
        game.gameTitle = "Rivudadi Spy";
        Sounds(game);
        Interlude(game, Backdrop(Art.Square));
        game.routes = [Route(Direction.Ascend), Route(Direction.Descend)];
        using (Inside(game.plans = Group("plans")))
            Image("scroll", "scroll", HouseX - Mark, 104, 116).Animated().State("Float", clip => clip.Hover()).Loop();
        Row(game);
        Slots(game);
        Spy(game);
        game.objectLabelCurrentQuestion = [Wish(game, Direction.Ascend), Wish(game, Direction.Descend)];
        game.labelCurrentQuestion = Task("", height: 150);
        var go = Go(game.TapButtonSubmit, () => game.HasSwapped);
        game.objectSubmitButton = go.Hidden().Object;
        game.idleHint = IdleHint(() => game.NextGesture(go));
        if (game is GameManager_RivudadiSpyV3 adaptive)
            BuildAdaptive(adaptive);
        else
            Tutorial(game);
        if (game is GameManager_RivudadiSpy first)
            BuildFirst(first);
    }

    private static void Sounds(SpyHeightsGame game)
    {
        game.backgroundMusicClip = Resources.Sound("music/sneaking");
        (game.clipChoiceRight, game.clipGuardGrunt) = (Resources.Sound("star"), Resources.Sound("swap"));
        (game.clipCharacterJump, game.clipCharacterLand) = (Resources.Sound("jump"), Resources.Sound("land"));
        (game.clipCharacterHitObject, game.clipCharacterFall) = (Resources.Sound("bounce"), Resources.Sound("whoosh-back"));
        game.clipGuardLaugh = Resources.Sound("laugh");
    }

    /// <summary>The cover between two questions: the spy with the plans on top of the stair, or alone on the square.</summary>
    private void Interlude(SpyHeightsGame game, Sprite square)
    {
        game.spriteScreenCover = Cover();
        var cover = game.spriteScreenCover.cover.Tinted(Color.White);
        (cover.Picture, cover.Width, cover.Height) = (square.Picture, square.Width, square.Height);
        using var _ = Inside(cover);
        game.solvedStair = [.. Things(Ground).Select(static step => step.Hidden())];
        game.spyWithoutPlans = Holds("magnifier", Mood.Happy, clip => clip.Breathe());
        game.spyWithPlans = Holds("scroll", Mood.Cheering, clip => clip.Joy(0, 1.1f, 50)).Hidden();

        SceneObject Holds(string thing, Mood mood, Action<AnimationClip> move)
        {
            var spy = Sprite($"spy with {thing}", Art.Spy(mood), 0, Ground).Deep(Depth.Spy);
            spy.Pivot = new(0.5f, Cast.Soles);
            spy.Animated().State("Wait", move).Loop();
            using (Inside(spy))
                Image(thing, thing, x: 170, y: mood == Mood.Cheering ? 250 : 150, 170).Deep(Depth.Guard);
            return spy.Object;
        }
    }

    /// <summary>Up to a room on the roof, or down from the roof to one on the ground.</summary>
    private SceneObject Route(Direction direction)
    {
        var ascends = direction == Direction.Ascend;
        using var _ = Inside(Group($"{direction} route").Hidden());
        Sprite("house", Art.House, ascends ? HouseX : -HouseX, Ground).Pivot = new(0.5f, 0);
        Sprite("room", Art.Room, HouseX, ascends ? Roof : Ground).Pivot = new(0.5f, 0);
        return Here;
    }

    private void Row(SpyHeightsGame game)
    {
        (game.objectHeightsFirstPosition, game.objectHeightsOtherPositionOffset) = (new(-Stride, Ground, 0), new(Stride, 0, 0));
        using (Inside(game.sightLines = Group("sight lines", 0, Ground).Hidden()))
            SightLines(0x5A62B0);
        game.listObjectHeightsSpriteGuard = [Art.Guard(Mood.Happy), Art.Guard(Mood.Cheering)];
        for (var height = 0; height < SpyHeightsRules.Slots; height++)
        {
            var thing = Thing(height, (height - 1) * Stride, Ground);
            using (Inside(thing))
                thing.spriteGuard = Sprite("guard", game.listObjectHeightsSpriteGuard[0], 0, GuardFeet).Deep(Depth.Guard);
            thing.spriteGuard.Pivot = new(0.5f, Cast.Soles);
            thing.spriteGuard.Animated().State("Watch", clip => clip.Breathe()).Loop();
            game.listObjectHeights.Add(thing);
        }
    }

    private void SightLines(Color color)
    {
        for (var height = 0; height < SpyHeightsRules.Slots; height++)
            Sprite("sight line", Art.SightLine(color), 0, Art.HeightOf(height));
    }

    /// <summary>One of each height, to be dressed and placed like the row.</summary>
    private List<ObjectHeight_RivudadiSpy> Things(float y) =>
        [.. Enumerable.Range(0, SpyHeightsRules.Slots).Select(height => Thing(height, 0, y))];

    private ObjectHeight_RivudadiSpy Thing(int height, float x, float y)
    {
        const int margin = 12, symbolSize = 108;
        var (thing, high) = (Part<ObjectHeight_RivudadiSpy>($"object {height}", x, y), Art.HeightOf(height));
        thing.objectHeight = height;
        using var _ = Inside(thing);
        var ring = Look.Rounded(Art.ThingWidth + 2 * margin, high + 2 * margin, 26);
        thing.ring = Sprite("ring", ring, 0, high / 2).Tinted(Tint.Orange.Lower).Hidden().Object;
        thing.spriteRenderer = Sprite("picture", Art.Thing(0, height)).Deep(Depth.Thing);
        thing.spriteRenderer.Pivot = new(0.5f, 0);
        thing.spriteRenderer.Animated().State("Stand").State("Wobble", clip => clip.ShakeNo()).Then("Stand");
        using (Inside(thing.spriteRenderer))
            thing.spriteSymbol = Image("symbol", Art.Symbols[0], 0, high / 2, symbolSize).Deep(Depth.Symbol);
        thing.tick = Tick(0, high - 10, 96).Hidden().Object;
        return thing;
    }

    /// <summary>A slot takes taps over its whole height, so the shortest thing is as easy to hit as the tallest.</summary>
    private void Slots(SpyHeightsGame game)
    {
        const float top = MarkerY + 60, bottom = Ground + GuardFeet, marksY = -320;
        foreach (var (slot, tap) in ((Action[])[game.TapOnHeight1, game.TapOnHeight2, game.TapOnHeight3]).Index())
        {
            var x = (slot - 1) * Stride;
            var lane = Blocker($"slot {slot + 1}", Stride, top - bottom).At(x, (top + bottom) / 2).Object;
            var button = lane.Add<Button>();
            button.Calls(() =>
            {
                if (game.Awaited == Move.Order && game.lanes.FindIndex(to => to == Pointer.DrawnOnto(button)?.Object) is >= 0 and var other)
                    game.DragOnto(slot, other);
                else
                    tap();
            }).Object.Add<ChosenByDrag>();
            game.lanes.Add(lane);
            using (Inside(Group("markers", x, MarkerY)))
            {
                Here.Animated().State("Bob", clip => clip.Hover()).Loop();
                game.listObjectHeightsHighlightSelect.Add(Sprite("pick", Art.Pointer(Tint.Orange)).Faded(0));
                game.listObjectHeightsHighlightSelectable.Add(Sprite("choose", Art.Pointer(Tint.Blue)).Faded(0));
                game.listObjectHeightsHighlightSelected.Add(Sprite("swap", Art.SwapSign).Faded(0));
            }
            using (Inside(Group("start of the guard", x, marksY)))
                game.listGuardExclamationMark.Add(Sprite("mark", Art.ExclamationMark, 0, MarkHeight).Deep(Depth.Marks).Faded(0));
        }
    }

    private void Spy(SpyHeightsGame game)
    {
        (game.characterAscendStartPos, game.characterAscendInitialPos) = (new(WaitingX, Ground, 0), new(-Mark, Ground, 0));
        (game.characterDescendStartPos, game.characterDescendInitialPos) = (new(WaitingX, Roof, 0), new(-Mark, Roof, 0));
        (game.characterMoveSpeed, game.characterFallSpeed) = (640, 380);
        using var _ = Inside(Group("spy", WaitingX, Ground));
        game.stars = Part<ParticleSystem>("stars", 0, Art.SpyHeight / 2).StarBurst().Deep(Depth.Symbol).Hidden().Object;
        var figure = Sprite("figure", Art.Spy(Mood.Happy)).Deep(Depth.Spy);
        figure.Pivot = new(0.5f, Cast.Soles);
        Sprite umbrella;
        using (Inside(figure))
        {
            umbrella = Sprite("umbrella", Art.Umbrella, x: 50, y: 290).Deep(Depth.Symbol).Hidden();
            game.loot = Image("loot", "scroll", x: 92, y: 170, 110).Deep(Depth.Spy).Hidden().Object;
        }
        game.spritePlayerCharacter = Here.Animated()
            .State($"{Pose.Stand}", clip => Feels(clip, Mood.Happy).Breathe()).Loop()
            .State($"{Pose.Jump}", clip => Feels(clip, Mood.Cheering).Turn((0, 0), (0.15f, -10)).Stretch((0, 1.1f, 0.88f), (0.15f, 1, 1)))
            .State($"{Pose.Fall}", clip => Feels(clip, Mood.Surprised).Turn((0, -6), (0.5f, 6), (1, -6)).On(umbrella).Shown((0, true)))
            .Loop()
            .State($"{Pose.Startled}", clip => Feels(clip, Mood.Surprised).Wobble())
            .State($"{Pose.Cheer}", clip => Feels(clip, Mood.Cheering).Joy(0, 1.1f, 50)).Loop();

        AnimationClip Feels(AnimationClip clip, Mood mood) => clip.On(figure).Pictures(1, Art.Spy(mood));
    }

    private Sprite Wish(SpyHeightsGame game, Direction direction)
    {
        var period = game.labelCurrentQuestionScaleChangePeriod;
        // At the full rate it would swell over the task.
        game.labelCurrentQuestionScaleChangeRate = 0.3f;
        var most = 1 + game.labelCurrentQuestionScaleChangeRate * period;
        var wish = Sprite($"{direction} wish", Art.OrderWish(direction), direction == Direction.Ascend ? -130 : -40, WishY).Hidden();
        wish.Animated().State("Pulse", clip => clip.Scale((0, 1), (period, most), (2 * period, 1), (3 * period, most), (4 * period, 1)));
        using var _ = Inside(wish);
        // The dots lead to where the spy waits.
        (int X, int Y, float Size)[] dots = direction == Direction.Ascend
            ? [(-190, -150, 1.4f), (-238, -260, 1.15f), (-266, -370, 0.9f), (-280, -470, 0.7f), (-286, -545, 0.5f)]
            : [(-204, 20, 1.1f), (-236, 52, 0.6f)];
        foreach (var (x, y, size) in dots)
            Sprite("dot", Art.ThoughtDot, x, y).Scaled(size);
        return wish;
    }
}
