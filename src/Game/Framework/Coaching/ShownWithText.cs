using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Keeps a card out of sight while its label is empty. Showing, hiding and moving it stay the game's.</summary>
sealed class ShownWithText : Behaviour
{
    public Widget card;
    public Label label;

    private bool isEmpty;

    protected override void LateUpdate()
    {
        if (isEmpty == (label.Text.Length == 0))
            return;
        isEmpty = !isEmpty;
        card.Alpha = isEmpty ? 0 : 1;
    }
}
