using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Ungraded.PirateGrid;

/// <summary>The ship stays in the middle of the stage, and the sea passes below it, a point with each step.</summary>
public sealed class PirateShip_RuzodededoZuzodi : Behaviour
{
    /// <summary>States of the ship.</summary>
    public const string ShipIdle = "ShipIdle", ShipMoving = "ShipMoving", Win = "Win", Shock = "Shock", Escape = "Escape",
        ShipWreck = "ShipWreck";

    public const float WinTime = 1.4f, ShockTime = 0.6f, EscapeTime = 1, WreckTime = 1.2f;

    private const int FarAway = -1800;

    public Label label;
    public float distanceTravelPerUnit, travelTimePerUnit = 1;

    /// <summary>The sea, which moves with all that lies on it.</summary>
    public SceneObject sea;
    public Animator shipAnimator;

    /// <summary>The ship's picture, which looks to the right.</summary>
    public SceneObject shipObject;
    public SceneObject speechBubble;

    /// <summary>The ways that it can go, in the order of <see cref="SeaMap.Neighbours"/>.</summary>
    public SceneObject arrows;

    /// <summary>One of them is found.</summary>
    public SceneObject[] treasureChest = [];

    private float homeX;

    [NotCopied] public Cell CurrentLocation { get; private set; }

    /// <summary>No step is under way.</summary>
    [NotCopied] public bool CanMove { get; set; }

    /// <summary>Puts the ship back to (0, 0) for the next question.</summary>
    public void ResetState()
    {
        CanMove = false;
        CurrentLocation = default;
        Object.MoveTo(homeX, Object.Y, 0);
        sea.MoveTo(0, Object.Y, 0);
        Face(isRight: true);
        speechBubble.Show();
        arrows.Show();
        SetCoordinateText();
        HideTreasure();
        shipAnimator.Play(ShipIdle);
    }

    public void RandomTreasureBox()
    {
        HideTreasure();
        GameRandom.Pick(treasureChest).Show();
    }

    /// <summary>One step; the sea moves the other way.</summary>
    public IEnumerator<Wait> RunMove(Cell target)
    {
        if (target.Column != CurrentLocation.Column)
            Face(target.Column > CurrentLocation.Column);
        (CanMove, CurrentLocation) = (false, target);
        shipAnimator.Play(ShipMoving);
        yield return sea.MoveTo(
            -target.Column * distanceTravelPerUnit, Object.Y - target.Row * distanceTravelPerUnit, travelTimePerUnit);
        SetCoordinateText();
    }

    public IEnumerator<Wait> RunEscape()
    {
        Face(isRight: false);
        shipAnimator.Play(Escape);
        yield return Object.MoveTo(FarAway, Object.Y, EscapeTime, Ease.In);
    }

    public void Face(bool isRight) => shipObject.LocalScale = new(isRight ? 1 : -1, 1, 1);

    protected override void OnCreated() => homeX = Object.X;

    private void SetCoordinateText() => label.Text = $"({CurrentLocation.Write()})".Replace('-', '−');

    private void HideTreasure()
    {
        foreach (var chest in treasureChest)
            chest.Hide();
    }
}
