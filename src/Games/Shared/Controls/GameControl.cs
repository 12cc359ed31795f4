using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>What a child sets an answer with. It tells of each change, and takes no touch under a lock or in a pause.</summary>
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
