using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>A card over the game that stays until its button is tapped. Whoever plays in a child's place taps it too.</summary>
public sealed class WaitingCard : Behaviour
{
    public Button button;

    public IEnumerator<Wait> ShowUntilTapped()
    {
        Object.Show();
        yield return Wait.While(() => Object.Active);
    }
}
