using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade2.MagicBalls;

/// <summary>A place of the row. Its parts are as large as an orb is painted, and the line scales it.</summary>
/// <param name="Light">Flies away from the orb, which stays.</param>
/// <param name="Tick">Beside an orb that the game has put right.</param>
public sealed record OrbPlace(SceneObject Stand, OrbFace Face, Sprite Gap, SnapSlot? Slot, Sprite Light, Sprite Tick);

/// <summary>A row of orbs with its signs, as large as the room allows.</summary>
public sealed class OrbLine : Behaviour
{
    /// <summary>Between the two orbs of a number.</summary>
    public const int Joint = -8;

    /// <summary>The place of the orb that two sentences share.</summary>
    private const int Shared = 2;

    private const float Space = 34, SignRoom = 92, LargestScale = 1.2f;

    /// <summary>Two sentences have smaller signs, and so larger orbs.</summary>
    private const float SignRoomInChain = 84, SignScaleInChain = 0.9f;

    public float width;
    public List<OrbPlace> places = [];
    public List<Label> signs = [];

    /// <summary>Under what belongs together: the two orbs of a number, or one of two sentences, which share the middle orb.</summary>
    public List<Sprite> plates = [];

    /// <summary>Over the plates, where numbers are made of two orbs.</summary>
    public OrbPair[] pairs = [];

    [NotCopied] public int Count { get; private set; }

    /// <summary>Those that the question leaves open, from left to right.</summary>
    [NotCopied] public IReadOnlyList<OrbPlace> Gaps { get; private set; } = [];

    /// <summary>What can be read from left to right: orbs and gaps.</summary>
    public IEnumerable<SceneObject> Shown =>
        places.Take(Count).Select(place => place.Gap.Object.Active ? place.Gap.Object : place.Face.Object);

    /// <summary>What a row says, without its colours; nothing for a pattern.</summary>
    public static string Write(OrbRow row) => row.IsPattern ? "" : Write(row.Sums);

    public static string Write(IEnumerable<string> sums) => string.Join("    ", sums.Select(sum => Sums.Write(sum)));

    /// <param name="gaps">Left open; null shows the whole row.</param>
    public void Show(OrbRow row, IReadOnlyList<int>? gaps = null)
    {
        Count = row.Count;
        Gaps = [.. (gaps ?? []).Select(gap => places[gap])];
        var (signRoom, signScale) = row.IsChain ? (SignRoomInChain, SignScaleInChain) : (SignRoom, 1);
        float RoomAfter(int place) => row.Signs[place].Length > 0 ? signRoom : row.IsPattern ? Space : Joint;
        var length = OrbArt.Size * Count + Enumerable.Range(0, Count - 1).Sum(RoomAfter);
        var scale = Math.Min(LargestScale, width / length);
        var x = -length / 2;
        float HeightAt(float number) => row.IsChain ? Math.Sign(Shared - number) * OrbArt.Stagger * scale : 0;
        foreach (var (i, place) in places.Index())
        {
            place.Stand.Active = i < Count;
            signs[i].Object.Active = i < Count - 1 && row.Signs[i].Length > 0;
            if (i >= Count)
                continue;
            place.Stand.LocalPosition = new((x + OrbArt.Size / 2) * scale, HeightAt(i), 0);
            place.Stand.LocalScale = new(scale, scale, 1);
            ShowOrb(place, row.Orbs[i], isShown: !Gaps.Contains(place));
            Fit(place, row.IsChain && i == Shared ? OrbArt.TallSize : OrbArt.Size);
            x += OrbArt.Size + RoomAfter(i);
            signs[i].Text = row.Signs[i] == "-" ? "−" : row.Signs[i];
            signs[i].At((x - signRoom / 2) * scale, HeightAt(i + 0.5f) + 4).Scaled(scale * signScale);
        }
        const float margin = 6;
        var half = OrbArt.Size * scale / 2 + margin;
        float XOf(int place) => places[place].Stand.X;
        // The tall orb hides where the plates of two sentences meet.
        (float Left, float Right)[] groups = row.IsChain ? [(XOf(0) - half, XOf(Shared)), (XOf(Shared), XOf(4) + half)]
            : row.HasPairs ? [.. new[] { 0, 2, 4 }.Select(first => (XOf(first) - half, XOf(first + 1) + half))] : [];
        foreach (var (i, plate) in plates.Index())
        {
            plate.Object.Active = i < groups.Length;
            if (i >= groups.Length)
                continue;
            plate.At((groups[i].Left + groups[i].Right) / 2, HeightAt(4 * i));
            (plate.Width, plate.Height) = ((int)(groups[i].Right - groups[i].Left), (int)(2 * half));
        }
        foreach (var (pair, plate) in pairs.Zip(plates))
        {
            pair.Object.LocalPosition = plate.Object.LocalPosition;
            pair.Object.LocalScale = new(scale, scale, 1);
        }
        JoinPairs();
    }

    /// <summary>The orbs that were put into the gaps become the row's own.</summary>
    public void Fill(IReadOnlyList<Orb> orbs)
    {
        foreach (var (gap, orb) in Gaps.Zip(orbs))
            ShowOrb(gap, orb, isShown: true);
    }

    /// <summary>The right orbs come where the child's were wrong, and are marked as the game's own.</summary>
    public void PutRight(IReadOnlyList<Orb> orbs, IReadOnlyList<OrbPlace> wrong)
    {
        Fill(orbs);
        Play(OrbFace.Glad, wrong);
        foreach (var place in wrong)
            place.Tick.Object.Show();
    }

    /// <summary>A sum of this row that isn't true is written with "≠".</summary>
    public void Compare(OrbRow row)
    {
        foreach (var (sum, sign) in row.Sums.Zip(signs.Where(sign => sign.Text is "=" or "≠")))
            sign.Text = Arithmetic.IsTrue(sum) ? "=" : "≠";
    }

    public void Play(string motion, IEnumerable<OrbPlace>? only = null)
    {
        var moving = (only ?? places.Take(Count)).ToArray();
        foreach (var place in moving)
            place.Face.Animated().Play(motion, 0);
        foreach (var (pair, orbs) in pairs.Zip(places.Chunk(2)))
            if (orbs.Intersect(moving).Any())
                pair.body.Animated().Play(motion, 0);
    }

    /// <summary>A light of its colour leaves each orb and flies there, one after the other.</summary>
    public IEnumerator<Wait> RunLights(SceneObject goal, float seconds)
    {
        const float small = 0.3f;
        var (step, flight) = (seconds / (Count + 2), seconds * 3 / (Count + 2));
        foreach (var place in places.Take(Count))
        {
            var light = place.Light.Tinted(OrbArt.TintOf(place.Face.Orb.Color).Lower).Object;
            light.MoveTo(0, 0, 0);
            light.ScaleTo(1, 0);
            light.Show();
            light.MoveToWorld(goal.Position, flight, Ease.In);
            light.ScaleTo(small, flight, Ease.In);
            place.Face.After(flight, light.Hide);
            yield return step;
        }
        yield return flight - step;
    }

    /// <summary>The child's own orbs go back to where they lay, and leave their gaps open.</summary>
    public static void GiveBack(IEnumerable<OrbPlace> wrong)
    {
        foreach (var place in wrong)
        {
            place.Face.Object.Hide();
            place.Gap.Object.Show();
            var orb = place.Slot!.Piece!;
            orb.Object.Show();
            orb.GoHome();
        }
    }

    protected override void Update() => JoinPairs();

    private void JoinPairs()
    {
        foreach (var pair in pairs)
            pair.Part();
        foreach (var (pair, orbs) in pairs.Zip(places.Chunk(2)))
            pair.Join(LyingAt(orbs[0]), LyingAt(orbs[1]));
    }

    private static OrbFace? LyingAt(OrbPlace place) => place.Face.Object.Active ? place.Face
        : place.Slot?.Piece is { Object.Active: true } piece ? OrbGame.FaceOf(piece) : null;

    private static void ShowOrb(OrbPlace place, Orb orb, bool isShown)
    {
        place.Face.StopAllRoutines();
        place.Face.Show(orb);
        place.Face.Object.MoveTo(0, 0, 0);
        place.Face.Object.ScaleTo(1, 0);
        place.Face.Object.Active = isShown;
        place.Light.Object.Hide();
        place.Tick.Object.Hide();
        place.Gap.Object.Active = !isShown;
        place.Face.Animated().Play(OrbFace.Resting);
    }

    private static void Fit(OrbPlace place, int height)
    {
        place.Face.Stretch(height);
        place.Gap.Become(OrbArt.Gap(height));
        place.Slot?.ring!.Get<Sprite>().Become(OrbArt.Ring(height));
    }
}
