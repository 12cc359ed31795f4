using System.Numerics;
using Tolvik.Engine;
using Tolvik.Stage;

namespace Tolvik.Games.Tests.Shared;

/// <summary>Plays with a piece on its page of the gallery. Nothing may be logged as an error meanwhile.</summary>
public abstract class PieceTests(string page) : IDisposable
{
    protected PlayStage Stage { get; } = new PlayStage().Open($"Gallery.{page}").Seconds(0.5f);

    protected IHand Hand => Stage;

    public void Dispose()
    {
        var errors = Stage.Errors.ToList();
        Stage.Dispose();
        GC.SuppressFinalize(this);
        Assert.Empty(errors);
    }

    protected T The<T>(string name) where T : Component => Stage.Find(name).Find<T>()!;

    protected static void AssertAt(Vector2 place, Component thing) => Assert.InRange(Vector2.Distance(place, thing.Object.MiddleOnStage), 0, 0.5f);
}
