using System.Numerics;
using Tolvik.Engine;
using static Tolvik.Screens.Menus.Quest_Prototype_QV;

namespace Tolvik.Screens.Menus;

// The chest, and the part of the rocket in it.
public sealed partial class ResultPage_Prototype_QV
{
    /// <summary>Has the states of delivery and opening.</summary>
    public Animator treasurePanelAnimator;
    public SceneObject chestParent, fingerSpriteObject, outlineContainerParent, rocketDescriptionObject;

    /// <summary>Rocks the chest while it waits for a tap.</summary>
    public RotationTween chestTRotation;

    public Sprite chestCapSpriteObject, chestRocketPartSpriteClass;

    /// <summary>A lid for each level that has a chest.</summary>
    public Picture[] chestCapSpriteArray;
    public Picture[] rocketPartSpriteArray;

    /// <summary>The rocket's parts in their places.</summary>
    public SceneObject[] rocketPartObjectArray;

    public AudioClip? rocketClip;

    private Vector3 initialRocketPartPosition;

    /// <summary>The part that this level's chest holds, and that the rocket lacks until then.</summary>
    private int displayedRocketIndex => Math.Min(characterLevel, rocketPartObjectArray.Length) - 1;

    private Picture Cap => chestCapSpriteArray[Math.Min(characterLevel, chestCapSpriteArray.Length) - 1];

    public void OnOffTreasurePanel(bool in_isOn)
    {
        treasurePanel.Show();
        if (in_isOn)
        {
            StartRoutine(RunDelivery());
            return;
        }
        foreach (var part in (SceneObject[])[treasurePanel, chestParent, fingerSpriteObject, chestRocketPartSpriteClass.Object, rocketDescriptionObject])
            part.ScaleTo(0, 0);
        (treasurePanel.Alpha, chestParent.Alpha, outlineContainerParent.Alpha) = (1, 1, 0);
        chestTRotation.Enabled = false;
        chestParent.Angle = 0;
        chestCapSpriteObject.Picture = Cap;
        chestRocketPartSpriteClass.Become(rocketPartSpriteArray[displayedRocketIndex]);
        chestRocketPartSpriteClass.Object.LocalPosition = initialRocketPartPosition;
        chestParent.Get<BoxCollider>().Enabled = false;
        foreach (var (i, part) in rocketPartObjectArray.Index())
            part.Active = i != displayedRocketIndex;
    }

    public void OnClickTreasureChest()
    {
        if (!chestParent.Get<BoxCollider>().Enabled)
            return;
        chestParent.Get<BoxCollider>().Enabled = false;
        StartRoutine(RunChest());
    }

    protected override void OnCreated() => initialRocketPartPosition = chestRocketPartSpriteClass.Object.LocalPosition;

    private IEnumerator<Wait> RunDelivery()
    {
        treasurePanel.ScaleTo(1, 0.1f);
        yield return 0.3f;
        chestParent.ScaleTo(1, 0);
        treasurePanelAnimator.Play(Delivery, 0);
        yield return 1;
        chestParent.Get<BoxCollider>().Enabled = chestTRotation.Enabled = true;
        fingerSpriteObject.ScaleTo(1, 0.3f, Ease.Out);
    }

    private IEnumerator<Wait> RunChest()
    {
        chestTRotation.Enabled = false;
        chestParent.Angle = 0;
        fingerSpriteObject.ScaleTo(0, 0.1f);
        yield return 0.1f;
        treasurePanelAnimator.Play(LootBox, 0);
        yield return 2.5f;
        chestParent.FadeTo(0, 0.3f);
        yield return 0.5f;
        outlineContainerParent.FadeTo(1, 0.5f, Ease.BounceIn);
        yield return 1;
        var part = chestRocketPartSpriteClass.Object;
        part.MoveTo(rocketPartObjectArray[displayedRocketIndex].LocalPosition, 0.5f);
        part.ScaleTo(1, 0.8f, Ease.BounceIn);
        yield return 1.5f;
        characterLevel++;
        SetUpUserLevel(characterLevel);
        SetUpGamePlayed(currentGamePlayed + 1);
        SetUpIsUnlockNewZone(true);
        rocketDescriptionObject.ScaleTo(1, 0.5f, Ease.BounceIn);
        sfxAudioSource.PlayOneShot(rocketClip);
        yield return 2;
        rewardChest.Hide();
        yield return treasurePanel.FadeTo(0, 0.5f, Ease.InOut);
        okButton.ScaleTo(1, 0.1f);
    }
}
