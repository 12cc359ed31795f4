using Tolvik.Engine;
using static Tolvik.Game.UiKit.Hero;

namespace Tolvik.Game.UiKit;

/// <summary>
/// The character that a game is about. He reacts by himself when the praise comes; a game that wants it sooner calls
/// <see cref="Answer"/>. His object stands at his feet, and the game may move it.
/// </summary>
public class Hero : Behaviour
{
    public const string Waiting = "Idle", Glad = "Joy", Startled = "Surprise", Pondering = "Think";

    public Animator figure;

    /// <summary>Jumps for joy or starts in surprise, then waits again. Called anew after he has landed, he does it again.</summary>
    public virtual void Answer(bool isRight)
    {
        const float landed = 0.65f;
        figure.Play(isRight ? Glad : Startled, figure.NormalizedTime > landed ? 0 : null);
    }

    /// <summary>Puts a hand to his chin for a moment.</summary>
    public void Think() => figure.Play(Pondering);
}

public abstract partial class GameDesign
{
    /// <summary>
    /// A hero who breathes, blinks and reacts to right and wrong: <c>Hero(Animals.Fox.Wearing(Hat.Chef), -340, -250)</c>.
    /// </summary>
    /// <param name="y">Where his feet stand.</param>
    protected Hero Hero(Cast.Creature who, float x, float y, float height = 440) => Hero(who.Feeling, x, y, height);

    /// <summary>A hero for any character that is painted by mood and height: <c>Hero(Cast.Robot, -340, -250)</c>.</summary>
    protected Hero Hero(Func<Mood, float, Picture> who, float x, float y, float height = 440)
    {
        const int framesPerSecond = 10, framesPerBreath = 34, blinkFrame = 26;
        var hero = Part<Hero>("hero", x, y);
        var waiting = Enumerable.Range(0, framesPerBreath).Select(frame => who(frame == blinkFrame ? Mood.Blinking : Mood.Happy, height)).ToArray();
        using (Inside(hero))
        {
            var figure = Sprite("figure", waiting[0]);
            figure.Pivot = new(0.5f, Cast.Soles);
            hero.figure = figure.Animated();
        }
        hero.figure
            .State(Waiting, clip => clip.Pictures(framesPerSecond, waiting).Breathe((float)framesPerBreath / framesPerSecond)).Loop()
            .State(Glad, 1.7f, clip => Shows(clip, Mood.Cheering).Joy(0, 1.1f, height * 0.2f)).Then(Waiting)
            .State(Startled, 1.7f, clip => Shows(clip, Mood.Surprised).Jump(height * 0.06f, 0, 0.25f).Wobble(0.2f, 0.7f, 5)).Then(Waiting)
            .State(Pondering, 2, clip => Shows(clip, Mood.Curious).Turn((0, 0), (0.3f, 4), (1.7f, 4), (2, 0))).Then(Waiting);
        return hero;

        AnimationClip Shows(AnimationClip clip, Mood mood) => clip.Pictures(1, who(mood, height));
    }
}
