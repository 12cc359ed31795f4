using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Screens.Accounts;
using Tolvik.Screens.Menus;
using static Tolvik.Game.Core.GameSetting;
using static Tolvik.Game.Core.WWWProcessor;

namespace Tolvik.Screens.Lessons;

/// <summary>The games that a teacher has set, in the planet menu: fills their menu, tells of what is new, and talks to the service.</summary>
public sealed class PlaylistManager : Behaviour
{
    public const int IconSize = 300;

    private const string Calls = "playlist/student/";

    public sealed class PlaylistResponse : ServerResponse
    {
        public PlaylistResponse_Data? data { get; set; }
    }

    public sealed class PlaylistResponse_Data
    {
        public PlaylistJsonResponse.Playlist[]? playlists { get; set; }
    }

    public PlaylistSelectionMenu playlistMenu;
    public SceneObject newPlaylistIndicator, loadingObject;
    public Label unfinishedLabel;
    public AudioClip? closeClip, openClip, playClip, infoClip, refreshClip, popUpClip;
    public AudioSource audioSource;

    private readonly List<PopUpMessageBox> notices = [];

    public UserInformationWindow Window { get; private set; }

    public void SetUp(PlaylistJsonResponse? playlistResponse, UserInformationWindow userInformationWindowRef)
    {
        Window = userInformationWindowRef;
        // Notices that are still unread are made again below.
        notices.ForEach(notice => notice.Object.Destroy());
        notices.Clear();
        if (playlistResponse is null)
        {
            playlistMenu.RemoveAllPlaylists();
            GameLog.Warning("The \"playlist\" key is not present in the UserMap JSON response.");
            return;
        }
        if (playlistResponse.has_seen != 1 && !playlistMenu.IsOpen)
            Notice(PlaylistNoticeTemplate.Feature).okButton.Calls(PostPlaylistIntroAcknowledgementToServer);
        playlistMenu.SetUp(this, playlistResponse.playlists ?? []);
        if (DataManager.needToOpenPlaylist)
            playlistMenu.Open();
        var unfinished = playlistMenu.GetUnfinishedPlaylistCount();
        if (unfinished > 0 && !playlistMenu.IsOpen)
            Notice(PlaylistNoticeTemplate.New).delegateMethod = playlistMenu.Open;
        newPlaylistIndicator.Active = unfinished > 0;
        unfinishedLabel.Text = $"{unfinished}";
        DataManager.needToOpenPlaylist = false;
    }

    /// <param name="grade">0 for kindergarten.</param>
    /// <returns>A bare planet for a game that the grade doesn't list.</returns>
    public Picture GetGameIcon(int grade, int gameId)
    {
        var listed = grade == 0 ? GameSetup.GameGrade.KINDERGARTEN : GameSetup.GameGrade.ONE + grade - 1;
        var planets = Window.planetList.Where(listing => grade >= 0 && listing.planetGrade == listed).SelectMany(listing => listing.listPlanetData);
        return planets.FirstOrDefault(planet => planet.planetID == gameId) is { } found
            ? PlanetArt.Of(found.planetSpriteFileName, IconSize)
            : PlanetArt.Of(0, IconSize);
    }

    /// <summary>Takes English texts.</summary>
    public PopUpMessageBox SendPopupMessage(string title, string firstMessage, string secondMessage)
    {
        var notice = Message(PlaylistNoticeTemplate.Message, GetLocalizedString(title), GetLocalizedString(firstMessage));
        notice.secondMessageLabel!.Text = GetLocalizedString(secondMessage).TrimEnd();
        notice.secondMessageLabel.Shorten();
        return notice;
    }

    /// <summary>Takes texts that are translated already.</summary>
    public PopUpMessageBox SendGeneralMessage(string title, string message) => Message(PlaylistNoticeTemplate.General, title, message);

    public void PlaySound(AudioClip? audioClip)
    {
        if (audioClip is not null)
            audioSource.PlayOneShot(audioClip);
    }

    public void PostPlaylistIntroAcknowledgementToServer() => Acknowledge("has_seen_intro", "data", "");

    public void PostPlaylistNewStatusAcknowledgementToServer(List<int> playlistIds) =>
        Acknowledge("acknowledged_new_status", "playlist_ids", string.Join(',', playlistIds));

    public void RetrievePlaylistsFromServer() => new AccountRequest<PlaylistResponse>(Calls + "playlists", Headers(RequestMethodType.GET))
        .Send(this, answer => OnRetrievingPlaylistsFromServerComplete(answer.Status, answer.Text), loadingObject);

    public void OnRetrievingPlaylistsFromServerComplete(ResponseStatusType statusType, string jsonString)
    {
        var answer = Answer<PlaylistResponse>.Of(statusType, jsonString);
        if (answer is { Succeeded: true, Reply.data: { } fresh } && UserMap.currentUserMapResponse?.data is { } map)
        {
            (map.playlist ??= new()).playlists = fresh.playlists;
            SetUp(map.playlist, Window);
        }
        else if (answer.Status is ResponseStatusType.SUCCESS or ResponseStatusType.FAILED_WITH_TECHNICAL_ISSUE)
            SendGeneralMessage(GetLocalizedString("Error"), GetLocalizedString("An unexpected error has occurred."));
        else
            SendGeneralMessage(WWWProcessorManager.GetErrorTitle(statusType), WWWProcessorManager.GetErrorMessage(statusType));
    }

    private static Dictionary<string, string> Headers(RequestMethodType method) =>
        WWWProcessorManager.GetApiRequestHeadersWithCurrentLoggedInGameCode(method);

    /// <summary>Sent once: where it is lost, the notice comes again on the next visit.</summary>
    private void Acknowledge(string call, string field, string value) =>
        new AccountRequest<ServerResponse>(Calls + call, Headers(RequestMethodType.POST), new() { [field] = value }).Send(this, static _ => { });

    private PopUpMessageBox Message(string template, string title, string message)
    {
        PlaySound(popUpClip);
        var notice = Notice(template);
        (notice.titleLabel.Text, notice.firstMessageLabel!.Text) = (title, message);
        return notice;
    }

    private PopUpMessageBox Notice(string template)
    {
        var notice = Templates.Make(template, playlistMenu.Object.Parent)!.FindInChildren<PopUpMessageBox>()!;
        notices.Add(notice);
        return notice;
    }
}
