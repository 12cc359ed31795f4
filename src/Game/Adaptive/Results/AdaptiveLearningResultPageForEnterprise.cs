using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.Startup;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

/// <summary>Says how an adaptive game went, and leads on.</summary>
public sealed class AdaptiveLearningResultPageForEnterprise : Behaviour
{
    public Label resultPageTitleLabel, lblTotalBonus;
    public SceneObject[] stars_On = [];

    [NotCopied] public ResponseData? currentGameResponseData;

    public void SetGameResponseData(ResponseData gameResponseData) => currentGameResponseData = gameResponseData;

    public void ShowResult(AdaptiveLearningManager.AdaptiveLearningResult currentResultData)
    {
        resultPageTitleLabel.Text = GameSetting.GetLocalizedString(currentResultData.isPassed ? "STAGE COMPLETED" : "GAME OVER");
        lblTotalBonus.Text = currentResultData.totalScore.ToString(System.Globalization.CultureInfo.InvariantCulture);
        for (var i = 0; i < stars_On.Length; i++)
            stars_On[i].Active = i < currentResultData.numberOfStarsObtained;
    }

    public void ClickToReplay() => SceneTransition.Instance.LoadScene(SceneLoader.ActiveName);

    public void ClickToMainMenu() => SceneTransition.Instance.LoadScene(GameSetting.SCENE_OF_PLANET_SELECTION_MENU);
}

[Template("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise"), Template("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise_v2")]
sealed class AdaptiveResultTemplate : GameDesign
{
    protected override void Build()
    {
        var page = Here.Add<AdaptiveLearningResultPageForEnterprise>();
        Here.Add<Panel>().Depth = PanelDepths.Result;
        Blocker("blocker");
        Backdrop(Backdrops.Evening());
        page.resultPageTitleLabel = Text("title", "", 0, 420, Letters.Golden, 1000, 170);
        page.stars_On = [.. Enumerable.Range(0, 5).Select(i =>
        {
            Sprite($"place {i}", Look.StarEmpty(170), (i - 2) * 185, 160);
            return Sprite($"star {i}", Look.Star(170), (i - 2) * 185, 160).Deep(1).Object;
        })];
        page.lblTotalBonus = Text("score", "0", 0, -80, Letters.Number, 900);
        Button("again", -250, -420, Look.Blue, "AGAIN").Calls(page.ClickToReplay);
        Button("menu", 250, -420, Look.Go, "MENU").Calls(page.ClickToMainMenu);
    }
}
