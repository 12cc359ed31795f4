using Tolvik.Engine;

namespace Tolvik.Games.Grade3.GemOrder;

/// <summary>Three green lights. For each lost chance, one becomes a red cross.</summary>
public sealed class ChanceLights : Behaviour
{
    public const int Chances = 3;

    private const float Turning = 0.3f;

    public SceneObject[] green = [], red = [];

    [NotCopied] public int Left { get; private set; } = Chances;

    public void Restore()
    {
        Left = Chances;
        foreach (var (on, off) in green.Zip(red))
        {
            on.FadeTo(1, 0);
            off.FadeTo(0, 0);
        }
    }

    /// <summary>Dims the next green light, since a chance is lost.</summary>
    public void Dim(Func<float, float> ease) => green[Chances - Left--].FadeTo(0, Turning, ease);

    /// <summary>Puts a red cross on the light that was dimmed last.</summary>
    public void Redden() => red[Chances - Left - 1].FadeTo(1, Turning, Ease.InOut);
}
