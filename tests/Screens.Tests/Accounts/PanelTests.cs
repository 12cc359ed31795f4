using Tolvik.Engine;
using Tolvik.Screens.Accounts;
using Tolvik.Stage;

namespace Tolvik.Screens.Tests.Accounts;

public class PanelTests
{
    [Fact]
    public void The_gate_opens_once_to_the_named_number_held_for_three_seconds_and_closes_at_another()
    {
        using var stage = new PlayStage().Open("Gallery.AccountGate").Seconds(0.5f);
        var (gate, passed, asked, places) = (stage.Find<ParentalGatePanel>(), 0, new HashSet<int>(), new HashSet<System.Numerics.Vector3>());
        SceneObject Number(int offset = 0)
        {
            var number = Array.FindIndex(["Three", "Four", "Five", "Six"], stage.Shows) + 3;
            asked.Add(number);
            return Finder.All<Label>().Single(label => label.Text == $"{number + offset}").Object;
        }
        for (var i = 0; i < 60; i++)
        {
            gate.OpenPanel(() => passed++);
            places.Add(Number().Position);
        }
        Assert.Equal((4, 6), (asked.Count, places.Count));

        stage.Press(Number()).Seconds(2.8f).Release().Seconds(0.2f).Press(Number()).Seconds(2.8f);
        Assert.Equal(0, passed);
        stage.Seconds(4).Release();
        Assert.Equal((1, false), (passed, gate.Object.Active));

        gate.OpenPanel(() => passed++);
        stage.Seconds(0.5f).Press(Number(offset: 1)).Seconds(4).Release();
        Assert.Equal((1, false), (passed, gate.Object.Active));

        // Opened again while it fades, it stays, and what the former opening wanted is dropped.
        gate.OpenPanel(() => passed += 100);
        stage.Seconds(0.5f).Key(Key.Escape);
        gate.OpenPanel(() => passed++);
        stage.Seconds(1).Press(Number()).Seconds(3.1f);
        Assert.Equal(2, passed);
    }

    [Fact]
    public void A_message_that_comes_while_the_last_one_closes_stays()
    {
        using var stage = new PlayStage().Open("Gallery.AccountGood").Seconds(0.5f);
        var panel = stage.Find<PanelGeneralMessageScript>();
        stage.Tap("OK").Seconds(0.1f);
        panel.show("[b]Zoë", "second", PanelGeneralMessageScript.Category.NOCONNECTION);
        stage.Seconds(1);
        Assert.Equal("no connection", Assert.Single(panel.iconTypes, icon => icon.Active).Name);
        stage.Told("[b]Zoë");
        Assert.False(panel.Object.Active);
    }

    [Fact]
    public void A_drag_through_the_countries_picks_none_and_a_tap_picks_one()
    {
        using var stage = new PlayStage().Open("Gallery.AccountParentHub").Seconds(0.5f).Tap("country").Seconds(0.5f);
        var list = stage.Find<CustomDropdownList>();
        Assert.Equal((251, "United States"), (list.dropdownList.Count, list.items[0]));
        stage.Drag(new System.Numerics.Vector2(0, -300), new(0, 300), 1).Seconds(2);
        Assert.Equal(("", true), (list.Country, list.Object.Active));
        stage.Tap(new System.Numerics.Vector2(0, 0)).Seconds(0.1f);
        Assert.False(list.Object.Active);
        Assert.InRange(Array.IndexOf(list.items, list.Country), 10, 30);
    }

    [Fact]
    public void Cards_and_rows_tell_whoever_holds_them()
    {
        using var stage = new PlayStage().Open("Gallery.AccountCards").Seconds(0.5f);
        var holder = stage.Find("row").Parent!.Add<Holder>();
        stage.Tap("row").TapText("CLAIM");
        Assert.Equal(["Mia", "Brave Koi", "GRADE 2", "128", "imgAvatar4@sprite", "", "4", "SBKR7TX4MWQ9", "2"], holder.Heard);
    }

    private sealed class Holder : Behaviour, IClaimsProfiles
    {
        public readonly List<string> Heard = [];

        public void SelectedProfile(List<string> texts) => Heard.AddRange(texts);

        public void ClaimSelectedProfile(string gamecode, string avatarID) => Heard.AddRange(gamecode, avatarID);
    }
}
