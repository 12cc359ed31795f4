using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Startup;
using static Tolvik.Game.Core.PlaylistJsonResponse;

namespace Tolvik.Screens.Lessons;

/// <summary>The child's playlists, the most urgent first; or one of them alone, with its games.</summary>
public sealed class PlaylistSelectionMenu : Behaviour
{
    /// <summary>For boxes to fold and unfold before the list moves.</summary>
    private const float SettleTime = 0.6f;

    public PlaylistManager playlistManagerRef;
    public Widget playlistsContent;
    public ScrollView playlistsScrollView;
    public PositionTween selectedPlylistTopBar;
    public Animator infoBarAnimator, RefreshPanelAnimator;
    public SceneObject emptyState;
    public int playlistHeight = 700, refreshPanelHeight = 500, scrollViewPos = 860, playlistBoxBottomMargin = 400;

    /// <summary>The refresh panel appears when the list is scrolled so far that less than this is left of its height.</summary>
    public float refreshPanelPosDiffTrigger = 1000;

    private readonly List<PlaylistSelectionBox> playlistSelectionBoxList = [];
    private PlaylistSelectionBox? selectedPlaylist;
    private int unfinishedPlaylistCount, originalPlaylistHeight;

    public bool IsOpen => Object.Active;

    private Panel ListPanel => playlistsScrollView.Object.Get<Panel>();

    public int GetPlaylistsCount() => playlistSelectionBoxList.Count;

    public int GetUnfinishedPlaylistCount() => unfinishedPlaylistCount;

    public void SetUp(PlaylistManager manager, Playlist[] playlists)
    {
        playlistManagerRef = manager;
        RemoveAllPlaylists();
        FontAssetBundleManager.BringLettersFor(GameJson.Write(playlists));
        List<PlaylistSelectionBox> invalid = [];
        foreach (var playlist in SortPlaylistsDueDate([.. playlists.Where(HasDueDate)], earliestFirst: true))
        {
            GameLog.Debug("_playlist.name = " + playlist.name);
            if (SetupNewPlaylistBox(playlist) is not { isValid: false } box)
                continue;
            invalid.Add(box);
            RemoveInvalidPlaylist(box);
        }
        unfinishedPlaylistCount = playlistSelectionBoxList.Count(box => !box.GetIsCompleted());
        SetRefreshState();
        Report(invalid);
        if (IsOpen)
            ScrollToTop(0);
    }

    public void Open()
    {
        Object.Show();
        StopRoutine(nameof(CloseWithAnimation));
        foreach (var tween in Object.All<Tween>())
            tween.Forward();
        ScrollToTop(0);
    }

    public void Close()
    {
        // A game that was chosen but couldn't be opened must not make the next one count for the playlist.
        DataManager.ResetIsPlayingAssignedGameFromPlaylist();
        StartRoutine(CloseWithAnimation());
        playlistManagerRef.PlaySound(playlistManagerRef.closeClip);
    }

    /// <summary>For the back key.</summary>
    public void GoBack()
    {
        if (playlistManagerRef.loadingObject.Active)
            return;
        if (selectedPlaylist is null)
            Close();
        else
            DeSelectPlaylist();
    }

    public void RemoveAllPlaylists()
    {
        selectedPlaylist = null;
        selectedPlylistTopBar.Reverse();
        playlistSelectionBoxList.ForEach(box => box.Object.Destroy());
        playlistSelectionBoxList.Clear();
        SetRefreshState();
    }

    public void SetSelectedPlaylist(PlaylistSelectionBox playlist)
    {
        if (selectedPlaylist is null)
            originalPlaylistHeight = playlistsContent.Height;
        selectedPlaylist = playlist;
        playlistsContent.Height = playlistHeight + playlist.GamesHeight;
        playlist.Object.SpringTo(PlaceOf(0) + new Vector3(0, ListPanel.ClipOffset.Y, 0));
        ShowOthers(false, 0);
        selectedPlylistTopBar.Forward();
        UpdateRefreshPanelDisplay();
        ScrollToTop(0.3f);
    }

    public void DeSelectPlaylist()
    {
        if (selectedPlaylist is not { } playlist)
            return;
        selectedPlylistTopBar.Reverse();
        playlistsContent.Height = originalPlaylistHeight;
        playlist.DeSelect();
        playlist.Object.SpringTo(PlaceOf(playlistSelectionBoxList.IndexOf(playlist)));
        selectedPlaylist = null;
        ShowOthers(true, 1);
        ScrollToTop(0.5f);
    }

    public void DropDownInfoBar_OpenClose()
    {
        infoBarAnimator.Set("isOpen", !infoBarAnimator.IsSet("isOpen"));
        playlistManagerRef.PlaySound(playlistManagerRef.refreshClip);
    }

    public void RefreshPlaylistsButton() => playlistManagerRef.RetrievePlaylistsFromServer();

    /// <summary>Shows the refresh panel at the list's end. Called whenever the list comes to rest.</summary>
    public void UpdateRefreshPanelDisplay()
    {
        var (panel, height) = (ListPanel, playlistsContent.Height);
        var isDisplayed = selectedPlaylist is null
            && (panel.ClipSize.Y >= height || Math.Abs(panel.ClipOffset.Y + height) < refreshPanelPosDiffTrigger);
        GameLog.Debug("on move end!, IsDisplayed: " + isDisplayed);
        RefreshPanelAnimator.Set("IsDisplayed", isDisplayed);
    }

    private static bool HasDueDate(Playlist? playlist)
    {
        if (playlist is not null && PlaylistSelectionBox.DueOf(playlist) is not null)
            return true;
        GameLog.Warning($"Playlist {playlist?.id} is left out: its due date can't be read.");
        return false;
    }

    private static Playlist[] SortPlaylistsDueDate(Playlist[] playlists, bool earliestFirst) =>
        [.. earliestFirst ? playlists.OrderBy(PlaylistSelectionBox.DueOf) : playlists.OrderByDescending(PlaylistSelectionBox.DueOf)];

    private Vector3 PlaceOf(int number) => new(0, -playlistBoxBottomMargin - number * playlistHeight, 0);

    private PlaylistSelectionBox? SetupNewPlaylistBox(Playlist playlist)
    {
        if (PlaylistBoxTemplate.Make<PlaylistSelectionBox>(PlaylistBoxTemplate.Path, playlistsContent.Object) is not { } box)
            return null;
        box.Object.LocalPosition = PlaceOf(GetPlaylistsCount());
        box.SetUp(playlistManagerRef, this, playlist);
        playlistSelectionBoxList.Add(box);
        return box;
    }

    private void RemoveInvalidPlaylist(PlaylistSelectionBox box)
    {
        playlistSelectionBoxList.Remove(box);
        box.Object.Destroy();
    }

    private void SetRefreshState()
    {
        var hasAny = GetPlaylistsCount() > 0;
        (emptyState.Active, RefreshPanelAnimator.Object.Active) = (!hasAny, hasAny);
        playlistsContent.Height = hasAny ? GetPlaylistsCount() * playlistHeight + refreshPanelHeight : 0;
    }

    /// <summary>One notice for the expired and one above it for the cancelled; the upper one's OK acknowledges them all.</summary>
    private void Report(List<PlaylistSelectionBox> invalid)
    {
        var expired = Tell(PlaylistSelectionBox.Expired, "Playlist(s) Have Expired", "These playlist(s) had expired and were removed.", 1);
        var cancelled = Tell(PlaylistSelectionBox.Cancelled, "Playlist(s) Cancelled", "The teacher has cancelled the following playlist(s).", 2);
        List<int> ids = [.. invalid.Select(box => box.playlistData.id)];
        (cancelled ?? expired)?.okButton.Calls(() => playlistManagerRef.PostPlaylistNewStatusAcknowledgementToServer(ids));

        PopUpMessageBox? Tell(string status, string title, string message, int raised)
        {
            var names = string.Concat(invalid.Where(box => box.GetStatus() == status).Select(box => $"— {box.playlistData.name}\n"));
            if (names == "")
                return null;
            var notice = playlistManagerRef.SendPopupMessage(title, message, names);
            notice.Object.Get<Panel>().Depth += raised;
            return notice;
        }
    }

    private void ShowOthers(bool show, float delay)
    {
        StopRoutine(nameof(SetPlaylistsActive));
        StartRoutine(SetPlaylistsActive(show, delay, exceptSelected: true));
    }

    private IEnumerator<Wait> SetPlaylistsActive(bool setActive, float delay, bool exceptSelected)
    {
        if (delay > 0)
            yield return delay;
        foreach (var box in playlistSelectionBoxList.Where(box => !exceptSelected || box != selectedPlaylist))
            box.Object.Active = setActive;
    }

    private void ScrollToTop(float delay)
    {
        StopRoutine(nameof(ScrollToPosition));
        StartRoutine(ScrollToPosition(Vector2.Zero, delay));
    }

    private IEnumerator<Wait> ScrollToPosition(Vector2 targetPosition, float delayBeforeScrolling)
    {
        yield return delayBeforeScrolling + SettleTime;
        // The chosen box goes with the window, so that no button slips from under a finger.
        selectedPlaylist?.Object.SpringTo(PlaceOf(0));
        if (!playlistsScrollView.IsDragging)
            playlistsScrollView.Object.SpringTo(new(targetPosition.X, targetPosition.Y + scrollViewPos - 100, 0));
    }

    private IEnumerator<Wait> CloseWithAnimation()
    {
        foreach (var tween in Object.All<Tween>())
            yield return tween.Reverse().Duration;
        // It may be closed before the boxes have come back, and hiding ends that wait.
        if (selectedPlaylist is null)
            ShowOthers(true, 0);
        Object.Hide();
    }
}
