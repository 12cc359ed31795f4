namespace Tolvik.Engine;

/// <summary>
/// On a scene or a template: tells the check of all scenes that something it finds there is meant to be so. Every finding
/// that contains these words is let pass: <c>[Meant("digit 7: too small", "ten digits share one row")]</c>.
/// </summary>
[AttributeUsage(AttributeTargets.Class, AllowMultiple = true)]
public sealed class MeantAttribute(string finding, string why) : Attribute
{
    public string Finding { get; } = finding;

    public string Why { get; } = why;
}
