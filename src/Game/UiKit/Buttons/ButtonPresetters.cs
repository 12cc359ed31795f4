using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>
/// Gives the button on its object the sounds of a press and of a release. It hears of both from the
/// <see cref="ButtonBehaviour"/> there, or listens itself where there is none.
/// </summary>
public class GeneralButtonPresetter : Behaviour, IPressed
{
    public AudioClip? buttonPressingSound, buttonReleasingSound;

    public float volumeNumber = 1;

    [NotCopied] public ButtonBehaviour? thisButtonBehaviour;
    [NotCopied] public AudioSource thisAudioSource;

    protected override void OnCreated()
    {
        // All buttons get the general preset; a particular one takes its place.
        if (GetType() == typeof(GeneralButtonPresetter) && Object.All<GeneralButtonPresetter>().Count() > 1)
        {
            Enabled = false;
            return;
        }
        buttonPressingSound ??= Load(GetButtonPressingSoundPath());
        buttonReleasingSound ??= Load(GetButtonReleasingSoundPath());
        thisAudioSource = Object.Need<AudioSource>().Follows(AudioSettingType.SOUND_EFFECT, volumeNumber);
        (thisAudioSource.PlayOnEnabled, thisAudioSource.Loop) = (false, false);
        thisButtonBehaviour = Object.Find<ButtonBehaviour>();
        if (thisButtonBehaviour is not null)
            (thisButtonBehaviour.OnBeingPressedCallback, thisButtonBehaviour.OnBeingReleasedCallback) = (OnBeingPressed, OnBeingReleased);
        OnAwake();
    }

    protected virtual void OnAwake() { }

    protected virtual string GetButtonPressingSoundPath() => "GeneralUiSound/GeneralButtonPressingSound";

    protected virtual string GetButtonReleasingSoundPath() => "GeneralUiSound/GeneralButtonReleasingSound";

    void IPressed.OnPress(bool isPressed)
    {
        if (thisButtonBehaviour is not null)
            return;
        if (isPressed)
            OnBeingPressed();
        else
            OnBeingReleased(Pointer.Over?.Object == Object);
    }

    public void OnBeingPressed() => thisAudioSource.PlayOneShot(buttonPressingSound);

    public void OnBeingReleased(bool isInsideButton)
    {
        if (isInsideButton)
            thisAudioSource.PlayOneShot(buttonReleasingSound);
    }

    private static AudioClip? Load(string path) => path.Length > 0 ? Resources.Sound(path) : null;
}

/// <summary>For square buttons whose picture is stretched.</summary>
public sealed class DefaultButtonPresetter : GeneralButtonPresetter
{
    public Vector3 overrideForButtonLabelLocalPositionUponPressed = new(-5, 0, 0);
    public Vector3 overrideForButtonIconLocalPositionUponPressed = new(0, 1, 0);

    [NotCopied] public ButtonBehaviourForSpriteAsset? thisButtonBehaviourForSpriteAsset;

    protected override void OnAwake()
    {
        thisButtonBehaviourForSpriteAsset = Object.Find<ButtonBehaviourForSpriteAsset>();
        if (thisButtonBehaviourForSpriteAsset is not { } button)
            return;
        button.SetButtonLabelLocalPositionUponPressed(overrideForButtonLabelLocalPositionUponPressed);
        button.SetButtonIconLocalPositionUponPressed(overrideForButtonIconLocalPositionUponPressed);
        button.SetDefaultImageBorder(new(35, 35, 60, 55));
        button.SetHoveredImageBorder(new(35, 35, 60, 55));
        button.SetDisabledImageBorder(new(35, 35, 60, 55));
        button.SetPressedImageBorder(new(35, 35, 55, 50));
        button.SetToDefaultBorder();
    }
}

public sealed class RoundedButtonPresetter : GeneralButtonPresetter
{
    public Vector3 overrideForButtonLabelLocalPositionUponPressed = new(-5, -2, 0);
    public Vector3 overrideForButtonIconLocalPositionUponPressed = new(0, -0.5f, 0);

    protected override void OnAwake()
    {
        thisButtonBehaviour?.SetButtonLabelLocalPositionUponPressed(overrideForButtonLabelLocalPositionUponPressed);
        thisButtonBehaviour?.SetButtonIconLocalPositionUponPressed(overrideForButtonIconLocalPositionUponPressed);
    }
}

public sealed class ArrowButtonPresetter : GeneralButtonPresetter
{
    protected override string GetButtonPressingSoundPath() => "GeneralUiSound/ArrowButtonPressingSound";

    protected override string GetButtonReleasingSoundPath() => "GeneralUiSound/ArrowButtonReleasingSound";
}
