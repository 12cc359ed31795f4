/*
 * Holds three independent behaviours, each working on its own object. The flag moves its language
 * buttons in and out by turns at each tap, the development piece removes itself as it is created,
 * and the box sets its scale from its position in every frame. The flag and the box need an
 * AudioSource on the same object for their sounds.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>A flag that folds its language buttons out, one after another, and away again.</summary>
public sealed class LocalizationFlagIconScript : Behaviour
{
    private const float Away = 50, Moving = 0.1f;

    public SceneObject flagIconObject;
    public SceneObject[] languangeButtonObjectArray;
    public AudioClip? audio_Tween;

    /// <summary>The next tap folds them out.</summary>
    public bool isMenuOn = true;

    private Routine? unfolding;

    public void OnClickLanguageMenuButton()
    {
        // Otherwise a half-done unfolding would go on pulling buttons out while they fold.
        unfolding?.Stop();
        if (isMenuOn)
            unfolding = StartRoutine(StartButtonsOnAnimation());
        else
        {
            // Start sends every button to x 50, so it serves for folding too, all at once.
            Start();
            Click();
        }
        isMenuOn = !isMenuOn;
    }

    protected override void Start()
    {
        foreach (var button in languangeButtonObjectArray)
            button.MoveTo(Away, button.Y, Moving);
    }

    private IEnumerator<Wait> StartButtonsOnAnimation()
    {
        foreach (var button in languangeButtonObjectArray)
        {
            Click();
            // Waits for each move before the next, so three buttons take about 0.3 seconds.
            yield return button.MoveTo(flagIconObject.Parent!.X, button.Y, Moving);
        }
    }

    private void Click() => Object.Get<AudioSource>().PlayOneShot(audio_Tween);
}

/// <summary>Takes its object away outside the development build.</summary>
public sealed class DevOnlyObject : Behaviour
{
    public enum DestructionMethod { Destroy, Disable }

    /// <summary>
    /// Unset, it is Destroy, the enum's first value.
    /// </summary>
    public DestructionMethod objectRemovalMethod;

    protected override void OnCreated()
    {
        if (Installation.IsDevelopment)
            return;
        if (objectRemovalMethod == DestructionMethod.Destroy)
            Object.Destroy();
        else
            Object.Hide();
    }
}

/// <summary>Grows, with a sound, while it passes the middle of the stage.</summary>
public sealed class SignUpBoxTweening : Behaviour
{
    /// <summary>
    /// The scale changes by 4 a second, so growing from 0 to 1 takes a quarter of a second.
    /// </summary>
    public float xPosRange = 0.4f, scaleChangeRate = 4, currentScale;
    public bool playedSoundEffect;

    protected override void OnCreated() => Object.LocalScale = new(0, 0, 1);

    protected override void Update()
    {
        var isInside = Math.Abs(Object.Position.X) < xPosRange;
        // playedSoundEffect still holds the last frame's state, so the sound plays once on each
        // entry.
        if (isInside && !playedSoundEffect)
            Object.Get<AudioSource>().Play();
        (playedSoundEffect, currentScale) = (isInside, Kit.MoveTowards(currentScale, isInside ? 1 : 0, scaleChangeRate * GameClock.FrameTime));
        Object.LocalScale = new(currentScale, currentScale, 1);
    }
}
