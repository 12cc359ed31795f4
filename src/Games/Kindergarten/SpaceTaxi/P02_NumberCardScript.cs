using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.SpaceTaxi;

/// <summary>A card that stands for a group of passengers, who wear its colour.</summary>
public sealed class P02_NumberCardScript : Behaviour
{
    public const int Width = 226, Height = 204;
    public const string Wiggle = "Card", Shine = "Shine";

    /// <summary>Seconds from the deal until a card takes a tap, and of its coming and going in place.</summary>
    public const float Dealing = 0.5f, Blink = 0.1f;

    private const float Flight = 0.3f, Showing = 0.3f;
    private static readonly Vector3 Deck = new(0, -900, 0);

    public Sprite face, passenger;
    public Label number;
    public Animator figure;

    /// <summary>On a card that would have been right.</summary>
    public SceneObject tick;

    [NotCopied] public int cardIntValue;

    [NotCopied] public Tint Tint { get; private set; } = Tint.Blue;

    public void Write(int value, Tint tint)
    {
        (cardIntValue, Tint) = (value, tint);
        face.Picture = Look.Tile(tint).Up(Width, Height);
        passenger.Picture = TaxiArt.Passenger(tint);
        number.Style = Look.Tile(tint).Letters(number.Style.Size);
        number.Text = $"{value}";
        tick.Hide();
    }

    public void ActivateCard(bool isActive) => face.Object.Get<BoxCollider>().Enabled = isActive;

    public void FlyTo(Vector2 place)
    {
        Restore(seconds: 0);
        ActivateCard(false);
        Object.LocalPosition = Deck;
        Object.MoveTo(place.X, place.Y, Flight, Ease.BounceIn);
    }

    /// <summary>Back where it lay, however it went.</summary>
    public void Restore(float seconds = Blink)
    {
        Object.Show();
        Object.ScaleTo(1, seconds);
        Object.FadeTo(1, seconds);
        ActivateCard(true);
    }

    public void Shrink() => Object.ScaleTo(0, Blink);

    public void Fade() => Object.FadeTo(0, Blink);

    /// <summary>After a mistake a right card pops up with a tick and shines, and any other goes.</summary>
    public void DisplayCorrectCard(bool isCorrectCard)
    {
        if (isCorrectCard)
        {
            Object.ScaleTo(0, 0);
            Object.Show();
            tick.Show();
            figure.Play(Shine);
        }
        Object.ScaleTo(isCorrectCard ? 1 : 0, Showing, Ease.InOut);
    }
}
