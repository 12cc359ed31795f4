using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Menus;

/// <summary>The daily quest's page. It plays by itself whenever it is shown; its chest holds a sticker.</summary>
public sealed class ResultPage : Behaviour, IPlaysOffline
{
    /// <summary>Fills while the child rises.</summary>
    public Sprite expCircle;
    public Label levelText;
    public AudioSource audioSource;

    /// <summary>The child at each level; each has a tween that lets it leap.</summary>
    public ScaleTween[] characterIconImg;
    public SceneObject particleStar;

    /// <summary>With a chest.</summary>
    public bool isDailyQuestPanel = true;

    /// <summary>The level that is reached, from 1 on.</summary>
    public int characerLevel = 1;

    public float TotalExpAnimTime = 1.5f;
    public Button openChestButton;
    public SceneObject okButton, chestBox, lightBox;

    /// <summary>A turn and a move.</summary>
    public Tween[] boxCap;
    public ScaleTween sticker;
    public string nextSceneLevel;

    private bool isClickOpenChest;

    public void Setup()
    {
        expCircle.FillAmount = 0;
        particleStar.Hide();
        foreach (var (i, icon) in characterIconImg.Index())
        {
            icon.Reset();
            icon.Object.Active = i == characerLevel - 2;
        }
        levelText.Text = $"{characerLevel - 1}";
        if (isDailyQuestPanel)
        {
            foreach (var part in (SceneObject[])[chestBox, okButton, lightBox, sticker.Object])
                part.Hide();
            openChestButton.Object.Show();
            isClickOpenChest = false;
        }
        StartRoutine(RunRising());
    }

    public void OpenUpChest() => isClickOpenChest = true;

    public void GoNextLevel() => SceneLoader.Load(nextSceneLevel);

    protected override void OnEnabled() => Setup();

    private IEnumerator<Wait> RunRising()
    {
        audioSource.Play();
        yield return expCircle.Object.FillTo(1, TotalExpAnimTime, Ease.Linear);
        yield return 0.1f;
        levelText.Text = $"{characerLevel}";
        foreach (var (i, each) in characterIconImg.Index())
            each.Object.Active = i == characerLevel - 1;
        particleStar.Show();
        var icon = characterIconImg[Math.Clamp(characerLevel, 1, characterIconImg.Length) - 1];
        icon.Object.Show();
        icon.Forward();
        yield return 0.1f;
        icon.Reverse();
        yield return 0.1f;
        if (!isDailyQuestPanel)
            yield break;
        yield return Wait.Until(() => isClickOpenChest);
        openChestButton.Object.Hide();
        chestBox.Show();
        foreach (var tween in boxCap)
            tween.Forward();
        yield return 0.5f;
        lightBox.Show();
        yield return 0.1f;
        sticker.Object.Show();
        sticker.Forward();
        yield return 1.5f;
        okButton.Show();
        foreach (var tween in boxCap)
            tween.Reset();
        chestBox.Hide();
    }
}
