using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HexagonEquations.Older.Prototype;

/// <summary>
/// The first sketch of the game, without questions or score: a pointer is dragged over tiles in any order, and a button judges
/// what they spell.
/// </summary>
public sealed class GameManagerP_Hex : Behaviour
{
    private const float Turning = 0.2f, Showing = 0.5f;

    public Label lblSumStr;
    public SceneObject imgCorrect, imgWrong;

    [NotCopied] public List<HexScript> selectedHexArr { get; } = [];

    /// <summary>A new tile joins; going back to the one before takes the last one away.</summary>
    public void hexComingIn(HexScript tile)
    {
        if (!tile.IsSelected)
            selectedHexArr.Add(tile);
        else if (selectedHexArr is [.., var before, _] && before == tile)
        {
            selectedHexArr[^1].IsSelected = false;
            selectedHexArr.RemoveAt(selectedHexArr.Count - 1);
        }
        tile.IsSelected = true;
        lblSumStr.ShowSum(HexagonGame.Shown(Sum));
    }

    public void submit()
    {
        StartRoutine(Arithmetic.IsTrue(Sum) ? RunMark(imgCorrect, imgWrong) : RunMark(imgWrong, imgCorrect));
        foreach (var tile in selectedHexArr)
            tile.IsSelected = false;
        selectedHexArr.Clear();
        lblSumStr.Text = "";
    }

    private string Sum => string.Concat(selectedHexArr.Select(tile => tile.myName));

    private static IEnumerator<Wait> RunMark(SceneObject mark, SceneObject other)
    {
        other.Hide();
        mark.Show();
        (mark.LocalScale, mark.Angle) = (default, 0);
        mark.TurnTo(358, Turning);
        yield return mark.ScaleTo(1, Turning);
        yield return Showing;
        mark.TurnTo(0, Turning);
        yield return mark.ScaleTo(0, Turning);
    }
}

/// <summary>A tile with one number or sign. The pointer chooses it by touching it.</summary>
public sealed class HexScript : Behaviour, IContacted
{
    public const string PointerTag = "One";

    public string myName;
    public Sprite face;
    public GameManagerP_Hex gm;

    [NotCopied]
    public bool IsSelected
    {
        get;
        set
        {
            field = value;
            face.Color = value ? new(0, 1, 0) : Color.White;
        }
    }

    public void OnContactBegin(Collider own, Collider other)
    {
        if (other.Object.Tag == PointerTag)
            gm.hexComingIn(this);
    }
}
