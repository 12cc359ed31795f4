using Tolvik.Engine;

namespace Tolvik.Game.Core;

/// <summary>Opens a web page; the feedback page unless the scene names another.</summary>
public sealed class OpenURL : Behaviour
{
    public string urlAddress = Installation.FeedbackPage;

    public void openURL() => TolvikGameUtility.OpenPage(urlAddress);
}

/// <summary>Opens a web page when its button is clicked.</summary>
public sealed class OpenURLOnBtnClick : Behaviour, IClicked
{
    public string url = "";

    public void OnClick()
    {
        GameLog.Debug("url : " + url);
        TolvikGameUtility.OpenPage(url);
    }
}
