using Tolvik.Engine;

namespace Tolvik.Games.Grade2.FossilDig;

/// <summary>Small pictures of what lies under the sand. They don't tell how large it is.</summary>
public sealed class FossilList : Behaviour
{
    private const float Width = 170, SmallWidth = 140, Apart = 240;

    public Sprite[] displayFossilObjectArray;

    public void Show(IReadOnlyList<Fossil> fossils, IReadOnlyList<int> kinds)
    {
        foreach (var (i, picture) in displayFossilObjectArray.Index())
        {
            if (!(picture.Object.Active = i < fossils.Count))
                continue;
            var width = fossils[i].Area == 2 ? SmallWidth : Width;
            picture.At((i - (fossils.Count - 1) / 2f) * Apart, 0).Turned(fossils[i].IsUpright ? 90 : 0).Picture =
                FossilArt.Of(fossils[i], kinds[i], width / fossils[i].Size.Columns, hasSquares: false);
            picture.UseNaturalSize();
        }
    }
}
