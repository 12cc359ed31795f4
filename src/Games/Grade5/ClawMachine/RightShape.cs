using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.ClawMachine;

/// <summary>A right shape on the panel, with the name that it has besides that of its family.</summary>
public sealed class RightShape : Behaviour
{
    public Sprite picture;
    public Label name;

    public void SetUpAnswerObject(ShapeCard card, Picture shape)
    {
        picture.Picture = shape;
        name.ShowTerm(card.Name);
    }
}
