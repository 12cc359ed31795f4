using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.NumberTower;

/// <summary>Somebody who is teleported in, and celebrates or hides after the answer.</summary>
public sealed class Zivorero_ZodavevideZ : Behaviour
{
    /// <summary>Seconds until he is there, or gone.</summary>
    public const float TeleportDuration = 0.4f;

    public Hero character;
    public SceneObject rainParticle, teleportObject, faultParticle, splashParticle, potObject;

    public void HideAll()
    {
        foreach (var thing in new[] { character.Object, rainParticle, teleportObject, faultParticle, splashParticle, potObject })
            thing.Hide();
    }

    /// <summary>Shows him at once, without the teleporter.</summary>
    public void Appear()
    {
        HideAll();
        character.Object.Show();
    }

    /// <summary>Teleports him in, or out.</summary>
    public IEnumerator<Wait> RunTeleport(bool isThereAfterwards = true)
    {
        HideAll();
        character.Object.Active = !isThereAfterwards;
        teleportObject.Replay();
        SoundManager_Tolvik.Instance?.PlaySoundEffect(Resources.Sound("magic"), 0.5f);
        yield return TeleportDuration;
        character.Object.Active = isThereAfterwards;
    }

    public IEnumerator<Wait> PlayHappy()
    {
        const float jumps = 0.3f, celebrates = 2;
        rainParticle.Replay();
        character.Answer(isRight: true);
        yield return jumps;
        Feel.Hear("zivorero-yay");
        yield return celebrates;
        rainParticle.Hide();
    }

    /// <summary>The teleporter splutters and splashes, and he hides in a pot.</summary>
    public IEnumerator<Wait> PlayFailed()
    {
        const float splutters = 0.8f, splashes = 0.1f, clears = 0.5f;
        character.Answer(isRight: false);
        faultParticle.Replay();
        yield return splutters;
        splashParticle.Replay();
        Feel.Hear("splash");
        yield return splashes;
        character.Object.Hide();
        potObject.Show();
        yield return clears;
    }
}
