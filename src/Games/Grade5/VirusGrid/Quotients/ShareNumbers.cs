using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>Counts the shares of a screen of hundredths: 1, 2, 3…</summary>
public sealed class ShareNumbers : Behaviour
{
    private const int Row = 10;

    public SceneObject[] numbers = [];

    /// <summary>From one cell of the screen to the next.</summary>
    public Vector2 pitch;

    /// <summary>The number lies on the last cell of its share, or in the middle of whole rows.</summary>
    public void Show(int share, int cells)
    {
        var (first, last) = (PlaceOf((share - 1) * cells), PlaceOf(share * cells - 1));
        var hasRows = cells % Row == 0;
        var number = numbers[share - 1];
        number.LocalPosition = new(hasRows ? (first + last) / 2 : last, 0);
        number.LocalScale = new(hasRows ? 0.5f + 0.5f * cells / Row : 1);
        number.Replay();
    }

    public void Clear()
    {
        foreach (var number in numbers)
            number.Hide();
    }

    private Vector2 PlaceOf(int cell) => new Vector2(cell % Row - (Row - 1) / 2f, (Row - 1) / 2f - cell / Row) * pitch;
}
