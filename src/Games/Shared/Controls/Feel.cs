using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Shared;

/// <summary>How pieces answer a touch, alike in all games. These motions stand still in a pause.</summary>
public static class Feel
{
    /// <summary>How much larger a piece is under a finger.</summary>
    public const float Swollen = 1.12f;

    /// <summary>The same for what is large, or has close neighbours.</summary>
    public const float SlightlySwollen = 1.06f;

    /// <summary>Seconds until a piece that was let go lies still.</summary>
    public const float GlideTime = 0.25f;

    public static void GlideTo(this SceneObject thing, Vector3 place, bool atOnce = false) =>
        thing.MoveTo(place, atOnce ? 0 : GlideTime, Ease.OutQuart);

    public static void SwellTo(this SceneObject thing, Vector3 scale, bool atOnce = false) =>
        thing.ScaleTo(scale, atOnce ? 0 : GlideTime, Ease.BackOut);

    /// <summary>Swells at once and sinks back to its natural size.</summary>
    public static void Pop(this SceneObject thing, float scale = Swollen)
    {
        thing.LocalScale = new(scale);
        thing.SwellTo(Vector3.One);
    }

    /// <summary>A packed sound by its name.</summary>
    public static void Hear(string sound) => Hear(Resources.Sound(sound));

    /// <summary>Among the game's effects, so as loud as the player wants them.</summary>
    public static void Hear(AudioClip? sound)
    {
        if (sound is not null)
            SoundManager_Tolvik.Instance?.PlaySoundEffect(sound);
    }
}
