using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>Dresses Zivoreros. An id that the list doesn't have changes nothing.</summary>
public sealed class Hub_ChangeClothes : Behaviour
{
    private static readonly Shared<Hub_ChangeClothes?> Newest = new(() => null);

    public Hub_PartsList partsList = Hub_PartsList.All;

    public static Hub_ChangeClothes? _this => Newest.Value;

    /// <summary>The list of the newest <see cref="Hub_ChangeClothes"/>, or else the game's own list.</summary>
    public static Hub_PartsList GetPartsList => _this?.partsList ?? Hub_PartsList.All;

    protected override void OnCreated() => Newest.Value = this;

    /// <summary>The ids may come in any order.</summary>
    public static void SetCharSprites(TolvikMulti_ZivoreroParts zivorero, IReadOnlyList<string> currClothesArr, string genderStr)
    {
        GameLog.Debug($"Changing zivorero clothes: {{{string.Join(", ", currClothesArr.Take(4))}}}");
        foreach (var id in currClothesArr)
            switch (ZivoreroPart.KindOf(id))
            {
                case PartType.Hat: SetCharHat(zivorero, id); break;
                case PartType.Eye: SetCharEye(zivorero, id); break;
                case PartType.Skin: SetCharSkin(zivorero, id); break;
                case PartType.Clothes: SetCharClothes(zivorero, id, genderStr); break;
                default: GameLog.Debug("Unknown Part ID: " + id); break;
            }
    }

    public static void SetCharHat(TolvikMulti_ZivoreroParts zivorero, string id)
    {
        if (Find(GetPartsList.list_Hats, id) is { } part)
            (zivorero.hat.Picture, zivorero.helmet.Picture) = (part.hat, part.helmet);
    }

    public static void SetCharEye(TolvikMulti_ZivoreroParts zivorero, string id)
    {
        if (Find(GetPartsList.list_Eyes, id) is { } part)
            (zivorero.eye.Picture, zivorero.eyeBrow.Picture) = (part.eye, part.eyeBrow);
    }

    public static void SetCharSkin(TolvikMulti_ZivoreroParts zivorero, string id)
    {
        if (Find(GetPartsList.list_Skins, id) is not { } part)
            return;
        zivorero.body.Picture = part.body;
        zivorero.armL.Picture = zivorero.armR.Picture = part.arm;
        zivorero.legL.Picture = zivorero.legR.Picture = part.leg;
    }

    public static void SetCharClothes(TolvikMulti_ZivoreroParts zivorero, string id, string genderStr)
    {
        if (Find(GetPartsList.ClothesFor(genderStr), id) is not { } part)
            return;
        (zivorero.shirt.Picture, zivorero.pants.Picture) = (part.shirt, part.pants);
        (zivorero.front.Picture, zivorero.back.Picture) = (part.front, part.back);
        zivorero.sleeveL.Picture = zivorero.sleeveR.Picture = part.sleeve;
        zivorero.shoesL.Picture = zivorero.shoesR.Picture = part.shoe;
    }

    private static T? Find<T>(IReadOnlyList<T> parts, string id) where T : ZivoreroPart => parts.LastOrDefault(part => part.id == id);
}
