using Tolvik.Engine;

namespace Tolvik.Games.Grade3.HouseBuilder;

/// <summary>
/// The blueprint slides in rolled up and unrolls once it is there, while the laptop with the wheels rises. The yard makes room for them.
/// </summary>
public sealed class Desk : Behaviour
{
    /// <summary>Units a second.</summary>
    private const float Speed = 1000, Unrolling = 2000;

    /// <summary>How far right of its place the blueprint waits, and how far below its own the laptop.</summary>
    private const float Away = 1440, Below = 1000;

    /// <summary>How far the yard moves down when the laptop has gone.</summary>
    private const float Nearer = 330;

    /// <summary>How much of the roll lies over the paper, so that no gap is seen.</summary>
    private const float Overlap = 4;

    /// <summary>The building site with its builder.</summary>
    public SceneObject yard;
    public SceneObject panelBlueprint, panelBlueprintSideLeft, panelBlueprintSideRight, panelLaptop;
    public Panel panelBlueprintContents;
    public float viewWidth, viewHeight;
    public bool showPanelBlueprint;

    private float away = Away, below = Below, unrolled;

    private bool IsThere => showPanelBlueprint ? away == 0 && below == 0 && unrolled == viewWidth : away == Away && below == Below;

    /// <summary>Waits until both have come, or gone.</summary>
    public IEnumerator<Wait> Bring(bool isShown)
    {
        showPanelBlueprint = isShown;
        yield return Wait.Until(() => IsThere);
    }

    protected override void OnCreated() => Place();

    protected override void Update()
    {
        var (way, time) = (showPanelBlueprint ? -1 : 1, GameClock.FrameTime);
        away = Math.Clamp(away + way * Speed * time, 0, Away);
        below = Math.Clamp(below + way * Speed * time, 0, Below);
        unrolled = Math.Clamp(unrolled + (away < 1 && showPanelBlueprint ? 1 : -1) * Unrolling * time, 0, viewWidth);
        Place();
    }

    private void Place()
    {
        panelBlueprint.LocalPosition = new(away, 0, 0);
        panelLaptop.LocalPosition = new(0, -below, 0);
        yard.LocalPosition = new(0, -Nearer * below / Below, 0);
        panelBlueprintContents.Object.Active = unrolled > 0;
        panelBlueprintContents.ClipSize = new(unrolled, viewHeight);
        panelBlueprintSideLeft.LocalPosition = new(Overlap - unrolled / 2, 0, 0);
        panelBlueprintSideRight.LocalPosition = new(unrolled / 2 - Overlap, 0, 0);
    }
}
