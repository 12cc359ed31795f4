using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>A place on the rocket that takes one thruster.</summary>
public sealed class RocketPort : Behaviour
{
    public const int Width = 510;

    public Label label;

    /// <summary>The outline of the missing thruster. Its collider is what a dragged one has to touch.</summary>
    public Sprite socket;

    /// <summary>Stands between thruster and port, and pops when it is shown.</summary>
    public SceneObject sign;

    /// <summary>What it says, as the rules read it.</summary>
    [NotCopied]
    public string Sum
    {
        get;
        set => label.ShowSum(field = value);
    } = "";

    public RocketEnginNear_Thruster? Thruster => Object.Children[^1].Find<RocketEnginNear_Thruster>();

    /// <summary>Lights up while the thruster in the child's hand would go here.</summary>
    public void Light(bool on) => socket.Color = on ? 0xFFE07A : Color.White;

    protected override void LateUpdate() => socket.Enabled = Thruster is null;
}
