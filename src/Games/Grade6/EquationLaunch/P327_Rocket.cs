using Tolvik.Engine;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.EquationLaunch;

/// <summary>What happens at the launch pad. The clips call its methods when they get there.</summary>
public sealed class P327_Rocket : Behaviour
{
    /// <summary>From the rocket's rest to the moment at which the child may turn the knob.</summary>
    public const float InstructionTime = 0.9f;

    /// <summary>States of the scenery behind the rocket.</summary>
    public const string Reset = "Reset", Launch = "Launch";

    private const string Idle = "Idle";
    private const string Flies = "Launch, correct", FallsBack = "Launch, wrong", Stays = "Abort, correct", Misses = "Abort, wrong";

    public Animator rocket;
    public Hero hero;
    public ParticleSystem leftParticle, rightParticle;
    public SceneObject flames;

    /// <summary>The same pilot in the rocket's window, and out on the pad with tools.</summary>
    public SceneObject pilot, mechanic;
    public Hero busy;
    public ParticleSystem sparks;

    public Handlers onPlayInstruction { get; } = new();

    /// <summary>Called by the clips in which the sides are equal: a launch that succeeds, and one that was missed.</summary>
    public Handlers onPlayCorrect { get; } = new();

    public Handlers onPlayWrong { get; } = new();

    public void Stand() => rocket.Play(Idle, 0);

    public void Play(bool isLaunch, bool isCorrect) => rocket.Play((isLaunch, isCorrect) switch
    {
        (true, true) => Flies,
        (true, false) => FallsBack,
        (false, true) => Stays,
        _ => Misses,
    }, 0);

    public void Animate()
    {
        const float ignition = 0.7f, gone = 2.4f, landed = 2.6f, verdict = 1.4f, mended = 2.5f, fall = 1500;
        rocket = Object.Animated()
            .State(Idle, InstructionTime + 0.1f, clip => clip.Squash((0, 1, 1), (0.3f, 1.03f, 0.97f), (0.6f, 1, 1))
                .At(InstructionTime - 0.3f, OnPlayInstruction))
            .State(Flies, 4.5f, clip => Ignites(clip)
                .Offset((0, 0, 0), (ignition, 0, 0), (1.2f, 0, 60), (gone, 0, fall), (4.5f, 0, fall)).Eased(Ease.In)
                .On(flames).Shown((0, false), (ignition, true), (4.5f, true))
                .At(gone - 0.6f, OnPlayCorrectLaunch))
            // One booster is stronger than the other, so it leans over and has to come down.
            .State(FallsBack, 4.5f, clip => Ignites(clip)
                .Offset((0, 0, 0), (ignition, 0, 0), (1.5f, 0, 170), (2, 40, 150), (landed, 0, 0), (4.5f, 0, 0))
                .Turn((0, 0), (1.1f, 0), (1.5f, -12), (2, -16), (landed, 0), (4.5f, 0))
                .On(flames).Shown((0, false), (ignition, true), (2, false), (4.5f, false))
                .At(1.9f, OnPlayWrongLaunch).At(landed, PlaySmoke))
            // The pilot comes out and mends the booster that is too strong or too weak.
            .State(Stays, 3.5f, clip => Hammers(clip.At(0.2f, PlayAbortSFX).At(verdict, OnPlayCorrectAbort).At(mended, OnMended))
                .On(pilot).Shown((0, true), (0.3f, false), (3.5f, false))
                .On(mechanic).Shown((0, false), (0.3f, true), (3.5f, true))
                .Offset((0, -110, 30), (0.3f, -110, 30), (0.8f, 0, 0), (3.5f, 0, 0)))
            .State(Misses, 3.5f, clip => clip
                .Squash((0, 1, 1), (0.5f, 1, 1), (verdict, 1.06f, 0.9f), (3.2f, 1.06f, 0.9f), (3.5f, 1, 1))
                .At(0.2f, PlayAbortSFX).At(verdict, OnPlayWrongAbort));

        AnimationClip Hammers(AnimationClip clip)
        {
            foreach (var blow in new[] { 1, 1.4f, 1.8f, 2.2f })
                clip.At(blow, Hammer);
            return clip.Wobble(1, 1.4f, 2);
        }

        AnimationClip Ignites(AnimationClip clip) => clip.At(0.05f, PlaySmoke).At(ignition, PlayLaunchSFX);
    }

    public void OnPlayInstruction() => onPlayInstruction.Call();

    public void OnPlayCorrectLaunch() => Tell(true, onPlayCorrect);

    public void OnPlayWrongLaunch() => Tell(false, onPlayWrong);

    public void OnPlayCorrectAbort() => Tell(true, onPlayWrong);

    public void OnPlayWrongAbort() => Tell(false, onPlayCorrect);

    public void PlayLaunchSFX()
    {
        Feel.Hear("rocket-start");
        leftParticle.Object.Hide();
        rightParticle.Object.Hide();
    }

    public void PlaySmoke()
    {
        leftParticle.Object.Replay();
        rightParticle.Object.Replay();
    }

    private void Hammer()
    {
        Feel.Hear("hammer");
        sparks.Object.Replay();
    }

    private void OnMended() => busy.Answer(isRight: true);

    public void PlayAbortSFX() => Feel.Hear("power-down");

    private void Tell(bool isCorrect, Handlers bubble)
    {
        Feel.Hear(isCorrect ? "cheer" : "buzz");
        hero.Answer(isCorrect);
        bubble.Call();
    }
}
