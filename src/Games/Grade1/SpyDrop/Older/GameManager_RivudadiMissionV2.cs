namespace Tolvik.Games.Grade1.SpyDrop;

/// <summary>The plain build: each question brings its own level, and a tutorial teaches the measuring.</summary>
public sealed class GameManager_RivudadiMissionV2 : SpyDropGame
{
    public GameManager_RivudadiMissionV2() => feedbackTime = tutorialFeedbackTime = 1;
}
