namespace Tolvik.Engine;

/// <summary>Can be locked. The child's touch then changes nothing, but code still can.</summary>
public interface ILockable
{
    /// <summary>Locking takes it out of a finger that holds it.</summary>
    bool IsLocked { get; set; }
}
