using Tolvik.Engine;
using static Tolvik.Games.Kindergarten.StarCounting.ReredidoZezov_MainCharAnim;

namespace Tolvik.Games.Kindergarten.StarCounting;

// How the stars come, and where they go.
public abstract partial class StarCountingGame
{
    protected const float WalkTime = 0.4f, StarFlightTime = 0.4f;

    private const float BubbleFadeTime = 0.06f, GlanceTime = 0.05f, AbsorbTime = 0.1f, FailTime = 0.7f, AuroraTime = 0.6f;

    /// <summary>The seconds in which the builds differ.</summary>
    protected sealed record Pace(float PutDown, float WalkBack, float AfterBubble, float JarCloses, float WalkToJar, float Cheer);

    protected abstract Pace Times { get; }

    /// <summary>Runs before Santa comes.</summary>
    protected abstract IEnumerator<Wait> Begin();

    /// <summary>Called when the jar stands and the Zivorero steps back.</summary>
    protected virtual void OnJarStands() { }

    /// <summary>Sends as many stars into the jar as were counted.</summary>
    protected abstract IEnumerator<Wait> Collect(bool areTooFew);

    /// <summary>All of these stars sparkle, fly into the jar and shrink at the same time.</summary>
    protected IEnumerator<Wait> FlyIntoJar(SkyStar[] stars, float sparkleTime, bool areTooFew)
    {
        var mouth = InSky(jar.mouth);
        foreach (var star in stars)
            star.Sparkle();
        PlaySound(StarSounds.StarsCollect);
        yield return sparkleTime;
        foreach (var star in stars)
        {
            star.Object.TurnTo(star.Object.X < mouth.X ? -360 : 360, StarFlightTime);
            star.Object.MoveTo(mouth, StarFlightTime, Ease.InOut);
        }
        yield return StarFlightTime / 2;
        foreach (var star in stars)
            star.Object.ScaleTo(0, StarFlightTime * (areTooFew ? 0.2f : 0.5f), Ease.In);
        yield return StarFlightTime / 2;
        foreach (var star in stars)
            star.Object.Hide();
        jar.Hold(Stars.Count(star => !star.Object.Active), of: starfall.Stars);
        PlaySound(StarSounds.Pop);
    }

    private IEnumerator<Wait> Anim_Start(StarLayout layout)
    {
        const float quarter = Santa.FlightTime / 4;
        yield return Wait.For(Begin());
        santa.Fly(direction: 1);
        PlaySound(StarSounds.Hohoho);
        yield return quarter;
        StartRoutine(DropStars(layout, quarter));
        yield return 3 * quarter;
        yield return Wait.For(zivorero.WalkTo(AtJarDown, WalkTime));
        zivorero.Anim_JarDown();
        yield return Times.PutDown;
        OnJarStands();
        yield return Wait.For(zivorero.WalkTo(Waiting, Times.WalkBack));
        yield return GlanceTime;
        yield return Wait.For(FadeBubble(1));
    }

    private IEnumerator<Wait> DropStars(StarLayout layout, float seconds)
    {
        foreach (var (star, place) in Stars.Zip(layout.Places))
        {
            var sack = InSky(santa.star_Spawner);
            star.Set(new(sack.X, sack.Y), layout.Size, isAwake: !StarsSleep);
            star.Object.Show();
            star.Object.MoveTo(place.X, place.Y, StarFlightTime, Ease.Out);
            PlaySound(StarSounds.StarSpawn);
            yield return seconds / starfall.Stars;
        }
    }

    private IEnumerator<Wait> Anim_Submit(Counted counted)
    {
        yield return Wait.For(FadeBubble(0));
        yield return Times.AfterBubble;
        jar.Open();
        yield return AbsorbTime;
        yield return Wait.For(Collect(counted == Counted.TooFew));
        foreach (var star in Stars.Where(star => star.Object.Active))
            star.CallOut();
        if (counted == Counted.TooMany)
            yield return Wait.For(CatchSanta());
        jar.Close(isFull: counted == Counted.Right);
        yield return Times.JarCloses;
        yield return Wait.For(counted == Counted.Right ? CarryJarHome() : Sigh());
    }

    /// <summary>The jar was told of more stars than there are, and takes what else it finds in the sky.</summary>
    private IEnumerator<Wait> CatchSanta()
    {
        santa.Fly(direction: -1);
        yield return Santa.FlightTime / 2;
        PlaySound(StarSounds.Scream);
        yield return santa.FallInto(jar.light.Position);
        PlaySound(StarSounds.Pop);
    }

    private IEnumerator<Wait> CarryJarHome()
    {
        aurora.FadeTo(1, AuroraTime);
        yield return Wait.For(zivorero.WalkTo(AtJarUp, Times.WalkToJar));
        zivorero.Answer(isRight: true);
        yield return Times.Cheer;
        zivorero.Anim_JarUp();
        yield return Wait.For(zivorero.WalkTo(Outside, WalkTime));
    }

    private IEnumerator<Wait> Sigh()
    {
        zivorero.Answer(isRight: false);
        yield return FailTime;
    }

    private IEnumerator<Wait> FadeBubble(float alpha)
    {
        foreach (var piece in zivorero_Bubble)
            yield return piece.FadeTo(alpha, BubbleFadeTime);
    }
}
