using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Lessons;

/// <summary>Popcorn pops while the lessons are downloaded.</summary>
public sealed class AnimatedLessonLoadingProgressBar : Behaviour
{
    internal const string Template = "Prefabs/AnimatedLessonLoadingProgressBar", Popping = "PopCornLoading";

    public Sprite progressionBarSprite;
    public Animator animator;
    public Label descriptionLabel, progressionLabel;
    public int progressBarFullWidth;
    public string toCompleteLocalizedString = "";

    public static AnimatedLessonLoadingProgressBar CreateProgressBar(int panelDepth)
    {
        var bar = Templates.Make<AnimatedLessonLoadingProgressBar>(Template, Finder.First<InterfaceRoot>()?.Object)!;
        bar.Object.Get<Panel>().Depth = panelDepth;
        GameObjectHelper.SetLayerRecursively(bar.Object, LoadingProgressBar.Layer);
        return bar;
    }

    /// <param name="progress">0 to 1.</param>
    public void SetProgress(float progress)
    {
        progressionBarSprite.Width = (int)(progressBarFullWidth * progress);
        progressionLabel.Text = $"{(int)(progress * 100)}% {toCompleteLocalizedString}";
    }

    public void SetDescriptionText(string text) => descriptionLabel.Text = text;

    public void DestroyProgressBar() => Object.Destroy();

    protected override void OnCreated()
    {
        (progressBarFullWidth, toCompleteLocalizedString) = (progressionBarSprite.Width, GameSetting.GetLocalizedString("to complete"));
        SetProgress(0);
        animator.Play(Popping);
    }
}

[Template(AnimatedLessonLoadingProgressBar.Template)]
sealed class LessonProgressTemplate : ScreenDesign
{
    private const int Width = 780;

    protected override void Build()
    {
        Here.Add<Panel>();
        var bar = Here.Add<AnimatedLessonLoadingProgressBar>();
        Veil();
        bar.animator = Image("popcorn", "popcorn", 0, 220, 380).Animated()
            .State(AnimatedLessonLoadingProgressBar.Popping, clip => clip.Jump(70).Wobble(0.5f)).Loop();
        bar.descriptionLabel = Text("description", "Downloading Animated Lesson Content", 0, -70, Letters.Light);
        Sprite("channel", Look.Bar(Width + 16, 72), 0, -190);
        bar.progressionBarSprite = Sprite("filling", Look.BarFill(Width, 56, Tint.Yellow), -Width / 2, -190);
        bar.progressionBarSprite.Pivot = new(0, 0.5f);
        bar.progressionLabel = Text("progress", "", 0, -300, Letters.Light);
    }
}
