using Tolvik.Engine;
using Tolvik.Game.Core;
using static Tolvik.Game.Core.PlaylistJsonResponse;

namespace Tolvik.Screens.Lessons;

/// <summary>The games of one playlist, which unfold below its box.</summary>
public sealed class PlaylistGameSelectionMenu : Behaviour
{
    private const int GameHeight = 800;

    public Sprite gamesMenuPanel;

    private readonly List<PlaylistGameSelectionBox> playlistGameSelectionBoxList = [];
    private PlaylistManager playlistManagerRef;
    private PlaylistSelectionBox playlistBoxRef;

    public int GamesCount => playlistGameSelectionBoxList.Count;

    public int GetCompletedGamesCount() => playlistGameSelectionBoxList.Count(box => box.playlistGameData.is_completed == 1);

    public void SetUp(PlaylistManager manager, PlaylistSelectionBox box, PlaylistGame[] playlistGames)
    {
        (playlistManagerRef, playlistBoxRef) = (manager, box);
        foreach (var game in playlistGames.OfType<PlaylistGame>())
        {
            GameLog.Debug("_playlistGame.id = " + game.id);
            if (PlaylistGameSelectionBox.PlaceInMap(game) >= 0)
                SetupNewGameBox(game);
            else
                GameLog.Warning($"Planet {game.id} is left out of its playlist: the user map doesn't hold it.");
        }
    }

    public void Open()
    {
        Object.Show();
        Object.MoveTo(0, -GameHeight / 2f, 0.3f, Ease.Out);
        Object.Animated().Set("isOpen", true);
    }

    /// <summary>The animator hides it once it has faded.</summary>
    public void Close()
    {
        Object.MoveTo(0, 0, 0.3f, Ease.In);
        Object.Animated().Set("isOpen", false);
    }

    /// <summary>
    /// Notes which playlist the game is played for. The records are the user map's own, so a
    /// game that is passed counts there too.
    /// </summary>
    public void SetPlaylistInDataManager(PlaylistGameSelectionBox currentGame) => DataManager.OnPlaylistAssignedGameSelected(
        playlistBoxRef.playlistData.id, [.. playlistGameSelectionBoxList.Select(box => box.playlistGameData)],
        playlistGameSelectionBoxList.IndexOf(currentGame));

    private void SetupNewGameBox(PlaylistGame game)
    {
        if (PlaylistBoxTemplate.Make<PlaylistGameSelectionBox>(PlaylistGameTemplate.Path, gamesMenuPanel.Object) is not { } box)
            return;
        box.Object.LocalPosition = new(0, -GameHeight * (GamesCount + 0.5f), 0);
        playlistGameSelectionBoxList.Add(box);
        gamesMenuPanel.Height = GameHeight * GamesCount;
        box.SetUp(playlistManagerRef, this, game, GamesCount);
    }
}
