namespace Tolvik.Engine;

/// <summary>
/// On a scene, a template or a question maker: tells the checks that something they find there is meant to be so. Every
/// finding that contains these words is let pass: <c>[Meant("digit 7: too small", "ten digits share one row")]</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class MeantAttribute(string finding, string why) : Attribute
{
    public string Finding { get; } = finding;

    public string Why { get; } = why;

    /// <summary>It is found while the game is played, as in the layout of a question, not in the scene as it opens.</summary>
    public bool InPlay { get; init; }
}
