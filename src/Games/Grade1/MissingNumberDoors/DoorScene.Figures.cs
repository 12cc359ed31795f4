using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade1.MissingNumberDoors;

// The hero and the guard. Each motion has the way across the room in it, unless a tween carries the figure.
abstract partial class DoorScene<T>
{
    protected const float HeroY = -400, OffStage = -740, HeroX = -320;

    /// <summary>Seconds of the hero's jump before he runs, and of the guard's few steps.</summary>
    protected const float JoyTime = 0.6f, GuardTime = 0.6f;

    /// <summary>Pictures in a second, for a clip that has only one.</summary>
    private const float Still = 1;

    private const int MarkSize = 160, MarkX = 130;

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
        {
            var overHead = picture.Height / 2 + 20;
            return new(way, Here, Sprite("body", picture), Sprite("mark", null, MarkX, overHead, MarkSize, MarkSize).Hidden());
        }
    }

    protected void RunsIn(AnimationClip clip, Figure hero, float seconds, bool isCarried)
    {
        Trots(clip, hero, 0, seconds);
        if (!isCarried)
            clip.On(hero.Way).Offset((0, OffStage - HeroX, 0), (seconds, 0, 0)).Eased(Ease.Out);
    }

    protected void Waits(AnimationClip clip, Figure hero) => clip.On(hero.Body).Pictures(Still, Cast.Hero(Mood.Happy)).Breathe();

    protected void Cheers(AnimationClip clip, Figure hero) => clip.On(hero.Body).Pictures(Still, Cast.Hero(Mood.Cheering)).Breathe(JoyTime);

    /// <summary>Cheers, runs into the doorway and grows small in it.</summary>
    /// <param name="at">When the run begins.</param>
    protected void Escapes(AnimationClip clip, Figure hero, float at, float seconds, bool isCarried)
    {
        const float upToDoor = 225, sizeInDoor = 0.6f, sizeBeyond = 0.3f, stayTime = 0.9f, fadeTime = 0.4f;
        var across = DoorX - (isCarried ? OnStage(DoorCast.Beyond) : HeroX);
        var (end, leaves) = (at + seconds, at + seconds + stayTime);
        clip.On(hero.Body).Pictures(Still, Cast.Hero(Mood.Cheering)).At(0, Sounds("jump")).At(end, Sounds("gem"));
        if (at > 0)
            clip.Joy(0, at);
        Trots(clip, hero, at, seconds);
        clip.On(hero.Way).Offset((at, 0, 0), (end, across, upToDoor))
            .Scale((at, 1), (end, sizeInDoor), (leaves, sizeInDoor), (leaves + fadeTime, sizeBeyond)).FadeOut(leaves, fadeTime);
    }

    /// <summary>Starts for the door, bounces back, and wonders why.</summary>
    protected void IsStopped(AnimationClip clip, Figure hero, bool isCarried)
    {
        const float stopped = 0.45f, bumps = 0.5f, sweats = 0.6f, landed = 0.9f, bounce = 110;
        Trots(clip, hero, 0, stopped);
        clip.On(hero.Body).Pictures(Still, Cast.Hero(Mood.Surprised)).Wobble(bumps, seconds: 0.7f, angle: 6).At(bumps, Sounds("bounce"));
        Shows(clip, hero, "drops", sweats);
        var across = isCarried ? 0 : OnStage(Cast.Stopped) - HeroX;
        clip.On(hero.Way).Offset((0, 0, 0), (stopped, across, 0), (landed, across - bounce, 0));
    }

    protected static void Watches(AnimationClip clip, Figure guard)
    {
        const float looksLeft = 1, looksRight = 3, round = 4, lean = 3;
        clip.On(guard.Body).Breathe(round).Turn((0, 0), (looksLeft, lean), (looksRight, -lean), (round, 0));
    }

    /// <summary>Comes too late, and wonders where the hero went.</summary>
    protected void Misses(AnimationClip clip, Figure guard, float at, bool isCarried)
    {
        const float pastDoor = -520;
        var arrives = at + GuardTime;
        Trots(clip, guard, at, GuardTime);
        clip.On(guard.Body).Pictures(Still, Cast.Guard(Mood.Surprised)).Wobble(arrives, seconds: 0.9f, angle: 14)
            .At(arrives, Sounds("question"));
        Shows(clip, guard, "question", arrives);
        // Hero and doorway are to be seen: he keeps to the front, and stumbles past when the hero has left.
        var toFront = isCarried ? GuardPost.Y - GuardInTheWay.Y : 0;
        clip.On(guard.Way).Offset((0, 0, 0), (at, 0, toFront), (arrives, pastDoor, toFront));
    }

    /// <summary>Bars the way.</summary>
    protected void Catches(AnimationClip clip, Figure guard, bool isCarried)
    {
        const float shouts = 0.4f, shoutTime = 0.6f, puffedUp = 1.18f;
        Trots(clip, guard, 0, GuardTime);
        clip.On(guard.Body).Pictures(Still, Cast.Guard(Mood.Thinking)).Pulse(shouts, shoutTime, puffedUp).At(shouts, Sounds(Cast.Shout));
        Shows(clip, guard, "no-entry", shouts);
        if (!isCarried)
            clip.On(guard.Way).Offset((0, 0, 0), (GuardTime, GuardInTheWay.X - GuardPost.X, GuardInTheWay.Y - GuardPost.Y));
    }

    private void Trots(AnimationClip clip, Figure figure, float at, float seconds)
    {
        const float stepTime = 0.2f, hop = 34, sway = 6;
        var count = (int)MathF.Round(seconds / stepTime);
        var moments = Enumerable.Range(0, count * 2 + 1)
            .Select(i => (At: at + seconds * i / (count * 2), IsUp: i % 2 == 1, Side: i % 4 == 1 ? 1 : -1)).ToArray();
        clip.On(figure.Steps)
            .Offset([.. moments.Select(moment => (moment.At, 0f, moment.IsUp ? hop : 0))])
            .Turn([.. moments.Select(moment => (moment.At, moment.IsUp ? sway * moment.Side : 0))]);
        foreach (var moment in moments.Skip(1).Where(moment => !moment.IsUp))
            clip.At(moment.At, Sounds("step"));
    }

    private static void Shows(AnimationClip clip, Figure figure, string picture, float at) =>
        clip.On(figure.Mark).Pictures(Still, Resources.Picture(picture)!).Shown((0, true)).PopIn(at);

    private Action Sounds(string name)
    {
        var sound = Resources.Sound(name);
        return () => Game.PlaySound(sound);
    }
}
