using Tolvik.Engine;
using Tolvik.Game.Contract;
using Tolvik.Game.Core;

namespace Tolvik.Screens.Hub;

/// <summary>The child's Zivorero on board, dressed as the user map last said.</summary>
sealed class SpaceshipPilot : Behaviour
{
    protected override void Start() =>
        Object.Get<TolvikMulti_ZivoreroParts>().Wear(ZivoreroOutfit.Of(UserProfileManager.GetCurrentLoggedInUserMap()?.data?.profile));
}
