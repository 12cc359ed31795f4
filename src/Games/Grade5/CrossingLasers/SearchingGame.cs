using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Framework;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>The newer builds: clouds part over the map, and a magnifying glass shows who lives where the lasers crossed.</summary>
public abstract class SearchingGame : LaserGame
{
    public ScreenCover blackCoverSpriteObject;
    public SceneObject leftCloudObject, rightCloudObject;
    public Magnifier magnifyingGlassParent;

    protected override IEnumerator<Wait> BringIn(ResponseQuestion_P225 question)
    {
        const float opening = 0.3f, opened = 0.2f, parting = 0.5f, parted = 0.5f;
        leftCloudObject.LocalScale = rightCloudObject.LocalScale = new(1);
        magnifyingGlassParent.PutAway();
        blackCoverSpriteObject.Shut();
        SetUpQuestionDetail(question);
        chart.ShowLasers(false);
        yield return Wait.For(blackCoverSpriteObject.Open(opening));
        yield return opened;
        leftCloudObject.ScaleTo(new Vector3(0, 1, 1), parting);
        yield return rightCloudObject.ScaleTo(new Vector3(0, 1, 1), parting);
        yield return parted;
        chart.ShowLasers(true);
    }

    protected override IEnumerator<Wait> ShowOutcome(ResponseQuestion_P225 question, bool isRight)
    {
        const float before = 0.2f, swinging = 1, looking = 2, leaving = 0.3f;
        var place = chart.grid.Layout.PlaceOf(chart.Crossing);
        chart.ShowLasers(false);
        // Each number in the colour of its laser.
        questionLabelObject.Text = Map.Explained;
        questionLabelObject.Object.Pop();
        yield return before;
        magnifyingGlassParent.SwingIn(place.X, place.Y, isRight);
        PlaySound("whoosh");
        yield return swinging;
        magnifyingGlassParent.aimingIndicatorParent.Show();
        if (isRight)
            PlaySound("star-friend");
        yield return looking;
        if (isRight)
        {
            magnifyingGlassParent.Invite();
            yield break;
        }
        magnifyingGlassParent.SwingAway();
        yield return leaving;
        chart.ShowLasers(true);
        // Nobody lives there: it is another point than the one that was asked for.
        chart.NameCrossing();
    }
}
