/*
 * Builds a scene with one message box, a short or a long one by the scene's name. Build stores the
 * action in an Opener, whose Start runs it once the scene is built.
 */
using Tolvik.Engine;

namespace Tolvik.Game.UiKit;

/// <summary>One message box each, to be looked at.</summary>
[Scene("Gallery.MessageBox"), Scene("Gallery.LongMessageBox")]
sealed class MessageBoxGallery : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Space());
        // Any name but the first gets the long text, eight copies of one line.
        Part<Opener>("opener").Show = Attribute.Name switch
        {
            "Gallery.MessageBox" => () => GameMessageBox.ShowSmartMessageBoxUniversal("Offline", "Please make sure your device is connected to the internet and try again."),
            _ => () => GameMessageBox.ShowSmartMessageBoxUniversal("Technical Error", string.Join('\n', Enumerable.Repeat("The process has timed out. Please make sure your internet connection is stable.", 8)), "Update", 380),
        };
    }

    private sealed class Opener : Behaviour
    {
        public Action Show = static () => { };

        protected override void Start() => Show();
    }
}
