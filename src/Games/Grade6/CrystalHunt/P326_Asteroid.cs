using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.CrystalHunt;

/// <summary>A rock that floats in its place with a choice on it. An explosion beside it pushes it away.</summary>
public sealed class P326_Asteroid : Behaviour
{
    public const int RockSize = 170;

    private const float Smallest = 1.5f, Largest = 1.75f, BracketBeyond = 34, PointerAbove = 25, ComesIn = 0.4f;
    private static readonly Color Found = Color.White, Targeted = 0x8EF0FF, Aimed = Tint.Orange.Upper;

    public MoonSign sign;
    public Sprite rock, leftBracket, rightBracket, pointer;

    /// <summary>Rock and sign, which float up and down, and the marks around them.</summary>
    public SceneObject floating, hud;

    public Body rb;
    public CircleCollider edge;

    [NotCopied] public string answerId { get; private set; } = "";

    public void SetData(string type)
    {
        answerId = type;
        ResetRigidbody();
        sign.Show(type);
        rock.Object.Angle = GameRandom.Range(0, 360);
        var scale = GameRandom.Range(Smallest, Largest);
        rock.Object.LocalScale = new(scale);
        rock.Object.Show();
        edge.Radius = RockSize * scale / 2;
        leftBracket.Object.LocalPosition = new(-edge.Radius, 0, 0);
        rightBracket.Object.LocalPosition = new(edge.Radius, 0, 0);
        leftBracket.Height = rightBracket.Height = (int)(2 * edge.Radius + BracketBeyond);
        pointer.Object.LocalPosition = new(0, edge.Radius + PointerAbove, 0);
        hud.Hide();
        floating.Hide();
    }

    public void ResetRigidbody()
    {
        (rb.Velocity, rb.Spin) = (Vector2.Zero, 0);
        Object.LocalPosition = Vector3.Zero;
    }

    public void PlayTransitionIn()
    {
        floating.Show();
        floating.LocalScale = Vector3.Zero;
        floating.ScaleTo(1, ComesIn, Ease.BackOut);
    }

    public void PlayShowHUD()
    {
        Mark(Found);
        hud.Show();
        hud.Pop();
    }

    public void PlayIdle() => Mark(Targeted);

    public void PlayWillHit()
    {
        Mark(Aimed);
        hud.Pop();
    }

    public void PlayHit()
    {
        hud.Hide();
        floating.Hide();
    }

    /// <summary>Of a moon that was wrongly hit the sign stays, and tells what its word or number means.</summary>
    public void PlayExplain(string name, string look)
    {
        rock.Object.Hide();
        sign.Explain(name, look);
        floating.Show();
        floating.Pop();
    }

    private void Mark(Color color) => leftBracket.Color = rightBracket.Color = pointer.Color = color;
}
