using Tolvik.Engine;

namespace Tolvik.Games.Kindergarten.TenFrames;

/// <summary>One place in a frame, and the little being that lives there while it is lit.</summary>
public sealed class DaziVedezed_Cell : Behaviour
{
    public const string Dark = "Cell_Dark", Appear = "Cell_Appear", Idle = "Cell_Idle", Disappear = "Cell_Disappear";
    public const string Evolving = "Cell_Evolve", Jiggling = "Cell_Jiggle";
    public const float AppearTime = 0.3f;

    public Sprite body;
    public Animator motion;

    /// <summary>It was given with the question, and stays lit.</summary>
    [NotCopied] public bool IsGrey { get; private set; }

    [NotCopied] public bool IsLit { get; private set; }

    public void Clear()
    {
        IsGrey = IsLit = false;
        motion.Play(Dark);
    }

    public void Light(bool isGrey = false)
    {
        (IsLit, IsGrey) = (true, isGrey);
        body.Picture = CellArt.Cell(isGrey, Mood.Happy);
        motion.Play(Appear, 0);
    }

    /// <summary>A grey cell shakes its head, any other switches.</summary>
    /// <returns>False where it still shakes from the last touch.</returns>
    public bool Cell_AnimPlay()
    {
        if (IsGrey && motion.IsIn(Jiggling))
            return false;
        if (IsGrey)
            motion.Play(Jiggling);
        else if (!IsLit)
            Light();
        else
        {
            IsLit = false;
            motion.Play(Disappear, 0);
        }
        return true;
    }

    /// <summary>It cheers and sends its spark to the egg.</summary>
    public void Evolve()
    {
        body.Picture = CellArt.Cell(IsGrey, Mood.Cheering);
        motion.Play(Evolving, 0);
    }

    /// <summary>It looks puzzled, since no monster came.</summary>
    public void Wonder() => body.Picture = CellArt.Cell(IsGrey, Mood.Curious);
}
