using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using static Tolvik.Game.Framework.GameManager_Tolvik;

namespace Tolvik.Game.Adaptive;

// Which games the next page offers.
public sealed partial class AdaptiveLearningResultPageForEnterprise
{
    /// <summary>A game on offer.</summary>
    public sealed class RecommendedPlanetInfo
    {
        public int planetID;

        /// <summary>The school grade. It is only set where this program chose the game, not the service.</summary>
        public int planetGrade;
        public string planetName = "";
        public string planetSceneName = "";
        public string planetSpriteFileName = "";
    }

    /// <summary>A game of the same grade from the child's own map.</summary>
    public sealed class LocalRecommendedPlanet(int planetGrade, UserMap.SystemPlanets systemPlanetsInfo)
    {
        public int planetGrade = planetGrade;
        public UserMap.SystemPlanets systemPlanetsInfo = systemPlanetsInfo;
    }

    private const int MostRecommended = 3;

    public bool isAvailableToRecommendGame = true;

    /// <summary>All games by grade: their scenes and pictures.</summary>
    public PlanetListing[] planetListingArray = [];

    [NotCopied] public UserMap.JsonResponsePSM? currentPlayerUserMap;
    [NotCopied] public List<LocalRecommendedPlanet> localRecommendedPlanetList = [];

    private ResponseData_NextPlanet[] nextRecommendedPlanets => currentGameResponseData?.next_planets ?? [];

    /// <summary>Systems are numbered by the hundred: 305 belongs to grade 3, and below 100 lies the kindergarten.</summary>
    public int ConvertSystemIdToGrade(string? systemID) => Number(systemID) / 100;

    public List<UserMap.SystemPlanets> GetSameGradePlanetsFromUserMap(int selectedGrade, List<UserMap.SystemsData> userMapDataSystemPlanet) =>
    [
        .. from system in userMapDataSystemPlanet
        where ConvertSystemIdToGrade(system.system_id) == selectedGrade
        from subsystem in system.subsystem ?? []
        from planet in subsystem.planet ?? []
        where planet.planet_id != currentPlanet?.id && planet is { enable: 1, playable: 1 }
        select planet,
    ];

    /// <summary>Takes names of scenes and pictures from the listings.</summary>
    public void SetUpRecommendedPlanetInfoArray(RecommendedPlanetInfo[] recommendedPlanetInfoArray)
    {
        foreach (var card in recommendedPlanetInfoArray)
            if ((card.planetSpriteFileName == "" || card.planetSceneName == "")
                && planetListingArray.SelectMany(listing => listing.listPlanetData).FirstOrDefault(planet => planet.planetID == card.planetID) is { } known)
                (card.planetSpriteFileName, card.planetSceneName) = (known.planetSpriteFileName, known.planetSceneName);
    }

    private void FindLocalRecommendations()
    {
        if (currentPlanet is null)
            return;
        currentPlayerUserMap = UserProfileManager.GetCurrentLoggedInUserMap();
        var grade = ConvertSystemIdToGrade(currentPlanet.system_id);
        foreach (var planet in GetSameGradePlanetsFromUserMap(grade, currentPlayerUserMap?.data?.system_planet ?? []))
        {
            GameLog.Debug("Recommended Game Planet ID: " + planet.planet_id);
            localRecommendedPlanetList.Add(new(grade, planet));
        }
    }

    private RecommendedPlanetInfo[] ChooseCards()
    {
        var cards = DataManager.isPlayingAssignedGameFromPlaylist ? PlaylistCards()
            : !isAvailableToRecommendGame || !resultData.isPassed ? []
            : RecommendedCards();
        if (cards.Length == 0 && !resultData.isPassed)
            cards = [new() { planetID = Number(resultData.planetID), planetName = currentPlanet?.name ?? PlanetCatalog.Find(resultData.planetID)?.Title ?? "" }];
        SetUpRecommendedPlanetInfoArray(cards);
        return cards;
    }

    private RecommendedPlanetInfo[] PlaylistCards()
    {
        if (resultData.isPassed)
        {
            DataManager.SetCurrentGameAsCompleted();
            DataManager.IterateNextPlaylistGame();
        }
        if (DataManager.GetPlaylistCurrentGamePlanetId() is var id and not 0 && DataManager.GetPlaylistCurrentGameName() is { Length: > 0 } name)
            return [new() { planetID = id, planetName = name }];
        playlistButton.Hide();
        playlistButtonTwo.Show();
        return [];
    }

    /// <summary>The games that the service recommends most; if it names none, some of the same grade by chance.</summary>
    private RecommendedPlanetInfo[] RecommendedCards()
    {
        var weighed = from planet in nextRecommendedPlanets
                      where planet.id != Number(resultData.planetID)
                      orderby planet.weight descending
                      select new RecommendedPlanetInfo { planetID = planet.id, planetName = planet.name ?? "" };
        if (weighed.Take(MostRecommended).ToArray() is { Length: > 0 } cards)
            return cards;
        var left = localRecommendedPlanetList.ToList();
        var drawn = new List<RecommendedPlanetInfo>();
        while (left.Count > 0 && drawn.Count < MostRecommended)
        {
            var place = GameRandom.Range(0, left.Count);
            var (grade, planet) = (left[place].planetGrade, left[place].systemPlanetsInfo);
            left.RemoveAt(place);
            drawn.Add(new() { planetID = Number(planet.planet_id), planetGrade = grade, planetName = planet.name ?? "" });
        }
        return [.. drawn];
    }
}
