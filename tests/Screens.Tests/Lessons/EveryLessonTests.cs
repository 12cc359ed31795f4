using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Screens.Lessons;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Lessons;

/// <summary>What holds for every film, also for one that is added tomorrow.</summary>
public class EveryLessonTests
{
    public static TheoryData<string> Scenes => [.. LessonList.Filmed.Select(lesson => lesson.SceneName)];

    [Theory, MemberData(nameof(Scenes))]
    public void It_is_short_gives_time_to_think_and_plays_to_its_end_in_Chinese(string scene)
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        Localiser.Language = ChineseWatch.Language;
        var watch = new ChineseWatch(stage);
        stage.Open(scene);
        Assert.Empty(stage.Errors);
        var reel = stage.Find<Reel>();
        Assert.InRange(reel.Length, 60, 120);
        Assert.InRange(reel.Beats.Count, 8, 12);
        Assert.Single(reel.Beats.SelectMany(beat => beat.Sentences), sentence => sentence.IsTimeToThink);
        Assert.Equal(reel.Beats[^1].Sentences[^1].End, reel.Narration.Clip!.Length, 0.01);

        foreach (var beat in reel.Beats)
        {
            stage.Until(() => reel.Time >= beat.Sentences[^1].Start);
            Assert.Equal(reel.Time, reel.Narration.Time, 0.1);
            if (beat.Sentences[^1] is { IsTimeToThink: true } pause && stage.Find<AnimatedLessonPlayer>().waitsAtQuestion)
            {
                stage.Seconds(20);
                Assert.Equal(pause.Start, reel.Time, 0.1);
                stage.Tap("play");
                Assert.Equal(pause.End, reel.Time, 0.2);
            }
            Assert.True(stage.Until(() => reel.Time >= beat.End - 0.1f).Shows(beat.Caption), $"{beat.Name} is not typed to its end");
        }
        stage.Until(() => stage.SceneName == GameSetting.SCENE_OF_ANIMATED_LESSON);
        Assert.Empty(watch.Faults);
    }

    [Theory, MemberData(nameof(Scenes))]
    public void Each_moment_looks_the_same_backwards_and_each_beat_shows_something_new(string scene)
    {
        using var stage = Still(scene, out var reel);
        var list = new DrawList();
        int Look(float time)
        {
            reel.ShowAt(time);
            return stage.Frames(1).Mark(list);
        }
        float[] times = [.. Enumerable.Range(0, (int)(reel.Length * 3)).Select(i => i / 3f)];
        int[] forwards = [.. times.Select(Look)];
        Assert.Equal(forwards.Reverse(), times.Reverse().Select(Look));

        // Height is left out: what only bobs shows nothing new.
        int Things(float time)
        {
            reel.ShowAt(time);
            return reel.Actors.Where(actor => actor.Face.CanBeSeen).Aggregate(0, (mark, actor) =>
                HashCode.Combine(mark, actor, actor.Face.Color, actor.Face.Object.X, actor.Face.Object.LocalScale));
        }
        Assert.All(reel.Beats, beat => Assert.True(
            times.Where(time => time >= beat.Start && time < beat.End).Select(Things).Distinct().Count() > 1, $"Nothing happens in {beat.Name}"));
    }

    [Theory, MemberData(nameof(Scenes))]
    public void At_the_end_of_each_beat_all_has_room_and_can_be_read(string scene)
    {
        using var stage = Still(scene, out var reel);
        var faults = new List<string>();
        foreach (var (beat, caption) in reel.Beats.Zip(reel.Captions))
        {
            reel.ShowAt(beat.End - 0.05f);
            faults.AddRange(stage.Frames(1).LayoutFaults(withTargets: false).Select(fault => $"{beat.Name}: {fault}"));
            faults.AddRange(from actor in reel.Actors where actor.Face.CanBeSeen && !HasRoom(actor.Face)
                            select $"{beat.Name}: {actor.Face.Name} leaves the room");
            if (caption.label.LineCount > 2)
                faults.Add($"{beat.Name}: the caption has more than two lines");
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
    }

    [Theory, MemberData(nameof(Scenes))]
    public void Its_captions_are_typed_in_the_language_chosen(string scene)
    {
        using var stage = new PlayStage();
        stage.Game.Enter();
        Localiser.Language = "zh-CN";
        Assert.All(stage.Open(scene).Find<Reel>().Captions, caption => Assert.Matches(@"\p{IsCJKUnifiedIdeographs}", caption.text));
    }

    private static PlayStage Still(string scene, out Reel reel)
    {
        var stage = new PlayStage().Open(scene).Frames(2);
        reel = stage.Find<Reel>();
        reel.Object.Get<Animator>().Speed = 0;
        return stage;
    }

    private static bool HasRoom(Widget face) => face.LocalArea is var area &&
        new[] { face.Object.OnStage(new(area.Left, area.Bottom)), face.Object.OnStage(new(area.Right, area.Top)) }
            .All(corner => Film.Room.Contains(corner.X, corner.Y));
}
