using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.SphinxStatistics;

/// <summary>
/// Its eyes follow the word in the child's hand. Its clips tell when it has spat something out, and when a word shall be seen.
/// </summary>
public sealed class P325_Sphinx : Behaviour
{
    /// <summary>States of its face.</summary>
    public const string Waiting = "Idle", Intro = "Intro", Hungry = "OnPickUp", Swallow = "Munch", SpitOut = "Munch wrong",
        ShowCorrectAnswer = "ShowCorrectAnswer";

    private static readonly Vector2 FaceReach = new(300, SphinxArt.HeadHeight / 2);

    public P325_Ui gameUi;
    public Animator sphinxAnimator;

    /// <summary>Both pupils, and the middle of the mouth.</summary>
    public SceneObject eye, mouth;

    /// <summary>Around the mouth while a word is held.</summary>
    public SceneObject pickUpOverlay;
    public ParticleSystem vomit;
    public AudioClip? surprised, chew, goodSpit;

    private SceneObject? trackTarget;
    private Vector3 centerEye;

    public void PlayIntro()
    {
        vomit.Object.Hide();
        sphinxAnimator.Play(Intro, 0);
    }

    public void PlayMunch(bool isCorrect) => sphinxAnimator.Play(isCorrect ? Swallow : SpitOut);

    public void PlayDrunk() => sphinxAnimator.Play(ShowCorrectAnswer);

    public void TrackItem(SceneObject item)
    {
        trackTarget = item;
        pickUpOverlay.Show();
        sphinxAnimator.Play(Hungry);
    }

    public void StopTracking()
    {
        trackTarget = null;
        pickUpOverlay.Hide();
        sphinxAnimator.Play(Waiting);
    }

    /// <summary>Anywhere on its face: a word may also be laid onto the "?" on its brow.</summary>
    public bool IsFed(SceneObject item)
    {
        var place = Object.ToLocal(item.Position);
        return MathF.Abs(place.X) <= FaceReach.X && MathF.Abs(place.Y) <= FaceReach.Y;
    }

    public void SpitEvent() => gameUi.OnSpitOut();

    public void BurpEvent() => gameUi.OnBurped();

    public void StartLoopGoodSpitEvent() => gameUi.ShowAnswerInMouth();

    public void OhEvent() => Feel.Hear(surprised);

    public void ChewEvent() => Feel.Hear(chew);

    public void GoodSpitEvent()
    {
        vomit.Object.Replay();
        Feel.Hear(goodSpit);
    }

    protected override void OnCreated() => centerEye = eye.LocalPosition;

    protected override void LateUpdate()
    {
        const float far = 25;
        var way = trackTarget.Exists() ? eye.Parent!.ToLocal(trackTarget.Position) - centerEye : Vector3.Zero;
        eye.LocalPosition = centerEye + (way == Vector3.Zero ? way : Vector3.Normalize(way with { Z = 0 }) * far);
    }
}
