using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Grade5.CakeEaters;

/// <summary>Somebody who came for cake. Up to four stand in one row; of more, every second looks over the others' shoulders.</summary>
public sealed class CakeEater : Behaviour
{
    public const float Height = 300;

    public const int InOneRow = 4;

    private const float Away = 1080;

    public Hero hero;

    private Vector2 place;

    /// <summary>Where a piece goes to.</summary>
    public Vector3 Hands => Object.ToWorld(new(0, Height * 0.34f, 0));

    public static bool StandsBehind(int index, int of) => of > InOneRow && index % 2 == 1;

    public void TakePlace(int index, int of)
    {
        const float feet = -300, behind = 112, room = 960, widest = 280;
        place = new((index - (of - 1) / 2f) * Math.Min(widest, room / of), StandsBehind(index, of) ? feet + behind : feet);
        Object.LocalScale = new(of switch { <= 3 => 1.2f, InOneRow => 1.05f, _ => 0.8f });
        Object.MoveTo(place.X + Away, place.Y, 0);
        Object.Show();
    }

    public void Come(float seconds) => Object.MoveTo(place.X, place.Y, seconds, Ease.Out);

    public void Leave(float seconds) => Object.MoveTo(place.X + Away, place.Y, seconds, Ease.In);
}
