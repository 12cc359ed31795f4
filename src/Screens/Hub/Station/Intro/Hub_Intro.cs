using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>The flight to the station, before a child's first visit. It waits for the user map, which says who flies.</summary>
public sealed class Hub_Intro : Behaviour
{
    public Animator animator;
    public ScaleTween circleBlocker;
    public TolvikMulti_ZivoreroParts pilot;

    protected override void OnCreated() => animator.Enabled = false;

    protected override void Start() => StartRoutine(Run());

    private IEnumerator<Wait> Run()
    {
        Hub_GetAPI.GetUserMap();
        yield return Hub_GetAPI.UntilReady();
        pilot.Wear(ZivoreroOutfit.Of(UserMap.currentUserMapResponse!.data!.profile));
        yield return circleBlocker.Forward();
        animator.Enabled = true;
    }
}

public sealed class Hub_IntroAnimEvents : Behaviour
{
    public ScaleTween circleBlocker;
    public AudioSource source;

    public void GoToScene() => StartRoutine(Leave());

    public void PlaySound(AudioClip? clip)
    {
        source.Stop();
        source.PlayOneShot(clip);
    }

    private IEnumerator<Wait> Leave()
    {
        yield return circleBlocker.Reverse();
        SceneLoader.Load(GameSetting.SCENE_OF_HUB);
    }
}
