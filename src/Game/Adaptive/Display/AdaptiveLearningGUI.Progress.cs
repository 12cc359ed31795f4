using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Framework;

namespace Tolvik.Game.Adaptive;

// The bar, along which the child's avatar rides to the end of the game.
public sealed partial class AdaptiveLearningGUI
{
    /// <summary>Each number of stars adds a stretch in its own colour; else the whole bar changes.</summary>
    public bool isProgressBarColorSplitted;
    public SceneObject progressBarObject, progressBarCharacter, progressBarStartPoint, progressBarEndPoint;
    public Sprite progressBarCharacterSprite;

    /// <summary>The bar from its start, and the pattern for further stretches. Both grow to the right.</summary>
    public Sprite barSprite, colorBarSprite;
    public Color colorForLevelZero, colorForLevelOne, colorForLevelTwo, colorForLevelThree, colorForLevelFour, colorForLevelFive;

    /// <summary>The stretch that ends at the avatar.</summary>
    [NotCopied] public Sprite? currentBarSprite;

    private float progressBarStartPointX, progressBarEndPointX;

    public bool GetProgressBarStatus() => isProgressBarColorSplitted;

    private void SetUpProgressBar()
    {
        progressBarCharacterSprite.Picture = AvatarPictures.Stored(progressBarCharacterSprite.Width);
        (progressBarStartPointX, progressBarEndPointX) = (progressBarStartPoint.X, progressBarEndPoint.X);
        progressBarCharacter.LocalPosition = new(progressBarStartPointX, 0, 0);
        currentBarSprite = barSprite;
        UpdateProgressBarColorBasedOnCurrentNumberOfStars();
    }

    public void ShowIncreasingProgress(float currentProgress)
    {
        var place = progressBarStartPointX + (progressBarEndPointX - progressBarStartPointX) * currentProgress;
        progressBarCharacter.MoveTo(new System.Numerics.Vector3(place, 0, 0), 0.5f, Ease.InOut);
        StartRoutine(RunPulsing());
    }

    private IEnumerator<Wait> RunPulsing()
    {
        progressBarCharacter.ScaleTo(new System.Numerics.Vector3(1.2f, 1.2f, 1), 0.1f);
        yield return 0.4f;
        progressBarCharacter.ScaleTo(1, 0.1f);
    }

    public void UpdateProgressBarColorBasedOnCurrentNumberOfStars()
    {
        Color[] colors = [colorForLevelZero, colorForLevelOne, colorForLevelTwo, colorForLevelThree, colorForLevelFour, colorForLevelFive];
        if (currentBarSprite is not null && Adaptive.currentNumberOfStars is >= 0 and < 6 and var stars)
            currentBarSprite.Color = colors[stars];
    }

    /// <summary>From here on the bar has the colour of the present stars.</summary>
    private void BeginNewStretch()
    {
        var last = currentBarSprite ?? barSprite;
        var stretch = colorBarSprite.Object.Copy(progressBarObject);
        stretch.LocalPosition = new(last.Object.X + last.Width, 0, 0);
        stretch.LocalScale = new(1);
        stretch.Show();
        currentBarSprite = stretch.Get<Sprite>();
        UpdateProgressBarColorBasedOnCurrentNumberOfStars();
        barSprite.Width = (int)MathF.Round(progressBarCharacter.X + 30 - barSprite.Object.X);
    }

    protected override void Update()
    {
        if (currentBarSprite is { } bar)
            bar.Width = (int)MathF.Round(progressBarCharacter.X - bar.Object.X);
        if (Keys.Pressed(Key.Escape) && CanPause)
            pauseMenuPanel.Toggle();
    }

    /// <summary>The key opens the menu when the button would, and closes it unless the box about a lost connection lies over it.</summary>
    private bool CanPause => GameClock.Scale == 0
        ? Finder.First<InGameConnectionBox>() is null
        : pauseButton.ActiveInHierarchy && pauseButton.Get<Button>().Enabled && pauseButton.Get<BarButton>().IsBehind(pauseMenuPanel.Object);
}
