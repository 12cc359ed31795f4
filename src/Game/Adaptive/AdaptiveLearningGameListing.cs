namespace Tolvik.Game.Adaptive;

/// <summary>What the adaptive screens know of a game.</summary>
public sealed class AdaptiveLearningGameData(string planetID = "", string planetName = "", string skillName = "", int minimumStarsToPass = 0)
{
    public string planetID = planetID;
    public string planetName = planetName;
    public string skillName = skillName;
    public int minimumStarsToPass = minimumStarsToPass;

    public string GetPlanetID() => planetID;
    public string GetPlanetName() => planetName;
    public string GetSkillName() => skillName;
    public int GetMinimumStarsToPass() => minimumStarsToPass;
}

public sealed class AdaptiveLearningGameListing
{
    public AdaptiveLearningGameData[] adaptiveLearningGames = [];

    public AdaptiveLearningGameData? GetAdaptiveLearningGameData(string planetID) => Array.Find(adaptiveLearningGames, game => game.planetID == planetID);

    public AdaptiveLearningGameData GetAdaptiveLearningGameDataByIndex(int dataIndex) => adaptiveLearningGames[dataIndex];

    public int GetNumberOfGames() => adaptiveLearningGames.Length;
}
