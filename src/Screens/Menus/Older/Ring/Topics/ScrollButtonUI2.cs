using System.Globalization;
using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>One group of a topic. Tapped, it fills the ring with its planets, and is remembered for the next visit.</summary>
public sealed class ScrollButtonUI2 : RingPiece, IGroupButton
{
    public string systemID = "", subSystemID = "";

    /// <summary>Shown while it is the chosen one; it writes the topic's name over the ring.</summary>
    public UpdateLabelWithSystemName nameOverRing;

    public string SystemID => systemID;

    public string SubSystemID => subSystemID;

    /// <summary>It was chosen last, by this player.</summary>
    public bool IsRemembered => StoredSettings.GetText(LastBtnChosen) == Object.Name;

    private static string LastBtnChosen => RingRoad.PlayersKey("LastBtnChosen");

    private string AngleKey => RingRoad.PlayersKey(Object.Name + "rotY");

    public static string ToTitleCase(string str) => CultureInfo.CurrentCulture.TextInfo.ToTitleCase(str.ToLower(CultureInfo.CurrentCulture));

    public void OnClick()
    {
        objr.planetsRing.Get<ScaleTween>().Reverse();
        if (objr.t2Btn == this)
            return;
        Sounds?.PlaySelectClip();
        StoredSettings.SetInt(TopicRow.ForceSnapInt, 1);
        StoredSettings.SetText(LastBtnChosen, Object.Name);
        objr.planetsRing.LocalAngles = new(0, 45 - objr.planetsRing.LocalAngles.Y, 0);
        OnClickHelper();
        objr.scrollV.SaveScrollViewPos(objr.scrollV.Object.X);
    }

    /// <summary>Puts its planets on the ring, turned as the child has left it.</summary>
    public void OnClickHelper()
    {
        objr.t2Btn?.nameOverRing.Object.Hide();
        objr.t2Btn = this;
        nameOverRing.Object.Show();
        var ring = objr.planetsRing;
        ring.Show();
        ring.Get<SmoothTouchRotation>().Rest();
        var setter = ring.Get<PlanetsSetter>();
        setter.DisablePlanets(UserMapAPI_SM2.NumOfPlanets(systemID, subSystemID));
        setter.ShowComingSoonPlanet();
        WritePlanets();
        objr.front.Close();
        LoadPlanetRotationVal();
    }

    /// <summary>Writes the topic on the ring and its planets anew, after a change of language.</summary>
    public void Rewrite()
    {
        nameOverRing.Object.Hide();
        nameOverRing.Object.Show();
        WritePlanets();
        objr.front.fill?.FillInDescBox();
    }

    public void LoadPlanetRotationVal() => objr.planetsRing.Get<OnLoadPlanetsRotaion>().RotateLoad(StoredSettings.GetFloat(AngleKey));

    public void SavePlanetRotationVal(float rotY)
    {
        GameLog.Debug($"The ring of {systemID}, {subSystemID} stands at {rotY}");
        StoredSettings.SetFloat(AngleKey, rotY);
        StoredSettings.Commit();
    }

    private void WritePlanets() => PlanetSlots.Write(objr.planetsRing.Get<PlanetsSetter>(), systemID, subSystemID);
}
