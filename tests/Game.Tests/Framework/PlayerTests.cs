using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Stage;

namespace Tolvik.Game.Tests.Framework;

[Scene("Test.ClipPlayer")]
sealed class ClipPlayerScene : GameDesign
{
    protected override void Build()
    {
        var player = Part<AnimationController_Tolvik>("player");
        player.m_Animator = Part<Animator>("clip");
        player.m_AnimationClip = player.m_Animator.State("Film", 10, clip => clip.At(3, () => player.playAudioSource(0))).SpeedFrom("Speed").Clip;
        using (Inside(player.m_voicePack = Group("voices")))
            Sound("line", AudioClip.Silence("line", 2));
        player.playButton = IconButton("play", -400, 0, Icon.Play).Calls(player.playAnimation);
        player.pauseButton = IconButton("pause", -200, 0, Icon.Pause).Calls(player.pauseAnimation);
        player.rewindButton = IconButton("rewind", 0, 0, Icon.Back).Calls(player.rewindAnimation);
        player.fastForwardButton = IconButton("forward", 200, 0, Icon.Next).Calls(player.fastForwardAnimation);
        player.resetButton = IconButton("reset", 400, 0, Icon.Replay).Calls(player.resetAnimation);
    }
}

public class PlayerTests
{
    [Fact]
    public void A_clip_is_played_like_a_film()
    {
        using var stage = new PlayStage().Open("Test.ClipPlayer");
        var player = stage.Find<AnimationController_Tolvik>();
        var voice = player.audioSourceList.Single();
        stage.Seconds(4);
        Assert.True(voice.IsPlaying);
        stage.Tap("pause").Seconds(20);
        Assert.InRange(player.m_Animator.NormalizedTime, 0.4f, 0.42f);
        Assert.InRange(voice.Time, 0.9f, 1.2f);
        stage.Tap("play").Seconds(0.5f);
        Assert.True(voice.IsPlaying);

        stage.Tap("rewind").Seconds(3);
        Assert.InRange(player.m_Animator.NormalizedTime, -0.02f, 0.005f);
        stage.Tap("forward").Seconds(1.5f);
        Assert.False(voice.IsPlaying);
        stage.Seconds(2).Tap("reset").Seconds(3.2f);
        Assert.True(voice.IsPlaying && player.pauseButton.Object.Active && !player.resetButton.Object.Active);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_knob_counts_every_step_both_ways(int direction)
    {
        using var frame = new GameFrame();
        var stage = frame.Stage;
        var music = stage.Open("KnobTest").Until(() => stage.Shows("SHOW ME!"), "the dialog").Find<SoundManager_Tolvik>().backgroundMusic;
        Assert.False(stage.Seconds(0.5f).Tap("no").Until(() => stage.Shows("3!"), "the countdown").Seconds(0.5f).Shows("sec") || music.IsPlaying);
        stage.Until(() => stage.Shows("sec"), "the start");
        Assert.True(music.IsPlaying);
        var game = stage.Find<GameManager_KnobTest>();
        game.endCountCondition = 16;
        var knob = stage.PlaceOf(game.objectKnob.Object);
        stage.Press(At(0));
        for (var step = 1; step <= 20 && game.labelSpinRate.Text.Length == 0; step++)
            stage.MoveTo(At(step * direction), 0.1f).Frames(2);
        stage.Release();
        Assert.Equal("16", game.labelCurrentAnswer.Text);
        Assert.EndsWith(" RPM", game.labelSpinRate.Text, StringComparison.Ordinal);

        Vector2 At(int step)
        {
            var (sin, cos) = MathF.SinCos(step * MathF.PI / 4);
            return knob + new Vector2(cos, sin) * 240;
        }
    }
}
