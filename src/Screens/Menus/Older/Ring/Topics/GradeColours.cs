using Tolvik.Engine;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Fades its widget towards a colour, and stays where it has come to when the time is over.</summary>
public abstract class ColorTransition : Behaviour
{
    private const float Period = 0.01f;

    /// <summary>The share of the way that it goes in a second, and the seconds that it takes.</summary>
    public float tranSpeed = 0.8f;

    [NotCopied] public float red, green, blue;

    protected void Begin(float r, float g, float b)
    {
        (red, green, blue) = (r, g, b);
        CancelAll();
        Every(0, Period, Step);
        After(tranSpeed + Period, CancelAll);
    }

    private void Step()
    {
        var widget = Object.Get<Sprite>();
        widget.Color = Color.Lerp(widget.Color, new(red, green, blue, widget.Color.A), tranSpeed * GameClock.FrameTime);
    }
}

public sealed class GradeIconColor : ColorTransition
{
    public void GradeIconColorChange(float r, float g, float b) => Begin(r, g, b);
}

public sealed class SpriteColorTransitioner : ColorTransition
{
    public void BgColorChange(float r, float g, float b) => Begin(r, g, b);
}

/// <summary>On what stands behind everything else.</summary>
public sealed class CamBGColoring : ColorTransition
{
    public void BgColorChange(float r, float g, float b) => Begin(r, g, b);
}

/// <summary>Lies unseen over a grade's part of the row, and holds the colours and pictures that the menu takes there.</summary>
public sealed class SetTopicIcons : Behaviour
{
    public string grade = "K";
    public Color color, camColor, bGColor;
    public Picture sprite;

    /// <summary>Lies over the buttons from one place to another, each so wide.</summary>
    public void Cover(float first, float last, float step)
    {
        var area = Object.Get<BoxCollider>();
        Object.X = (first + last) / 2;
        area.Size = area.Size with { X = last - first + step - 2 };
        Object.Show();
    }
}

/// <summary>A fixed place over the row: the menu takes the looks of the grade that passes it.</summary>
public sealed class PlanetsIconsCollider : Behaviour, IContacted
{
    public Label gradeLabel;
    public Sprite gradeIconBG, topicBGIcon, topicIcon;
    public SpriteColorTransitioner BG;
    public CamBGColoring camBGColor;

    /// <summary>They move the topics' picture to its place for kindergarten.</summary>
    public PositionTween tp;

    /// <inheritdoc cref="tp"/>
    public ScaleTween ts;

    private bool flag;

    public void OnContactBegin(Collider own, Collider other)
    {
        if (other.Object.Tag != Tagger.Node)
            return;
        var marker = other.Object.Get<SetTopicIcons>();
        gradeLabel.Text = marker.grade;
        if (marker.grade == "K")
            Move(toKindergarten: true);
        else if (marker.grade == "1" && flag)
            Move(toKindergarten: false);
        topicBGIcon.Color = gradeIconBG.Color;
        topicIcon.Picture = marker.sprite;
        gradeIconBG.Object.Get<GradeIconColor>().GradeIconColorChange(marker.color.R, marker.color.G, marker.color.B);
        BG.BgColorChange(marker.bGColor.R, marker.bGColor.G, marker.bGColor.B);
        camBGColor.BgColorChange(marker.camColor.R, marker.camColor.G, marker.camColor.B);
    }

    public void OnContactEnd(Collider own, Collider other) => Object.Get<TweenPlanetsRing>().PlayPlanetsTweener();

    private void Move(bool toKindergarten)
    {
        flag = toKindergarten;
        tp.Play(backward: !toKindergarten);
        ts.Play(backward: !toKindergarten);
    }
}
