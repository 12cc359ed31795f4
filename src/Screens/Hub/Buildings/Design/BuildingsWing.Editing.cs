using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.UiKit;
using static Tolvik.Screens.Hub.Hub_RewardSystem;

namespace Tolvik.Screens.Hub;

// The edit view's controls.
partial class BuildingsWing
{
    private const int RowY = -810, CornerX = -420, OutOfSight = -700;

    private void EditView()
    {
        var panel = PopUp("edit view", EditDepth);
        Keyboard(panel, rewards.ItemEdit_Close, () => (rewards.ui.Object.Active ? rewards.ItemEdit_Close : (Action)rewards.EndEdit)());
        using var _ = Inside(rewards.popUp_BuildingEdit = panel.Object);
        rewards.editHint = Spoken(Text("hint", "Tap a thing to swap it!", 0, 790, Letters.Title, 980)).Hidden().Object;
        using (Inside(rewards.backButton = Sliding("way back")))
            IconButton("back", CornerX, RowY, Icon.Back, 170).Calls(rewards.EndEdit).Final();
        using (Inside(rewards.ui = Sliding("item panel")))
        {
            Touchable(Card("card", 0, -490, 1050, 310));
            rewards.list_Buttons = [.. Enumerable.Range(0, ShipItems.PerSlot).Select(Choice)];
            IconButton("done", CornerX, RowY, Icon.Check, 170, Tint.Green).Calls(rewards.ItemEdit_Close);
        }
    }

    private PositionTween Sliding(string name) =>
        Group(name).Add(new PositionTween { From = new(0, OutOfSight, 0), Duration = 0.25f, Method = Ease.Out });

    private ItemButton Choice(int place)
    {
        const int size = 236, pitch = 250;
        var button = new ItemButton { highlight = Sprite($"choice {place}", Look.Rounded(size, size, 48), (place - 1.5f) * pitch, -484) };
        Tapped(button.highlight, () => rewards.Choose(button)).Object.Add<ChosenByDrag>();
        using var _ = Inside(button.highlight);
        Sprite("ground", Look.Rounded(size - 22, size - 22, 38)).Tinted(0xFFF6E6);
        button.icon = Sprite("icon", rewards.list_Floors[0].list_ItemTypes[0].list_Items[place].icon, 0, 0, 200, 200);
        button.padlock = Image("padlock", "lock", 72, -68, 84).Object;
        button.tick = Sprite("tick", Look.Right(76), 88, 88).Object;
        return button;
    }

    private Animator Caller(Action call)
    {
        using var _ = Inside(rewards.popUp_BuildingEdit);
        var caller = Group("caller place", 100, RowY).Hidden();
        using var __ = Inside(caller);
        using (Inside(Button("caller", 0, 0, Look.Go, "", 640, 180).Calls(call)))
        {
            Sprite("machine", ShipArt.Machine, -200, 28, 160).Animated().State("Rattle", 2, clip => clip.Wobble(angle: 8)).Loop();
            Text("label", "Win a prize!", 90, 8, Look.Go.Letters(70), 390);
        }

        return rewards.gachaanim = caller.Animated()
            .State(CallerIn, CallerTime, clip => clip.SlideIn(0, OutOfSight, seconds: 0.7f))
            .State(CallerOut, CallerTime, clip => clip.SlideOut(0, OutOfSight, seconds: 0.6f));
    }
}
