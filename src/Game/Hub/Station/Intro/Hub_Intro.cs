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

    /// <summary>The map doesn't name the cut of the clothes, but the shirt's picture tells it.</summary>
    private static ZivoreroOutfit OutfitOf(UserMap.UserProfile profile)
    {
        if (profile.avatar_Selection is not { hat.id: { } hat, eye.id: { } eyes, skin.id: { } skin, clothes: { id: { } clothes } worn })
            return ZivoreroOutfit.OfAvatar(int.TryParse(profile.avatar?.id, out var avatar) ? avatar : 0);
        var isFemale = Hub_PartsList.All.ClothesFor(ZivoreroOutfit.Female).Any(part => part.shirt?.Name == worn.shirt?.name);
        return new(isFemale ? ZivoreroOutfit.Female : ZivoreroOutfit.Male, [hat, eyes, skin, clothes]);
    }

    private IEnumerator<Wait> Run()
    {
        Hub_GetAPI.GetUserMap();
        yield return Hub_GetAPI.UntilReady();
        pilot.Wear(OutfitOf(UserMap.currentUserMapResponse!.data!.profile!));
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
