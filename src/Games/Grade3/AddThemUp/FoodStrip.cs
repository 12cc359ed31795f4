using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade3.AddThemUp;

/// <summary>One piece on a napkin. It stands in the cell of its first food.</summary>
public sealed class FoodStrip : Behaviour
{
    private const float NapkinMargin = 0.05f, FoodSize = 0.78f, BadgeX = 0.36f, BadgeY = -0.12f;

    public Sprite napkin;
    public Sprite[] foods = [];

    /// <summary>How many they are, at the last one's corner. 0 shows none.</summary>
    public CountBadge? badge;

    public void Lay(FoodPiece piece, float cell)
    {
        var (across, down) = piece.IsUpright ? (0, 1) : (1, 0);
        var (reach, margin) = ((piece.Count - 1) * cell, 2 * NapkinMargin * cell);
        (napkin.Width, napkin.Height) = ((int)(cell - margin + across * reach), (int)(cell - margin + down * reach));
        napkin.Object.LocalPosition = new(across * reach / 2, -down * reach / 2, 0);
        badge?.Number = 0;
        badge?.Object.LocalPosition = new(across * reach + BadgeX * cell, -down * reach + BadgeY * cell, 0);
        foreach (var (i, food) in foods.Index())
        {
            food.Object.Active = i < piece.Count;
            food.Picture = Resources.Picture(FoodArt.Foods[piece.Kind]);
            food.Width = food.Height = (int)(FoodSize * cell);
            food.Object.LocalPosition = new(across * i * cell, -down * i * cell, 0);
        }
    }
}
