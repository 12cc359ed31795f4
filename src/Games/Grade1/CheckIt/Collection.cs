using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>The hero's shelf. Each right answer puts a keepsake on it; a full shelf is celebrated and begun anew.</summary>
public sealed class Collection : Behaviour
{
    public const int Room = 116;

    private const float FlightTime = 0.6f, FlightScale = 2;

    public Sprite[] keepsakes = [];
    public SceneObject stars, confetti;

    [NotCopied] public int Count { get; private set; }

    public void Add(Picture? picture, SceneObject from)
    {
        if (Count == keepsakes.Length)
            Clear();
        var keepsake = keepsakes[Count++];
        var place = keepsake.Object.Position;
        keepsake.ShowWithin(picture, Room, Room);
        keepsake.Scaled(FlightScale).Object.Show();
        keepsake.Object.Position = from.Position;
        keepsake.Object.MoveTo(0, 0, FlightTime, Ease.InOut);
        keepsake.Object.ScaleTo(1, FlightTime, Ease.Out);
        stars.Position = place;
        After(FlightTime, Celebrate);
    }

    private void Celebrate() => (Count == keepsakes.Length ? confetti : stars).Replay();

    private void Clear()
    {
        Count = 0;
        foreach (var keepsake in keepsakes)
            keepsake.Object.Hide();
    }
}
