using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.ShapeMechanic;

/// <summary>The ship that one shape becomes. It waits unseen above its parent's middle.</summary>
public sealed class Airship : Behaviour
{
    public const string Submitted = "Submitted", Correct = "Correct", Wrong = "Wrong";
    public const int Height = 155;

    public FlatShape shape;
    public Animator body;
    public Sprite balloon;

    /// <summary>The flames, and the pilot who looks out when they burn.</summary>
    public SceneObject[] underWay = [];

    public string StateOf(string moment) =>
        (shape, moment) is (FlatShape.Rectangle, Submitted) ? "RectangleShip_Submtted" : $"{shape}Ship_{moment}";

    public void Play(string moment)
    {
        Object.Show();
        body.Play(StateOf(moment), 0);
        if (moment == Wrong)
            balloon.Picture = ShipArt.Balloon(shape, Mood.Surprised);
    }

    public void LightFlames()
    {
        foreach (var thing in underWay)
            thing.Show();
    }

    public void Dock()
    {
        Object.Hide();
        (Object.LocalPosition, Object.LocalScale) = (new(0, Height, 0), Vector3.One);
        foreach (var thing in underWay)
            thing.Hide();
    }

    protected override void OnEnabled() => balloon.Picture = ShipArt.Balloon(shape, Mood.Happy);
}
