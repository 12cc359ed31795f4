using Tolvik.Engine;

namespace Tolvik.Games.Grade1.TreasureDigger;

/// <summary>What the digger's clips call.</summary>
public sealed class PlayerAnimEvents_P196 : Behaviour
{
    public DiggerGame gameManager;

    public void audio_Dig() => Object.Parent!.Get<AudioSource>().PlayOneShot(gameManager.audio_Digging);
}

/// <summary>What the hole's clips call.</summary>
public sealed class HoleAnimEvents_P196 : Behaviour
{
    public DiggerGame gameManager;

    public void audio_Yay() => Object.Get<AudioSource>().PlayOneShot(gameManager.audio_Yay);

    public void audio_Explode() => Object.Get<AudioSource>().PlayOneShot(gameManager.audio_Explode);
}
