using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A piece that a finger works, with its sound and the area in which it can be taken.</summary>
    protected TControl Control<TControl>(string name, float x, float y, float width, float height) where TControl : HandControl, new()
    {
        var control = Part<TControl>(name, x, y);
        control.Object.Add<BoxCollider>().Size = new(width, height);
        control.sound = control.Object.Add<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT);
        return control;
    }
}
