using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.DevTools;

public class LabTests
{
    [Fact]
    public async Task Every_planet_with_a_maker_is_OK_and_the_signed_in_child_stays()
    {
        await using var place = await ToolPlace.Open("Tool.Lab");
        var stage = place.Stage.Frames(1);
        StoredSettings.SetText("X-game-code", "somebody");
        place.Set("After planet", "100").Set("Up to planet", "345").Set("Game code", place.Demo);
        stage.Tap("Check all").Tap("Check all").Until(() => stage.Shows("Ended."));

        // A second press begins no second run, and only what has no maker has no questions.
        var expected = Enumerable.Range(101, 245).SelectMany(static id => (string[])
        [
            $"=========={id}==========", $"{id} OK !",
            .. QuestionBank.Find($"{id}") is null ? (string[])["===============ERROR==============", "Question is EMPTY"] : [],
        ]);
        Assert.Equal(["Starting...", .. expected, "Ended"], stage.Find<Report>().Lines.Select(static line => line.Text).Skip(1));
        Assert.Equal("somebody", StoredSettings.GetText("X-game-code"));
        Assert.DoesNotContain(stage.Game.LogEntries, line => line.Text.Contains(place.Demo, StringComparison.Ordinal));
    }

    /// <summary>Each answer in its own way, and the run goes on.</summary>
    [Fact]
    public async Task Slow_refused_broken_and_empty_answers_get_their_verdicts()
    {
        await using var place = await ToolPlace.Open("Tool.Lab");
        var stage = place.Stage.Frames(1);
        WebRequest.AnswerWith(static request => request.Address switch
        {
            var address when address.Contains("/play/101/", StringComparison.Ordinal) => new(200, """{"status":"fail","message":"planet not found"}"""),
            var address when address.Contains("/play/102/", StringComparison.Ordinal) => new(500, "exception"),
            var address when address.Contains("/play/103/", StringComparison.Ordinal) => new(200, """{"status":"success","data":{"questions":[]}}"""),
            _ => new(200, "") { Frames = WebAnswer.Never },
        });
        place.Set("After planet", "100").Set("Up to planet", "104").Set("Patience in s", "1");
        stage.Tap("Check all").Until(() => stage.Shows("Ended."));
        Assert.Equal(
        [
            "==========101==========", "101 NOT OK !", "Status : Failed", "planet not found",
            "==========102==========", "102 NOT OK !", "Status : Failed", "HTTP 500", "exception",
            "==========103==========", "103 OK !", "===============ERROR==============", "Question is EMPTY",
            "==========104==========", "Time out !", "Ended",
        ], stage.Find("report").Children.Select(static line => line.Get<Label>().Text.Trim(' ', ':')).Where(static line => line != "").TakeLast(16));
    }

    [Theory]
    [InlineData("After planet", "", "\"After planet\" is no number")]
    [InlineData("Patience in s", ".", "\"Patience\" is no number")]
    public async Task A_field_that_is_no_number_is_named(string field, string value, string said)
    {
        await using var place = await ToolPlace.Open("Tool.Lab");
        place.Set(field, value).Stage.Tap("Check all").Seconds(0.2f);
        Assert.True(place.Stage.Shows(said));
    }

    [Fact]
    public async Task Every_listed_planet_has_its_scene_and_picture()
    {
        await using var place = await ToolPlace.Open("Tool.Planets");
        foreach (var planet in PlanetCatalog.All)
        {
            place.Set("Planet", planet.Id);
            Assert.True(place.Stage.Frames(1).Shows($"Scene Name: [1F9D4C]{planet.SceneName}[-]\nSprite Name: [1F9D4C]"), planet.Id);
        }
        place.Set("Planet", "").Set("Planet", "999");
        Assert.True(place.Stage.Frames(1).Shows("does not link to a game"));
    }
}
