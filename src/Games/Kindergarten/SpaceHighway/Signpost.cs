using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.SpaceHighway;

/// <summary>Keeps the chosen sign in sight between the two ships when the wheel has gone, and counts the rows.</summary>
public sealed class Signpost : Behaviour
{
    public const string Wrong = "Wrong";

    public Sprite left, sign, right;
    public Label leftCount, rightCount;

    public void Show(Livery livery, Relation chosen)
    {
        (left.Picture, sign.Picture, right.Picture) = (livery.Of(livery.Left), HighwayArt.Sign(chosen), livery.Of(livery.Right));
        leftCount.Text = rightCount.Text = "";
        Object.Show();
    }

    public void CountOut(Meeting meeting)
    {
        const float step = 0.12f, pale = 0.25f, fade = 0.15f;
        var (left, right) = (meeting.Left.Ships, meeting.Right.Ships);
        var most = Math.Max(left, right);
        // Half-counted rows don't compare as the sign says, so it stands back until they are whole.
        sign.Object.FadeTo(pale, fade);
        After(most * step, () => sign.Object.FadeTo(1, fade));
        this.OneByOne(Enumerable.Range(1, most), most * step, ships =>
        {
            (leftCount.Text, rightCount.Text) = ($"{Math.Min(ships, left)}", $"{Math.Min(ships, right)}");
            Feel.Hear("pop");
        });
    }

    public void Shake() => Object.Get<Animator>().Play(Wrong);
}
