using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.BrokenBridge;

/// <summary>A plank with its number, or what is left of it.</summary>
public sealed class Plank : Behaviour
{
    private const float DeepWater = -1300;

    public Sprite wood;
    public Label number;
    public SceneObject stumps;

    public int Value { get; private set; }

    public bool IsMissing => stumps.Active;

    public void Show(int value, bool isMissing)
    {
        wood.Object.MoveTo(0, 0, 0);
        wood.Object.TurnTo(0, 0);
        wood.Picture = BridgeArt.Plank(isNew: false);
        wood.Object.Active = !isMissing;
        stumps.Active = isMissing;
        Write(value);
    }

    /// <summary>Puts a new plank into the gap.</summary>
    public void Mend(int value)
    {
        wood.Picture = BridgeArt.Plank(isNew: true);
        Write(value);
        stumps.Hide();
        wood.Object.Show();
        wood.Object.Pop(0.6f);
    }

    public void Drop(float seconds)
    {
        stumps.Show();
        wood.Object.MoveTo(0, DeepWater, seconds, Ease.In);
        wood.Object.TurnTo(200, seconds);
    }

    private void Write(int value)
    {
        Value = value;
        number.ShowSum($"{value}");
    }
}
