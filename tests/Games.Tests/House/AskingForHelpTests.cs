using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Tests.House;

/// <summary>What a child hears who can't read yet and presses "?" while her task is read, in every game up to grade 2.</summary>
public sealed class AskingForHelpTests
{
    public static TheoryData<string> Scenes => EveryGameTests.Rows(
        from planet in PlanetCatalog.All
        where planet.Grade is "K" or "1" or "2" && PlanetCatalog.BuildsOf(planet.Id).First().Build == GameBuild.Adaptive
        select planet.SceneName);

    [Theory]
    [MemberData(nameof(Scenes))]
    public async Task She_hears_the_help_to_its_end_and_then_her_task_from_the_start(string scene)
    {
        await using var open = await OpenGame.Open(scene);
        var (stage, narrator) = (open.Stage, open.Stage.Find<Narrator>());
        new Playthrough(stage).PlayRounds(1);
        // One game has read its task before it can be answered.
        if (!narrator.IsAnybodySpeaking)
            stage.Tap("hear");
        stage.Seconds(0.1f);
        var howToPlay = Spoken().First();
        Assert.Equal(howToPlay, HeardAfter("instruction")[^1]);
        var task = HeardAfter("close");
        Assert.NotEmpty(task);
        Assert.Equal(HeardAfter("hear"), task);

        IEnumerable<string> Spoken() => stage.Game.Heard.Where(name => name.StartsWith("VoiceOver/", StringComparison.Ordinal));

        string[] HeardAfter(string tapped)
        {
            var (before, quiet) = (Spoken().Count(), 0);
            stage.Tap(Finder.AllNamed(tapped).First()).Until(() => (quiet = narrator.IsAnybodySpeaking ? 0 : quiet + 1) > 60, "silence");
            return [.. Spoken().Skip(before)];
        }
    }
}
