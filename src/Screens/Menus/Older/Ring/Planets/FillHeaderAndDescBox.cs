using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>The game that a planet of the ring stands for.</summary>
public sealed class FillHeaderAndDescBox : Behaviour
{
    public string planetHeader = "Enter Planet Header!", planetDesc = "Enter Planet Description Here!", sceneToLoad = "", planetID = "";

    /// <summary>Tells the menu that this planet is in front. A level chosen for another one may be locked here, so it is forgotten.</summary>
    public void FillInDescBox()
    {
        var objr = ObjectRecorder.Current;
        SystemMenu_ver2_APIManagerScript.ResetIsUserOwnSelectDifficulty();
        objr.planetHeaderLabel.Text = planetHeader.ToUpper(CultureInfo.CurrentCulture);
        objr.planetDescLabel.Text = ScrollButtonUI2.ToTitleCase(planetDesc);
        objr.planetHeaderLabel.Shorten();
        objr.planetDescLabel.Shorten();
        (objr.planetID_UI2, objr.sceneToLoadStr) = (planetID, sceneToLoad);
        StoredSettings.SetText(RingRoad.SceneToLoadKey, sceneToLoad);
        objr.playButton.Enabled = sceneToLoad.Length > 0;
        objr.playerAvatar.work = true;
    }
}
