using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Adaptive.AdaptiveLearningManager;

namespace Tolvik.Game.Adaptive;

/// <summary>Shows the result pages of its scene with a made-up game, also as one of a teacher's playlist.</summary>
public sealed class AdaptiveLearningResultPageDemo : Behaviour
{
    public sealed class PlaylistGame : PlaylistJsonResponse.PlaylistGame
    {
        public PlaylistGame() => (grade, code) = ("", []);
    }

    public AdaptiveLearningResultPage? resultPage;
    public AdaptiveLearningResultPageForEnterprise? resultPageForEnterprise;
    public string planetID = "";
    public string skillName = "";
    public float skillPercentage;
    public int numberOfStarsObtained;
    public bool isPassedPreviously, isPassed;
    public bool isPlayingPlaylistGame;
    public List<PlaylistGame> playlistNextGames = [];
    public int playlistCurrentGameIndex;

    [NotCopied] public List<ResultProgress> resultProgressList = [];

    protected override void Start()
    {
        if (isPlayingPlaylistGame)
            DataManager.OnPlaylistAssignedGameSelected(0, [.. playlistNextGames], playlistCurrentGameIndex);
        After(0.5f, Show);
    }

    public void Show()
    {
        resultProgressList = [new(0, GameRandom.Range(0, 6), 0)];
        while (resultProgressList[^1].progressRate < 1)
            resultProgressList.Add(new(Math.Min(1, resultProgressList[^1].progressRate + GameRandom.Range(0.02f, 0.1f)), GameRandom.Range(0, 6), GameRandom.Range(10f, 100)));
        int[] scores = [Score(), Score(), Score(), Score()];
        resultPage?.ShowResult(Result(0, isPassedPreviously), Result(skillPercentage, isPassed));
        resultPageForEnterprise?.ShowResult(Result(skillPercentage, isPassed));

        static int Score() => GameRandom.Range(10000, 50000);

        AdaptiveLearningResult Result(float skill, bool passed) => new(planetID, skillName, skill, 2, numberOfStarsObtained, passed,
            resultProgressList.Sum(point => point.timeUsed), resultProgressList, scores[0], scores[1], scores[2], scores[3], scores.Sum(), 5);
    }
}
