using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>A pop-up with news from a plain text file: a switch, a title and a text, with "|" between them.</summary>
public sealed class AnnoucementScript : Behaviour
{
    public SceneObject lblTitle, lblDesc;

    /// <summary>Asked for once in the life of the object.</summary>
    [NotCopied] public bool isShowed;

    protected override void Start()
    {
        Object.LocalScale = default;
        if (!isShowed)
            getAnnouncement();
    }

    public void getAnnouncement() => StartRoutine(RunFetching());

    public void close() => Object.ScaleTo(0, 0.1f, Ease.Out);

    private IEnumerator<Wait> RunFetching()
    {
        if (Installation.AnnouncementFile == "")
            yield break;
        GameLog.Debug("Getting url..." + Installation.AnnouncementFile);
        var request = WebRequest.Get(Installation.AnnouncementFile);
        yield return request;
        isShowed = true;
        if (request.Error is { } error)
        {
            GameLog.Debug(error);
            yield break;
        }
        GameLog.Debug(request.Text);
        if (request.Text.Split('|') is not ["1", var title, ..] parts)
            yield break;
        lblTitle.Get<Label>().Text = title;
        lblDesc.Get<Label>().Text = parts.ElementAtOrDefault(2) ?? "";
        Object.LocalScale = default;
        Object.ScaleTo(1, 0.25f, Ease.BounceIn);
    }
}
