using System.Numerics;
using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.HighFive;

/// <summary>Two boards that meet and show the question, and a hologram that asks it without words.</summary>
public sealed class QuestionBoard : Behaviour
{
    public const float SlideTime = 0.3f, FadeTime = 0.2f;

    public SceneObject boardL, boardR, words, table_Holo;
    public Sprite wish;
    public Label q_Label;

    /// <summary>Where the right board waits; the left one waits opposite.</summary>
    public Vector2 away;

    public void Write(string question, Picture pictogram)
    {
        q_Label.ShowTerm(question);
        wish.Picture = pictogram;
    }

    public void Open()
    {
        boardL.MoveTo(0, 0, SlideTime, Ease.Out);
        boardR.MoveTo(0, 0, SlideTime, Ease.Out);
        table_Holo.ScaleTo(1, SlideTime, Ease.BackOut);
        Feel.Hear("slide");
    }

    public void Close()
    {
        boardL.MoveTo(-away.X, away.Y, SlideTime, Ease.In);
        boardR.MoveTo(away.X, away.Y, SlideTime, Ease.In);
        table_Holo.ScaleTo(0, SlideTime, Ease.In);
        Feel.Hear("slide");
    }

    public Tween FadeIn()
    {
        Feel.Hear("question");
        return Fade(1);
    }

    public Tween FadeOut() => Fade(0);

    private Tween Fade(float alpha)
    {
        wish.Object.FadeTo(alpha, FadeTime);
        return words.FadeTo(alpha, FadeTime);
    }
}
