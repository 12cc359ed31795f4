using Tolvik.Engine;
using Tolvik.Game.Contract;

namespace Tolvik.Screens.Multiplayer;

// The multiplayer screens dress from the hub's list, but without helmets.
public sealed partial class TolvikMulti_Profile
{
    private static Hub_PartsList Parts => Hub_ChangeClothes.GetPartsList;

    public static IReadOnlyList<PartData> GetHatList() => TolvikMulti_PartsList.Of(Parts.list_Hats, part => part.hat).list_Parts;

    public static IReadOnlyList<PartData> GetEyeList() => TolvikMulti_PartsList.Of(Parts.list_Eyes, part => part.eye).list_Parts;

    public static IReadOnlyList<PartData> GetBodyList() => TolvikMulti_PartsList.Of(Parts.list_Skins, part => part.body).list_Parts;

    public static IReadOnlyList<PartData> GetClothesList() => TolvikMulti_PartsList.Of(Parts.list_ClothesM, part => part.shirt).list_Parts;

    public static IReadOnlyList<Picture> GetEyebrowList() => Layers(Parts.list_Eyes, part => part.eyeBrow);
    public static IReadOnlyList<Picture> GetArmList() => Layers(Parts.list_Skins, part => part.arm);
    public static IReadOnlyList<Picture> GetLegList() => Layers(Parts.list_Skins, part => part.leg);
    public static IReadOnlyList<Picture> GetPantsList() => Layers(Parts.list_ClothesM, part => part.pants);
    public static IReadOnlyList<Picture> GetSkirtList() => Layers(Parts.list_ClothesF, part => part.pants);
    public static IReadOnlyList<Picture> GetSleeveList() => Layers(Parts.list_ClothesM, part => part.sleeve);
    public static IReadOnlyList<Picture> GetShoeMList() => Layers(Parts.list_ClothesM, part => part.shoe);
    public static IReadOnlyList<Picture> GetShoeFList() => Layers(Parts.list_ClothesF, part => part.shoe);
    public static IReadOnlyList<Picture> GetFrontList() => Layers(Parts.list_ClothesM, part => part.front);
    public static IReadOnlyList<Picture> GetBackList() => Layers(Parts.list_ClothesM, part => part.back);

    /// <param name="currClothesArr">Hat, eyes, skin and clothes. An id that the list doesn't have changes nothing.</param>
    public static void SetCharSprites(TolvikMulti_ZivoreroParts zivorero, string genderStr, IReadOnlyList<string> currClothesArr)
    {
        SetCharHat(zivorero, genderStr, currClothesArr.ElementAtOrDefault(0));
        SetCharEye(zivorero, genderStr, currClothesArr.ElementAtOrDefault(1));
        SetCharSkin(zivorero, genderStr, currClothesArr.ElementAtOrDefault(2));
        SetCharClothes(zivorero, genderStr, currClothesArr.ElementAtOrDefault(3));
    }

    public static void SetCharHat(TolvikMulti_ZivoreroParts zivorero, string genderStr, string? hatSpriteName)
    {
        if (Match(Parts.list_Hats, hatSpriteName) is { } part)
            zivorero.hat.Picture = part.hat;
    }

    public static void SetCharEye(TolvikMulti_ZivoreroParts zivorero, string genderStr, string? eyeSpriteName)
    {
        if (Match(Parts.list_Eyes, eyeSpriteName) is { } part)
            Hub_ChangeClothes.SetCharEye(zivorero, part.id);
    }

    public static void SetCharSkin(TolvikMulti_ZivoreroParts zivorero, string genderStr, string? skinSpriteName)
    {
        if (Match(Parts.list_Skins, skinSpriteName) is { } part)
            Hub_ChangeClothes.SetCharSkin(zivorero, part.id);
    }

    /// <summary>A gender that names no cut leaves trousers and shoes as they are.</summary>
    public static void SetCharClothes(TolvikMulti_ZivoreroParts zivorero, string genderStr, string? clothesSpriteName)
    {
        zivorero.front.Picture = zivorero.back.Picture = null;
        if (Match(Parts.list_ClothesM, clothesSpriteName) is not { } part)
            return;
        var worn = (zivorero.pants.Picture, zivorero.shoesL.Picture, zivorero.shoesR.Picture);
        Hub_ChangeClothes.SetCharClothes(zivorero, part.id, genderStr);
        if (genderStr is not (ZivoreroOutfit.Male or ZivoreroOutfit.Female))
            (zivorero.pants.Picture, zivorero.shoesL.Picture, zivorero.shoesR.Picture) = worn;
    }

    /// <summary>The first part that has the id's style word, which follows its first underscore.</summary>
    private static T? Match<T>(IReadOnlyList<T> parts, string? id) where T : ZivoreroPart =>
        id?.Split('_') is [_, { Length: > 0 } word, ..] ? parts.FirstOrDefault(part => part.id.Contains(word)) : null;

    private static Picture[] Layers<T>(IEnumerable<T> parts, Func<T, Picture?> layer) => [.. parts.Select(layer).OfType<Picture>()];
}
