using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Stage;

// The stage as the hand that players use.
public sealed partial class PlayStage : IHand
{
    /// <summary>Hears each moment that a game's player names.</summary>
    public Action<string>? OnMoment { get; set; }

    IHand IHand.Moment(string name)
    {
        OnMoment?.Invoke(name);
        return this;
    }

    IHand IHand.Press(Vector2 point) => Press(point);

    IHand IHand.MoveTo(Vector2 point, float seconds) => MoveTo(point, seconds);

    IHand IHand.Release() => Release();

    IHand IHand.Type(string text) => Type(text);

    IHand IHand.Key(Key key) => Key(key);

    IHand IHand.Seconds(float seconds) => Seconds(seconds);

    IHand IHand.Until(Func<bool> test, string what) => Until(test, what);
}
