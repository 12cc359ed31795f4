using Tolvik.Engine;

namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>Numbered cases, one below the other.</summary>
public sealed class CountedCases : Behaviour
{
    public List<SceneObject> cases = [];

    /// <summary>How many are shown, from the top.</summary>
    [NotCopied]
    public int Count
    {
        get => cases.Count(piece => piece.Active);
        set
        {
            foreach (var (i, piece) in cases.Index())
                piece.Active = i < value;
        }
    }
}
