using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SignedLevels;

/// <summary>The building in the dress of its question, and who teleports through it. He stands before whatever level is in sight.</summary>
public sealed class BuildingCharacterType_Zodavevide : Behaviour
{
    private const float TeleportTime = 0.6f, Vanishes = 0.4f, SoundInterval = 10;

    /// <summary>Meet at 0.</summary>
    public Sprite sky, deep;

    /// <summary>By level.</summary>
    public Sprite[] platforms = [], standing = [], flying = [];

    public Hero character;
    public SceneObject teleportObject, particleObject, dustObject, cheerObject;

    private World world = World.All[0];
    private float zero;
    private Routine? environmentSound;

    /// <summary>What has no such building keeps the last one.</summary>
    public void Dress(string? type, float zero)
    {
        if (int.TryParse(type, out var number) && number >= 1 && number <= World.All.Count)
            world = World.All[number - 1];
        this.zero = zero;
        (sky.Picture, deep.Picture) = (world.SkyPicture, world.DeepPicture);
        sky.Object.Parent!.LocalPosition = new(0, Camera_Zodavevide.PlaceOf(zero) + LevelArt.SurfaceY, 0);
        for (var level = 0; level < Ride.Levels; level++)
        {
            platforms[level].Picture = LevelArt.Platform(world.Platform);
            var (stands, flies) = world.ThingsAt(zero - level);
            (standing[level].Picture, flying[level].Picture) = (Resources.Picture(stands), Resources.Picture(flies));
        }
    }

    /// <summary>He stands there, and the level is heard: by the sea again and again.</summary>
    public void TurnOn(int level)
    {
        character.Object.Show();
        TurnOffSound();
        environmentSound = StartRoutine(RunEnvironmentSound(Resources.Sound(level <= zero ? world.SoundAbove : world.SoundBelow)));
    }

    public void ResetObject()
    {
        foreach (var effect in new[] { teleportObject, particleObject, dustObject, cheerObject })
            effect.Hide();
    }

    public IEnumerator<Wait> RunTeleportStart()
    {
        TurnOffSound();
        yield return Wait.For(RunTeleport(isThereAfterwards: false));
    }

    public IEnumerator<Wait> RunTeleportEnd() => RunTeleport(isThereAfterwards: true);

    public IEnumerator<Wait> RunTeleportSuccess()
    {
        const float jumps = 0.3f, celebrates = 2;
        TurnOffSound();
        character.Answer(isRight: true);
        yield return jumps;
        cheerObject.Replay();
        Feel.Hear(Resources.Sound("cheer"));
        yield return celebrates;
    }

    /// <summary>The teleporter splutters and carries him off. Only dust is left.</summary>
    public IEnumerator<Wait> RunTeleportFailed()
    {
        const float splutters = 0.8f, puffs = 0.1f, clears = 0.5f;
        TurnOffSound();
        character.Answer(isRight: false);
        Feel.Hear(Resources.Sound("machine-splutter"));
        yield return splutters;
        particleObject.Replay();
        Feel.Hear(Resources.Sound("explode"));
        yield return puffs;
        character.Object.Hide();
        dustObject.Show();
        yield return clears;
    }

    private IEnumerator<Wait> RunTeleport(bool isThereAfterwards)
    {
        teleportObject.Replay();
        SoundManager_Tolvik.Instance?.PlaySoundEffect(Resources.Sound("magic"), 0.5f);
        yield return Vanishes;
        character.Object.Active = isThereAfterwards;
        yield return TeleportTime - Vanishes;
    }

    private void TurnOffSound() => StopRoutine(environmentSound);

    private IEnumerator<Wait> RunEnvironmentSound(AudioClip? sound)
    {
        do
        {
            Feel.Hear(sound);
            yield return SoundInterval;
        }
        while (world == World.All[(int)Building.Height - 1]);
    }
}
