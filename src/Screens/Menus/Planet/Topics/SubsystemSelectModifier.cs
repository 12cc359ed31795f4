using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Menus;

/// <summary>A topic's box. Beside the middle only its picture shows, on the edge that peeps in; a tap brings it.</summary>
public sealed class SubsystemSelectModifier : Behaviour
{
    public const float PeepingX = 258;

    public int gradeNumber, systemNumber, systemID;
    public Label labelSystemName;
    public SubsystemSelect[] subsystemButtonList;
    public TopicIconChange icon;

    /// <summary>Name and buttons.</summary>
    public Widget details;

    private UserInformationWindow? menu;
    private Vector3 iconPlace;

    /// <summary>The first subsystem that has a planet.</summary>
    public int FirstGroup { get; private set; }

    /// <param name="filled">Whether each of the four groups has a planet.</param>
    public void SetUp(UserInformationWindow owner, int number, UserMap.SystemsData system, bool[] filled)
    {
        (menu, systemNumber, gradeNumber, systemID) = (owner, number, system.Grade(), int.Parse(system.system_id!) % 100);
        (Object.Name, FirstGroup, iconPlace) = ("SystemBox" + number, Array.IndexOf(filled, true) + 1, icon.Object.LocalPosition);
        labelSystemName.ShowTerm(system.name ?? "");
        labelSystemName.Shorten();
        icon.ChangeTopicType(TopicArt.TypeOf(system.name ?? ""));
        foreach (var button in subsystemButtonList)
            button.SetUp(owner, number, filled[button.subsystemNumber - 1]);
    }

    public void ClickToCome() => menu?.BringToMiddle(this, gliding: true);

    protected override void LateUpdate()
    {
        var x = Object.OnStage(default).X;
        var away = Math.Clamp((Math.Abs(x) - 120) / (SystemBoxTemplate.Width - 200), 0, 1);
        details.Alpha = 1 - 2.5f * away;
        icon.Object.LocalPosition = Kit.Lerp(iconPlace, new(-Math.Sign(x) * PeepingX, 30, 0), (away - 0.3f) / 0.7f);
    }
}

/// <summary>A group's button in a box: ringed while its planets are shown, dim where it has none.</summary>
public sealed class SubsystemSelect : Behaviour
{
    public UserInformationWindow? userInfoWindow;
    public int systemNumber = -1, subsystemNumber;
    public SceneObject[] objectEnableOnSelect = [];

    public void SetUp(UserInformationWindow owner, int system, bool hasPlanets)
    {
        (userInfoWindow, systemNumber) = (owner, system);
        Object.Get<BoxCollider>().Enabled = hasPlanets;
        if (!hasPlanets)
            Object.Parent!.Add<Widget>().Scaled(0.8f).Alpha = 0.25f;
    }

    public void SendInfo()
    {
        userInfoWindow?.SubsystemSelected(systemNumber, subsystemNumber, doNotPlaySound: false, useAutoscroll: true);
        userInfoWindow?.StopFinger3Sec();
    }

    protected override void LateUpdate()
    {
        foreach (var thing in objectEnableOnSelect)
            thing.Active = systemNumber == UserInformationWindow.selectedSystemNumber
                && subsystemNumber == UserInformationWindow.selectedSubsystemNumber;
    }
}

/// <summary>The arrows of a box: the one that points left shows while the box is left of the middle, the other while it is right of it.</summary>
public sealed class SeperatorArrow : Behaviour
{
    private const float Middle = SystemBoxTemplate.Width * 0.7f, FadeRate = 6, Shown = 0.7f;

    public Widget Leftarrows, Rightarrows;

    protected override void Update()
    {
        var x = Object.OnStage(default).X;
        Leftarrows.Alpha = Kit.MoveTowards(Leftarrows.Alpha, x < -Middle ? Shown : 0, FadeRate * GameClock.FrameTime);
        Rightarrows.Alpha = Kit.MoveTowards(Rightarrows.Alpha, x > Middle ? Shown : 0, FadeRate * GameClock.FrameTime);
    }
}
