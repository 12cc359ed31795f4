using Tolvik.Engine;

namespace Tolvik.Games.Grade5.Thieves;

/// <summary>What goes on before the building: the thieves run in, and the police fly up to fetch those who were found.</summary>
public sealed class Street : Behaviour
{
    private const float DoorWidth = 100, FarAway = 2000, High = 800, Turning = 300;

    public SceneObject airshipSpriteObject;
    public SceneObject leftDoorSpriteObject, rightDoorSpriteObject;
    public P25_CharacterScript_302[] suspectScriptArray = [], policeScriptArray = [];
    public RaidPace pace;

    /// <summary>Plays a packed sound.</summary>
    public Action<string> hear;

    private float airshipX, airshipY, leftDoorX, rightDoorX;

    protected override void OnCreated()
    {
        (airshipX, airshipY) = (airshipSpriteObject.X, airshipSpriteObject.Y);
        (leftDoorX, rightDoorX) = (leftDoorSpriteObject.X, rightDoorSpriteObject.X);
        Clear();
    }

    public void Clear()
    {
        airshipSpriteObject.MoveTo(FarAway, High, 0);
        SendHome();
    }

    /// <param name="running">Seconds for which the doors stand open.</param>
    public IEnumerator<Wait> RunHiding(int thieves, float running)
    {
        for (var i = 0; i < thieves; i++)
            suspectScriptArray[i].PlaySuspectWalkIntoBuilding(pace.Apart * i);
        yield return 0.3f;
        MoveDoors(DoorWidth);
        yield return running;
        MoveDoors(0);
        yield return pace.Hidden;
    }

    /// <param name="found">For each thief.</param>
    /// <param name="leading">Seconds until the second officer follows the thieves.</param>
    /// <param name="onLedOut">The thieves who were found come out now.</param>
    public IEnumerator<Wait> RunRaid(IReadOnlyList<bool> found, float leading, Action onLedOut)
    {
        hear("rocket");
        airshipSpriteObject.MoveTo(Turning, airshipY, pace.Flight, Ease.Out);
        yield return pace.Hovering;
        airshipSpriteObject.MoveTo(airshipX, airshipY, 0.5f, Ease.Out);
        yield return pace.Landed;
        MoveDoors(DoorWidth);
        policeScriptArray[0].PlayPoliceWalkIntoBuilding(0);
        policeScriptArray[1].PlayPoliceWalkIntoBuilding(0.5f);
        yield return 2;
        policeScriptArray[0].PlayPoliceWalkOutBuilding();
        yield return 0.5f;
        for (var i = 0; i < found.Count; i++)
            suspectScriptArray[i].PlaySuspectWalkOutBuilding(found[i], 0.5f * i);
        onLedOut();
        yield return leading;
        policeScriptArray[1].PlayPoliceWalkOutBuilding();
        yield return 2;
        SendHome();
        MoveDoors(0);
        yield return 0.5f;
        hear("whoosh");
        airshipSpriteObject.MoveTo(-Turning, airshipY, 0.5f, Ease.In);
        yield return 0.5f;
        airshipSpriteObject.MoveTo(-FarAway, High, 1, Ease.In);
    }

    private void SendHome()
    {
        foreach (var thief in suspectScriptArray)
            thief.ResetSuspectOutScreen();
        foreach (var officer in policeScriptArray)
            officer.ResetPoliceOutScreen();
    }

    private void MoveDoors(float open)
    {
        hear(open > 0 ? "door" : "door-close");
        leftDoorSpriteObject.MoveTo(leftDoorX - open, leftDoorSpriteObject.Y, pace.Doors);
        rightDoorSpriteObject.MoveTo(rightDoorX + open, rightDoorSpriteObject.Y, pace.Doors);
    }
}
