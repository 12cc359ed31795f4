using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>One of the gang: a figure on two legs.</summary>
/// <param name="Id">What questions call it.</param>
/// <param name="Figure">Its name among the <see cref="PlaneFigures"/>.</param>
/// <param name="Thing">The picture that goes with its code name.</param>
public sealed record Suspect(string Id, string CodeName, string Figure, string ShapeName, Tint Tint, string Thing)
{
    /// <summary>What the record of an adaptive build calls it.</summary>
    public string Recorded { get; init; } = ShapeName;

    public PlaneFigure Shape => PlaneFigures.All[Figure];

    /// <summary>Ids come with a blank before their digit or without one.</summary>
    public bool IsCalled(string? id) => id?.Replace(" ", "") == Id.Replace(" ", "");
}
