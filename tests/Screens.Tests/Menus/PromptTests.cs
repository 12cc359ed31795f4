using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Screens.Menus;
using Tolvik.Stage;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Screens.Tests.Menus;

/// <summary>What the menu asks a family for, once the pages that it leads to are set.</summary>
public class PromptTests
{
    private static readonly (string, string) Store = ("store_page", "https://example.org/store"), Sharing = ("sharing_page", "https://example.org/downloads");

    [Theory]
    [InlineData(true), InlineData(false)]
    public async Task With_a_store_page_the_third_result_brings_the_card_and_a_new_installation_asks_for_nothing(bool hasStore)
    {
        await using var open = await OpenMenu.Start(pages: hasStore ? [Store] : []);
        foreach (var asks in new[] { false, false, hasStore })
        {
            open.Enter().WaitForPlay();
            open.Play();
            new Playthrough(open.Stage).Play();
            Assert.Equal(asks, open.Enter().Seconds(2).Shows("Do you like Tolvik?"));
        }
        Assert.Equal((hasStore, false), (Finder.Named("Closed") is not null, Finder.Named("bonus") is not null));
        if (!hasStore)
            return;
        Assert.False(open.Stage.Shows("WRITE TO US"));
        open.Stage.Key(Key.Escape).Seconds(1).WaitForPlay();
        Assert.Equal(1, StoredSettings.GetInt("DisableNotification"));
        Assert.Empty(open.Stage.Errors);
    }

    [Theory]
    [InlineData(17, false), InlineData(3, true)]
    public async Task Results_that_were_counted_before_the_card_had_its_place_bring_it_only_if_it_is_due(int counted, bool comes)
    {
        await using var open = await OpenMenu.Start(pages: [Store]);
        open.Stage.Game.Enter();
        StoredSettings.SetInt("SpawnSequence", counted);
        Assert.Equal(comes, open.Enter().Seconds(2).Shows("Do you like Tolvik?"));
        Assert.Equal(0, StoredSettings.GetInt("SpawnSequence"));
    }

    [Theory]
    [InlineData("1|Summer is here!|Three new games", true), InlineData("0|Summer is here!|Three new games", false)]
    public async Task The_older_menu_tells_the_news_that_are_switched_on(string file, bool tells)
    {
        using var web = new TestWeb(_ => new(file));
        await using var open = await OpenMenu.Start(pages: ("announcement_file", web.Root + "news"));
        var stage = open.Stage.Open("PlanetMenu_First").Seconds(1);
        var news = stage.Find<AnnoucementScript>();
        Assert.Equal((tells, tells ? 1 : 0), (news.lblDesc.Get<Label>().Text == "Three new games", news.Object.LocalScale.X));
        if (tells)
            Assert.Equal(0, stage.Tap("read").Seconds(0.5f).Find<AnnoucementScript>().Object.LocalScale.X);
    }

    [Theory]
    [InlineData(PlayerLoginMode.NORMAL_MODE, true), InlineData(PlayerLoginMode.PRACTISE_MODE, false)]
    public async Task The_older_menu_offers_its_feedback_form_only_to_who_can_open_it(PlayerLoginMode mode, bool isOffered)
    {
        await using var open = await OpenMenu.Start();
        open.Stage.Game.Enter();
        currentPlayerLoginMode = mode;
        Assert.Equal(isOffered, open.Stage.Open("PlanetMenu_First").Seconds(1).Find<GameManagerPlanetMenu>().feedbackButtonObject.Active);
    }

    [Fact]
    public async Task Escape_closes_the_form_to_write_to_us_step_by_step_and_asks_nobody_to_leave_the_game()
    {
        await using var open = await OpenMenu.Start();
        var stage = open.Enter();
        stage.WaitForPlay();
        stage.Tap("more").Seconds(0.6f).Tap("Write to us").Seconds(1).Tap("Send").Seconds(1);
        foreach (var left in (string[])["Attention!", "Tell us what you think", "Change player"])
        {
            Assert.True(stage.Shows(left), left);
            stage.Key(Key.Escape).Seconds(1);
            Assert.False(stage.Shows(left) || open.Menu.panelGameExit.Active, left);
        }
    }

    [Fact]
    public async Task Behind_the_gate_a_shared_page_opens_the_bonus_game_and_the_child_is_where_they_were()
    {
        await using var open = await OpenMenu.Start(pages: [Sharing]);
        var stage = open.Enter();
        stage.WaitForPlay();
        stage.Tap("next").WaitForPlay();
        var planet = open.Front;
        stage.Tap("gift icon").Seconds(0.5f).Tap("share button").Seconds(0.5f).Key(Key.Escape).Seconds(0.5f);
        Assert.True(stage.Shows("A present for you!"));
        stage.Key(Key.Escape).Seconds(0.5f).WaitForPlay();

        stage.Tap("gift icon").Seconds(0.5f).Tap("share button").Seconds(0.5f);
        stage.Find<InputField>().Value = stage.Find<ParentalGateManager>().correctAns;
        stage.Tap("Confirm").Seconds(0.5f).Tap("box").Seconds(2).Tap("go on").Seconds(0.5f).WaitForPlay();
        Assert.Equal((planet, true, null), (open.Front, Finder.Named("bonus game") is not null, Finder.Named("lock")));
        Assert.Empty(stage.Errors);
    }
}
