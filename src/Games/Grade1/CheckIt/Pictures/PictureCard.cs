using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Game.UiKit;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>A sheet with things to count or a number on it. Solved, it lays them out in pairs, so that an odd one stands alone.</summary>
public sealed class PictureCard : Behaviour
{
    public const string Template = "Prefabs/CheckItPicture";
    public const int Width = 820, Height = 590;
    public const float AwayX = 2000;

    /// <summary>Seconds from the end of <see cref="RunSwap"/> until the next picture lies there.</summary>
    public const float ComeTime = 0.5f;

    private const int Ten = 10;

    private const float LeaveTime = 0.3f, SwapTime = 0.2f, GroupX = 210;

    public Sprite[] things = [];

    /// <summary>Behind each pair of a solved card, and behind the thing that is left over.</summary>
    public Sprite[] rings = [];

    public Label sum;

    /// <summary>Beside two groups that make more than ten: how many lie in each.</summary>
    public Label[] counts = [];

    /// <summary>Says why the number is even or odd.</summary>
    public Label reason;

    public SceneObject plus;

    public void Show(CountingPicture picture)
    {
        Clear();
        if (picture.Thing == CountingPicture.Number)
            sum.At(0, 0).ShowSum(picture.Sum);
        else if (picture.Second == 0)
            Lay(picture, 0, picture.First, columns: picture.First switch { <= 6 => 3, <= 12 => 4, _ => 5 }, 0, Width - 100);
        else
        {
            var columns = Math.Max(picture.First, picture.Second) <= 6 ? 2 : 3;
            Lay(picture, 0, picture.First, columns, -GroupX, 320);
            Lay(picture, picture.First, picture.Second, columns, GroupX, 320);
            plus.Show();
        }
    }

    /// <summary>Things that lie there already go to their new places: pair after pair, until none or one is left.</summary>
    /// <param name="isAboutPairs">The number was called even or odd, so the card says which it is.</param>
    public void ShowSolved(CountingPicture picture, bool isAboutPairs)
    {
        const float seconds = 0.4f, pairing = 0.9f, joining = 0.3f;
        // From left to right, so that neighbours become a pair.
        var before = things.Where(thing => thing.Object.ActiveInHierarchy).Select(thing => thing.Object.LocalPosition)
            .OrderBy(place => place.X).ThenByDescending(place => place.Y).ToArray();
        LaySolved(picture, isAboutPairs);
        var goals = things.Select(thing => thing.Object.LocalPosition).ToArray();
        foreach (var (thing, place) in things.Zip(before))
            thing.Object.LocalPosition = place;
        // Things still lie where the numbers will stand, or cross that place.
        if (before.Length > 0)
            foreach (var number in (Label[])[sum, .. counts])
            {
                number.Object.Hide();
                After(isAboutPairs ? pairing : seconds, number.Object.Show);
            }
        if (!isAboutPairs)
        {
            for (var i = 0; i < before.Length; i++)
                Go(i, seconds);
            return;
        }
        foreach (var thing in things.Skip(before.Length).Concat(rings))
            thing.Object.Hide();
        var pairs = Enumerable.Range(0, picture.Total).Chunk(2).ToArray();
        this.OneByOne(pairs, pairing, pair =>
        {
            rings[pair[0] / 2].Object.Show();
            rings[pair[0] / 2].Object.Pop();
            foreach (var i in pair)
            {
                things[i].Object.Show();
                Go(i, joining);
            }
        });
        After(pairing, () => reason.ShowTerm(picture.Total % 2 == 1 ? "One is left over: odd" : "All are in pairs: even"));

        void Go(int i, float seconds) => things[i].Object.MoveTo(goals[i].X, goals[i].Y, seconds, Ease.InOut);
    }

    private void LaySolved(CountingPicture picture, bool isAboutPairs)
    {
        const float thingsY = -40, bothY = -95;
        Clear();
        var (pairs, isOdd) = ((picture.Total + 1) / 2, picture.Total % 2 == 1);
        sum.At(0, 195).ShowSum(picture.Second == 0 ? "?" : picture.Sum + "=?", $"{picture.Total}");
        if (!isAboutPairs && picture.Second > 0)
        {
            if (picture.Total > Ten)
                FillTen(picture, bothY);
            else
                ShowBoth(picture, bothY);
            return;
        }
        var size = Math.Min(135, (Width - 60) / pairs);
        for (var i = 0; i < picture.Total; i++)
        {
            var (pair, isAlone) = (i / 2, isOdd && i == picture.Total - 1);
            var (x, y) = ((pair - (pairs - 1) / 2f) * size, thingsY + (0.5f - i % 2) * size);
            if (i % 2 == 0)
            {
                var (width, height) = (size - 8, isAlone ? size : 2 * size);
                rings[pair].At(x, isAlone ? y : thingsY).Tinted(isAlone ? 0xFFC98Au : 0xBFDDF8u).Object.Show();
                rings[pair].ShowWithin(Look.Rounded(width, height, size * 0.4f), width, height);
            }
            Put(i, picture.Thing != CountingPicture.Number ? picture.Thing : isAlone ? "orange-circle" : "blue-circle", size * 0.82f, x, y);
        }
    }

    /// <summary>The two groups that are put together, one above the other and each in its own colour.</summary>
    private void ShowBoth(CountingPicture picture, float y)
    {
        var size = Math.Min(135, (Width - 60) / Math.Max(picture.First, picture.Second));
        foreach (var (row, count) in new[] { picture.First, picture.Second }.Index())
        {
            var rowY = y + (0.5f - row) * (size + 8);
            rings[row].At(0, rowY).Tinted(row == 0 ? 0xBFDDF8u : 0xFFC98Au).Object.Show();
            rings[row].ShowWithin(Look.Rounded(count * size, size, size * 0.4f), count * size, size);
            for (var i = 0; i < count; i++)
                Put(row * picture.First + i, ThingOf(picture, row), size * 0.82f, (i - (count - 1) / 2f) * size, rowY);
        }
    }

    /// <summary>Each group lies in a frame for ten. Then the second one fills the first: 8 and 8 become 10 and 6.</summary>
    private void FillTen(CountingPicture picture, float y)
    {
        const float reading = 0.8f, seconds = 0.4f, size = 84, gap = 12, framesX = -70, countsX = 240;
        const int columns = 5;
        int[] groups = [picture.First, picture.Second];
        foreach (var (frame, count) in groups.Index())
        {
            var middle = PlaceIn(frame, 2).Y - size / 2;
            rings[frame].At(framesX, middle).Tinted(frame == 0 ? 0xBFDDF8u : 0xFFC98Au).Object.Show();
            rings[frame].ShowWithin(Look.Rounded(columns * size, 2 * size, size * 0.4f), columns * size, 2 * size);
            counts[frame].At(countsX, middle).Text = $"{count}";
            for (var i = 0; i < count; i++)
                Put(frame * picture.First + i, ThingOf(picture, frame), size * 0.82f, PlaceIn(frame, i).X, PlaceIn(frame, i).Y);
        }
        if (picture.First == Ten)
            return;
        After(reading, () =>
        {
            // From left to right, so that none crosses another's way.
            var last = things.Take(picture.Total).TakeLast(Ten - picture.First).OrderBy(thing => thing.Object.X);
            foreach (var (i, thing) in last.Index())
                thing.Object.MoveTo(PlaceIn(0, picture.First + i).X, PlaceIn(0, picture.First + i).Y, seconds, Ease.InOut);
        });
        After(reading + seconds, () =>
        {
            foreach (var (label, count) in counts.Zip([Ten, picture.Total - Ten]))
            {
                label.Text = $"{count}";
                label.Object.Pop();
            }
        });

        Vector2 PlaceIn(int frame, int index) => new(
            framesX + (index % columns - (columns - 1) / 2f) * size,
            y + (0.5f - frame) * (2 * size + gap) + (0.5f - index / columns) * size);
    }

    private static string ThingOf(CountingPicture picture, int group) =>
        picture.Thing != CountingPicture.Number ? picture.Thing : group == 0 ? "blue-circle" : "orange-circle";

    /// <summary>Flies out to the left, and ends as it begins to come in from the right with the next picture.</summary>
    public IEnumerator<Wait> RunSwap(CountingPicture next, Vector2 place, Action? whileAway = null)
    {
        Object.TurnTo(90, LeaveTime);
        if (Object.X < AwayX)
            Object.MoveTo(-AwayX, place.Y, LeaveTime);
        yield return LeaveTime;
        Show(next);
        whileAway?.Invoke();
        this.At(AwayX, place.Y);
        yield return SwapTime;
        Object.MoveTo(place.X, place.Y, ComeTime, Ease.Out);
        Object.TurnTo(0, ComeTime, Ease.Out);
    }

    private void Clear()
    {
        foreach (var label in (Label[])[sum, reason, .. counts])
            label.Text = "";
        plus.Hide();
        foreach (var thing in things.Concat(rings))
            thing.Object.Hide();
    }

    /// <summary>In rows that are centred, so that the last one doesn't tell whether a pair is broken.</summary>
    private void Lay(CountingPicture picture, int first, int count, int columns, float x, int room)
    {
        var rows = (count + columns - 1) / columns;
        var size = Math.Min(room / columns, (Height - 60) / rows);
        for (var i = 0; i < count; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            var inRow = Math.Min(columns, count - row * columns);
            Put(first + i, picture.Thing, size, x + (column - (inRow - 1) / 2f) * size, ((rows - 1) / 2f - row) * size);
        }
    }

    private void Put(int index, string thing, float size, float x, float y)
    {
        things[index].At(x, y).ShowWithin(Resources.Picture(thing), size * 0.92f, size * 0.92f);
        things[index].Object.Show();
    }
}

[Template(PictureCard.Template)]
sealed class PictureCardTemplate : GameDesign
{
    protected override void Build()
    {
        var card = Here.Add<PictureCard>();
        Card("sheet", 0, 0, PictureCard.Width, PictureCard.Height, Tint.Cream);
        card.rings = [.. Enumerable.Range(0, CountingPicture.MostThings / 2).Select(_ => Sprite("ring", null).Hidden())];
        card.things = [.. Enumerable.Range(0, CountingPicture.MostThings).Select(_ => Sprite("thing", null).Hidden())];
        card.sum = Text("sum", "", 0, 0, Letters.Heading with { Size = 220 }, PictureCard.Width - 80, 260);
        card.counts = [.. Enumerable.Range(0, 2).Select(_ => Text("count", "", 0, 0, Letters.Heading with { Size = 130 }, 190, 150))];
        card.reason = Text("reason", "", 0, -232, Letters.Heading with { Size = 76 }, PictureCard.Width - 60, 92);
        card.plus = Sprite("plus", Look.Sign(Icon.Plus, 90, Tint.White.Ink)).Hidden().Object;
    }
}
