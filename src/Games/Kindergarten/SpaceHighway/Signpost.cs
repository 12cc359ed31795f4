using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>
/// Keeps the chosen sign in sight between the two ships when the wheel has gone, and counts the rows. The sign stays pale
/// until it has proved true.
/// </summary>
public sealed class Signpost : Behaviour
{
    public const string Wrong = "Wrong";

    /// <summary>The sign's opacity until it has proved true.</summary>
    public const float Pale = 0.25f;

    private const float FadeTime = 0.15f;

    public Sprite left, sign, right;
    public Label leftCount, rightCount;

    public void Show(Livery livery, Relation chosen)
    {
        (left.Picture, sign.Picture, right.Picture) = (livery.Of(livery.Left), HighwayArt.Sign(chosen), livery.Of(livery.Right));
        leftCount.Text = rightCount.Text = "";
        sign.Object.FadeTo(1, 0);
        Object.Show();
    }

    /// <param name="onCount">Hears each number as both sides reach it.</param>
    public void CountOut(Meeting meeting, Action<int> onCount)
    {
        const float step = 0.12f;
        var (left, right) = (meeting.Left.Ships, meeting.Right.Ships);
        var most = Math.Max(left, right);
        sign.Object.FadeTo(Pale, FadeTime);
        this.OneByOne(Enumerable.Range(1, most), most * step, ships =>
        {
            (leftCount.Text, rightCount.Text) = ($"{Math.Min(ships, left)}", $"{Math.Min(ships, right)}");
            onCount(ships);
            Feel.Hear("pop");
        });
    }

    public void Confirm() => sign.Object.FadeTo(1, FadeTime);

    public void Shake() => Object.Get<Animator>().Play(Wrong);
}
