/*
 * Holds two developer tools and the scene that lays them out. One fetches a planet's questions
 * over the network and writes them into the project's content, the other logs a hash for a result
 * that is typed in. A fetch leaves its reply in jsonfile and its planet in planetID, and saving
 * reads both, so a save has to follow a successful fetch. The scene's Build makes the controls and
 * hands them to the two behaviours, which use them without a null check.
 */
using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Core;

/// <summary>Fetches the adaptive questions of a planet, or of a list of them, and writes them into the project's own content.</summary>
public sealed class GetAPIFromServer : Behaviour
{
    public const string ENTERPRISE_APP = "Enterprise";
    public const string K_APP = "V-Oza";

    private const float Patience = 10;

    public string difficulty = "NULL";

    /// <summary>Another folder of the content than that of the packed questions; the planet's id follows it.</summary>
    public bool useCustomPath;
    /// <summary>
    /// Joined to the planet's id with nothing between, so it needs its own closing slash: "extra/"
    /// and planet 12 give "extra/12/0.json".
    /// </summary>
    public string customPath = "";
    public bool useCustomXGameCode;
    public string customXGameCode = "";
    public bool usePlanetIDList;
    public string[] planetIDList = [];
    public Toggle toggle;
    public Label toggleLabel, statusText;
    public InputField planetIdField;
    public Button generateButton, saveButton;

    [NotCopied] public string planetID = "";

    /// <summary>The questions that were fetched last, as JSON.</summary>
    [NotCopied] public string? jsonfile;
    [NotCopied] public string selectedApp = K_APP;
    [NotCopied] public bool isSaveDone;

    protected override void Start()
    {
        statusText.Text = "";
        ClickToggle();
        saveButton.Object.Hide();
    }

    public void ClickToggle() => toggleLabel.Text = selectedApp = toggle.IsOn ? ENTERPRISE_APP : K_APP;

    public void ClickToGenerate()
    {
        generateButton.Object.Hide();
        jsonfile = null;
        StartRoutine(usePlanetIDList && planetIDList.Length > 0 ? RunList() : RunFetching(planetIdField.Value));
    }

    public void SaveFile() => StartRoutine(RunSaving());

    /// <summary>
    /// Takes the ids one after another, each fetched and saved before the next, because planetID
    /// and jsonfile hold one planet at a time. Clearing jsonfile first makes a failed id
    /// recognisable: it stays null, nothing is written for it and the list goes on.
    /// </summary>
    private IEnumerator<Wait> RunList()
    {
        foreach (var id in planetIDList)
        {
            jsonfile = null;
            yield return Wait.For(RunFetching(id));
            if (jsonfile is not null)
                yield return Wait.For(RunSaving());
        }
    }

    private IEnumerator<Wait> RunFetching(string id)
    {
        planetID = id;
        GameLog.Debug($"in_difficulty: '{difficulty}'");
        if (!ProjectContent.IsPlanetId(id) || !GameSetting.isOnline)
        {
            Fail();
            yield break;
        }
        statusText.Text = "Processing";
        var request = WebRequest.Get($"{GameSetting.DOMAIN_NAME}game/play/{id}/request-all", GameUtilTolv.Identity(useCustomXGameCode ? customXGameCode : null));
        var began = GameClock.Time;
        // Ends at the reply or after ten seconds, whichever is first. Abort is called in both
        // cases, so a request that ran out of time isn't left running.
        yield return Wait.Until(() => request.IsDone || GameClock.Time - began > Patience);
        request.Abort();
        // The reply counts only if it holds this exact text, without a space after the colon.
        // jsonfile is set after the test, so a refused reply is never saved.
        if (request.Error is not null || !request.Text.Contains("\"status\":\"success\"", StringComparison.Ordinal))
        {
            Fail();
            yield break;
        }
        jsonfile = request.Text;
        statusText.Text = "Done";
        saveButton.Object.Show();
    }

    private void Fail()
    {
        statusText.Text = "failed";
        generateButton.Object.Show();
    }

    private IEnumerator<Wait> RunSaving()
    {
        isSaveDone = false;
        statusText.Text = "Saving";
        // Gives the word "Saving" a frame to appear before Write's own result replaces it.
        yield return Wait.Frame;
        statusText.Text = ProjectContent.Write($"{(useCustomPath ? customPath : ProjectContent.Questions + "/")}{planetID}/0.json", jsonfile + "\n");
        saveButton.Object.Hide();
        generateButton.Object.Show();
        yield return Wait.Frame;
        isSaveDone = true;
    }
}

/// <summary>Signs a result that a developer types in, to be sent by hand.</summary>
public sealed class PostResultHashGenerator : Behaviour
{
    public InputField gameResultInput;

    public void ClickToSubmit()
    {
        // One random value serves both lines: the hash is made with it, so the two logged values
        // belong together.
        var random = GameUtilTolv.GetPostResultRandom();
        GameLog.Debug("Random = " + random);
        GameLog.Debug("Hash = " + GameUtilTolv.GetPostResultHash(gameResultInput.Value, random));
    }
}

[Scene("DevTools.Service")]
sealed class ServiceToolsScene : GameDesign
{
    protected override void Build()
    {
        Backdrop();
        Text("Title", "Questions from the service", 0, 780, Letters.Title);
        var fetch = Part<GetAPIFromServer>("fetch");
        fetch.toggle = Toggle("edition", -330, 580, " ");
        fetch.toggleLabel = Text("edition name", "", 60, 580, Letters.Light, 600);
        fetch.toggle.Changed.Add(fetch.ClickToggle);
        fetch.planetIdField = InputField("planet", 0, 400, "Planet", 820);
        fetch.planetIdField.Kind = InputKind.Digits;
        fetch.generateButton = Button("generate", 0, 220, Look.Go, "FETCH", 560).Calls(fetch.ClickToGenerate);
        fetch.saveButton = Button("save", 0, 40, Look.Blue, "SAVE", 560).Calls(fetch.SaveFile);
        fetch.statusText = Text("status", "", 0, -110, Letters.Light, 960);

        Text("Sign", "Sign a result", 0, -330, Letters.Title);
        var sign = Part<PostResultHashGenerator>("sign");
        sign.gameResultInput = InputField("result", 0, -500, "{\"score\":…}", 960);
        Button("submit", 0, -690, Look.Orange, "SIGN", 560).Calls(sign.ClickToSubmit);
    }
}
