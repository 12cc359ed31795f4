using Tolvik.Engine;
using Tolvik.Screens.Lessons;

namespace Tolvik.Screens.Menus;

// Playlists are for the children of a class.
public sealed partial class UserInformationWindow
{
    public PlaylistManager playlistManager;
    public SceneObject playlistButton;

    private void SetUpPlaylists()
    {
        playlistButton.Active = !IsPractising && Map!.profile!.user_role?.Contains("teacher", StringComparison.Ordinal) == true;
        if (playlistButton.Active)
            playlistManager.SetUp(Map!.playlist, this);
    }
}
