using Tolvik.Engine;

namespace Tolvik.Screens.Lessons;

/// <summary>Many a child taps the film that she wants to see, in place of play or the arrow. A stroke is a swipe, and no tap.</summary>
public sealed class AnimatedLesson_PosterTap : Behaviour, IClicked, IDragged
{
    public AnimatedLesson_GradePanel grade;

    public void OnClick()
    {
        // A second tap on the grade may fall on the poster that has just come there.
        if (!grade.isPanelOpen)
            return;
        var posters = grade.videoSelection;
        var x = Pointer.In(posters.Object).X;
        if (x < -CinemaArt.PosterWidth / 2)
            posters.previous();
        else if (x > CinemaArt.PosterWidth / 2)
            posters.next();
        else
            grade.playButton.Click();
    }
}
