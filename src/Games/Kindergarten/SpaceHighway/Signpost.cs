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

    /// <summary>How large a sign stands between the counts.</summary>
    public const float Large = 1.8f;

    private const float FadeTime = 0.15f;

    public Sprite left, sign, right;

    /// <summary>Through a wrong sign, before it is bright again.</summary>
    public SceneObject strike;

    /// <summary>What takes the place of a wrong sign.</summary>
    public SceneObject solution;
    public Sprite rightSign;
    public Label leftCount, rightCount;

    public void Show(Livery livery, Relation chosen)
    {
        (left.Picture, sign.Picture, right.Picture) = (livery.Of(livery.Left), HighwayArt.Sign(chosen), livery.Of(livery.Right));
        leftCount.Text = rightCount.Text = "";
        sign.Object.FadeTo(1, 0);
        sign.Object.ScaleTo(Large, 0);
        sign.Object.MoveTo(solution.LocalPosition, 0);
        strike.Active = solution.Active = false;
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

    /// <summary>The wrong sign is struck out and goes up between the ships. The right one comes between the counts.</summary>
    public void Correct(Relation chosen, Relation answer)
    {
        Object.Get<Animator>().Play(Wrong);
        rightSign.Picture = HighwayArt.Sign(answer);
        StartRoutine(RunCorrecting(chosen));
    }

    private IEnumerator<Wait> RunCorrecting(Relation chosen)
    {
        const float shake = 0.4f, way = 0.4f;
        yield return shake;
        sign.Picture = HighwayArt.Sign(chosen, Tint.Grey.Lower);
        strike.Show();
        sign.Object.FadeTo(1, FadeTime);
        sign.Object.ScaleTo(1.15f, way);
        yield return sign.Object.MoveTo(0, left.Object.Y, way, Ease.InOut);
        solution.Show();
        Feel.Hear("pop");
    }
}
