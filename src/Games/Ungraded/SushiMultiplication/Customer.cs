using Tolvik.Engine;

namespace Tolvik.Games.Ungraded.SushiMultiplication;

/// <summary>Waits for the meal; for each question it is somebody else. Each row that is served wrong costs patience.</summary>
public sealed class Customer : Behaviour
{
    public const string Grumbling = "Grumble", Enjoying = "Enjoy", Arriving = "Arrive";

    public const int MostPatience = 3;

    private const float BarTime = 0.4f;

    /// <summary>The heights of the patience bar, from no patience to all of it.</summary>
    private static readonly int[] BarHeights = [0, 48, 157, 254];

    private static readonly Mood[] Moods = [Mood.Sad, Mood.Sad, Mood.Thinking, Mood.Happy];

    public Sprite face, bar;
    public Animator motion;

    /// <summary>They come by turns.</summary>
    public Cast.Creature[] guests = [];

    private int visits = -1;

    [NotCopied]
    public int Patience
    {
        get;
        set
        {
            field = value;
            Feel(Moods[value]);
            bar.Object.HeightTo(BarHeights[value], BarTime);
        }
    }

    /// <summary>The next one sits down, with all patience.</summary>
    public void Arrive()
    {
        visits++;
        Patience = MostPatience;
        motion.Play(Arriving, 0);
    }

    public void Grumble()
    {
        Patience--;
        motion.Play(Grumbling, 0);
    }

    public void Enjoy()
    {
        Feel(Mood.Cheering);
        motion.Play(Enjoying);
    }

    private void Feel(Mood mood) => face.Picture = guests[visits % guests.Length].Feeling(mood, SushiArt.CastHeight);
}
