using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Games.Shared;

/// <summary>A gem that comes apart where it is cut, or breaks.</summary>
public sealed class P04_GemScript : Behaviour
{
    internal const string Resting = "Idle", Trembling = "Shake";

    private const float FadeTime = 0.3f, PartingTime = 0.5f, FlightTime = 0.2f;

    public float radius;
    public Sprite mainSprite;

    /// <summary>What the pieces are copied from.</summary>
    public Sprite half;

    public Animator motion;
    public SceneObject separatedParent, brokenPiecesParent;
    public Sprite[] brokenPieces = [];

    private readonly List<Sprite> halves = [];

    [NotCopied] public CutGem Gem { get; private set; } = new(GemShape.Square);
    [NotCopied] public Tint Tint { get; private set; } = Tint.Blue;

    /// <summary>Whole again.</summary>
    public void Show(CutGem gem, Tint tint)
    {
        (Gem, Tint) = (gem, tint);
        mainSprite.Become(gem.Picture(radius, tint));
        separatedParent.Hide();
        brokenPiecesParent.Hide();
        OnOffMainSpriteVibrationAnimation(false);
        OnOffMainSpriteObject(true);
        Object.FadeTo(1, 0);
        Object.Show();
    }

    public void OnOffMainSpriteObject(bool isOn)
    {
        mainSprite.Object.FadeTo(isOn ? 1 : 0, 0);
        mainSprite.Object.Active = isOn;
    }

    public void OnOffMainSpriteVibrationAnimation(bool isOn) => motion.Play(isOn ? Trembling : Resting);

    /// <summary>The pieces show themselves, and then move apart by this much.</summary>
    public IEnumerator<Wait> RunGemSeparateAnimation(IEnumerable<string> cuts, float apart = 60)
    {
        var places = SetUpPieces([.. cuts.Select(GemPoints.Places)], apart);
        foreach (var piece in halves)
            piece.Faded(0).Object.FadeTo(1, PartingTime);
        mainSprite.Object.FadeTo(0, FadeTime);
        yield return PartingTime;
        OnOffMainSpriteObject(false);
        foreach (var (piece, place) in halves.Zip(places))
            piece.Object.MoveTo(place.X, place.Y, PartingTime);
        yield return PartingTime;
    }

    /// <summary>It is cut already, without a motion.</summary>
    public void StandApart(IEnumerable<string> cuts, float apart = 60)
    {
        var places = SetUpPieces([.. cuts.Select(GemPoints.Places)], apart);
        OnOffMainSpriteObject(false);
        foreach (var (piece, place) in halves.Zip(places))
            piece.At(place.X, place.Y);
    }

    /// <summary>Its pieces fly out of its middle.</summary>
    public void Break()
    {
        OnOffMainSpriteVibrationAnimation(false);
        OnOffMainSpriteObject(false);
        brokenPiecesParent.Show();
        foreach (var (i, piece) in brokenPieces.Index())
        {
            piece.Picture = CutGemArt.Shard(i, Tint);
            piece.Object.MoveTo(GameRandom.Range(-30f, 30f), 0, 0);
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / brokenPieces.Length);
            piece.Object.MoveTo(cos * radius * 0.72f, sin * radius * 0.72f, FlightTime);
        }
    }

    /// <summary>Puts the pieces where they lay in the whole, and tells where they go.</summary>
    private Vector2[] SetUpPieces((Vector2 From, Vector2 To)[] cuts, float apart)
    {
        var pieces = Cutting.Cut(Gem.Outline, cuts);
        while (halves.Count < pieces.Count)
            halves.Add(half.Object.Copy().Get<Sprite>());
        foreach (var (i, piece) in halves.Index())
        {
            piece.Object.Active = i < pieces.Count;
            if (!piece.Object.Active)
                continue;
            piece.Become(Gem.Piece(pieces[i], radius, Tint));
            piece.At(0, 0);
        }
        separatedParent.Show();
        return [.. pieces.Select(piece => WayOut(piece, cuts) * apart)];
    }

    /// <summary>Away from every cut, straight or at half a right angle as far as the cuts allow.</summary>
    private static Vector2 WayOut(Vector2[] piece, (Vector2 From, Vector2 To)[] cuts)
    {
        var middle = piece.Aggregate(Vector2.Add) / piece.Length;
        var way = Vector2.Zero;
        foreach (var (from, to) in cuts)
        {
            var along = Vector2.Normalize(to - from);
            var aside = new Vector2(-along.Y, along.X);
            way += aside * MathF.Sign(Vector2.Dot(middle - from, aside));
        }
        return way / Math.Max(0.001f, Math.Max(MathF.Abs(way.X), MathF.Abs(way.Y)));
    }
}
