using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A control with which a child sets an answer. It tells of each change, and takes no touch while it is locked or the game is paused.</summary>
public abstract class GameControl : Behaviour, IControl
{
    [Copied] private bool isLocked;

    /// <summary>By the child's hand or by code. This is what <c>.Calls(…)</c> binds.</summary>
    public Handlers Changed { get; } = new();

    Handlers IControl.Does => Changed;

    [NotCopied]
    public bool IsLocked
    {
        get => isLocked;
        set
        {
            isLocked = value;
            OnLockSet();
        }
    }

    protected internal bool Listens => !isLocked && GameClock.Scale > 0;

    protected virtual void OnLockSet() { }
}
