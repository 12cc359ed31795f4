using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Puts the row of topics where it was, or anywhere else.</summary>
public sealed class ScrollViewOffset : Behaviour
{
    public ScrollView uip;

    private static string Key => RingRoad.PlayersKey("ScrollViewPosX");

    public void SaveScrollViewPos(float ScrollViewPosX)
    {
        StoredSettings.SetFloat(Key, ScrollViewPosX);
        StoredSettings.Commit();
    }

    /// <summary>Puts the row where this player left it. False if the player has never moved it.</summary>
    public bool LoadScrollViewPos()
    {
        if (!StoredSettings.Has(Key))
            return false;
        SetOffsetByGrade(StoredSettings.GetFloat(Key));
        return true;
    }

    public void SetOffsetByGrade(float xPos) => uip.MoveBy(new(xPos - Object.X, 0));
}

/// <summary>Moves the row of topics to the child's grade.</summary>
public sealed class SettScrollVPosByGrade : RingPiece
{
    /// <summary>Where the row stands for each grade, kindergarten first.</summary>
    [NotCopied] public float[] posX = new float[PlanetTree.Grades];

    public void MoveSVToGrade() => MoveTo(UserMapAPI_SM2.GradeNumber);

    public void MoveTo(int grade) => objr.scrollV.SetOffsetByGrade(posX[grade]);
}

/// <summary>On the last page of the tutorial: the row stands at the child's grade afterwards.</summary>
public sealed class SnapSVafterTut : Behaviour, IClicked
{
    public SettScrollVPosByGrade sv_set;

    public void OnClick() => sv_set.MoveSVToGrade();
}

/// <summary>Stands behind the button of the topic on the ring.</summary>
public sealed class T2Highlighter : RingPiece
{
    protected override void Update()
    {
        var sprite = Object.Get<Sprite>();
        sprite.Enabled = objr.t2Btn is not null;
        if (objr.t2Btn is { } chosen)
            Object.LocalPosition = chosen.Object.LocalPosition;
    }
}
