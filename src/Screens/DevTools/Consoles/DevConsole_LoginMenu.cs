using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Screens.DevTools.QuickTools;

namespace Tolvik.Screens.DevTools.Consoles;

/// <summary>
/// The login's console. It opens after 26 taps where the service names this build, and does nothing until its password unlocks it.
/// What it changes lasts until the program ends.
/// </summary>
sealed class DevConsole_LoginMenu : Behaviour
{
    public const string Template = "Prefabs/DevConsole_LoginMenu";

    private static readonly Color Good = 0x7BE38B, Bad = 0xFF7B7B;

    public SceneObject panelMainConsole, panelPassword, btnSpriteDebugModeOn, btnSpriteDebugModeOff;
    public InputField txtDomainName, txtPassword;
    public Label lblDomainStatus;
    public AlphaTween tweener;

    /// <summary>One more tap than this opens it.</summary>
    public int clickTimesToOpen = 25;

    public string devConsoleEnableCheckURL = Installation.ContentAddress + ConfigFileJSONResponse.Path;

    [NotCopied] public int devConsoleCounter;
    [NotCopied] public bool devConsoleEnabled;

    private string? password;
    private bool isUnlocked;

    protected override void Start()
    {
        tweener.Finished.Add(HideWhenOut);
        StartRoutine(GetDevConsoleEnabled());
    }

    public void TriggerDeveloperConsole()
    {
        if (++devConsoleCounter <= clickTimesToOpen)
            return;
        devConsoleCounter = 0;
        OpenDeveloperConsole();
    }

    public void SubmitPassword()
    {
        isUnlocked = txtPassword.Value == password;
        txtPassword.Value = "";
        panelPassword.Active = !isUnlocked;
        if (isUnlocked)
            return;
        var shake = panelPassword.Get<PositionTween>();
        shake.Finished.Clear();
        shake.Finished.AddOnce(() => shake.Reverse());
        shake.Forward();
    }

    public void ChangeDomainName()
    {
        if (!isUnlocked)
            return;
        var isTaken = GameSetting.ChangeDomainName(txtDomainName.Value);
        lblDomainStatus.Text = isTaken ? "Success ! " + GameSetting.DOMAIN_NAME : GameSetting.RefusedRoot;
        lblDomainStatus.Color = isTaken ? Good : Bad;
        lblDomainStatus.Object.Get<ScaleTween>().Restart();
    }

    public void ToggleDebugMode()
    {
        if (!isUnlocked)
            return;
        GameSetting.isDebugMode = !GameSetting.isDebugMode;
        if (GameSetting.isDebugMode)
            GameLog.DebugEnabled = true;
        ShowFace();
    }

    public void DeleteAllStoredSettings()
    {
        if (!isUnlocked)
            return;
        QuickTool.DeleteAllSettings();
        SceneTransition.Instance.LoadScene("SplashScreen01");
    }

    public void CloseDeveloperConsole()
    {
        isUnlocked = false;
        tweener.Reverse();
        lblDomainStatus.Object.Get<ScaleTween>().Reverse();
    }

    private IEnumerator<Wait> GetDevConsoleEnabled()
    {
        var file = devConsoleEnableCheckURL[(devConsoleEnableCheckURL.LastIndexOf('/') + 1)..];
        var request = WebRequest.Get(devConsoleEnableCheckURL);
        yield return request;
        if (request.Status == 0)
        {
            GameLog.Debug($"{file}:\nDev Console Error: {request.Error}");
            yield break;
        }
        GameLog.Debug($"{file}:\nDev Console: {request.Text}");
        devConsoleEnabled = GameJson.ReadOrNull<ConfigFileJSONResponse>(request.Text)?.Names(GameSetting.BUNDLE_ID, GameSetting.VersionNumber) ?? false;
    }

    private void OpenDeveloperConsole()
    {
        if (!devConsoleEnabled)
            return;
        (isUnlocked, password) = (false, Installation.ConsolePassword);
        panelMainConsole.Show();
        panelPassword.Show();
        tweener.Forward();
        lblDomainStatus.Text = Installation.StagingRoot is { Length: > 0 } staging ? staging : GameSetting._domain;
        lblDomainStatus.Color = Color.White;
        lblDomainStatus.Object.Get<ScaleTween>().Restart();
        ShowFace();
        GameLog.DebugEnabled = true;
    }

    private void ShowFace() => (btnSpriteDebugModeOn.Active, btnSpriteDebugModeOff.Active) = (GameSetting.isDebugMode, !GameSetting.isDebugMode);

    /// <summary>Hides the sheets when the console has faded out. An open sheet would keep the keys from the screen below.</summary>
    private void HideWhenOut()
    {
        if (!tweener.Backward)
            return;
        panelMainConsole.Hide();
        panelPassword.Hide();
    }
}

[Template(DevConsole_LoginMenu.Template)]
sealed class LoginConsoleTemplate : ConsoleDesign
{
    protected override void Build()
    {
        const int height = 1300;
        var console = Here.Add<DevConsole_LoginMenu>();
        console.tweener = Fades();
        var sure = YesNoDialog("sure", "Delete all settings?", "Language, last login and results of practice mode will be gone.", Depth + 20).Hidden();
        console.panelMainConsole = Sheet("console", "Developer console", Depth, height, console.ChangeDomainName, console.CloseDeveloperConsole, () =>
        {
            console.lblDomainStatus = Text("status", "", 0, 400, Words, Wide + 80, 120);
            Pops(console.lblDomainStatus.Object);
            Text("root caption", "Service root", 0, 290, Words, Wide);
            console.txtDomainName = InputField("root", 0, 190, "https://", Wide);
            Button("change root", 0, 30, Look.Blue, "CHANGE ROOT", Wide, 140).Calls(console.ChangeDomainName);
            (console.btnSpriteDebugModeOn, console.btnSpriteDebugModeOff) = DebugMode(-200, console.ToggleDebugMode);
            Button("delete settings", 0, -470, Look.Red, "DELETE ALL SETTINGS", Wide, 140).Calls(sure.Object.Show);
        });
        console.panelPassword = Sheet("password", "Developer console", Depth + 10, height, console.SubmitPassword, console.CloseDeveloperConsole, () =>
        {
            Image("lock", "lock", 0, 180, 360);
            console.txtPassword = InputField("password input", 0, -160, "Password", Wide);
            console.txtPassword.IsPassword = true;
            Button("unlock", 0, -370, Look.Go, "UNLOCK", Wide, 150).Calls(console.SubmitPassword);
        });
        var shake = console.panelPassword.Add<PositionTween>();
        (shake.To, shake.Duration, shake.Method) = (new(70, 0, 0), 0.08f, Ease.Out);
        sure.SetUp(console.DeleteAllStoredSettings, sure.Object.Hide);
    }

    private static void Pops(SceneObject thing)
    {
        var pop = thing.Add<ScaleTween>();
        (pop.From, pop.To, pop.Duration) = (default, new(1), 0.2f);
    }
}
