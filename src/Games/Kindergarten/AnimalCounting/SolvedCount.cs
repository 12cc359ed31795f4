using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.AnimalCounting;

/// <summary>
/// The asked creatures once more, on the panel after a wrong answer: in rows of five, each with its number. Up to three stand larger.
/// </summary>
public sealed class SolvedCount : Behaviour
{
    private const int Columns = 5, ColumnPitch = 172, RowPitch = 208, CloseRowPitch = 156;

    public Sprite portrait;
    public Label correctansnumlabel;
    public SceneObject creatures;
    public Sprite[] showcorrectanimals = [];
    public CountBadge[] badges = [];

    /// <summary>Makes room for so many, and shows none yet.</summary>
    public void LayOut(Kind kind, int count)
    {
        var (columns, rows) = (Math.Min(count, Columns), (count + Columns - 1) / Columns);
        var pitch = rows <= 2 ? RowPitch : CloseRowPitch;
        creatures.LocalScale = count <= 3 ? new(1.5f) : Vector3.One;
        foreach (var (i, marker) in showcorrectanimals.Index())
        {
            marker.Hidden().At((i % Columns - (columns - 1) / 2f) * ColumnPitch, ((rows - 1) / 2f - i / Columns) * pitch);
            (marker.Picture, badges[i].Number) = (CreatureArt.Of(kind), i + 1);
        }
        portrait.Picture = CreatureArt.Of(kind, Mood.Cheering);
        correctansnumlabel.ShowSum(count);
    }
}
