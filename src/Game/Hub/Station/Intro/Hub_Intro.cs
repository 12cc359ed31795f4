using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Hub;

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
        var profile = UserMap.currentUserMapResponse!.data!.profile!;
        var outfit = ZivoreroOutfit.OfAvatar(int.TryParse(profile.avatar?.id, out var avatar) ? avatar : 0);
        pilot.Wear(profile.avatar_Selection is { hat.id: { } hat, eye.id: { } eyes, skin.id: { } skin, clothes.id: { } clothes }
            ? outfit with { arr_CurrentClothes = [hat, eyes, skin, clothes] }
            : outfit);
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
