using Tolvik.Engine;

namespace Tolvik.Games.Grade3.Tightrope;

/// <summary>Crosses the rope with a pole that has a weight at each end. Stands at the middle of the pole.</summary>
public sealed class Ropewalker : Behaviour
{
    public const float StartX = -145, Y = 283, WeightReach = 215;
    private const float GoalX = 195, LeftHeavy = 4, Fallen = 13;
    private const string Waiting = "Idle", Walking = "Walk", Glad = "Happy", Losing = "Fail";

    public Animator figure;
    public Sprite head;

    /// <summary>Carries the weights.</summary>
    public SceneObject pole;

    /// <summary>The light that follows the walker while all hold their breath.</summary>
    public Sprite spotlight;
    public SceneObject prize;

    private System.Numerics.Vector3 prizePlace;

    /// <summary>Back at the start, with one end of the pole too light.</summary>
    public void Wait()
    {
        if (prizePlace == default)
            prizePlace = prize.LocalPosition;
        spotlight.Object.Hide();
        Object.MoveTo(StartX, Y, 0);
        pole.TurnTo(LeftHeavy, 0);
        prize.MoveTo(prizePlace, 0);
        prize.ScaleTo(1, 0);
        Feel(Mood.Happy, Waiting);
    }

    /// <summary>The pole is level, so the walk succeeds.</summary>
    public void Walk(float seconds)
    {
        LightUp(0xFFF2B0);
        pole.TurnTo(0, 0.3f, Ease.BackOut);
        Object.MoveTo(GoalX, Y, seconds, Ease.InOut);
        Feel(Mood.Happy, Walking);
    }

    public void Rejoice()
    {
        const float mouthX = 205, mouthY = 395;
        Feel(Mood.Cheering, Glad);
        prize.MoveTo(mouthX, mouthY, 0.5f, Ease.InOut);
        prize.ScaleTo(0.6f, 0.5f);
    }

    /// <summary>The heavier end goes down.</summary>
    /// <param name="heavier">Below 0 for the left end, above 0 for the right one.</param>
    public void LoseBalance(int heavier)
    {
        LightUp(0xBFD4FF);
        pole.TurnTo(heavier < 0 ? Fallen : -Fallen, 0.5f, Ease.BackOut);
        Feel(Mood.Surprised, Losing);
    }

    private void LightUp(Color color)
    {
        spotlight.Color = color;
        spotlight.Object.Show();
    }

    private void Feel(Mood mood, string state)
    {
        head.Picture = TightropeArt.Walker.HeadAlone(mood, TightropeArt.WalkerHeight);
        figure.Play(state);
    }

    /// <summary>How the walker stands and moves on the rope.</summary>
    public void Animate(Component body)
    {
        pole.Angle = LeftHeavy;
        figure = body.Animated();
        figure.State(Waiting, clip => clip.Turn((0, -1.5f), (1.3f, 1.5f), (2.6f, -1.5f))).Loop();
        figure.State(Walking, clip => clip.Offset((0, 0, 0), (0.2f, 0, 12), (0.4f, 0, 0)).Turn((0, -2), (0.4f, 2), (0.8f, -2))).Loop();
        figure.State(Glad, clip => clip.Jump(40, 0, 0.5f)).Loop();
        figure.State(Losing, clip => clip.Turn((0, -3), (0.25f, 4), (0.5f, -4), (0.75f, 3), (1, -3))).Loop();
    }
}
