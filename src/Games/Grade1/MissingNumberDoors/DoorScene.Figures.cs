using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

// The hero and the guard. Each motion has the way across the room in it, unless a tween carries the figure.
abstract partial class DoorScene<T>
{
    protected const float HeroY = -400, OffStage = -740, HeroX = -320;

    protected static Vector2 GuardPost => new(320, -620);

    protected static Vector2 GuardInTheWay => new(280, -500);

    /// <summary>One inside the other, so that their motions add up: the way through the room, the steps, the figure's own acting.</summary>
    protected sealed record Figure(Widget Way, SceneObject Steps, Sprite Body, Sprite Mark);

    /// <summary>A place on the hero's track as a place on the stage: the track leads from outside to the machine, and on.</summary>
    protected float OnStage(float track) => OffStage + (track - Cast.Outside) * TrackScale;

    protected float TrackScale => (HeroX - OffStage) / (Cast.AtPanel - Cast.Outside);

    protected Figure Actor(Picture picture)
    {
        var way = Part<Widget>("way");
        using (Inside(way))
        using (Inside(Group("steps")))
            return new(way, Here, Sprite("body", picture), Sprite("mark", null, 130, picture.Height / 2 + 20, 160, 160).Hidden());
    }

    protected void RunsIn(AnimationClip clip, Figure hero, float seconds, bool isCarried)
    {
        Trots(clip, hero, 0, seconds);
        if (!isCarried)
            clip.On(hero.Way).Offset((0, OffStage - HeroX, 0), (seconds, 0, 0)).Eased(Ease.Out);
    }

    protected void Waits(AnimationClip clip, Figure hero) => clip.On(hero.Body).Pictures(10, Cast.Hero(Mood.Happy)).Breathe();

    protected void Cheers(AnimationClip clip, Figure hero) => clip.On(hero.Body).Pictures(10, Cast.Hero(Mood.Cheering)).Breathe(0.6f);

    /// <summary>Cheers, runs into the doorway and grows small in it.</summary>
    /// <param name="at">When the run begins.</param>
    protected void Escapes(AnimationClip clip, Figure hero, float at, float seconds, bool isCarried)
    {
        var (across, end) = (DoorX - (isCarried ? OnStage(DoorCast.Beyond) : HeroX), at + seconds);
        clip.On(hero.Body).Pictures(10, Cast.Hero(Mood.Cheering)).At(0, Sounds("jump")).At(end, Sounds("gem"));
        if (at > 0)
            clip.Joy(0, at);
        Trots(clip, hero, at, seconds);
        clip.On(hero.Way).Offset((at, 0, 0), (end, across, 225))
            .Scale((at, 1), (end, 0.6f), (end + 0.9f, 0.6f), (end + 1.3f, 0.3f)).FadeOut(end + 0.9f, 0.4f);
    }

    /// <summary>Starts for the door, bounces back, and wonders why.</summary>
    protected void IsStopped(AnimationClip clip, Figure hero, bool isCarried)
    {
        Trots(clip, hero, 0, 0.45f);
        clip.On(hero.Body).Pictures(10, Cast.Hero(Mood.Surprised)).Wobble(0.5f, 0.7f, 6).At(0.5f, Sounds("bounce"));
        Shows(clip, hero, "drops", 0.6f);
        var across = isCarried ? 0 : OnStage(Cast.Stopped) - HeroX;
        clip.On(hero.Way).Offset((0, 0, 0), (0.45f, across, 0), (0.9f, across - 110, 0));
    }

    protected static void Watches(AnimationClip clip, Figure guard) => clip.On(guard.Body).Breathe(4).Turn((0, 0), (1, 3), (3, -3), (4, 0));

    /// <summary>Comes too late, and wonders where the hero went.</summary>
    protected void Misses(AnimationClip clip, Figure guard, float at, bool isCarried)
    {
        Trots(clip, guard, at, 0.6f);
        clip.On(guard.Body).Pictures(10, Cast.Guard(Mood.Surprised)).Wobble(at + 0.6f, 0.9f, 14).At(at + 0.6f, Sounds("question"));
        Shows(clip, guard, "question", at + 0.6f);
        // Hero and doorway are to be seen: he keeps to the front, and stumbles past when the hero has left.
        var toFront = isCarried ? GuardPost.Y - GuardInTheWay.Y : 0;
        clip.On(guard.Way).Offset((0, 0, 0), (at, 0, toFront), (at + 0.6f, -520, toFront));
    }

    /// <summary>Bars the way.</summary>
    protected void Catches(AnimationClip clip, Figure guard, bool isCarried)
    {
        Trots(clip, guard, 0, 0.6f);
        clip.On(guard.Body).Pictures(10, Cast.Guard(Mood.Thinking)).Pulse(0.4f, 0.6f, 1.18f).At(0.4f, Sounds(Cast.Shout));
        Shows(clip, guard, "no-entry", 0.4f);
        if (!isCarried)
            clip.On(guard.Way).Offset((0, 0, 0), (0.6f, GuardInTheWay.X - GuardPost.X, GuardInTheWay.Y - GuardPost.Y));
    }

    private void Trots(AnimationClip clip, Figure figure, float at, float seconds)
    {
        var count = (int)MathF.Round(seconds / 0.2f);
        var moments = Enumerable.Range(0, count * 2 + 1)
            .Select(i => (At: at + seconds * i / (count * 2), IsUp: i % 2 == 1, Side: i % 4 == 1 ? 1 : -1)).ToArray();
        clip.On(figure.Steps)
            .Offset([.. moments.Select(moment => (moment.At, 0f, moment.IsUp ? 34f : 0))])
            .Turn([.. moments.Select(moment => (moment.At, moment.IsUp ? 6f * moment.Side : 0))]);
        foreach (var moment in moments.Skip(1).Where(moment => !moment.IsUp))
            clip.At(moment.At, Sounds("step"));
    }

    private static void Shows(AnimationClip clip, Figure figure, string picture, float at) =>
        clip.On(figure.Mark).Pictures(10, Resources.Picture(picture)!).Shown((0, true)).PopIn(at);

    private Action Sounds(string name)
    {
        var sound = Resources.Sound(name);
        return () => Game.PlaySound(sound);
    }
}
