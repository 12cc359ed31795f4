using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>What every lesson's scene is: its film, which starts by itself, and the player's two bars.</summary>
sealed class LessonScene(Lesson lesson) : ScreenDesign
{
    private const int BarHeight = RoomForBars.BarHeight, ButtonSize = 190;
    private const float BarY = 960 - BarHeight / 2;

    public override Vector2 StageSize => ILessonFilm.Landscape;

    protected override void Build()
    {
        Backdrop(Look.Rectangle(8, 8)).Tinted(Tint.Night.Lower);
        var screen = Panel("screen", 1);
        screen.ClipSize = StageSize;
        var reel = lesson.PlaceIn(screen.Object);
        reel.Narration.PlayOnEnabled = true;

        var manager = Part<AnimatedLessonPlayerManager>("lesson");
        using var _ = Inside(manager);
        var player = Part<AnimatedLessonPlayer>("player");
        (player.rewindSpeed, player.MAX_VIDEO_BAR_SHOW_DURATION) = (-2, 3);
        Blocker("anywhere").Object.Add<EventTrigger>().Calls(player.TouchOnScreen);

        var state = reel.Animate(player.animatedState).SpeedFrom(AnimatedLessonPlayer.ANIMATOR_SPEED);
        player.waitsAtQuestion = LessonList.YearOf(lesson.Grade) >= 2;
        foreach (var pause in reel.Beats.SelectMany(beat => beat.Sentences).Where(sentence => sentence.IsTimeToThink))
            state.Clip.At(pause.Start, () => player.ReachQuestion(pause.End));
        (manager.animator, manager.animationClip, manager.audioSource, manager.videoTitle) = (state, state.Clip, reel.Narration, lesson.Title);
        manager.eventNotifier = reel.Object.Add<AnimationEventNotifier>();
        manager.TypeEffectController = Part<TypingEffectController>("typing");
        manager.TypeEffectController.typingAnimationList = reel.Captions;

        TopBar(player);
        BottomBar(player);
        screen.Object.Add<RoomForBars>().bar = player.topBarTween.Object;
    }

    private void TopBar(AnimatedLessonPlayer player)
    {
        player.topBarTween = Bar("top bar", 1);
        player.topBarStartPosition = player.topBarTween.From;
        using var _ = Inside(player.topBarTween);
        IconButton("back", -1540, 0, Icon.Back, ButtonSize).Calls(player.BackToMenu);
        player.videoTitleLabel = Text("title", "", 0, 0, Letters.Title with { Size = 110 }, 2600);
        IconButton("mute", 1540, 0, Icon.Sound, ButtonSize).Calls(player.Mute);
        player.disableMuteIcon = Sprite("muted", Look.Round(Icon.SoundOff, Tint.Red).Up(ButtonSize, ButtonSize), 1540).Object;
    }

    private void BottomBar(AnimatedLessonPlayer player)
    {
        player.bottomBarTween = Bar("bottom bar", -1);
        player.bottomBarStartPosition = player.bottomBarTween.From;
        using var _ = Inside(player.bottomBarTween);
        player.resetButton = Key("restart", -1540, Icon.Replay, Tint.Purple, player.ResetVideo);
        player.rewindReleaseButton = Key("rewind", -300, Icon.Rewind, Tint.Blue, player.Rewind);
        player.rewindPressButton = Key("rewinding", -300, Icon.Rewind, Tint.Orange, player.Play);
        player.playButton = Key("play", 0, Icon.Play, Tint.Green, player.Play);
        player.playButton.Add(new ScaleTween { From = new(1), To = new(1.15f), Duration = 0.5f, Method = Ease.InOut, Style = TweenStyle.PingPong, Enabled = true });
        player.pauseButton = Key("pause", 0, Icon.Pause, Tint.Blue, player.Pause);
        player.fastForwardReleaseButton = Key("fast-forward", 300, Icon.FastForward, Tint.Blue, player.FastForward);
        player.fastForwardPressButton = Key("fast-forwarding", 300, Icon.FastForward, Tint.Orange, player.Play);

        SceneObject Key(string name, float x, Icon icon, Tint tint, Action does) => IconButton(name, x, 0, icon, ButtonSize, tint).Calls(does).Object;
    }

    /// <param name="side">1 at the top, −1 at the bottom.</param>
    private PositionTween Bar(string name, int side)
    {
        var slide = Panel(name, 10, 0, side * (BarY + BarHeight)).Object.Add<PositionTween>();
        (slide.From, slide.To, slide.Duration, slide.Method) = (slide.Object.LocalPosition, new(0, side * BarY, 0), 0.3f, Ease.InOut);
        slide.Stop();
        return slide;
    }
}

/// <summary>The film steps back as the bars come, so that they cover nothing of it.</summary>
sealed class RoomForBars : Behaviour
{
    public const int BarHeight = 240;

    /// <summary>The upper one.</summary>
    public SceneObject bar;

    protected override void LateUpdate() => Object.LocalScale = new(Math.Min(1, (bar.Y - BarHeight / 2) / 960));
}
