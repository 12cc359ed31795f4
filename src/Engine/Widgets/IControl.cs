namespace Tolvik.Engine;

/// <summary>A control that a child operates, such as a button, a slider or a field.</summary>
public interface IControl : ILockable
{
    /// <summary>The handlers that it calls. Without any, it does nothing.</summary>
    Handlers Does { get; }

    bool Enabled { get; set; }

    /// <summary>A control without a lock of its own is switched off: a button turns grey.</summary>
    bool ILockable.IsLocked { get => !Enabled; set => Enabled = !value; }
}
