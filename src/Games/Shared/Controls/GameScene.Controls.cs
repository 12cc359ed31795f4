using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>These take touches only while a question is open: not as it comes in, during a <c>Lock</c>, or after the answer.</summary>
    protected void OnlyWhileOpen(IAsks game, params ILockable[] controls) => Group("lock").Add(new QuestionLock(() => game.IsOpen, controls));

    /// <summary>The same for things that are tapped one after the other, and are heard while the last tap is carried out.</summary>
    protected void OnlyWhileAsked(IAsks game, params ILockable[] controls) =>
        Group("lock").Add(new QuestionLock(() => game.IsUnanswered, controls));

    /// <summary>A piece that a finger works, with its sound and the area in which it can be taken.</summary>
    protected TControl Control<TControl>(string name, float x, float y, float width, float height) where TControl : HandControl, new()
    {
        var control = Part<TControl>(name, x, y);
        control.Object.Add<BoxCollider>().Size = new(width, height);
        control.sound = control.Object.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        return control;
    }
}
