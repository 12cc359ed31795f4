using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Menus;

/// <summary>How a child finds a planet in the menu, through the controls; for tests and tools.</summary>
public static class MenuPlayer
{
    public static IHand WaitForPlay(this IHand hand) =>
        hand.Until(static () => UserInformationWindow.mUserInfo is { planetManager.IsReady: true, loadingPage.Active: false },
            "a planet with PLAY ready");

    /// <summary>Taps its grade, swipes to its topic, taps its group and turns the ring, until its card is open.</summary>
    public static IHand GoToPlanet(this IHand hand, string id)
    {
        const int mostSteps = 12;
        var place = PlanetTable.Find(id)!.Place;
        hand.WaitForPlay();
        var menu = UserInformationWindow.mUserInfo!;
        hand.Tap(menu.gradeButtons[place.TopicId / 100].Object).WaitForPlay();
        var wanted = menu.list_CurrentSubsystem.FindIndex(box => box.systemID == place.TopicId % 100);
        for (var swipes = 0; swipes < mostSteps && menu.subsystemInt != wanted; swipes++)
        {
            var middle = menu.boxes.Centered!.MiddleOnStage;
            hand.Drag(middle, middle with { X = Math.Sign(menu.subsystemInt - wanted) * 450 }, 0.4f).WaitForPlay();
        }
        hand.Tap(menu.list_CurrentSubsystem[wanted].subsystemButtonList[(int)place.Group - 1].Object).WaitForPlay();
        for (var turns = 0; turns < mostSteps && $"{menu.planetManager.selectedPlanetID}" != id; turns++)
            hand.Tap(menu.planetManager.groupPlanetNavigationUI.Child(1)).WaitForPlay();
        return hand;
    }
}
