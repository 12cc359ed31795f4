using System.Numerics;
using Tolvik.Engine;
using Tolvik.Game.Contract;
using static Tolvik.Game.Core.TrackTolvEvent;
using static Tolvik.Screens.Hub.Hub_SceneManager;

namespace Tolvik.Screens.Hub;

/// <summary>The hub's own Zivorero steps into a booth, and tries on what the four rows show.</summary>
public sealed partial class Hub_Shop : Behaviour
{
    private const float Moment = 0.25f;

    private static readonly Shared<Hub_Shop?> Newest = new(() => null);
    private static readonly Shared<string> Gender = new(() => ZivoreroOutfit.Male);
    private static readonly Shared<string[]> Outfit = new(() => ["", "", "", ""]);
    private static readonly Shared<Hub_PartsList> Parts = new(() => Hub_PartsList.All);

    public SceneObject popUp, closeButton, panel_Loading, zivorero_Pivot, gender_M_Obj, gender_F_Obj;
    public ScaleTween curtain;
    public Hub_PartSelection selection_Hat, selection_Eye, selection_Skin, selection_Clothes;

    private string oldGender = "";
    private string[] oldCurrClothes = ["", "", "", ""];
    private SceneObject zivoreroObj;
    private SceneObject? originalZivoreroParent;
    private TolvikMulti_ZivoreroParts zivoreroParts;
    private ScaleTween circleBlocker;

    public static Hub_Shop? _this => Newest.Value;

    /// <summary>With <see cref="arr_CurrClothes"/>: what is being tried on.</summary>
    public static string genderToSet { get => Gender.Value; set => Gender.Value = value; }

    public static string[] arr_CurrClothes { get => Outfit.Value; set => Outfit.Value = value; }

    public static Hub_PartsList partsList { get => Parts.Value; set => Parts.Value = value; }

    public static ScaleTween GetCurtain => _this!.curtain;

    private static MultiplayerProfile_PlayerStatus Profile => Hub_GetAPI.user_Profile!;

    /// <summary>In the order of an outfit.</summary>
    private List<Hub_PartSelection> Rows => [selection_Hat, selection_Eye, selection_Skin, selection_Clothes];

    public static bool Owns(string id) => Profile.unlocked_items.Contains(id);

    public static void TryOn() => Hub_ChangeClothes.SetCharSprites(_this!.zivoreroParts, arr_CurrClothes, genderToSet);

    public static void SetUpShop()
    {
        foreach (var row in _this!.Rows)
        {
            row.SetUpSelectionPartsScript();
            row.listCount = partsList.Of(row.partType, Profile.gender).Count;
        }

        GameLog.Debug("Shop Finished Set Up");
    }

    public static void Shop_Open() => RunLocked(_this!.Enter());

    public void Shop_Close()
    {
        if (TryLock())
            StartRoutine(Leave());
    }

    public void SaveCurrZivoreroClothes()
    {
        genderToSet = oldGender = Profile.gender;
        (oldCurrClothes, arr_CurrClothes) = ([.. Profile.current], [.. Profile.current]);
    }

    public void SetUpSelections()
    {
        Rows.ForEach(row => row.SetUpSelectionList());
        foreach (var id in arr_CurrClothes)
            if (ZivoreroPart.KindOf(id) is { } kind && Rows[(int)kind].list_SelectionParts.IndexOf(id) is >= 0 and var place)
                Rows[(int)kind].currInt = place;
        foreach (var row in Rows)
        {
            row.SetUpSelectionSprites();
            row.centerObj_TweenScale.Reset();
        }
    }

    public void Button_SetGender_M() => SwitchTo(ZivoreroOutfit.Male);

    public void Button_SetGender_F() => SwitchTo(ZivoreroOutfit.Female);

    public void Button_SetGender(string gender)
    {
        GameLog.Debug("----------");
        GameLog.Debug("Changing Gender To " + gender);
        genderToSet = gender;
        (gender_M_Obj.Active, gender_F_Obj.Active) = (gender == ZivoreroOutfit.Male, gender != ZivoreroOutfit.Male);
        ShowRowsAndTryOn();
    }

    protected override void OnCreated()
    {
        Newest.Value = this;
        foreach (var tween in (Tween[])[curtain, purchase_TweenScale, purchase_TweenAlpha, confirmSelect_TweenScale, confirmSelect_TweenAlpha])
            tween.Reset();
        purchase_Confirm.Active = purchase_NotEnough.Active = false;
        purchase_TweenScale.Duration = purchase_TweenAlpha.Duration;
    }

    protected override void Start()
    {
        popUp.Hide();
        (zivoreroObj, zivoreroParts, circleBlocker) = (GetZivoreroObj, GetZivoreroScript, GetBlockerTweenScale);
        originalZivoreroParent = zivoreroObj.Parent;
        partsList = Hub_ChangeClothes.GetPartsList;
        Rows.ForEach(row => row.partsList = partsList);
    }

    private IEnumerator<Wait> Enter()
    {
        StopZivoreroMove();
        if (circleBlocker.Factor >= 1)
            yield return circleBlocker.Reverse().Duration + Moment;
        Hub_FastTravel.DisableAllAreas();
        SaveCurrZivoreroClothes();
        SetUpSelections();
        Button_SetGender(genderToSet);
        closeButton.Show();
        popUp.Show();
        PutZivorero(zivorero_Pivot, zivorero_Pivot.Get<Panel>().Depth);
        popUp.LocalPosition = Vector3.Zero;
        yield return Moment;
        yield return circleBlocker.Forward().Duration + Moment;
        Rows.ForEach(row => row.centerObj_TweenScale.Forward());
        yield return selection_Skin.centerObj_TweenScale.Duration;
        TrackEvent(Category.HUB, "Shop", "Opened");
    }

    /// <summary>The caller holds the lock; the move to the door takes it over.</summary>
    private IEnumerator<Wait> Leave()
    {
        yield return circleBlocker.Reverse().Duration + Moment;
        Dress(zivoreroParts);
        popUp.Hide();
        PutZivorero(originalZivoreroParent, HubDesign.ZivoreroDepth);
        isAnimating = false;
        Hub_FastTravel._MoveToShop();
        TrackEvent(Category.HUB, "Shop", "Closed");
    }

    private void PutZivorero(SceneObject? parent, int depth)
    {
        zivoreroObj.SetParent(parent, Keep.Local);
        (zivoreroObj.LocalPosition, zivoreroObj.LocalScale, zivoreroObj.Get<Panel>().Depth) = (Vector3.Zero, Vector3.One, depth);
    }

    private void SwitchTo(string gender)
    {
        GameLog.Debug($"Current Gender: {genderToSet}, Asked: {gender}");
        if (gender != genderToSet)
            RunLocked(Change());

        IEnumerator<Wait> Change()
        {
            PlaySound("swap");
            yield return curtain.Forward();
            Button_SetGender(gender);
            curtain.Reverse();
        }
    }

    /// <summary>The rows come first: they say what is tried on.</summary>
    private void ShowRowsAndTryOn()
    {
        Rows.ForEach(row => row.SetUpSelectionSprites());
        TryOn();
    }

    private void Cheer(string sound)
    {
        PlaySound(sound);
        zivoreroParts.figure.Play(TolvikMulti_ZivoreroParts.Joy, 0);
    }
}
