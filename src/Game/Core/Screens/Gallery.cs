/*
 * Shows one screen at a time, chosen by the scene's name. Build lays the backdrop, makes what the
 * scene needs and gives the Opener an action, which its Start schedules.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.UiKit;

/// <summary>The screens of this room, one each, to be looked at.</summary>
[Scene("Gallery.Feedback"), Scene("Gallery.Rating"), Scene("Gallery.NoInternet")]
sealed class CoreGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Space());
        var opener = Part<Opener>("opener");
        switch (Attribute.Name)
        {
            case "Gallery.Feedback":
                // The form is built now and only ToggleWindow waits, since FeedbackForm.Start must
                // first find the tween.
                opener.Show = FeedbackForm("feedback", 5000).ToggleWindow;
                break;
            case "Gallery.Rating":
                opener.Show = RatingRequest("rating", 5000).DirectSpawnRatingPage;
                break;
            default:
                opener.Show = static () =>
                {
                    // Pretending comes first, so that the check finds no connection.
                    Network.Pretend(false);
                    OfflineWarningIndicator.Instance.CheckForInternetConnection();
                };
                break;
        }
    }

    private sealed class Opener : Behaviour
    {
        public Action Show = static () => { };

        protected override void Start() => After(0.1f, Show);
    }
}
