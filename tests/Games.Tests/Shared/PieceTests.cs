using System.Numerics;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Shared;

/// <summary>Tests that work the pieces of one page of the gallery. Nothing may be logged as an error meanwhile.</summary>
public abstract class PieceTests(string page) : IDisposable
{
    protected PlayStage Stage { get; } = new PlayStage().Open($"Gallery.{page}").Seconds(1);

    protected IHand Hand => Stage;

    protected T The<T>(string name) where T : Component
    {
        Stage.Game.Enter();
        return Finder.All<T>().Single(piece => piece.Name == name);
    }

    protected static Vector2 On(Component piece, float x, float y) => piece.Object.OnStage(new(x, y));

    protected static void AssertAt(Vector2 place, Component thing) =>
        Assert.InRange(Vector2.Distance(place, thing.Object.MiddleOnStage), 0, 0.5f);

    protected int TimesHeard(string sound) => Stage.Game.Heard.Count(heard => heard == sound);

    /// <summary>Pauses for a second, in which nothing that is seen may move.</summary>
    protected void StandsStillInAPause()
    {
        var list = new DrawList();
        Stage.Game.Enter();
        GameClock.Scale = 0;
        var before = Stage.Frames(1).Mark(list);
        Assert.Equal(before, Stage.Seconds(1).Mark(list));
        GameClock.Scale = 1;
    }

    public void Dispose()
    {
        var errors = Stage.Errors.ToArray();
        Stage.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(errors);
    }
}
