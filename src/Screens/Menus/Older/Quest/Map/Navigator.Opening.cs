using Tolvik.Engine;
using Tolvik.Game.Framework;
using static Tolvik.Screens.Menus.Quest_Prototype_QV;

namespace Tolvik.Screens.Menus;

// What a visit to the map begins with, and which of its games are open.
public sealed partial class Navigator
{
    /// <summary>The upper part of the map, behind the clouds.</summary>
    private const int NewZone = 2;

    /// <summary>The clouds are about to leave, in sight of the child.</summary>
    private static bool IsZoneNew => currentIsUnlockNewZone && currentGamePlayed == 1;

    /// <summary>The first quest opens the new zone and a game in it, each later one another game.</summary>
    private void SetUpZones()
    {
        if (IsZoneNew)
            return;
        zoneCoverPanel.Active = !currentIsUnlockNewZone;
        foreach (var (i, node) in gameNodeScriptList.Index().Skip(OpenSigns))
        {
            node.SetIsLockedZone(NewZone, !currentIsUnlockNewZone);
            node.SetIsLocked(!currentIsUnlockNewZone || i >= OpenSigns + currentGamePlayed);
        }
    }

    private IEnumerator<Wait> RunOpening()
    {
        var notes = Prototype_Data.instance;
        var isComingBack = notes is { isResumeFromGame: true };
        if (!isComingBack && !currentIsUnlockNewZone && currentGamePlayed == 0)
            yield return Wait.For(RunLookAhead(MapFor(currentLocationIndex)));
        Character.Object.Show();
        Character.Play(Appear);
        yield return isComingBack ? 0.5f : Wait.For(RunGreeting());
        isAbleGaming = true;
        firstPress.Active = !isComingBack && !isMoving && currentGamePlayed == 0;
        if (IsZoneNew)
            yield return Wait.For(RunToNewZone());
        else if (isComingBack && !isMoving && pathNodeScriptList[currentLocationIndex] is { isGame: true } node && node.pathIndex == notes!.currentIndex)
            node.OnOffDescriptionPanel(true);
        notes?.isResumeFromGame = false;
    }

    private IEnumerator<Wait> RunToNewZone()
    {
        yield return 0.5f;
        draggedMapObject.MoveTo(0, MapFor(gameNodeScriptList[OpenSigns].pathIndex), 0.5f, Ease.InOut);
        yield return 0.5f;
        yield return Wait.For(RunNewZone());
    }
}
