using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>Offers the web dashboard. A mark stays on its button until it has been opened once.</summary>
public sealed class LinkToWebDashboardScript : Behaviour
{
    private const string KnownKey = "isKnowDashboard";

    public SceneObject exclaimationMarkIconObject;
    public ScalingPanel goToDashboardPanel;
    public string dashboardURL = "";

    public void CheckIsKnowDashboard() => exclaimationMarkIconObject.Active = StoredSettings.GetInt(KnownKey) == 0;

    public void OnClickDashboardIconButton() => goToDashboardPanel.Open();

    public void OnClickGoToWebDashboardButton()
    {
        StoredSettings.SetInt(KnownKey, 1);
        CheckIsKnowDashboard();
        After(1 / goToDashboardPanel.rate, () => TolvikGameUtility.OpenPage(dashboardURL));
    }

    protected override void Start() => CheckIsKnowDashboard();
}
