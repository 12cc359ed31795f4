namespace Tolvik.Engine;

/// <summary>Something that a child works, and that is there to do something.</summary>
public interface IControl
{
    /// <summary>What it does: a control without any of these is dead.</summary>
    Handlers Does { get; }
}
