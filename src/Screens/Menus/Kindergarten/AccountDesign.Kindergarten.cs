using Tolvik.Engine;

namespace Tolvik.Screens.Accounts;

public abstract partial class AccountDesign
{
    /// <summary>Grows from nothing whenever the tween that it returns is restarted.</summary>
    protected static ScaleTween Popping(SceneObject thing)
    {
        var tween = thing.Add<ScaleTween>();
        (tween.From, tween.To, tween.Duration, tween.Method, tween.Enabled) = (new(0), new(1), 0.3f, Ease.BackOut, false);
        return tween;
    }

    /// <inheritdoc cref="Popping(SceneObject)"/>
    protected static ScaleTween Popping(Component part) => Popping(part.Object);
}
