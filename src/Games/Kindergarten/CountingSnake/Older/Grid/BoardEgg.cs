using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

public sealed class BoardEgg : Behaviour
{
    public Sprite picture;
    public Label label;
    public SceneObject sparkle;
}
