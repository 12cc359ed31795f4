using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Screens.Menus;
using static Tolvik.Game.Core.PlaylistJsonResponse;

namespace Tolvik.Screens.Lessons;

/// <summary>One game of a playlist: its play button, or its stars once it is passed.</summary>
public sealed class PlaylistGameSelectionBox : Behaviour
{
    public Label labelIndex, labelTitle, labelDescription;
    public Sprite catrgoryBadge, planetIcon;
    public SceneObject completedRibbon, playButton;

    /// <summary>Many a child taps the planet in place of PLAY.</summary>
    public BoxCollider planetTouch;

    /// <summary>Its first child is the plate, the others are the stars.</summary>
    public SceneObject starsParent;

    [NotCopied] public PlaylistGame playlistGameData;

    private PlaylistManager playlistManagerRef;
    private PlaylistGameSelectionMenu gameSelectionMenuRef;

    /// <summary>Among the planets of its subsystem; −1 where the user map doesn't hold it.</summary>
    public static int PlaceInMap(PlaylistGame game)
    {
        var planet = UserMap.GetGameData(game.system_id, game.subsystem_id, game.id);
        return (UserMap.currentUserMapResponse?.data?.system_planet ?? []).SelectMany(system => system.subsystem ?? [])
            .Select(subsystem => subsystem.planet?.IndexOf(planet) ?? -1).FirstOrDefault(place => place >= 0, -1);
    }

    public bool IsCompleted() => playlistGameData.is_completed > 0;

    public void SetUp(PlaylistManager manager, PlaylistGameSelectionMenu menu, PlaylistGame game, int index)
    {
        (playlistManagerRef, gameSelectionMenuRef, playlistGameData) = (manager, menu, game);
        labelIndex.Text = $"{index}";
        (completedRibbon.Active, playButton.Active, planetTouch.Enabled) = (IsCompleted(), !IsCompleted(), !IsCompleted());
        var group = game.subsystem_id switch { 3 => PlanetGroup.Accuracy, 4 => PlanetGroup.Speed, 5 => PlanetGroup.Mission, _ => default };
        catrgoryBadge.Picture = MenuArt.Badge(group, catrgoryBadge.Width);
        var stars = IsCompleted() ? game.stars : 0;
        starsParent.Active = stars > 0;
        foreach (var (i, child) in starsParent.Children.Index())
            child.Active = i <= stars;
        var planet = UserMap.GetGameData(game.system_id, game.subsystem_id, game.id);
        labelTitle.ShowTerm(planet.Term);
        labelDescription.ShowTerm(planet.description ?? "");
        labelDescription.Shorten();
        planetIcon.Picture = manager.GetGameIcon(game.grade == "k" ? 0 : int.TryParse(game.grade, out var grade) ? grade : -1, game.id);
        Object.Animated().Set("isShown", true);
    }

    public void Select()
    {
        gameSelectionMenuRef.SetPlaylistInDataManager(this);
        playlistManagerRef.StartRoutine(DelayedPlay(0.5f));
        playlistManagerRef.PlaySound(playlistManagerRef.playClip);
    }

    /// <summary>The planet menu behind turns to the planet and plays it; nothing can be touched meanwhile.</summary>
    private IEnumerator<Wait> DelayedPlay(float delay)
    {
        var (window, game) = (playlistManagerRef.Window, playlistGameData);
        window.TableOfContents_TopicSelected(0, game.system_id, game.subsystem_id, PlaceInMap(game), game.id);
        playlistManagerRef.loadingObject.Show();
        yield return delay;
        playlistManagerRef.loadingObject.Hide();
        // An earlier level, chosen on the planet's card, would open a build whose result names no playlist.
        window.planetManager.difficultyChange(window.planetManager.NextLevel);
        window.SceneTransferButtonPlayForPlaylist();
    }
}
