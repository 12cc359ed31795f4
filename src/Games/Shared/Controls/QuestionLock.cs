using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>Locks controls when the question closes and frees them when it opens. In between they are the game's to lock.</summary>
sealed class QuestionLock(Func<bool> isOpen, ILockable[] controls) : Behaviour
{
    private bool? wasOpen;

    protected override void LateUpdate()
    {
        if (isOpen() is var opens && wasOpen == opens)
            return;
        wasOpen = opens;
        foreach (var control in controls)
            control.IsLocked = !opens;
    }
}
