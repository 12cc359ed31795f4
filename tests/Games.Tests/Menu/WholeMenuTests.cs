using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Menus;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Menu;

public class WholeMenuTests
{
    [Fact]
    public async Task Every_planet_is_reached_by_grade_topic_and_group_and_opens_its_own_game()
    {
        await using var open = await OpenMenu.Start();
        foreach (var planet in PlanetCatalog.All)
        {
            open.Enter().GoToPlanet(planet.Id).Seconds(1);
            Assert.Equal((planet.SceneName, planet.Id), (open.Play(), $"{PlanetDisplayAndSelect.planetTouchedID}"));
        }
    }

    [Theory]
    [InlineData("en-us"), InlineData("zh-CN")]
    public async Task The_whole_tree_lays_out_with_no_cut_or_overlapping_word_and_no_title_twice(string language)
    {
        var planets = PlanetCatalog.Planned;
        await using var open = await OpenMenu.Start(planets);
        open.Stage.Game.Enter();
        GameUtilTolv.SetSelectedLanguageCode(language);
        open.Enter().WaitForPlay().Until(() => !open.Menu.isDownloadingChineseFont, "the letters").Seconds(1);
        GameMessageBox.DestroyLastMessageBox();
        var (faults, titles) = (new HashSet<string>(), new List<string>());
        foreach (var planet in planets)
        {
            open.Stage.GoToPlanet(planet.Id);
            Assert.Equal(planet.Id, open.Front);
            titles.Add(open.Picker.labelPlanetName.Text);
            faults.UnionWith([.. open.Stage.LayoutFaults(), .. open.Stage.Texts.Where(text => text.EndsWith('…'))]);
        }
        Assert.True(faults.Count == 0, string.Join('\n', faults));
        Assert.Distinct(titles);
    }
}
