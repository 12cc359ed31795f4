/*
 * Builds the scene for one box, form or warning, chosen by the name of the scene that was opened.
 * Build doesn't open it: it puts the matching action into a Starter, which runs it after the
 * scene's start. The lambdas create their box at that later moment, whereas the feedback form, the
 * rating request and the parental gate are built at once and merely opened later.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>One message box or form each, to be looked at.</summary>
[Scene("Gallery.MessageBox"), Scene("Gallery.LongMessageBox"), Scene("Gallery.SmartMessageBox"), Scene("Gallery.Announcement")]
[Scene("Gallery.GoodNews"), Scene("Gallery.Question"), Scene("Gallery.KindergartenBox"), Scene("Gallery.KindergartenQuestion")]
[Scene("Gallery.Feedback"), Scene("Gallery.Rating"), Scene("Gallery.ParentalGate"), Scene("Gallery.NoInternet")]
sealed class BoxGallery : GameDesign
{
    private const string Offline = "Please make sure your device is connected to the internet and try again.";

    protected override void Build()
    {
        Backdrop();
        // Taken now, because the two kindergarten lambdas that use it run after Build is over.
        var root = Here;
        // The last arm has no name of its own: it serves Gallery.KindergartenQuestion and would
        // also catch a new scene name that was given no arm.
        Part<Starter>("opener").Then = Attribute.Name switch
        {
            "Gallery.MessageBox" => () => GameMessageBox.ShowSmartMessageBoxUniversal("Offline", Offline),
            "Gallery.LongMessageBox" => () => GameMessageBox.ShowSmartMessageBoxUniversal("Technical Error", string.Join('\n', Enumerable.Repeat(Offline, 9)), "Update", 380),
            "Gallery.SmartMessageBox" => () => GameMessageBox.ShowSmartMessageBox2D("Welcome back", "Your friends are waiting in the hub."),
            "Gallery.Announcement" => () => AnnouncementBox.ShowAnnouncementBoxUniversal(2, "A present for you", "Open it in the hub."),
            "Gallery.GoodNews" => () => GameMessageBoxV2.ShowMessageBoxWithOkay(GameMessageBoxV2.MessageType.GOOD, "Well done", "Your answer was sent.", null),
            "Gallery.Question" => () => GameMessageBoxV2.ShowMessageBoxWithYesAndNo(GameMessageBoxV2.MessageType.WARNING, "Leave the game?", "What you did in this game is lost.", null, null),
            "Gallery.Feedback" => FeedbackForm("feedback", 5000).ToggleWindow,
            "Gallery.Rating" => RatingRequest("rating", 5000).DirectSpawnRatingPage,
            "Gallery.ParentalGate" => ParentalGate(rating: null, 5000).Open,
            "Gallery.NoInternet" => PullThePlug,
            "Gallery.KindergartenBox" => () => MessageBoxForZEza.CreateSmartMessageBoxUniversalWithOkay(root, "The voices are here!").Show(),
            _ => () => MessageBoxForZEza.CreateSmartMessageBoxUniversalWithYesNo(root, "Shall the game fetch the voices now?").Show(),
        };
    }

    private static void PullThePlug()
    {
        // The pretended state has to be set before the check below, which is there to find the
        // network gone.
        Network.Pretend(false);
        OfflineWarningIndicator.Instance.CheckForInternetConnection();
    }
}
