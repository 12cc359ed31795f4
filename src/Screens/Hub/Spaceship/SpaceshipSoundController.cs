using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Hub;

public sealed class SpaceshipSoundController : SoundManager_Tolvik
{
    public const string GATE_WHEEL_TURNING_SOUND_ID = "1";

    public AudioClip? backgroundMusicClip = Resources.Sound("music/space");
    public AudioClip? buttonClickClip = Resources.Sound("tap"), backButtonClip = Resources.Sound("close"), zoomingInClip = Resources.Sound("whoosh");
    public AudioClip? gateWheelTurningClip = Resources.Sound("tick"), rotatingCompleteClip = Resources.Sound("till");
    public AudioClip? gateWheelOpeningClip = Resources.Sound("door"), giftBoxOpeningClip = Resources.Sound("gift");
    public AudioClip? itemSwitchingClip = Resources.Sound("pop"), selectionRandomizingClip = Resources.Sound("magic");
    public AudioClip? gachaponShowingClip = Resources.Sound("open"), itemRandomizingClip = Resources.Sound("count");
    public AudioClip? itemGainingClip = Resources.Sound("level-up"), itemLockedClip = Resources.Sound("locked");

    public static SpaceshipSoundController InheritedInstance => (SpaceshipSoundController)Instance!;

    protected override void Start() => PlayBackgroundMusic(backgroundMusicClip);

    public void PlayButtonClickSound() => PlaySoundEffect(buttonClickClip);

    public void PlayBackButtonSound() => PlaySoundEffect(backButtonClip);

    public void PlayGateWheelTurningSound() => PlaySoundEffect(gateWheelTurningClip);

    public void PlayGateWheelOpeningSound() => PlaySoundEffect(gateWheelOpeningClip);

    public void PlayGiftBoxOpeningSound() => PlaySoundEffect(giftBoxOpeningClip);

    public void PlayItemSwitchingSound() => PlaySoundEffect(itemSwitchingClip);

    public void PlayItemRandomizingSound() => PlaySoundEffect(itemRandomizingClip);

    public void PlayItemGainingSound() => PlaySoundEffect(itemGainingClip);

    public void PlayItemLockedSound() => PlaySoundEffect(itemLockedClip);

    public void PlaySelectionRandomizingSound() => PlaySoundEffect(selectionRandomizingClip);

    public void PlayGachaponShowingSound() => PlaySoundEffect(gachaponShowingClip);

    public void PlayRotatingCompleteSound() => PlaySoundEffect(rotatingCompleteClip);

    public void PlayZoomingInSound() => PlaySoundEffect(zoomingInClip);

    public void StopGateWheelTurningSound() => StopSoundEffectInLoop(GATE_WHEEL_TURNING_SOUND_ID);
}

/// <summary>A part of the spaceship scene that is heard.</summary>
public abstract class SpaceshipPart : Behaviour
{
    protected static SpaceshipSoundController Sounds => SpaceshipSoundController.InheritedInstance;
}
