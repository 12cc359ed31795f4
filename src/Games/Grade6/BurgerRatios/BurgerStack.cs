using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade6.BurgerRatios;

/// <summary>
/// The burger between its buns. Pieces fall from above; a high burger sinks behind the counter, so that its top stays in sight.
/// </summary>
public sealed class BurgerStack : Behaviour
{
    public const float FallTime = 0.3f;

    private const int Pitch = 50, FirstPiece = 62, FallHeight = 1500, HighestStanding = 8, SunkFrom = 350, MostDrawn = 17;
    private const int LidGap = 48, LidFall = 1000;
    private const float CountDelay = 0.2f;

    /// <summary>Bun and pieces, which sink together.</summary>
    public SceneObject wholeburger, ingredientparent, topburger;
    public Sprite ingredientprefab;

    /// <summary>One for each button.</summary>
    public BurgerBuilderIndicator[] indicators = [];

    /// <summary>Where the guest's mouth is, seen from the burger.</summary>
    public Vector2 mouth;

    /// <summary>The first is called when a piece lands, the second when the number of pieces changes.</summary>
    public Action onLanded = () => { }, onChanged = () => { };

    private readonly List<(int Slot, SceneObject Object)> pieces = [];

    public int Count => pieces.Count;

    /// <summary>The pieces of each button's ingredient.</summary>
    public IReadOnlyList<int> Pieces =>
        [.. Enumerable.Range(0, BurgerOrder.Buttons).Select(slot => pieces.Count(piece => piece.Slot == slot))];

    private float SunkBy => pieces.Count > HighestStanding ? SunkFrom - Pitch * pieces.Count : 0;

    public void Add(int slot, Ingredient food)
    {
        var piece = ingredientprefab.Object.Copy(ingredientparent);
        piece.Get<Sprite>().Picture = food.Slab;
        var height = FirstPiece + Pitch * pieces.Count;
        piece.LocalPosition = new(0, height + FallHeight, 0);
        piece.Show();
        pieces.Add((slot, piece));
        if (pieces.Count > MostDrawn)
            pieces[^(MostDrawn + 1)].Object.Hide();
        StartRoutine(RunFall(piece, height));
        After(CountDelay, PointAtPieces);
        onChanged();
    }

    public void Clear()
    {
        StopAllRoutines();
        foreach (var (_, piece) in pieces)
            piece.DestroyNow();
        pieces.Clear();
        foreach (var indicator in indicators)
            indicator.ClearList();
        wholeburger.MoveTo(0, 0, 0);
        wholeburger.ScaleTo(1, 0);
        wholeburger.TurnTo(0, 0);
        topburger.Hide();
        onChanged();
    }

    /// <summary>The lid falls onto the topmost piece.</summary>
    public void Close()
    {
        var height = FirstPiece + Pitch * pieces.Count + LidGap;
        topburger.MoveTo(0, height + LidFall, 0);
        topburger.Show();
        topburger.MoveTo(0, height, FallTime, Ease.In);
    }

    /// <summary>It comes up whole from behind the counter, flies to the guest, and is gone in one bite.</summary>
    public void Serve(Action eaten) => StartRoutine(RunServing(eaten));

    private IEnumerator<Wait> RunServing(Action eaten)
    {
        const float rising = 0.3f, admired = 0.4f, flying = 0.5f, room = 530, lid = 130;
        foreach (var indicator in indicators)
            indicator.ClearList();
        foreach (var (_, piece) in pieces)
            piece.Show();
        var fit = Math.Min(1, room / (FirstPiece + Pitch * pieces.Count + lid));
        wholeburger.ScaleTo(new Vector3(MathF.Sqrt(fit), fit, 1), rising);
        yield return wholeburger.MoveTo(0, 0, rising);
        yield return admired;
        wholeburger.ScaleTo(0.12f, flying, Ease.In);
        yield return wholeburger.MoveTo(mouth.X, mouth.Y, flying, Ease.InOut);
        wholeburger.ScaleTo(0, 0.1f);
        eaten();
    }

    private IEnumerator<Wait> RunFall(SceneObject piece, float height)
    {
        const float flattened = 0.78f, settling = 0.16f;
        wholeburger.MoveTo(0, SunkBy, FallTime, Ease.Out);
        yield return piece.MoveTo(0, height, FallTime, Ease.In);
        onLanded();
        piece.LocalScale = new(1.05f, flattened, 1);
        piece.ScaleTo(1, settling, Ease.BackOut);
    }

    /// <summary>Moves each counter beside the topmost piece that it counts. The two on the right never overlap.</summary>
    private void PointAtPieces()
    {
        const float lowest = 44, apart = 112;
        var counts = Pieces;
        var heights = counts.Select((_, slot) =>
            Math.Max(lowest, SunkBy + FirstPiece + Pitch * pieces.FindLastIndex(piece => piece.Slot == slot))).ToArray();
        var (lower, upper) = heights[1] < heights[2] ? (1, 2) : (2, 1);
        if (counts[1] > 0 && counts[2] > 0 && heights[upper] - heights[lower] is var gap && gap < apart)
        {
            heights[lower] = Math.Max(lowest, heights[lower] - (apart - gap) / 2);
            heights[upper] = heights[lower] + apart;
        }
        foreach (var (slot, indicator) in indicators.Index())
            if (counts[slot] > 0)
                indicator.PointAt(heights[slot], counts[slot]);
    }
}
