using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade1.BuildWithBlocks;

// The beam comes on, the composite appears in it, and the children come to see what was built.
public abstract partial class BuildWithBlocksGame
{
    /// <summary>Seconds: the pause between two steps of the show, the beam coming on, and the children cheering.</summary>
    public const float Beat = 0.5f, BeamTime = 1, CheeringTime = 1.5f;

    /// <summary>The scale of a beam that has no height yet.</summary>
    public static readonly Vector3 BeamOff = new(1, 0, 1);

    public Sprite hologramSpriteObject;
    public ScreenCover blackCoverSpriteObject;

    /// <summary>Stands in the composite's place while the game is paused: nobody studies it off the clock.</summary>
    public SceneObject purpleCoverObject;
    public Hero hero;
    public BuiltToy toy;
    public Animator childrenParent;
    public SceneObject correctParticle, wrongParticle;
    public AudioClip? hologramAudio, shapeOnScreenAudio, correctShapeAudio, wrongShapeAudio, happyAudio, booAudio;

    protected override void Update()
    {
        var isPaused = GameClock.Scale == 0;
        if (currentQuestionParent is null || purpleCoverObject.Active == isPaused)
            return;
        (purpleCoverObject.Active, Layout.Object.Active) = (isPaused, !isPaused);
        ShowButtons(areButtonsOn && !isPaused);
    }

    protected virtual IEnumerator<Wait> RunAnimationOfInitializingQuestion()
    {
        yield return Wait.For(RunUncovering());
        hologramSpriteObject.Object.ScaleTo(1, Beat, Ease.BounceIn);
        PlaySound(hologramAudio);
        yield return BeamTime;
        yield return Wait.For(RunPuttingQuestionInScreen());
    }

    protected IEnumerator<Wait> RunUncovering()
    {
        yield return 0.2f;
        StartRoutine(blackCoverSpriteObject.Open());
        yield return Beat;
    }

    protected IEnumerator<Wait> RunPuttingQuestionInScreen()
    {
        Layout.PutQuestionInScreen();
        PlaySound(shapeOnScreenAudio);
        yield return Beat;
        OnOffButtons(true);
        yield return ButtonTime;
    }

    protected IEnumerator<Wait> RunAnimationOfSubmittingAnswer(bool isRight)
    {
        Layout.ShowMarks();
        yield return Beat;
        (isRight ? correctParticle : wrongParticle).Show();
        PlaySound(isRight ? correctShapeAudio : wrongShapeAudio);
        if (!isRight)
            yield return Wait.For(RunCorrecting());
        ShrinkLayout();
        yield return Beat;
        hologramSpriteObject.Object.ColorTo(isRight ? BuildWithBlocksArt.HappyBeam : BuildWithBlocksArt.SadBeam, 0.3f);
        ShowToy(isRight);
        hero.Answer(isRight);
        childrenParent.Object.Show();
        childrenParent.Play(isRight ? "GettingCorrect" : "GettingWrong", 0);
        PlaySound(isRight ? happyAudio : booAudio);
        yield return CheeringTime;
    }

    /// <summary>What a wrong composite does before it goes.</summary>
    protected virtual IEnumerator<Wait> RunCorrecting()
    {
        yield break;
    }

    protected void ShrinkLayout() => Layout.questionParent.ScaleTo(0, 0.2f);

    private void ShowToy(bool stands)
    {
        ShapeType[] placed = [.. Layout.colliderScriptList.Select(slot => slot.userShapeType)];
        if (stands)
            toy.Stand(Layout.layout, placed);
        else
            toy.Tumble(placed);
    }

    private void ResetObjectsBeforeQuestion()
    {
        OffAllQuestionParent();
        currentQuestionParent = null;
        hologramSpriteObject.Tinted(BuildWithBlocksArt.Beam).Object.ScaleTo(BeamOff, 0);
        blackCoverSpriteObject.Shut();
        toy.Object.Hide();
        correctParticle.Hide();
        wrongParticle.Hide();
        childrenParent.Play("Watching");
    }
}
