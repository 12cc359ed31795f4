using Tolvik.Engine;

namespace Tolvik.Game.Tests.Framework;

public class SoundTests
{
    [Fact]
    public void The_music_changes_its_volume_evenly_and_stands_still_with_the_game()
    {
        using var frame = new GameFrame().Open().Play();
        var sounds = frame.Game.GetSoundManager()!;
        sounds.SetBackgroundMusicVolume(1, false, 0);
        sounds.SetBackgroundMusicVolume(0.2f, true, 1);
        frame.Stage.Seconds(0.5f);
        GameClock.Scale = 0;
        frame.Stage.Seconds(2);
        Assert.Equal(0.6, sounds.backgroundMusic.Volume, 0.03);
        GameClock.Scale = 1;
        frame.Stage.Seconds(0.6f);
        Assert.Equal(0.2f, sounds.backgroundMusic.Volume);
    }

    [Fact]
    public void A_loop_has_one_source_and_ends_with_the_game()
    {
        using var frame = new GameFrame().Open().Play();
        var sounds = frame.Game.GetSoundManager()!;
        foreach (var id in new[] { "engine", "engine", "wind" })
            sounds.PlaySoundEffectInLoop(id, Resources.Sound("tick"), 1);
        frame.Stage.Seconds(3);
        Assert.Equal((2, true), (sounds.soundEffectInLoop.ChildCount, sounds.GetSoundEffectInLoopIsPlaying("wind")));
        frame.Game.EndGame();
        Assert.False(sounds.GetSoundEffectInLoopIsPlaying("wind") || sounds.backgroundMusic.IsPlaying);
    }
}
