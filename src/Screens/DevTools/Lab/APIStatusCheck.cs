using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Lab;

[Tool("Tool.Lab", "Service lab", "Ask the service for the questions of many planets")]
sealed class LabScene : ToolScene
{
    protected override void BuildTrial()
    {
        var lab = Part<APIStatusCheck>("lab");
        lab.lblStatus = Text("status", "", -180, 650, Letters.Light, 640);
        lab.togIsProduction = Toggle("production", 200, 650, "Production", 96);
        lab.lblDebug = Lines<Report>("report", 0, 230, 1040, 720);
        lab.txtStartPID = Field("After planet", "100", InputKind.Digits);
        lab.txtEndPID = Field("Up to planet", "345", InputKind.Digits);
        lab.txtXDifficulty = Field("Level", "1", InputKind.Digits);
        lab.txtXStudentId = Field("Game code");
        lab.txtXStudentId.IsPassword = true;
        lab.txtXTimeOut = Field("Patience in s", "5", InputKind.Number);
        lab.txtUrl = Field("Last address");
        Control("Check all", lab.CheckALL, Look.Go);
        Control("Version", lab.clickedTriggerGetServerName);
        Control("Clear", lab.clear, Look.Orange);
    }
}

/// <summary>Asks the service for one planet after another and gives a verdict on each.</summary>
sealed class APIStatusCheck : Behaviour
{
    private const string Welcome = "Welcome to API lab.......................";

    public InputField txtXStudentId, txtXDifficulty, txtXTimeOut, txtUrl, txtStartPID, txtEndPID;
    public Toggle togIsProduction;
    public Label lblStatus;
    public Report lblDebug;

    [NotCopied]
    public string domainName = "";

    [NotCopied]
    public int count;

    private Tween? typing;
    private bool isRunning;

    private string Root => togIsProduction.IsOn || Installation.StagingRoot == "" ? Installation.ServiceRoot : Installation.StagingRoot;

    private string Domain => Root.EndsWith("api/", StringComparison.Ordinal) ? Root[..^"api/".Length] : Root;

    protected override void Start()
    {
        togIsProduction.Calls(toggleIsProduction);
        togIsProduction.IsOn = true;
        toggleIsProduction();
        txtXStudentId.Value = StoredSettings.GetText(UserProfileManager.GameCodeKey);
        lblDebug.Add("");
        typing = Object.Count(0, Welcome.Length, 1.5f, letters => lblDebug.Change(Welcome[..(int)letters]));
    }

    public void toggleIsProduction() => domainName = Domain + "api/1.3/";

    /// <summary>The first planet is left out, the last one is asked for. The typed game code is sent and not kept.</summary>
    public void CheckALL()
    {
        if (isRunning || !AreNumbers())
            return;
        typing?.Stop();
        isRunning = true;
        count = (int)ToolScene.Number(txtStartPID);
        newLine("Starting...");
        lblStatus.Text = "Starting...";
        next();
    }

    public void clickedTriggerGetServerName()
    {
        lblStatus.Text = "Checking Server";
        var address = Domain + "api/version";
        GameLog.Debug("checking server url: " + address);
        StartRoutine(wwwCheckServerAvailability(WebRequest.Get(address)));
    }

    public void clear()
    {
        typing?.Stop();
        lblDebug.Clear();
    }

    private void newLine(string log, LogLevel level = LogLevel.Debug) => lblDebug.Add(log, level);

    private bool AreNumbers()
    {
        foreach (var (field, name) in (ReadOnlySpan<(InputField, string)>)[(txtStartPID, "After planet"), (txtEndPID, "Up to planet"), (txtXTimeOut, "Patience")])
            if (!float.TryParse(field.Value, CultureInfo.InvariantCulture, out _))
            {
                lblStatus.Text = $"\"{name}\" is no number";
                return false;
            }
        return true;
    }

    /// <summary>
    /// Asks for the next planet, or ends the run. The fields are checked again, since they may have been changed meanwhile.
    /// </summary>
    private void next()
    {
        if (!AreNumbers())
        {
            isRunning = false;
            return;
        }
        if (count < (int)ToolScene.Number(txtEndPID))
        {
            count++;
            StartRoutine(wwwGETQuestion(count.ToString(CultureInfo.InvariantCulture), txtXDifficulty.Value));
            return;
        }
        isRunning = false;
        newLine("Ended");
        lblStatus.Text = "Ended.";
    }

    private IEnumerator<Wait> wwwGETQuestion(string pid, string difficulty)
    {
        GameLog.Debug($"in_difficulty: '{difficulty}'");
        newLine($"=========={count}==========");
        var address = $"{domainName}game/play/{pid}/request?difficulty={Uri.EscapeDataString(difficulty)}";
        var code = txtXStudentId.Value is { Length: > 0 } typed ? typed : GameSetting.DEV_GAMECODE;
        GameLog.Debug(address);
        txtUrl.Value = address;
        var request = WebRequest.Get(address, new Dictionary<string, string> { [GameUtilTolv.GetApiHeaderXGameCodeKey()] = code });
        yield return Wait.For(RunWaiting(request));
        Judge(request);
        next();
    }

    private void Judge(WebRequest request)
    {
        var reply = request.Text;
        if (!request.IsDone)
        {
            newLine("Time out ! : " + request.Error, LogLevel.Error);
            return;
        }
        if (request.Error is null && reply.Contains("\"status\":\"success\"", StringComparison.Ordinal))
        {
            GameLog.Debug($"GETQuestion Success: {reply.Length} letters");
            newLine($"{count} OK !");
            if (!reply.Contains("\"questions\":[]", StringComparison.Ordinal))
                return;
            newLine("===============ERROR==============", LogLevel.Error);
            newLine("Question is EMPTY", LogLevel.Error);
            return;
        }
        GameLog.Debug("GETQuestion Error: " + request.Error);
        newLine($"{count} NOT OK !", LogLevel.Error);
        var isRefused = request.Error is not null || reply.Contains("\"status\":\"fail\"", StringComparison.Ordinal);
        if (isRefused)
            newLine("Status : Failed", LogLevel.Error);
        newLine(request.Error ?? "", LogLevel.Error);
        foreach (var reason in isRefused ? (string[])["planet not found", "missing game type", "exception"] : [])
            if (reply.Contains(reason, StringComparison.Ordinal))
                newLine(reason, LogLevel.Error);
    }

    private IEnumerator<Wait> wwwCheckServerAvailability(WebRequest request)
    {
        yield return Wait.For(RunWaiting(request));
        if (!request.IsDone || request.Error is not null)
        {
            GameLog.Debug((request.IsDone ? "jResponseProfile.status Failed " : "wwwCheckServerAvailability post Error: ") + request.Error);
            newLine("Failed " + request.Text, LogLevel.Error);
        }
        else
        {
            GameLog.Debug("wwwCheckServerAvailability Ok!");
            newLine(request.Text);
        }
        lblStatus.Text = "Checking Server Done.";
    }

    private IEnumerator<Wait> RunWaiting(WebRequest request)
    {
        var start = GameClock.Time;
        while (!request.IsDone && GameClock.Time - start < ToolScene.Number(txtXTimeOut))
            yield return Wait.Frame;
    }
}
