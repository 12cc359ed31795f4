using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.Hub;

/// <summary>Before the first visit to the hub, a child picks one of the ready-made Zivoreros.</summary>
public sealed class Hub_AvatarSelection : Behaviour
{
    private const int Middle = 2, Gap = 500;

    /// <summary>The screen's lock. It stays set once the screen is being left.</summary>
    [NotCopied] public bool isAnimating = true;

    /// <summary>Its children are the five figures.</summary>
    public SceneObject avatar_Parent;
    [NotCopied] public PositionTween avatarParent_TweenPos;
    public SceneObject popUp_ConfirmAvatar;
    public ScaleTween popUp_ConfirmAvatar_TweenScale;
    public SceneObject panel_Loading;
    public ScaleTween circleBlocker_TweenScale;
    public ColorTween circleBlocker_TweenColor;
    public TolvikMulti_ZivoreroParts popUpZivorero;

    /// <summary>Of the outfit in the middle.</summary>
    public int currAvatar;
    public List<ZivoreroOutfit> list_ZivoreroOutfits = [];
    public AudioSource sounds;

    private ZivoreroOutfit Chosen => list_ZivoreroOutfits[currAvatar];

    public void MoveLeft() => Locked(Move(-1));

    public void MoveRight() => Locked(Move(1));

    /// <summary>A swipe moves the row. A tap picks who stands there: at a side, or in the middle.</summary>
    public void Row_OnClick()
    {
        if (isAnimating || Pointer.TapsAgain())
            return;
        var way = PartCarousel.WayAsked(Gap);
        Locked(way == 0 ? OpenPopUp() : Move(way));
    }

    public void PopUp_Submit_Open() => Locked(OpenPopUp());

    public void PopUp_Submit_Close() => Locked(ClosePopUp());

    public void SubmitAvatar()
    {
        if (!Hub_GetAPI.isApiReady || isAnimating)
            return;
        (Hub_GetAPI.isApiReady, isAnimating) = (false, true);
        StartRoutine(Submit());
    }

    public void CloseGameMessageBox(GameMessageBox messageBox)
    {
        isAnimating = true;
        StartRoutine(ToLogin());

        IEnumerator<Wait> ToLogin()
        {
            yield return circleBlocker_TweenScale.Forward().Duration;
            SceneLoader.Load(GameSetting.SCENE_OF_PLAYER_LOGIN);
        }
    }

    protected override void Start()
    {
        GameLog.Debug("----------");
        GameLog.Debug("Setting Up Avatar Selection");
        (isAnimating, currAvatar) = (true, 0);
        popUp_ConfirmAvatar.Hide();
        popUp_ConfirmAvatar_TweenScale.Reset();
        avatarParent_TweenPos = avatar_Parent.Get<PositionTween>();
        avatarParent_TweenPos.From = Vector3.Zero;
        avatarParent_TweenPos.Reset();
        foreach (var (place, figure) in avatar_Parent.Children.Index())
            figure.X = (place - Middle) * Gap;
        DressRow();
        circleBlocker_TweenScale.Reset();
        circleBlocker_TweenColor.Reset().Duration = circleBlocker_TweenScale.Duration;
        StartRoutine(Hold(OpenScreen()));
    }

    private void Locked(IEnumerator<Wait> steps)
    {
        if (!isAnimating)
            StartRoutine(Hold(steps));
    }

    private IEnumerator<Wait> Hold(IEnumerator<Wait> steps)
    {
        isAnimating = true;
        yield return Wait.For(steps);
        isAnimating = false;
    }

    private TolvikMulti_ZivoreroParts Figure(int place) => avatar_Parent.Child(place).Get<TolvikMulti_ZivoreroParts>();

    private void DressRow()
    {
        for (var place = 0; place < avatar_Parent.ChildCount; place++)
            Figure(place).Wear(list_ZivoreroOutfits[PartCarousel.Around(currAvatar + place - Middle, list_ZivoreroOutfits.Count)]);
    }

    private IEnumerator<Wait> OpenScreen()
    {
        circleBlocker_TweenColor.Forward();
        yield return circleBlocker_TweenScale.Forward();
    }

    private IEnumerator<Wait> Move(int step)
    {
        currAvatar = PartCarousel.Around(currAvatar + step, list_ZivoreroOutfits.Count);
        var place = avatar_Parent.LocalPosition;
        (avatarParent_TweenPos.From, avatarParent_TweenPos.To) = (place, new(-step * Gap, place.Y, 0));
        sounds.PlayOneShot(Resources.Sound("swap"));
        Figure(Middle).figure.Play(TolvikMulti_ZivoreroParts.Idle);
        yield return avatarParent_TweenPos.Forward();
        DressRow();
        avatarParent_TweenPos.Reset();
        Figure(Middle).figure.Play(TolvikMulti_ZivoreroParts.Joy, 0);
    }

    private IEnumerator<Wait> OpenPopUp()
    {
        popUpZivorero.Wear(Chosen);
        popUp_ConfirmAvatar.Show();
        sounds.PlayOneShot(Resources.Sound("open"));
        yield return popUp_ConfirmAvatar_TweenScale.Forward();
    }

    private IEnumerator<Wait> ClosePopUp()
    {
        yield return popUp_ConfirmAvatar_TweenScale.Reverse();
        popUp_ConfirmAvatar.Hide();
    }

    private IEnumerator<Wait> Submit()
    {
        sounds.PlayOneShot(Resources.Sound("great"));
        popUpZivorero.figure.Play(TolvikMulti_ZivoreroParts.Joy, 0);
        yield return circleBlocker_TweenScale.Reverse();
        panel_Loading.Show();
        Hub_GetAPI.SubmitAvatar(Chosen.gender, Chosen.arr_CurrentClothes, Figure(Middle));
        yield return Hub_GetAPI.UntilReady();
        panel_Loading.Hide();
        SceneLoader.Load(GameSetting.SCENE_OF_HUB);
    }
}
