using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.ChocolateShapes;

/// <summary>What happens above the mould. The clips call its methods when they get there.</summary>
public sealed class P330_StageAnimator : Behaviour
{
    public const float IntroTime = 0.8f;

    private const string Intro = "Intro", Right = "Submit, correct", Wrong = "Submit, wrong";

    public Animator anim;
    public Hero hero;

    /// <summary>The chocolate that falls from the pipe.</summary>
    public Sprite stream;
    public ParticleSystem stars;

    public Handlers onStartPlaySubmit { get; } = new();

    public Handlers onReachShapeFill { get; } = new();

    public void PlayIntro() => anim.Play(Intro, 0);

    public void PlayResult(bool isCorrect) => anim.Play(isCorrect ? Right : Wrong, 0);

    /// <param name="mould">Comes in with each question.</param>
    public void Animate(SceneObject mould)
    {
        const float opens = 0.3f, arrives = 1.1f, ends = 1.7f, verdict = 2;
        anim = Object.Animated()
            .State(Intro, IntroTime, clip => clip.On(mould).Scale((0, 0.3f), (0.5f, 1)).Eased(Ease.BackOut))
            .State(Right, 4.5f, clip => Pours(clip).At(verdict, () => Answer(true)).On(mould).Jump(40, verdict))
            .State(Wrong, 4.5f, clip => Pours(clip).At(verdict, () => Answer(false)).On(mould).ShakeNo(verdict));

        AnimationClip Pours(AnimationClip clip) => clip
            .On(stream).Fill((0, 0), (opens + 0.3f, 0), (arrives, 1), (ends, 1)).Alpha((0, 1), (ends - 0.2f, 1), (ends, 0), (4.5f, 0))
            .At(opens, StartPlaySubmit).At(arrives, ReachShapeFill);
    }

    public void StartPlaySubmit()
    {
        Feel.Hear("juice-pour");
        onStartPlaySubmit.Call();
    }

    public void ReachShapeFill() => onReachShapeFill.Call();

    private void Answer(bool isCorrect)
    {
        Feel.Hear(isCorrect ? "cheer" : "power-down");
        hero.Answer(isCorrect);
        if (isCorrect)
            stars.Object.Replay();
    }
}
