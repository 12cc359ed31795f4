using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade6.SnakeBridge;

/// <summary>Comes in from beside the stage and goes back there.</summary>
public sealed class SlidingPanel : Behaviour
{
    private const float Duration = 0.4f;

    /// <summary>Where it is out of sight, seen from its place on the stage.</summary>
    public Vector2 start;

    /// <summary>In its place, so that it can be used.</summary>
    [NotCopied] public bool IsIn { get; private set; }

    public void ResetPanel()
    {
        IsIn = false;
        Object.Hide();
    }

    public IEnumerator<Wait> RunShow()
    {
        Object.Show();
        Object.MoveTo(start.X, start.Y, 0);
        yield return Object.MoveTo(0, 0, Duration, Ease.Out);
        IsIn = true;
    }

    public IEnumerator<Wait> RunHide()
    {
        IsIn = false;
        yield return Object.MoveTo(start.X, start.Y, Duration, Ease.In);
        Object.Hide();
    }
}
