/*
 * Runs a notice through two timed routines that share one flag. Enabling the object starts the
 * first, which scales the panel up from zero and then raises isAbleToClose. Close starts the
 * second only while that flag is up; it shrinks the panel and then hides the object.
 */
using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>A notice with a title and two lines that scales in when it is shown. It can't be closed before it stands still.</summary>
public sealed class PopUpMessageBox : Behaviour
{
    /// <summary>
    /// The wait outlasts the scaling, 0.33 against 0.25, so the tween has ended before the flag or
    /// the object changes.
    /// </summary>
    private const float Scaling = 0.25f, UntilStill = 0.33f;

    public delegate void DelegateMethod();

    public SceneObject? panelBase;
    [NotCopied] public bool isAbleToClose;
    public Label titleLabel;
    public Label? firstMessageLabel, secondMessageLabel;
    public Button okButton;
    public AudioClip? closeSFXclip;
    [NotCopied] public DelegateMethod? delegateMethod;

    protected override void OnEnabled()
    {
        Object.LocalPosition = Vector3.Zero;
        StartRoutine(RunShowing());
    }

    public void Close()
    {
        if (Object.ActiveInHierarchy && isAbleToClose)
            StartRoutine(RunClosing());
    }

    public void RunDelegateMethod() => delegateMethod?.Invoke();

    private IEnumerator<Wait> RunShowing()
    {
        if (panelBase is null)
            yield break;
        isAbleToClose = false;
        panelBase.LocalScale = panelBase.LocalPosition = Vector3.Zero;
        panelBase.ScaleTo(1, Scaling, Ease.InOut);
        yield return UntilStill;
        isAbleToClose = true;
    }

    private IEnumerator<Wait> RunClosing()
    {
        // Lowered first, so that another Close during the shrinking does nothing.
        isAbleToClose = false;
        panelBase?.ScaleTo(0, Scaling, Ease.InOut);
        if (closeSFXclip is not null)
            Object.Need<AudioSource>().PlayOneShot(closeSFXclip);
        yield return UntilStill;
        Object.Hide();
    }
}
