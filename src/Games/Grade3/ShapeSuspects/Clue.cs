using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.ShapeSuspects;

/// <summary>A property of figures, or two that hold together, in the words that a child reads.</summary>
public sealed record Clue(string Text, Func<PlaneFigure, bool> First, Func<PlaneFigure, bool>? Second = null)
{
    public bool Fits(Suspect suspect) => First(suspect.Shape) && (Second is null || Second(suspect.Shape));

    /// <summary>Only the culprit fits. Its name isn't among the words, and of two properties neither is enough alone.</summary>
    public bool Tells(Suspect culprit, IEnumerable<Suspect> suspects)
    {
        Suspect[] others = [.. suspects.Where(suspect => suspect != culprit)];
        return Fits(culprit) && !others.Any(Fits) && !Text.Contains(culprit.ShapeName, StringComparison.OrdinalIgnoreCase)
            && (Second is null || others.Any(suspect => First(suspect.Shape)) && others.Any(suspect => Second(suspect.Shape)));
    }
}
