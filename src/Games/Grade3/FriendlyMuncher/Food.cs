using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.FriendlyMuncher;

/// <summary>A fruit on its plate. Once it is eaten, its shade stays there and can be tapped to have it back.</summary>
public sealed class Food : Behaviour
{
    public const float EnterTime = 0.56f, ExitTime = 0.5f;

    private const float InMouth = 0.3f, Turn = 60;

    public SceneObject fruit, shade;
    public Label[] labels;

    [NotCopied] public int Multiplier { get; private set; }

    public bool IsEaten => !fruit.Active;

    /// <summary>Where the muncher stands to eat it, across the stage: far enough from the edge for one that is fully grown.</summary>
    public float positionFoodConsume => Object.X * 0.85f;

    /// <summary>1 or -1: the way from the plate to the middle of the stage.</summary>
    private float Way => Object.X < 0 ? 1 : -1;

    public void Serve(int multiplier)
    {
        Multiplier = multiplier;
        foreach (var label in labels)
            label.ShowSum($"x{multiplier}");
        PutBack();
    }

    public void PutBack()
    {
        fruit.MoveTo(0, 0, 0);
        fruit.TurnTo(0, 0);
        fruit.Show();
        fruit.Pop();
        shade.Hide();
    }

    public IEnumerator<Wait> FoodEnter(SceneObject mouth)
    {
        var place = Object.ToLocal(mouth.Position);
        shade.Show();
        fruit.ScaleTo(InMouth, EnterTime, Ease.In);
        fruit.TurnTo(-Way * Turn, EnterTime);
        yield return fruit.MoveTo(place.X, place.Y, EnterTime, Ease.InOut);
        fruit.Hide();
    }

    public IEnumerator<Wait> FoodExit(SceneObject mouth)
    {
        var place = Object.ToLocal(mouth.Position);
        fruit.MoveTo(place.X, place.Y, 0);
        fruit.LocalScale = new(InMouth);
        fruit.Show();
        fruit.ScaleTo(1, ExitTime, Ease.Out);
        fruit.SwingTo(0, ExitTime);
        yield return fruit.MoveTo(0, 0, ExitTime, Ease.BounceIn);
        shade.Hide();
    }
}
