/*
 * Runs the timed show around a question as routines that yield their waits: uncovering the stage,
 * raising the beam, presenting the composite and reacting to the answer.
 * ResetObjectsBeforeQuestion puts the stage back to its start behind the shut cover, and the
 * opening routine relies on the flat beam it leaves. Update works beside them and swaps the
 * composite for a cover during a pause.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CombineSolids;

// The beam comes on, the composite appears in it, and the children come to see what was built.
public abstract partial class CombineSolidsGame
{
    public Sprite hologramSpriteObject;
    public ScreenCover blackCoverSpriteObject;

    /// <summary>Stands in the composite's place while the game is paused: nobody studies it off the clock.</summary>
    public SceneObject purpleCoverObject;
    public Animator childrenParent;
    public SceneObject correctParticle, wrongParticle;
    public AudioClip? hologramAudio, shapeOnScreenAudio, correctShapeAudio, wrongShapeAudio, happyAudio, booAudio;

    /// <summary>
    /// Acts only when the cover and the pause disagree, so once for each change. Without a current
    /// question there is nothing to hide, and on resuming the buttons return only if areButtonsOn
    /// holds.
    /// </summary>
    protected override void Update()
    {
        var isPaused = GameClock.Scale == 0;
        if (currentQuestionParent is null || purpleCoverObject.Active == isPaused)
            return;
        (purpleCoverObject.Active, Layout.Object.Active) = (isPaused, !isPaused);
        ShowButtons(areButtonsOn && !isPaused);
    }

    /// <summary>
    /// Waits of 0.2, 0.5, 1 and 0.5 pass before the buttons come on, so no answer can be built
    /// while the beam still rises.
    /// </summary>
    protected virtual IEnumerator<Wait> RunAnimationOfInitializingQuestion()
    {
        yield return Wait.For(RunUncovering());
        hologramSpriteObject.Object.ScaleTo(1, 0.5f, Ease.BounceIn);
        PlaySound(hologramAudio);
        yield return 1;
        yield return Wait.For(RunPuttingQuestionInScreen());
    }

    /// <summary>
    /// The cover opens in a routine of its own, so the next step starts 0.5 later whether or not it
    /// has finished.
    /// </summary>
    protected IEnumerator<Wait> RunUncovering()
    {
        yield return 0.2f;
        StartRoutine(blackCoverSpriteObject.Open());
        yield return 0.5f;
    }

    protected IEnumerator<Wait> RunPuttingQuestionInScreen()
    {
        Layout.PutQuestionInScreen();
        PlaySound(shapeOnScreenAudio);
        yield return 0.5f;
        OnOffButtons(true);
        yield return ButtonTime;
    }

    protected IEnumerator<Wait> RunAnimationOfSubmittingAnswer(bool isRight)
    {
        Layout.ShowMarks();
        yield return 0.5f;
        (isRight ? correctParticle : wrongParticle).Show();
        PlaySound(isRight ? correctShapeAudio : wrongShapeAudio);
        if (!isRight)
            yield return Wait.For(RunCorrecting());
        // Comes after RunCorrecting, so that an override still has the composite at full size to
        // work on.
        ShrinkLayout();
        yield return 0.5f;
        hologramSpriteObject.Object.ColorTo(isRight ? CombineSolidsArt.HappyBeam : CombineSolidsArt.SadBeam, 0.3f);
        childrenParent.Object.Show();
        childrenParent.Play(isRight ? "GettingCorrect" : "GettingWrong", 0);
        PlaySound(isRight ? happyAudio : booAudio);
        yield return 1.5f;
    }

    /// <summary>What a wrong composite does before it goes.</summary>
    protected virtual IEnumerator<Wait> RunCorrecting()
    {
        yield break;
    }

    protected void ShrinkLayout() => Layout.questionParent.ScaleTo(0, 0.2f);

    private void ResetObjectsBeforeQuestion()
    {
        // Clearing currentQuestionParent also keeps Update from bringing the layout back between
        // questions.
        OffAllQuestionParent();
        currentQuestionParent = null;
        // Flattened to no height, the beam can grow out of the lens when the next question scales
        // it to 1.
        hologramSpriteObject.Tinted(CombineSolidsArt.Beam).Object.ScaleTo(new Vector3(1, 0, 1), 0);
        blackCoverSpriteObject.Shut();
        correctParticle.Hide();
        wrongParticle.Hide();
        childrenParent.Play("Watching");
    }
}
