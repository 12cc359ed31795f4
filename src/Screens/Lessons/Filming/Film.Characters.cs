using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

// Who a film's story is about.
public abstract partial class Film
{
    private const float BlinkEvery = 3.7f, Blink = 0.14f;

    /// <summary>An animal that is there from the first frame, sways and blinks, and shows what it is told to <see cref="Actor.Feel"/>.</summary>
    protected Actor Character(Cast.Creature who, float x, float y, float height = 640)
    {
        var looks = Enum.GetValues<Mood>().ToDictionary(mood => mood, mood => who.Feeling(mood, height));
        var figure = Sprite(who.Name, looks[Mood.Happy], x, y);
        figure.Ahead = [.. looks.Values];
        var actor = Act(figure).Fade(1, 0).Bobbing(5);
        reel.Tracks.Add(time =>
        {
            var mood = actor.MoodAt(time);
            figure.Picture = looks[mood == Mood.Happy && time % BlinkEvery > BlinkEvery - Blink ? Mood.Blinking : mood];
        });
        return actor;
    }
}
