using Tolvik.Engine;
using Tolvik.Game.UiKit;
using static Tolvik.Game.Core.UserProfileManager;

namespace Tolvik.Game.Adaptive;

/// <summary>The result pages of adaptive games, without a game.</summary>
[Scene("Gallery.AdaptiveResult"), Scene("Gallery.AdaptiveResultFailed"), Scene("Gallery.AdaptiveResultPlaylist"), Scene("Gallery.AdaptiveResultPractice")]
[Scene("Gallery.KindergartenResult"), Scene("Gallery.KindergartenResultFailed"), Scene("Gallery.KindergartenResultAgain")]
sealed class ResultPageDemoScene : GameDesign
{
    protected override void Build()
    {
        Backdrop();
        InterfaceCamera();
        var demo = Part<AdaptiveLearningResultPageDemo>("demo");
        (demo.planetID, demo.skillName, demo.skillPercentage) = ("220", "Number sentences that are equal", 0.8f);
        demo.isPassed = !Attribute.Name.EndsWith("Failed", StringComparison.Ordinal);
        demo.isPassedPreviously = Attribute.Name.EndsWith("Again", StringComparison.Ordinal);
        demo.numberOfStarsObtained = demo.isPassed ? 4 : 0;
        demo.isPlayingPlaylistGame = Attribute.Name.EndsWith("Playlist", StringComparison.Ordinal);
        demo.playlistNextGames = [new() { id = 220, system_id = 101, subsystem_id = 1 }, new() { id = 221, system_id = 101, subsystem_id = 1 }];
        if (Attribute.Name.EndsWith("Practice", StringComparison.Ordinal))
            demo.Object.Add<PracticeWhileShown>();
        if (Attribute.Name.Contains("Kindergarten"))
            demo.resultPage = Templates.Make<AdaptiveLearningResultPage>("Prefabs/Panel_AdaptiveLearningResultPage", Here);
        else
            demo.resultPageForEnterprise = Templates.Make<AdaptiveLearningResultPageForEnterprise>("Prefabs/Panel_AdaptiveLearningResultPageForEnterprise_v2", Here);
    }

    private sealed class PracticeWhileShown : Behaviour
    {
        private PlayerLoginMode before;

        protected override void OnCreated() => (before, currentPlayerLoginMode) = (currentPlayerLoginMode, PlayerLoginMode.PRACTISE_MODE);

        protected override void OnDestroyed() => currentPlayerLoginMode = before;
    }
}
