using Tolvik.Game.Hub;

namespace Tolvik.Game.Multiplayer;

// The multiplayer screens dress from the hub's list, but without helmets.
public sealed partial class TolvikMulti_Profile
{
    private static Hub_PartsList Parts => Hub_ChangeClothes.GetPartsList;

    public static IReadOnlyList<PartData> GetHatList() => TolvikMulti_PartsList.Of(Parts.list_Hats, part => part.hat).list_Parts;

    public static IReadOnlyList<PartData> GetEyeList() => TolvikMulti_PartsList.Of(Parts.list_Eyes, part => part.eye).list_Parts;

    public static IReadOnlyList<PartData> GetBodyList() => TolvikMulti_PartsList.Of(Parts.list_Skins, part => part.body).list_Parts;

    public static IReadOnlyList<PartData> GetClothesList() => TolvikMulti_PartsList.Of(Parts.list_ClothesM, part => part.shirt).list_Parts;

    /// <param name="currClothesArr">Hat, eyes, skin and clothes. An id that the list doesn't have changes nothing.</param>
    public static void SetCharSprites(TolvikMulti_ZivoreroParts zivorero, string genderStr, IReadOnlyList<string> currClothesArr)
    {
        var helmet = zivorero.helmet.Picture;
        Hub_ChangeClothes.SetCharSprites(zivorero, currClothesArr, genderStr);
        zivorero.helmet.Picture = helmet;
    }
}
