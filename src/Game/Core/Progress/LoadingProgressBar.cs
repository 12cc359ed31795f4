using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Fills the screen while something large is fetched: what it is, how far it is, and a box that changes colour as it rolls.</summary>
public sealed class LoadingProgressBar : Behaviour
{
    /// <summary>The bar's own camera shows all that lies on this layer.</summary>
    internal const string Layer = "LoadingProgressBar";

    public sealed record BoxColorData(Color foreColor, Color sideColor)
    {
        public Color GetForeColor() => foreColor;
        public Color GetSideColor() => sideColor;
    }

    public Camera? loadingProgressBarCamera;

    public Sprite progressBarSprite;
    public Label headerLabel, descriptionLabel, progressLabel;
    public Animator animatorRef;
    public BoxColorData[] boxColorDataArray = [];
    public Sprite boxForeSprite, boxSideSprite;

    /// <summary>The colour before and, growing over it, the colour of now.</summary>
    public Sprite screenOneSprite, screenTwoSprite;
    public Color defaultScreenColor;
    public int defaultColorIndex, lastColorIndex;
    public Color lastScreenColor;

    /// <summary>The bar's width when all is done.</summary>
    public int progressBarFullWidth;
    public string toCompleteLocalizedString = "";

    /// <summary>A camera here reads the touches of what it draws.</summary>
    public Camera? loadingProgressBarUiCamera => loadingProgressBarCamera;

    protected override void OnCreated()
    {
        lastColorIndex = defaultColorIndex;
        lastScreenColor = defaultScreenColor;
        progressBarFullWidth = progressBarSprite.Width;
        toCompleteLocalizedString = GameSetting.GetLocalizedString("to complete");
        SetProgress(0);
        animatorRef.Play("Progression");
    }

    /// <param name="progressValue">0 to 1.</param>
    public void SetProgress(float progressValue)
    {
        progressBarSprite.Width = (int)MathF.Floor(progressBarFullWidth * progressValue);
        progressLabel.Text = $"{MathF.Floor(progressValue * 100)}% {toCompleteLocalizedString}";
    }

    public void SetHeaderLabel(string header) => headerLabel.Text = header;

    public void SetDescriptionLabel(string description) => descriptionLabel.Text = description;

    public void SetProgressToDone() => progressLabel.ShowTerm("Download Complete!");

    public void SetProgressToFailed() => progressLabel.ShowTerm("Download Failed");

    /// <summary>Stays in view whatever the scene's own cameras show.</summary>
    public void UseLoadingProgressBarCameraToRender()
    {
        if (loadingProgressBarCamera is not { } camera)
            return;
        // The scene's own, so it is looked for before this one is switched on.
        var scenes = InterfaceCamera.Current ?? Finder.First<Camera>();
        camera.Object.Show();
        GameObjectHelper.SetLayerRecursively(Object, Layer);
        if (scenes is not null)
            loadingProgressBarUiCamera?.EventMode = scenes.EventMode;
    }

    /// <summary>The box begins another roll, in a colour that it didn't have just now.</summary>
    public void OnAnimationStarted()
    {
        if (boxColorDataArray.Length < 2)
            return;
        var index = GameRandom.Range(0, boxColorDataArray.Length - 1);
        if (index >= lastColorIndex)
            index++;
        var colors = boxColorDataArray[lastColorIndex = index];
        boxForeSprite.Color = colors.foreColor;
        boxSideSprite.Color = colors.sideColor;
        screenOneSprite.Color = lastScreenColor;
        screenTwoSprite.Color = lastScreenColor = colors.foreColor;
    }
}

/// <summary>Stands on the loading panels of scenes.</summary>
public sealed class PanelLoading : Behaviour
{
    private bool hasBeenEnabled;

    protected override void Start() => InterfaceCamera.BringForward(Object, GameSetup.Z_POSITION_OF_PANEL_LOADING);

    protected override void OnEnabled() => hasBeenEnabled = true;

    protected override void OnDisabled()
    {
        if (hasBeenEnabled && GameSetting.HasOfflineWarningIndicator)
            OfflineWarningIndicator.Instance.DelayToShowContainerObject();
        hasBeenEnabled = false;
    }
}
