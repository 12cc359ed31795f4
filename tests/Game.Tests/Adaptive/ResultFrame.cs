using Tolvik.Engine;
using Tolvik.Game.Adaptive;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Stage;
using static Tolvik.Game.Adaptive.AdaptiveLearningManager;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Tests.Adaptive;

/// <summary>A result page in a scene without a game, with a service that takes whatever it is told.</summary>
sealed class ResultFrame : IDisposable
{
    public ResultFrame()
    {
        Stage = new PlayStage(settings: new Dictionary<string, string> { ["service_root"] = Web.Root }).Open("Test.Shore");
        UserProfileManager.SetCurrentLoggedInGameCode("mia");
    }

    public TestWeb Web { get; } = new(_ => new("""{"status":"success"}"""));

    public PlayStage Stage { get; }

    public AdaptiveLearningResultPageForEnterprise Page => Stage.Find<AdaptiveLearningResultPageForEnterprise>();

    /// <summary>Where the page leads.</summary>
    public string Next => SceneTransition.Instance.sceneToLoad;

    public static AdaptiveLearningResult Result(int stars, int score = 1000, bool isPassed = true, float skill = 0.6f, string planet = "220") => new(planet, "Adding", skill, 2, stars, isPassed, 75,
        [new(0, 1, 0), new(0.5f, 2, 30), new(1, 2, 45)], score / 4, score / 4, score / 4, score / 4, score, stars);

    /// <summary>A map with a system of each number given, and in it the planets with their stars.</summary>
    public static void Know(params (int System, int Planet, int Stars, int Playable)[] planets) => UserMap.currentUserMapResponse = new()
    {
        data = new()
        {
            profile = new() { username = "mia" },
            system_planet = [.. planets.GroupBy(planet => planet.System).Select(system => new UserMap.SystemsData
            {
                system_id = $"{system.Key}",
                subsystem = [new()
                {
                    subsystem_id = "1",
                    planet = [.. system.Select(planet => new UserMap.SystemPlanets
                        { planet_id = $"{planet.Planet}", name = $"Planet {planet.Planet}", star = $"{planet.Stars}", enable = 1, playable = planet.Playable })],
                }],
            })],
        },
    };

    /// <summary>Up to the call to tap.</summary>
    public ResultFrame Show(AdaptiveLearningResult result, ResponseData? reply = null, string version = "_v2")
    {
        var page = Templates.Make<AdaptiveLearningResultPageForEnterprise>("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise" + version, Stage.Find("UI Root"))!;
        if (reply is not null)
            page.SetGameResponseData(reply);
        page.ShowResult(result);
        Stage.Until(() => Stage.Shows("Tap to continue"), "the call to tap");
        return this;
    }

    /// <summary>Past the coins, if there are any, to the page with the next game.</summary>
    public ResultFrame GoOn()
    {
        Stage.Tap(System.Numerics.Vector2.Zero);
        Stage.Until(() => Stage.Shows("DONE") || Page.nextGameAnimatorObject.Active, "the next page");
        if (Stage.Shows("DONE"))
            Stage.Tap("done").Until(() => Page.nextGameAnimatorObject.Active, "the next game");
        Stage.Seconds(0.5f);
        return this;
    }

    public void Dispose()
    {
        Stage.Dispose();
        Web.Dispose();
    }
}
