using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.HexagonEquations;

/// <summary>
/// Seven pieces side by side, with a link between each two that follow each other on a way. A game's own board lets a finger
/// draw; that on the panel with the right answer only shows.
/// </summary>
public sealed class HexagonBoard : Behaviour
{
    /// <summary>In the order of their places.</summary>
    public List<P08_HexagonPieces> hexagonPiecesArray = [];

    public List<(int One, int Other, SceneObject Line)> links = [];

    /// <summary>Each lies over a place that has no piece.</summary>
    public List<SceneObject> lids = [];

    [NotCopied] public HexagonQuestion? Question { get; private set; }

    public P08_HexagonPieces PieceAt(int place) => hexagonPiecesArray[place - 1];

    public void Lay(HexagonQuestion question)
    {
        Question = question;
        foreach (var piece in hexagonPiecesArray)
            piece.Show(question.Places.Contains(piece.piecesID) ? question.ValueAt(piece.piecesID) : null);
        foreach (var (i, lid) in lids.Index())
            lid.Active = !question.Places.Contains(i + 1);
        Mark([]);
    }

    /// <summary>Lets the pieces of a way glow and shows its links.</summary>
    public void Mark(IReadOnlyList<int> way)
    {
        foreach (var piece in hexagonPiecesArray)
            piece.SetIsRegisteredObject(way.Contains(piece.piecesID));
        var linked = LinksOn(way).ToHashSet();
        foreach (var (_, _, line) in links)
            line.Active = linked.Contains(line);
    }

    /// <summary>Lets the pieces move that aren't in the equation yet, since it needs all of them.</summary>
    public void CallUnused()
    {
        foreach (var piece in hexagonPiecesArray.Where(piece => !piece.isRegisteredObject && piece.Object.Active))
            piece.Object.Pop();
    }

    public IEnumerable<SceneObject> LinksOn(IReadOnlyList<int> way) =>
        from step in way.Zip(way.Skip(1))
        select links.Find(link => step == (link.One, link.Other) || step == (link.Other, link.One)).Line;
}

/// <summary>A piece of the board with its number or sign. On a way it glows.</summary>
public sealed class P08_HexagonPieces : Behaviour
{
    public Sprite body;
    public Label label;

    /// <summary>The number of its place on the board, from 1.</summary>
    public int piecesID;

    [NotCopied] public string piecesValue { get; private set; } = "";

    [NotCopied] public bool isRegisteredObject { get; private set; }

    /// <param name="value">Null leaves its place empty.</param>
    public void Show(string? value)
    {
        piecesValue = value ?? "";
        Object.Active = value is not null;
        label.ShowSum(piecesValue is "x" or "X" ? "*" : piecesValue);
    }

    public void SetIsRegisteredObject(bool in_isRegistered)
    {
        if (in_isRegistered && !isRegisteredObject && Object.ActiveInHierarchy)
            Object.Pop(Feel.SlightlySwollen);
        isRegisteredObject = in_isRegistered;
        body.Picture = HexagonArt.Piece(piecesValue, in_isRegistered);
    }
}
