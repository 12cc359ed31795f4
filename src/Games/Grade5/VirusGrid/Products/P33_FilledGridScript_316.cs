using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.VirusGrid;

/// <summary>One hundredth of the screen: a coloured square, who lives there, and the ray that cleans it.</summary>
public sealed class P33_FilledGridScript_316 : Behaviour
{
    public const int Side = P33_ScreenScript_316.Pitch - 4, Radius = 8;

    private const float RevealTime = 0.2f, IconTime = 0.5f;

    public Sprite square, icon;

    /// <summary>Flashes over the cell.</summary>
    public SceneObject ray;

    private bool isVirus;

    /// <summary>Gives the cell a healthy inhabitant, who is still out of sight.</summary>
    public void Register(Color color, bool isShown)
    {
        isVirus = false;
        square.Picture = Look.Rounded(Side, Side, Radius);
        square.Color = color;
        square.Object.FadeTo(isShown ? 1 : 0, 0);
        icon.Object.FadeTo(0, 0);
        icon.Picture = VirusArt.Chip(Inhabitant.Healthy);
        ray.Hide();
        Object.Show();
    }

    public void ShowGridSprite() => square.Object.FadeTo(1, RevealTime);

    public void SetUpVirusSprite(Color color)
    {
        isVirus = true;
        square.Picture = VirusArt.Infected(Side, Side, Radius);
        square.Object.ColorTo(color, 0);
        icon.Picture = VirusArt.Chip(Inhabitant.Virus);
    }

    public void ShowGridStatusIcon() => icon.Object.FadeTo(1, IconTime);

    public void ChangeToAI()
    {
        icon.Picture = VirusArt.Chip(Inhabitant.Healthy);
        icon.Object.Pop(1.3f);
    }

    public void ChangeToVirus()
    {
        square.Object.ColorTo(VirusArt.Alarm, 0);
        icon.Picture = VirusArt.Chip(Inhabitant.Virus);
        icon.Object.Pop(1.3f);
    }

    public IEnumerator<Wait> StartTolvAnimation()
    {
        const float aim = 1, shine = 1;
        ShowGridStatusIcon();
        yield return aim;
        ray.Show();
        ray.FadeTo(0, 0);
        yield return ray.FadeTo(0.9f, shine / 4);
        yield return ray.FadeTo(0, shine * 3 / 4);
        ray.Hide();
        icon.Picture = VirusArt.Chip(isVirus ? Inhabitant.TamedVirus : Inhabitant.Asleep);
    }
}
