using System.Globalization;
using Tolvik.Engine;
using Tolvik.Screens.Menus;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Game.Core.PlaylistJsonResponse;

namespace Tolvik.Screens.Lessons;

/// <summary>One playlist: when it is due and how far the child has come.</summary>
public sealed class PlaylistSelectionBox : Behaviour
{
    public const string Expired = "expired", Cancelled = "cancelled";

    public Label labelId, labelTitle, labelSyllabus, labelDueDate, labelDueTime, progressLabel;
    public Sprite progressBar, gamesPanelBackground;
    public SceneObject completedRibbon, selectBtn, reviewBtn, lockedBtn;

    /// <summary>Many a child taps the card in place of its button.</summary>
    public BoxCollider cardTouch;

    public PlaylistGameSelectionMenu playlistGameMenuRef;
    [NotCopied] public Playlist playlistData;
    public bool isValid = true;

    private PlaylistManager playlistManagerRef;
    private PlaylistSelectionMenu playlistMenuRef;
    private DateTime dueDate = GameClock.Now;
    private (int Completed, int All) progress;
    private bool isCompleted = true;
    private string status = "uninitialized";

    /// <summary>Of the unfolded games, in the list's units.</summary>
    public int GamesHeight => (int)(gamesPanelBackground.Height * gamesPanelBackground.Object.WorldScale.Y / Object.WorldScale.Y);

    /// <summary>In local time; null where it can't be read.</summary>
    public static DateTime? DueOf(Playlist playlist) =>
        DateTime.TryParse(playlist.due_date, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal, out var due) ? due : null;

    public bool GetIsCompleted() => isCompleted;

    public string GetStatus() => status;

    public void SetUp(PlaylistManager manager, PlaylistSelectionMenu menu, Playlist playlist)
    {
        (playlistManagerRef, playlistMenuRef, playlistData) = (manager, menu, playlist);
        (dueDate, status) = (DueOf(playlist) ?? dueDate, playlist.status ?? "");
        if (!CheckValidity())
            return;
        (labelId.Text, labelTitle.Text) = ($"{menu.GetPlaylistsCount() + 1}", playlist.name ?? "");
        labelSyllabus.Text = playlist.syllabus?.short_name ?? "";
        labelTitle.Shorten();
        labelSyllabus.Shorten();
        playlistGameMenuRef.SetUp(manager, this, playlist.games ?? []);
        SetProgress(playlistGameMenuRef.GetCompletedGamesCount(), playlistGameMenuRef.GamesCount);
        // The letters of Chinese may come only now.
        Localiser.LanguageChanged.Add(Write);
    }

    public bool CheckValidity()
    {
        if (status != Cancelled && GameClock.Now >= dueDate)
            status = Expired;
        return isValid = status is not (Cancelled or Expired);
    }

    public void SetProgress(int completedGames, int numberOfGames)
    {
        (progress, isCompleted) = ((completedGames, numberOfGames), completedGames == numberOfGames);
        Write();
        progressBar.FillAmount = isCompleted ? 1 : (float)completedGames / numberOfGames;
        SetBoxButton(!isCompleted, isCompleted, isLocked: false);
        completedRibbon.Active = isCompleted;
    }

    public void SetBoxButton(bool selectButton, bool reviewButton, bool isLocked)
    {
        (selectBtn.Active, reviewBtn.Active, lockedBtn.Active) = (selectButton, reviewButton, isLocked);
        cardTouch.Enabled = selectButton || reviewButton;
    }

    public void Select()
    {
        SetBoxButton(false, false, false);
        playlistGameMenuRef.Open();
        playlistMenuRef.SetSelectedPlaylist(this);
        playlistManagerRef.PlaySound(playlistManagerRef.openClip);
    }

    public void DeSelect()
    {
        SetBoxButton(!isCompleted, isCompleted, isLocked: false);
        playlistGameMenuRef.Close();
        playlistManagerRef.PlaySound(playlistManagerRef.closeClip);
    }

    protected override void OnDestroyed() => Localiser.LanguageChanged.Remove(Write);

    private void Write()
    {
        // Chinese writes day and time otherwise: 5 for 05, and 4:51 for 4.51.
        labelDueDate.Text = GetLocalizedString($"{{1}} {Due("MMM")} {{2}}")
            .Replace("{1}", Due("dd")).Replace("{day}", Due("%d")).Replace("{2}", Due("yyyy"));
        labelDueTime.Text = GetLocalizedString(dueDate.Hour < 12 ? "{3} a.m." : "{3} p.m.")
            .Replace("{3}", Due("h.mm")).Replace("{time}", Due("h:mm"));
        progressLabel.Text = GetLocalizedString("Completed {1} out of {2}").Replace("{1}", $"{progress.Completed}").Replace("{2}", $"{progress.All}");

        string Due(string format) => dueDate.ToString(format, CultureInfo.InvariantCulture);
    }
}
