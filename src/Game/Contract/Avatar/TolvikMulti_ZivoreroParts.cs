using Tolvik.Engine;

namespace Tolvik.Game.Contract;

/// <summary>A Zivorero on the stage: its seventeen slots, which <see cref="Hub_ChangeClothes"/> fills. An empty one shows nothing.</summary>
public sealed class TolvikMulti_ZivoreroParts : Behaviour
{
    /// <summary>The states of <see cref="figure"/>. It walks on the spot: whoever lets it walk moves its object.</summary>
    public const string Idle = "Idle", Walk = "Walk", Joy = "Joy";

    public Sprite eye, eyeBrow, body, armL, armR, legL, legR, hat, shirt, sleeveL, sleeveR, pants, shoesL, shoesR, front, back, helmet;
    public Animator figure;

    public void Wear(ZivoreroOutfit outfit) => Hub_ChangeClothes.SetCharSprites(this, outfit.arr_CurrentClothes, outfit.gender);
}
