using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.DevTools.Probes;

[Tool("Tool.Web", "Web", "Download the picture, or open the page in the browser")]
sealed class WebScene : ToolScene
{
    protected override void BuildTrial()
    {
        var script = Part<WebLinkScript>("script");
        Card("frame of picture", 0, 220, 940, 700);
        script.displayObject = Sprite("picture", Look.Sign(Icon.Camera, 260, Tint.Indigo.Upper), 0, 220);
        Control("Get picture", script.OnClickGetPaperButton, Look.Go);
        Control("Open page", script.OnClickInternetButton);
        Control("Pause 5 s", () => script.StartRoutine(script.Pause5Second()));
        Control("Pause 2 s", () => script.StartRoutine(script.AnotherPause(2)));
        Control("Log on and on", () => script.StartRoutine(script.ContinuouslyDoSomething()));
        Control("Stop", script.StopAllRoutines, Look.Orange);
    }
}

/// <summary>Opens a page, shows a downloaded picture, and has three pauses to be started by hand.</summary>
sealed class WebLinkScript : Behaviour
{
    private const int Width = 880, Height = 640;

    public Sprite displayObject;

    [NotCopied]
    public string pictureURLString = "";

    private WebRequest? wwwObject;

    protected override void Start()
    {
        GameLog.Debug("Screen width: " + Screen.Width);
        GameLog.Debug("Screen height: " + Screen.Height);
        pictureURLString = Installation.SamplePicture;
    }

    public void OnClickInternetButton()
    {
        if (Installation.SamplePage.Length > 0)
            Bridges.OpenPage(Installation.SamplePage);
        else
            GameLog.Debug("No page is set: sample_page");
    }

    public void OnClickGetPaperButton()
    {
        if (wwwObject is null or { IsDone: true })
            StartRoutine(GetPaperPicture());
    }

    /// <summary>The old picture stays where no new one comes.</summary>
    public IEnumerator<Wait> GetPaperPicture()
    {
        GameLog.Debug("Getting paper picture source!!");
        wwwObject = WebRequest.Get(pictureURLString);
        yield return wwwObject;
        if (wwwObject is not { Error: null, Picture: { } picture })
        {
            GameLog.Debug($"There is no picture: {wwwObject.Error ?? "the file is none"}");
            yield break;
        }
        displayObject.Picture = picture;
        var scale = Math.Min(Width / picture.Width, Height / picture.Height);
        (displayObject.Width, displayObject.Height) = ((int)(picture.Width * scale), (int)(picture.Height * scale));
    }

    public IEnumerator<Wait> Pause5Second()
    {
        yield return 5;
        GameLog.Debug($"Inside Pause5Second{GameClock.Time}");
    }

    public IEnumerator<Wait> AnotherPause(float in_time)
    {
        GameLog.Debug("Inside Another Pause");
        yield return in_time;
        GameLog.Debug("Inside Another Pause End");
    }

    public IEnumerator<Wait> ContinuouslyDoSomething()
    {
        while (true)
        {
            GameLog.Debug("Doing something~~");
            yield return Wait.Frame;
        }
    }
}
