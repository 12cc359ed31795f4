using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>Locks controls when the question closes and frees them when it opens. In between they are the game's to lock.</summary>
sealed class QuestionLock(IAsks game, ILockable[] controls) : Behaviour
{
    private bool? wasOpen;

    protected override void LateUpdate()
    {
        if (wasOpen == game.IsOpen)
            return;
        wasOpen = game.IsOpen;
        foreach (var control in controls)
            control.IsLocked = !game.IsOpen;
    }
}
