using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Game.UiKit;

public abstract partial class GameDesign
{
    /// <summary>A scene's sound manager with its sources.</summary>
    protected void SoundManager<T>() where T : SoundManager_Tolvik, new()
    {
        var sounds = Part<T>("SoundManager");
        using (Inside(sounds))
        {
            sounds.backgroundMusic = Sound("music", loop: true);
            sounds.backgroundMusic.Volume = 0.5f;
            sounds.soundEffect = Sound("effects");
            sounds.soundEffectInLoop = Group("loops");
            sounds.loopingSoundObjectRef = Sound("loop", loop: true).Hidden().Object;
        }
    }
}
