using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Outside;

[Tool(Name, "Remote content", "Change the remote texts; the trigger \"on\" shows the panel")]
sealed class RemoteContentScene : ToolScene
{
    public const string Name = "Tool.RemoteContent";

    protected override void BuildTrial()
    {
        var test = Part<RemoteContentTestScript>("test");
        test.lblStatus = Text("status", "", 0, 625, Letters.Light with { Size = 40 }, 1000, 120);
        Text("version caption", "Version", -400, 530, Letters.Light with { Size = 40 }, 200);
        test.lblVersion = Text("version", "–", -280, 530, Letters.Light with { Size = 40 }, 120);
        Sprite("place", Look.Rounded(1000, 560, 64), 0, 210).Tinted(0x30FFFFFF);
        Text("hint", "The panel appears here", 0, 210, Letters.Light, 900);
        test.imgArray = [.. Enumerable.Range(0, 4).Select(static planet => PlanetArt.Of(planet, 300))];
        test.PanelRateUsContent = Content(test);
        Remote("Trigger", "on", text => test.strRateUsTrigger = text);
        Remote("Title", "Do you like Tolvik?", text => test.strTitle = text);
        Remote("Content", "Tell other families.", text => test.strContent = text);
        Remote("Button", "RATE US", text => test.strBtnText = text);
        Remote("Picture, 0 to 3", test.strImageType, text => test.strImageType = text);
        Remote("Version", test.strRateVersion, text => test.strRateVersion = text);
        Control("Get values", test.getValueFromRemoteConfig);
        Control("Update", test.updateUI, Look.Go);
        Control("Restart", test.restartScene, Look.Orange);
        Control("Game code", test.goToMainMenu, Look.Orange);
    }

    private ScaleTween Content(RemoteContentTestScript test)
    {
        var panel = Part<ScaleTween>("content", 0, 210).Hidden();
        (panel.From, panel.To, panel.Duration, panel.Method) = (new(0.7f), new(1), 0.3f, Ease.BackOut);
        using var _ = Inside(panel);
        Card("card", 0, 0, 1000, 560);
        test.imgContent = Sprite("picture", test.imgArray[0], -310, 10);
        test.lblTitle = Text("title", "", 170, 170, Letters.Heading with { Size = 60 }, 580);
        test.lblContent = Text("text", "", 170, 30, Letters.Body, 580, 150);
        var button = Button("rate", 170, -150, Look.Go, "OK", 440, 150).Calls(Bridges.AskForReview);
        test.lblBtnText = button.Caption!.Get<Label>();
        return panel;
    }

    private void Remote(string caption, string value, Action<string> set)
    {
        var field = Field(caption, value);
        set(value);
        field.Changed.Add(() => set(field.Value));
    }
}

/// <summary>Shows a panel whose texts and picture come from a remote configuration.</summary>
sealed class RemoteContentTestScript : Behaviour
{
    public Label lblVersion, lblTitle, lblContent, lblBtnText, lblStatus;
    public Sprite imgContent;
    public Picture[] imgArray;
    public ScaleTween PanelRateUsContent;
    public string strRateUsTrigger = "", strTitle = "", strContent = "", strBtnText = "", strImageType = "0", strRateVersion = "0";

    protected override void Start() => lblStatus.Text = "No updates.\nChanges are made in the remote configuration's console.";

    public void getValueFromRemoteConfig()
    {
        const string fetching = "Fetching values from the service...";
        GameLog.Debug(fetching);
        lblStatus.Text = fetching;
        GameLog.Debug("strRateUsTrigger : " + strRateUsTrigger);
        GameLog.Debug("strTitle : " + strTitle);
        GameLog.Debug("strContent : " + strContent);
        GameLog.Debug("strBtnText : " + strBtnText);
        GameLog.Debug("strImageType : " + strImageType);
        GameLog.Debug("strRateVersion : " + strRateVersion);
        lblVersion.Text = strRateVersion;
    }

    public void updateUI()
    {
        GameLog.Debug("updateUI");
        lblStatus.Text = "Updating UI.";
        lblVersion.Text = strRateVersion;
        if (strRateUsTrigger != "on")
        {
            lblStatus.Text = "Rate us trigger is off.";
            PanelRateUsContent.Object.Hide();
            return;
        }
        lblStatus.Text = "New content found !";
        if (strImageType == "")
            strImageType = "0";
        // Anything that is no picture's number stands for the first.
        var isThere = int.TryParse(strImageType, NumberStyles.None, CultureInfo.InvariantCulture, out var index) && index < imgArray.Length;
        imgContent.Become(imgArray[isThere ? index : 0]);
        (lblTitle.Text, lblContent.Text, lblBtnText.Text) = (strTitle, strContent, strBtnText);
        PanelRateUsContent.Object.Show();
        PanelRateUsContent.Forward();
    }

    public void goToMainMenu() => SceneTransition.Instance.LoadScene("ConfirmationCode");

    public void restartScene() => SceneTransition.Instance.LoadScene(RemoteContentScene.Name);
}
