using Tolvik.Engine;
using static Tolvik.Game.Menus.Quest_Prototype_QV;

namespace Tolvik.Game.Menus;

// What a visit to the map begins with, and which of its games are open.
public sealed partial class Navigator
{
    /// <summary>The upper part of the map, behind the clouds.</summary>
    private const int NewZone = 2;

    /// <summary>Two games are open from the start. The first quest opens the new zone and a game in it, each later one another game.</summary>
    private const int OpenGames = 2;

    /// <summary>The clouds are about to leave, in sight of the child.</summary>
    private static bool IsZoneNew => currentIsUnlockNewZone && currentGamePlayed == 1;

    private void SetUpZones()
    {
        foreach (var (i, node) in gameNodeScriptList.Index())
            node.SetIsLocked(i >= OpenGames);
        if (IsZoneNew)
            return;
        zoneCoverPanel.Active = !currentIsUnlockNewZone;
        foreach (var (i, node) in gameNodeScriptList.Index().Skip(OpenGames))
        {
            node.SetIsLockedZone(NewZone, !currentIsUnlockNewZone);
            node.SetIsLocked(!currentIsUnlockNewZone || i >= OpenGames + currentGamePlayed);
        }
    }

    private IEnumerator<Wait> RunOpening()
    {
        var notes = Prototype_Data.instance;
        var isComingBack = notes is { isResumeFromGame: true };
        if (!isComingBack && !currentIsUnlockNewZone && currentGamePlayed == 0)
        {
            SetMap(Far);
            yield return 1;
            draggedMapObject.MoveTo(0, Far, 0.5f);
            yield return 0.8f;
            draggedMapObject.MoveTo(0, MapFor(currentLocationIndex), 0.5f, Ease.InOut);
        }
        Figure.Object.Show();
        Figure.Play(Appear);
        if (!isComingBack)
        {
            guideCharacter.Forward();
            guideDialogue.Forward();
        }
        yield return 0.5f;
        if (!isComingBack)
            yield return audioSource.PlayOneShot(openningClip);
        isAbleGaming = true;
        firstPress.Active = !isComingBack && !isMoving && currentGamePlayed == 0;
        if (IsZoneNew)
            yield return Wait.For(RunNewZone());
        else if (isComingBack && !isMoving && pathNodeScriptList[currentLocationIndex] is { isGame: true } node && node.pathIndex == notes!.currentIndex)
            node.OnOffDescriptionPanel(true);
        notes?.isResumeFromGame = false;
    }

    private IEnumerator<Wait> RunNewZone()
    {
        var node = gameNodeScriptList[OpenGames];
        yield return 0.5f;
        draggedMapObject.MoveTo(0, MapFor(node.pathIndex), 0.5f, Ease.InOut);
        yield return 0.5f;
        zoneCoverPanel.FadeTo(0, 0.5f, Ease.BounceIn);
        yield return 0.8f;
        zoneCoverPanel.Hide();
        node.PlayUnlockedAnimation();
    }
}
