/*
 * Supplies the theory rows for tests that play the built games, and runs one such play under
 * watch. The rows come from the scene and planet catalogs; where these yield nothing, an empty
 * name stands in and its row is skipped, so a theory still has data. Play opens a scene, puts the
 * watchers on its stage before the first move and lets the caller's steps run. What was gathered
 * at each moment is judged after the play, in one assertion.
 */
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.House;

/// <summary>The games that <see cref="EveryGameTests"/> and the classes beside it play, and what is watched in each play: layout, proofs and words.</summary>
static class EveryGame
{
    /// <summary>Stands for all scenes where the one folder that was built has no planet.</summary>
    private const string NoGame = "";

    private static readonly string[] Scenes =
    [
        .. (from scene in Catalog.Scenes.Values
            where scene.Attribute is PlanetAttribute && scene.Type.Assembly.GetName().Name == "Tolvik.Games"
            select scene.Attribute.Name).DefaultIfEmpty(NoGame),
    ];

    public static TheoryData<string> Games => [.. Scenes.Select(scene => new TheoryDataRow<string>(scene) { Skip = ReasonToSkip(scene) })];

    /// <summary>
    /// A planet without a Plain build gives null here, and OfType drops it before the rows are
    /// made.
    /// </summary>
    public static TheoryData<string> GamesOfQuizzes =>
    [
        .. PlanetCatalog.All.Select(planet => PlanetCatalog.BuildsOf(planet.Id).FirstOrDefault(build => build.Build == GameBuild.Plain)?.Name).OfType<string>()
            .DefaultIfEmpty(NoGame).Select(scene => new TheoryDataRow<string>(scene) { Skip = ReasonToSkip(scene) }),
    ];

    public static TheoryData<string, int> GamesAtBothEnds => AtLevels(Scenes, 1, 5);

    /// <summary>
    /// Scenes[0] is there even if no game was built, since Scenes falls back to NoGame. If games
    /// were built but no planet names one as its scene, the first of them is played instead.
    /// </summary>
    public static TheoryData<string, int> MenuGamesBelowTheTop =>
        AtLevels(Scenes.Intersect(PlanetCatalog.All.Select(planet => planet.SceneName)).DefaultIfEmpty(Scenes[0]), 1, 2, 3, 4);

    private static TheoryData<string, int> AtLevels(IEnumerable<string> scenes, params int[] levels) =>
    [
        .. from scene in scenes
        from level in levels
        select new TheoryDataRow<string, int>(scene, level) { Skip = ReasonToSkip(scene) },
    ];

    private static string? ReasonToSkip(string scene) => scene == NoGame ? "No planet was built" : null;

    public static async Task Play(string scene, int level, Func<int, bool> rightly, bool withTutorial, Action<PlayStage, Playthrough> play)
    {
        await using var open = await OpenGame.Open(scene, level: level);
        var (layout, proof) = (new LayoutWatch(open.Stage), new ProofWatch(open.Stage));
        var (read, unasked) = (new HashSet<string>(), new HashSet<string>());
        void Look(string moment)
        {
            layout.Hear(moment);
            read.UnionWith(open.Stage.Texts);
            // A button that is ready but can't be seen is no fault.
            if (moment.StartsWith("question", StringComparison.Ordinal) && Finder.All<GoButton>().Any(go => go.State == GoState.Ready && go.Object.Get<Sprite>().CanBeSeen))
                unasked.Add($"GO is green at {moment}, before the child has touched anything");
        }
        play(open.Stage, new(open.Stage) { Rightly = rightly, WithTutorial = withTutorial, OnMoment = Look });
        HouseRulesTests.Nothing([.. open.Stage.Errors.Distinct(), .. layout.Faults, .. proof.Faults, .. Spelling.Unknown(read), .. unasked]);
    }
}
