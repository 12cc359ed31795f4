using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using static Tolvik.Game.Core.UserProfileManager;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Game.Adaptive;

// From the last answer to the result page, and the way of the result to the service.
public partial class AdaptiveLearningManager
{
    private static readonly Shared<bool> Completed = new(() => false);
    private static readonly Shared<SceneObject?> Loading = new(() => null);

    /// <summary>A game has one result: no answer is taken after it.</summary>
    internal bool IsOver { get; private set; }

    /// <summary>The last game was completed.</summary>
    public static bool playerPass { get => Completed.Value; set => Completed.Value = value; }

    /// <summary>Shown while a result is sent.</summary>
    public static SceneObject? processLoadingObject { get => Loading.Value; set => Loading.Value = value; }

    /// <summary>The game is over: the bar is full, or the last life is lost.</summary>
    public void ShowResultPage(bool isMissionComplete)
    {
        if (IsOver)
            return;
        IsOver = true;
        TrackTolvEvent.TrackEvent(TrackTolvEvent.Category.IN_GAME, "Game_End", $"{SceneLoader.ActiveName} @ {DateTimeHelper.GetCurrentStandardDateTimeInString()}");
        if (hintController.isPlayingHintAnimation)
            hintController.isHintAnimationSkipped = true;
        StartRoutine(RunShowingResultPage(isMissionComplete));
    }

    private IEnumerator<Wait> RunShowingResultPage(bool isMissionComplete)
    {
        GameUtilTolv.CreateGameBlocker(uiRootRef).Layer = LayerName;
        playerPass = isMissionComplete;
        if (!isMissionComplete)
            currentNumberOfStars = 0;
        var result = MakeResult(isMissionComplete);
        var best = Installation.IsKindergarten ? KeepForKindergarten(result) : null;
        HandOn(result);
        guiController.HideGUI();
        yield return 0.1f;
        // To build the page and to show it in one frame would take longer than a frame lasts.
        var page = MakeResultPage();
        uiRootRef.PaintAhead(isMissionComplete ? page.passedShow : page.failedShow);
        yield return 0.4f;

        SoundManager_Tolvik.Instance?.StopBackgroundMusic();
        SoundManager_Tolvik.Instance?.StopAllSoundEffectsInLoop();
        ClearStage();
        page.Object.Show();
        if (page is AdaptiveLearningResultPage ofKindergarten)
        {
            ofKindergarten.ShowResult(best!, result);
            yield break;
        }
        var ofEnterprise = (AdaptiveLearningResultPageForEnterprise)page;
        if (currentGetQuestionResponseData is { } data)
            ofEnterprise.SetGameResponseData(data);
        ofEnterprise.ShowResult(result);
    }

    private AdaptiveResultPage MakeResultPage()
    {
        var edition = Installation.IsKindergarten ? "" : selectedScoringAlgorithmType == ScoringAlgorithmType.V2 ? "ForEnterprise_v2" : "ForEnterprise";
        var page = Templates.Make<AdaptiveResultPage>("Prefabs/Panel_AdaptiveLearningResultPage" + edition, uiRootRef)!;
        page.Object.Position = page.Object.Position with { Z = GameSetup.Z_POSITION_OF_PANEL_RESULT_PAGE };
        page.Object.Hide();
        return page;
    }

    /// <summary>The result page takes the place of the game and its frame.</summary>
    private void ClearStage()
    {
        foreach (var panel in otherGamePanelObjects.Append(gamePanelObject))
            panel?.Hide();
        feedbackController.HideThisGameObject();
        guiController.HidePauseMenuPanel();
        guiController.HideThisGameObjet();
        hintController.HideContainerObject();
    }

    /// <summary>Sends the result, or keeps it until the child has left practice mode.</summary>
    private void HandOn(AdaptiveLearningResult result)
    {
        var record = Record(result);
        switch (LoginMode)
        {
            case PlayerLoginMode.PRACTISE_MODE:
                AddPracticeModeGameResultForCurrentPlayer(currentPlanetID, record);
                if (result.isPassed)
                    AddCoinsInPractiseModeForCurrentPlayer(GameSetting.PRACTISE_MODE_GAME_COMPLETION_REWARDING_COINS);
                break;
            case PlayerLoginMode.NORMAL_MODE:
                POST_AdaptiveLearningResultForEnterpriseApp(currentPlanetID, record, null);
                break;
        }
    }

    private EnterprisePostResultData Record(AdaptiveLearningResult result) => new()
    {
        device_name = GameUtilTolv.GetDeviceName(),
        result_progress = new()
        {
            skill_percentage = AdaptiveScore.Rounded(result.skillPercentage * 100),
            number_of_stars_obtained = result.numberOfStarsObtained,
            is_passed = result.isPassed ? 1 : 0,
            total_time = DateTimeHelper.GetTimeInMilliseconds(result.totalTime),
            life_score = result.lifeScore,
            star_score = result.starScore,
            time_score = result.timeScore,
            accuracy_score = result.accuracyScore,
            total_score = result.totalScore,
            highest_completion_level = result.highestCompletionLevel,
            score_weightage_version = currentGetQuestionResponseData?.planet?.score_weightage?.version ?? "local",
            game_given_time = DateTimeHelper.GetTimeInMilliseconds(currentTotalGameTime),
            graph_result = [.. result.graphResult.Select(point => new EnterprisePostResultData_ResultProgress_GraphResult
            {
                progress_rate = point.progressRate,
                number_of_stars = point.numberOfStars,
                time_used = DateTimeHelper.GetTimeInMilliseconds(point.timeUsed),
            })],
            extra_parameter = result.extraParameter,
        },
        answers = userAnswerDataList,
    };

    /// <summary>Signs and sends a result. It waits on the device until the service has confirmed it, so a lost connection loses nothing.</summary>
    public static void POST_AdaptiveLearningResultForEnterpriseApp(string planetID, EnterprisePostResultData postResultData, SceneObject? loadingObject)
    {
        if (loadingObject is not null)
        {
            processLoadingObject?.Hide();
            processLoadingObject = loadingObject;
            loadingObject.Show();
        }
        var (text, random) = (GameJson.Write(postResultData), GameUtilTolv.GetPostResultRandom());
        var result = new JsonOfflineResult
        {
            planet_id = planetID, game_result = text, random = random, hash = GameUtilTolv.GetPostResultHash(text, random), played_time = "",
            game_code = GetCurrentLoggedInGameCode(),
            playlist_id = DataManager.isPlayingAssignedGameFromPlaylist ? $"{DataManager.selectedPlaylistId}" : null,
        };
        PendingResults.Add(result);
        var form = new Dictionary<string, string> { ["game_result"] = result.game_result, ["hash"] = result.hash, ["random"] = result.random };
        if (result.playlist_id is not null)
            form["playlist_id"] = result.playlist_id;
        WWWProcessorManager.CallAPI(GameSetting.DOMAIN_NAME + "game/play/" + planetID + "/result", form,
            WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(RequestMethodType.POST), (status, answer) =>
            {
                if (status == ResponseStatusType.SUCCESS)
                    PendingResults.Remove([result]);
                OnPOST_AdaptiveLearningResultForEnterpriseAppComplete(status, answer, result.game_code);
            }, null, 60);
    }

    /// <param name="gameCode">Whose result it was: another child may have signed in since.</param>
    public static void OnPOST_AdaptiveLearningResultForEnterpriseAppComplete(ResponseStatusType statusType, string jsonString, string? gameCode = null)
    {
        var spaceshipTutorial = (gameCode ?? GetCurrentLoggedInGameCode()) + "_IsSpaceshipTutorial";
        if (statusType == ResponseStatusType.SUCCESS)
        {
            GameLog.Debug("OnPOST_AdaptiveLearningResultForEnterpriseAppComplete: SUCCESS");
            // The planet menu now points to the spaceship; 2 says that the child has been there.
            if (!DataManager.isPlayingAssignedGameFromPlaylist && playerPass && StoredSettings.GetInt(spaceshipTutorial) != 2)
                StoredSettings.SetInt(spaceshipTutorial, 1);
        }
        else
            GameLog.Debug("OnPOST_AdaptiveLearningResultForEnterpriseAppComplete: " + jsonString);
        processLoadingObject?.Hide();
        processLoadingObject = null;
    }
}
