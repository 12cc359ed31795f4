using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Keeps the chosen sign in sight between the two ships when the wheel has gone, and counts the rows.</summary>
public sealed class Signpost : Behaviour
{
    public const string Wrong = "Wrong";

    private const float BeforeCounting = 0.8f, Step = 0.12f;

    public Sprite left, sign, right;
    public Label leftCount, rightCount;

    public void Show(Livery livery, Relation chosen)
    {
        (left.Picture, sign.Picture, right.Picture) = (livery.Of(livery.Left), HighwayArt.Sign(chosen), livery.Of(livery.Right));
        leftCount.Text = rightCount.Text = "";
        Object.Show();
    }

    public IEnumerator<Wait> CountOut(Meeting meeting, Action onCount)
    {
        yield return BeforeCounting;
        for (var ships = 1; ships <= Math.Max(meeting.Left.Ships, meeting.Right.Ships); ships++)
        {
            (leftCount.Text, rightCount.Text) = ($"{Math.Min(ships, meeting.Left.Ships)}", $"{Math.Min(ships, meeting.Right.Ships)}");
            onCount();
            yield return Step;
        }
    }

    public void Shake() => Object.Get<Animator>().Play(Wrong);
}
