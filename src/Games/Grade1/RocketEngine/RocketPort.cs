using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.RocketEngine;

/// <summary>A place on the rocket that takes one thruster.</summary>
public sealed class RocketPort : Behaviour
{
    public const int Width = 510;

    /// <summary>Where the sign stands, and how far a thruster is pushed in when the rocket is tried.</summary>
    public const float SignX = -272, PushIn = 95;

    /// <summary>How far sign and plate give way then, and how large the sign stays.</summary>
    private const float SignGives = 80, PlateGives = 45, TightSign = 0.72f;

    /// <summary>The face with the label.</summary>
    public SceneObject plate;
    public Label label;

    /// <summary>The outline of the missing thruster. Its collider is what a dragged one has to touch.</summary>
    public Sprite socket;

    /// <summary>Where a hand drags a thruster to.</summary>
    public SceneObject middle;

    /// <summary>Stands between thruster and port, and pops when it is shown.</summary>
    public SceneObject sign;

    /// <summary>Makes "=" a "≠"; null where another sign stands.</summary>
    public SceneObject? slash;

    /// <summary>After a mistake it stands on the thruster that belongs here.</summary>
    public SceneObject tick;

    /// <summary>What it says, as the rules read it.</summary>
    [NotCopied]
    public string Sum
    {
        get;
        set => label.Text = Written(field = value);
    } = "";

    public RocketEnginNear_Thruster? Thruster => Object.Children[^1].Find<RocketEnginNear_Thruster>();

    /// <summary>Lights up while the thruster in the child's hand would go here.</summary>
    public void Light(bool on) => socket.Color = on ? 0xFFE07A : Color.White;

    /// <summary>Sign and plate make room for a thruster that is pushed in, so that the pair can still be read.</summary>
    public void Tighten(bool isTight, float seconds)
    {
        sign.MoveTo(isTight ? SignX + SignGives : SignX, 0, seconds);
        sign.ScaleTo(isTight ? TightSign : 1, seconds);
        plate.MoveTo(isTight ? PlateGives : 0, 0, seconds);
    }

    /// <summary>A sum, or a statement in the child's language. Its last number never gets a line of its own.</summary>
    public static string Written(string text) => Sums.Write(Localiser.TranslateAroundNumbers(text)) is var sum
        && sum.LastIndexOf(' ') is >= 0 and var gap ? $"{sum[..gap]}\u00A0{sum[(gap + 1)..]}" : sum;

    protected override void LateUpdate() => socket.Enabled = Thruster is null;
}
