using System.Globalization;
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>One of the five levels of the planet in front: passed, to be played next, or locked.</summary>
public sealed class DifficultyBtnTextures : RingPiece
{
    public Picture star, circle;
    public string diffID = "1";

    /// <summary>Shown on a locked level.</summary>
    public SceneObject lockpad, circleObj;

    public Sprite face;

    /// <summary>The level may be chosen.</summary>
    [NotCopied] public bool pass;

    private int btnID;

    /// <summary>What the last choice adds to a request.</summary>
    public static string selectedDifficultiesURL { get => Chosen.Value; private set => Chosen.Value = value; }

    private static readonly Shared<string> Chosen = new(() => "");

    public void UpdateSprite(string pid)
    {
        var saved = int.Parse(GameSetting.GetPlanetDiff(pid), CultureInfo.InvariantCulture);
        pass = btnID <= saved;
        lockpad.Active = circleObj.Active = !pass;
        face.Object.Active = pass;
        face.Picture = btnID <= UserMapAPI_SM2.StarsOf(pid) ? star : circle;
    }

    public void OnClick()
    {
        if (!pass)
            return;
        StoredSettings.SetText("PlayerSelectedDiff", diffID);
        selectedDifficultiesURL = "?difficulty=" + diffID;
        SystemMenu_ver2_APIManagerScript.SetSelectedPlanetDiff(objr.planetID_UI2, selectedDifficultiesURL, btnID);
        objr.pressedDiffBtn = this;
        objr.playerAvatar.MoveAvatar();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        btnID = int.Parse(diffID, CultureInfo.InvariantCulture);
    }

    protected override void Start() => StoredSettings.SetText("PlayerSelectedDiff", "NULL");
}

/// <summary>While it is held the ring stands still.</summary>
public abstract class RingBrake : RingPiece, IPressed
{
    public void OnPress(bool isPressed) => objr.planetsRing.Get<SmoothTouchRotation>().Enabled = !isPressed;

    /// <summary>Another finger may choose a topic meanwhile, and what is hidden hears of no release.</summary>
    protected override void OnDisabled() => OnPress(false);
}

/// <summary>On each level.</summary>
public sealed class DifficultyBtnUI2 : RingBrake;
