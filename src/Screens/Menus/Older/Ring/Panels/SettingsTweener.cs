using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus.Older.Ring;

/// <summary>Lets the language buttons slide in one after the other, and out together.</summary>
public sealed class SettingsTweener : Behaviour
{
    private const float OutOfSight = 550, Slide = 0.1f;

    public AudioClip? audio_Tween;
    public PositionTween[] languangeButtonObjectArray;
    public UI2SFX sfx;

    /// <summary>They are out of sight.</summary>
    public bool Flag { get; set; } = true;

    public void OnClick()
    {
        sfx.PlaySubButtonClip();
        if (Flag)
            StartRoutine(RunSlidingIn());
        else
            SlideOut();
        Flag = !Flag;
    }

    protected override void Start()
    {
        foreach (var button in languangeButtonObjectArray)
            MoveTo(button, OutOfSight);
    }

    private IEnumerator<Wait> RunSlidingIn()
    {
        foreach (var button in languangeButtonObjectArray)
        {
            MoveTo(button, 0);
            sfx.a.PlayOneShot(audio_Tween);
            yield return Slide;
        }
    }

    private void SlideOut()
    {
        StopAllRoutines();
        Start();
        sfx.a.PlayOneShot(audio_Tween);
    }

    private static void MoveTo(PositionTween button, float x)
    {
        var here = button.Object.LocalPosition;
        (button.From, button.To, button.Duration) = (here, here with { X = x }, Slide);
        button.Restart();
    }
}

/// <summary>Takes its language and opens the menu anew in it.</summary>
public sealed class LangBTNTweenReset : Behaviour
{
    public string language = "";
    public SettingsTweener settings;

    public void OnClick()
    {
        settings.sfx.PlaySubButtonClip();
        settings.Flag = !settings.Flag;
        Object.Parent!.Get<PositionTween>().Reverse();
        GameUtilTolv.SetSelectedLanguageCode(language);
        SceneLoader.Load(PlanetRingScene.Name);
    }
}

/// <summary>Shows the grades in place of the ring, for who looks for another one, and the ring again.</summary>
public sealed class ContentSwitchTemp : RingPiece
{
    public SceneObject contentButton;

    /// <summary>What the grades take the place of, beside the ring: the row, the name of its topic, and what stands around.</summary>
    public SceneObject[] menuStuff;

    private bool hidPlanets;

    public void OnClick() => ReactivateMenuStuff();

    public void ReactivateMenuStuff()
    {
        Sounds?.PlaySubButtonClip();
        var opens = !contentButton.Active;
        contentButton.Active = opens;
        foreach (var thing in menuStuff)
            thing.Active = !opens;
        if (opens)
            (hidPlanets, objr.planetsRing.Active) = (objr.planetsRing.Active, false);
        else if (hidPlanets)
            objr.planetsRing.Show();
        objr.planetDescContainer.Active &= !opens;
    }
}

/// <summary>The magnifier.</summary>
public sealed class MagGlassContentTemp : Behaviour
{
    public ContentSwitchTemp magGlassBtn;

    public void OnClick()
    {
        Finder.First<UI2SFX>()?.PlayCancelButtonClip();
        magGlassBtn.ReactivateMenuStuff();
    }
}
