namespace Tolvik.Engine;

/// <summary>What can be shut against the child's hand. It shows what it has, and code may still set it.</summary>
public interface ILockable
{
    /// <summary>Locking takes it out of a finger that holds it.</summary>
    bool IsLocked { get; set; }
}
