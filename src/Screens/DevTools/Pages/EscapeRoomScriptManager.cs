/*
 * Tries out seven panels of which one is on view, save for the second in which the next comes in.
 * PanelsScene builds the pages hidden, puts them into the manager's fields and wires the buttons;
 * the manager's Start reads those fields, so they must be filled by then. Turn and
 * CreditButtonFunction hand a routine to Swap, which brings the new panel in and hides the old one
 * after a wait. The running routine is held in swapping, and an interruption has to stop it, or
 * its late Hide would still take effect.
 */
using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Pages;

[Tool("Tool.Panels", "Panels that take turns", "Open the credits, and go back before they have arrived")]
sealed class PanelsScene : ToolScene
{
    protected override void BuildTrial()
    {
        var manager = Part<EscapeRoomScriptManager>("manager");
        using (Inside(Group("panels", 0, 190)))
        {
            manager.gamePanel = Page("game", Tint.Grey, "The game", "door");
            manager.lightPanel = Page("light", Tint.Yellow, "By day", "sun");
            manager.darkPanel = Page("dark", Tint.Navy, "By night", "crescent-moon");
            manager.mainGUIPanel = Page("bag", Tint.Brown, "The bag", "backpack");
            manager.popupPanel = Page("find", Tint.Teal, "You found something!", null);
            using (Inside(manager.popupPanel))
                manager.popupSpriteObject = Sprite("find", Look.Slot(340, 340), 0, -40).Object;
            using (Inside(manager.menuPanel = Page("menu", Tint.Blue, "Locked in!", "key")))
            {
                Button("play", -215, -280, Look.Go, "PLAY", 390, 140).Calls(manager.PlayGameButtonFunction);
                Button("credits", 215, -280, Look.Purple, "CREDITS", 390, 140).Calls(manager.CreditButtonFunction);
            }
            using (Inside(manager.creditPanel = Page("credit", Tint.Purple, "Thank you for playing", "bouquet")))
                Button("to menu", 0, -280, Look.Blue, "BACK", 390, 140).Calls(manager.BackMenuFromCreditFunction);
        }
        (manager.redSprite, manager.yellowSprite) = (Look.Heart(340), Look.Star(340));
        Control("Day", () => manager.Turn(manager.lightPanel));
        Control("Night", () => manager.Turn(manager.darkPanel));
        Control("Game", () => manager.Turn(manager.gamePanel));
        Control("Bag", () => manager.Turn(manager.mainGUIPanel));
        Control("Red find", () => manager.Find(manager.redSprite), Look.Red);
        Control("Yellow find", () => manager.Find(manager.yellowSprite), Look.Orange);
        Control("All off", manager.OffAllPanels, Look.Grey);
        Control("Menu", manager.BackMenuFromCreditFunction, Look.Go);
    }

    private SceneObject Page(string name, Tint tint, string title, string? picture)
    {
        // New parts go into the page until the method returns. Here is read before that, so the
        // caller gets the page itself and not the group around it.
        using var _ = Inside(Sprite(name, Look.Dialog(960, 860, tint)).Hidden());
        Text("title", title, 0, 290, Letters.Heading with { Size = 76 }, 840);
        if (picture is not null)
            Image("picture", picture, 0, 20, 340);
        return Here;
    }
}

/// <summary>Swaps panels: the next one slides in or grows over the one that then goes.</summary>
sealed class EscapeRoomScriptManager : Behaviour
{
    private const float Seconds = 1;

    public SceneObject gamePanel, lightPanel, darkPanel, popupPanel, mainGUIPanel, menuPanel, creditPanel, popupSpriteObject;
    public Picture redSprite, yellowSprite;

    private Routine? swapping;

    /// <summary>
    /// Read afresh from the fields at each use. The order here doesn't matter, as Turn goes by the
    /// sibling index.
    /// </summary>
    private SceneObject[] Panels => [gamePanel, lightPanel, darkPanel, popupPanel, mainGUIPanel, creditPanel, menuPanel];

    public void PlayGameButtonFunction() { }

    public void CreditButtonFunction()
    {
        menuPanel.Hide();
        creditPanel.Show();
        Swap(Start2PanelsSwitchingUsingPositionChanging(menuPanel, creditPanel));
    }

    /// <summary>Goes back to the menu at once, even while the credits are still coming.</summary>
    public void BackMenuFromCreditFunction()
    {
        // The credits' routine ends by hiding the menu. Were it not stopped first, the menu shown
        // here would vanish again within the second.
        OffAllPanels();
        menuPanel.Show();
    }

    public void OffAllPanels()
    {
        swapping?.Stop();
        foreach (var panel in Panels)
            panel.Hide();
    }

    /// <summary>Lets a panel grow over the one on view.</summary>
    public void Turn(SceneObject panel)
    {
        // If two panels are shown, since one is still coming, the newer one counts.
        var present = Panels.Where(static each => each.Active).MaxBy(static each => each.SiblingIndex);
        // The panel on view doesn't grow afresh. With no panel active, present is null and the new
        // one grows over nothing.
        if (present == panel)
            return;
        // Clears up a change that was cut short: if night is still growing over day when the game
        // is chosen, day goes, night is shown again and the game grows over it.
        OffAllPanels();
        present?.Show();
        // Last among its siblings, the panel lies on top, and the next Turn takes it for the
        // newest. With the seven pages of the scene that is index 6.
        panel.SiblingIndex = panel.Parent!.ChildCount - 1;
        Swap(Start2PanelsSwitchingUsingScaling(present, panel));
    }

    public void Find(Picture what)
    {
        // If the popup is already on view, Turn returns early and only the picture changes.
        ChangePopupSprite(popupSpriteObject, what);
        Turn(popupPanel);
    }

    public IEnumerator<Wait> Start2PanelsSwitchingUsingPositionChanging(SceneObject? in_panelToOff, SceneObject in_panelToOn)
    {
        in_panelToOn.LocalPosition = new(-1500, 0, 0);
        in_panelToOn.Show();
        in_panelToOn.MoveTo(Vector3.Zero, Seconds);
        // The wait lasts as long as the move, so the old panel isn't hidden before the new one has
        // arrived.
        yield return Seconds;
        in_panelToOff?.Hide();
    }

    public IEnumerator<Wait> Start2PanelsSwitchingUsingScaling(SceneObject? in_panelToOff, SceneObject in_panelToOn)
    {
        in_panelToOn.LocalScale = new(0.1f);
        in_panelToOn.Show();
        in_panelToOn.ScaleTo(1, Seconds);
        yield return Seconds;
        in_panelToOff?.Hide();
    }

    public void ChangePopupSprite(SceneObject in_popupSpriteObject, Picture in_sprite) => in_popupSpriteObject.Get<Sprite>().Picture = in_sprite;

    protected override void Start()
    {
        OffAllPanels();
        menuPanel.Show();
    }

    private void Swap(IEnumerator<Wait> steps)
    {
        swapping?.Stop();
        swapping = StartRoutine(steps);
    }
}
