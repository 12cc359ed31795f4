using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.IceBlocks;

/// <summary>A block of ice, with a symbol frozen in it or none. It is whole, cracked or shattered.</summary>
public sealed class P337_IceBlock : Behaviour
{
    private const float RevealTime = 0.333f, ShatterTime = 0.167f;
    private const int Shards = 5;

    public Sprite ice;
    public Label normalLabel;
    public IceSplinters explosions;

    /// <summary>The block was cracked by a first mistake. A second one shatters it.</summary>
    [NotCopied] public bool IsCracked { get; private set; }

    private bool HasSymbol => normalLabel.Text.Length > 0;

    /// <summary>A symbol as it is written: 3 × (4 + 1). Signs are small in the letters, and large here.</summary>
    public static void Write(Label label, string symbol)
    {
        const float large = 1.5f;
        label.ShowSum(symbol == "x" ? "*" : symbol);
        label.Object.LocalScale = new(symbol is "x" or "+" or "-" or "/" ? large : 1);
    }

    public void SetData(string symbol)
    {
        Object.ScaleTo(1, 0);
        IsCracked = false;
        ice.Picture = IceArt.Block();
        Write(normalLabel, symbol);
        normalLabel.Object.FadeTo(0, 0);
    }

    /// <summary>Ice that holds a symbol is clearer than the rest.</summary>
    public void ShowCharacter()
    {
        ice.Picture = IceArt.Block(HasSymbol);
        normalLabel.Object.FadeTo(1, RevealTime);
    }

    public void ShowCracked()
    {
        IsCracked = true;
        ice.Picture = IceArt.Block(HasSymbol, isCracked: true);
    }

    public IEnumerator<Wait> PlayExplosion(float delay)
    {
        yield return delay;
        explosions.Burst(Object, Shards);
        normalLabel.Object.FadeTo(0, ShatterTime);
        yield return Object.ScaleTo(new Vector3(1, 0, 1), ShatterTime);
    }
}

/// <summary>The splinters of all blocks, and their sound, which is heard ten times a second at most.</summary>
public sealed class IceSplinters : Behaviour
{
    private const float sfxDelayLimiter = 0.1f;

    public ParticleSystem shards;

    private float lastPlayedSoundTime = -1;

    public void Burst(SceneObject where, int count)
    {
        shards.Object.Position = where.Position;
        shards.Emit(count);
        if (GameClock.Time - lastPlayedSoundTime < sfxDelayLimiter)
            return;
        lastPlayedSoundTime = GameClock.Time;
        Feel.Hear("crack");
    }
}
