/*
 * Dresses the pilot once, at Start, in the avatar's outfit or in the child's own selection.
 */
using Tolvik.Engine;
using Tolvik.Game.Core;

namespace Tolvik.Game.Hub;

/// <summary>The child's Zivorero on board, dressed as the user map last said.</summary>
sealed class SpaceshipPilot : Behaviour
{
    protected override void Start()
    {
        var profile = UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile;
        var outfit = ZivoreroOutfit.OfAvatar(SpaceshipResponseData.Whole(profile?.avatar?.id));
        // The selection counts only when all four ids are there; if one is missing, the avatar's
        // whole outfit stays. A null gender is taken from the avatar.
        if (profile?.avatar_Selection is { hat.id: { } hat, eye.id: { } eyes, skin.id: { } skin, clothes.id: { } clothes })
            outfit = new(profile.avatar_Selection.gender ?? outfit.gender, [hat, eyes, skin, clothes]);
        Object.Get<TolvikMulti_ZivoreroParts>().Wear(outfit);
    }
}
