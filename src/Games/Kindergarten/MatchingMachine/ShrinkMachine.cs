using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Kindergarten.MatchingMachine;

/// <summary>Draws a word in, shows its sign and shines a ray of its colour on B. At the last level it is golden.</summary>
public sealed class ShrinkMachine : Behaviour
{
    public const string Firing = "ShrinkAnimIn";
    public const int TrayY = 404;

    private const int TrayTravel = 346;
    private const float TrayTime = 0.9f;

    public Animator ShrinkMachineAnim;
    public SceneObject tray, screen, corebody1to4, corebody5;
    public Sprite slotinui2d, blocker, sign, ray;
    public SceneObject[] deco;
    public SnapSlot slotin;

    public void OpenTray()
    {
        screen.Hide();
        tray.MoveTo(1, TrayY, Feel.GlideTime, Ease.Out);
    }

    public void CloseTray() => tray.MoveTo(1, TrayY + TrayTravel, TrayTime, Ease.InOut);

    public void Fire(Measure word)
    {
        (sign.Picture, ray.Picture) = (WordArt.Sign(word), MachineArt.Ray(WordArt.TintOf(word)));
        screen.Show();
        ShrinkMachineAnim.Play(Firing, 0);
    }

    public void Dress(bool isGolden)
    {
        (slotinui2d.Picture, blocker.Picture) = (MachineArt.Tray(isGolden), MachineArt.Front(isGolden));
        (corebody1to4.Active, corebody5.Active) = (!isGolden, isGolden);
        foreach (var thing in deco)
            thing.Active = !isGolden;
    }
}
