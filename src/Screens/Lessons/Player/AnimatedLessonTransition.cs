using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons;

/// <summary>The curtain between the cinema and a lesson. Behind it the screen is turned and the scene changed.</summary>
public sealed class AnimatedLessonTransition : Behaviour
{
    public const int Landscape = 0, Portrait = 1;

    internal const string Template = "Prefabs/AnimatedLessonTransition", Close = "CurtainClose", Open = "CurtainOpen";

    private const float TimeToTurn = 1;

    private static readonly Shared<AnimatedLessonTransition?> Instance = new(() => null);

    public SceneObject blocker, curtain;
    public Animator animator;

    private Routine? change;
    private bool isLeaving;

    /// <summary>Until the scene has changed, a second call does nothing: a lesson that is wound to its end leaves once.</summary>
    /// <param name="screenType"><see cref="Landscape"/> or <see cref="Portrait"/>; any other leaves the screen as it is.</param>
    public static void LoadScene(string sceneName, int screenType, Action? onSceneLoadCompleteCallback)
    {
        if ((Instance.Value ?? Templates.Make<AnimatedLessonTransition>(Template)) is not { isLeaving: false } transition)
            return;
        transition.StopRoutine(transition.change);
        transition.change = transition.StartRoutine(transition.RunLoadScene(sceneName, screenType, onSceneLoadCompleteCallback));
    }

    protected override void OnCreated()
    {
        blocker.Active = curtain.Active = false;
        if ((Instance.Value ??= this) != this)
        {
            Object.Destroy();
            return;
        }
        SceneLoader.KeepAcrossScenes(Object);
        Object.LocalScale = new(1f / Camera.UnitsPerWorld);
    }

    private IEnumerator<Wait> RunLoadScene(string sceneName, int screenType, Action? onLoaded)
    {
        blocker.Active = curtain.Active = isLeaving = true;
        yield return Wait.For(RunCurtain(Close));
        var (game, before) = (RunningGame.Current, Screen.Size);
        var size = screenType switch { Landscape => ILessonFilm.Landscape, Portrait => new(1080, 1920), _ => before };
        game.TurnStage(size.X, size.Y);
        yield return TimeToTurn;
        var load = SceneLoader.Load(sceneName);
        yield return load;
        isLeaving = false;
        if (load.Failed)
            game.TurnStage(before.X, before.Y);
        else
            onLoaded?.Invoke();
        yield return Wait.For(RunCurtain(Open));
        blocker.Active = curtain.Active = false;
    }

    private IEnumerator<Wait> RunCurtain(string state)
    {
        yield return Wait.Frame;
        animator.Play(state);
        yield return Wait.Frame;
        yield return animator.Current.Length;
    }
}

[Template(AnimatedLessonTransition.Template)]
sealed class CurtainTemplate : ScreenDesign
{
    private const int Half = 1760, Height = 1920, Folds = 11;
    private const float Seconds = 0.8f;

    protected override void Build()
    {
        var transition = Here.Add<AnimatedLessonTransition>();
        using var _ = Inside(Panel("front", 10000));
        var blocker = Blocker("blocker");
        blocker.TouchOnly = true;
        (transition.blocker, transition.curtain) = (blocker.Object, Group("curtain"));
        using var __ = Inside(transition.curtain);
        var (left, right) = (Sprite("left", Cloth(), -Half * 1.5f), Sprite("right", Cloth(), Half * 1.5f));
        transition.animator = transition.curtain.Animated()
            .State("Idle")
            .State(AnimatedLessonTransition.Close, clip => Slide(clip, 0, Half))
            .State(AnimatedLessonTransition.Open, clip => Slide(clip, Half, 0));

        void Slide(AnimationClip clip, float from, float to) =>
            clip.On(left).Offset((0, from, 0), (Seconds, to, 0)).On(right).Offset((0, -from, 0), (Seconds, -to, 0));
    }

    private static Picture Cloth() => Look.Paint("lesson curtain", Half, Height, canvas =>
    {
        const int fold = Half / Folds;
        using var velvet = Brush.Vertical(0, Height, 0x8A1426, 0xD42F3E, 0xB01E32);
        using var gold = Brush.Vertical(Height - 110, Height - 60, Tint.Yellow.Upper, Tint.Yellow.Lower);
        canvas.DrawRect(0, 0, Half, Height, velvet);
        canvas.DrawRect(0, Height - 110, Half, 50, gold);
        for (var i = 0; i <= Folds; i++)
        {
            canvas.Glow(i * fold, Height / 2, fold * 0.4f, Height * 2, 0x80400818);
            canvas.Glow((i + 0.45f) * fold, Height / 2, fold * 0.25f, Height * 0.7f, 0x50FF9C8A);
        }
    }, sharpest: 0.5f);
}
