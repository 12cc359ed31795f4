using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>
/// The one object of a kind: the first that comes is kept across scenes, later ones go at once. Where none has come, it is
/// made when it is first asked for.
/// </summary>
public sealed class KeptOne<T>(Func<T> make) where T : Behaviour
{
    private readonly Func<T> make = make;
    private readonly Shared<T?> only = new(() => null);

    public T Value => only.Value ??= make();

    /// <summary>Called by each at its creation; false for one that is about to go.</summary>
    public bool Keep(T candidate)
    {
        if (only.Value is not null && only.Value != candidate)
        {
            candidate.Object.Destroy();
            return false;
        }
        only.Value = candidate;
        SceneLoader.KeepAcrossScenes(candidate.Object);
        return true;
    }
}
