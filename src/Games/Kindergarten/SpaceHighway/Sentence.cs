using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Two counts, and between them the sign and its words.</summary>
public sealed class Sentence : Behaviour
{
    public Label left, right, words;
    public Sprite sign;

    /// <summary>Holds the sign and the words.</summary>
    public SceneObject middle;

    public void Show(int leftCount, Relation relation, int rightCount)
    {
        (left.Text, right.Text, sign.Picture) = ($"{leftCount}", $"{rightCount}", HighwayArt.Sign(relation));
        words.ShowTerm(relation.Words());
    }
}
