using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>A memory stick that brings one factor, in tenths, and slides into its slot below the screen.</summary>
public sealed class P33_PendriveScript_316 : Behaviour
{
    private const float Below = 200, Deeper = 30, Squashed = 0.4f;

    public SceneObject stick;

    /// <summary>Vanishes into the slot.</summary>
    public SceneObject plug;
    public Label fraction;

    public void SetUpPendriveDetail(int tenths)
    {
        fraction.ShowSum($"{tenths}/{TenthsProduct.Side}");
        plug.ScaleTo(1, 0);
        stick.MoveTo(0, -Below, 0);
        stick.FadeTo(0, 0);
    }

    public IEnumerator<Wait> StartPendriveInHoleAnimation()
    {
        stick.FadeTo(1, 0.1f);
        yield return stick.MoveTo(0, 0, 0.5f, Ease.Out);
        stick.MoveTo(0, Deeper, 0.3f);
        yield return plug.ScaleTo(new System.Numerics.Vector3(1, Squashed, 1), 0.3f);
    }
}
