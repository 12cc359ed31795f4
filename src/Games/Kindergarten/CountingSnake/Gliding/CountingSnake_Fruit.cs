using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.CountingSnake;

public sealed class CountingSnake_Fruit : Behaviour
{
    public Sprite picture;
    public Label label;

    [NotCopied] public int Number { get; private set; }

    public void Show(int number)
    {
        (Number, label.Text) = (number, $"{number}");
        Object.Show();
    }
}
