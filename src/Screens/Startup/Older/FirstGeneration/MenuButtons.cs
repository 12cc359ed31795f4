/*
 * Holds two independent helpers for menu buttons. One writes the picked topic into a static value
 * that other code can read without knowing which button was pressed; each pick replaces the last.
 * The other cross-fades two panels in a routine, and either panel may be missing.
 */
using Tolvik.Engine;
using static Tolvik.Screens.Menus.GameManagerPlanetMenu;

namespace Tolvik.Screens.Startup.Older.FirstGeneration;

/// <summary>What the topic buttons of the first planet menu call.</summary>
public sealed class SystemPicker : Behaviour
{
    /// <summary>
    /// Until a topic is picked this reads as the enum's zero value.
    /// </summary>
    private static readonly Shared<ExpoMenu> Chosen = new(() => default);

    public static ExpoMenu systemMenuStatus
    {
        get => Chosen.Value;
        set => Chosen.Value = value;
    }

    public void PickSystemAddAndSub() => systemMenuStatus = ExpoMenu.SYSTEM_ADDSUB;
    public void PickSystemMultiply() => systemMenuStatus = ExpoMenu.SYSTEM_MULTIPLICATION;
    public void PickSystemGeometry() => systemMenuStatus = ExpoMenu.SYSTEM_GEOMETRY;
    public void PickSystemMeasurement() => systemMenuStatus = ExpoMenu.SYSTEM_MEASUREMENT;
    public void PickSystemAngle() => systemMenuStatus = ExpoMenu.SYSTEM_ANGLE;
    public void PickSystemDivision() => systemMenuStatus = ExpoMenu.SYSTEM_DIVISION;
    public void PickSystemRatio() => systemMenuStatus = ExpoMenu.SYSTEM_RATIO;
    public void PickSystemFraction() => systemMenuStatus = ExpoMenu.SYSTEM_FRACTION;
    public void PickSystemExpression() => systemMenuStatus = ExpoMenu.SYSTEM_EXPRESSION;
    public void PickSystemCoordinates() => systemMenuStatus = ExpoMenu.SYSTEM_COORDINATES;
    public void PickSystemTime() => systemMenuStatus = ExpoMenu.SYSTEM_TIME;
    public void PickSystemPreSchool() => systemMenuStatus = ExpoMenu.SYSTEM_PRESCHOOL;
    public void PickSystemNewGame() => systemMenuStatus = ExpoMenu.SYSTEM_NEWGAME;
    public void PickSystemArea51() => systemMenuStatus = ExpoMenu.SYSTEM_AREA51;
    public void PickSystemVessa() => systemMenuStatus = ExpoMenu.SYSTEM_VESSA;
}

/// <summary>Fades one panel in and another out. That one stays active, unseen.</summary>
public sealed class MenuPanelInfoBtn : Behaviour
{
    public SceneObject? onTarget, offTarget;

    /// <summary>Seconds.</summary>
    public float speed = 1;

    public void PanelInfoBtn() => StartRoutine(anim());

    private IEnumerator<Wait> anim()
    {
        if (onTarget.Exists())
        {
            // Only an inactive panel is made transparent, and that before it is activated, so it
            // doesn't flash up. An active one fades on from its present alpha: left at 0.4, it
            // goes from 0.4 to 1.
            if (!onTarget.Active)
                (onTarget.Alpha, onTarget.Active) = (0, true);
            onTarget.FadeTo(1, speed);
        }
        if (offTarget.Exists())
            offTarget.FadeTo(0, speed);
        // Both fades have begun by now and run side by side; this only keeps the routine going for
        // their length.
        yield return speed;
    }
}
