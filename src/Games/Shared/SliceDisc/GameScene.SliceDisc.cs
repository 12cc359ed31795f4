using Tolvik.Engine;

namespace Tolvik.Games.Shared;

public abstract partial class GameScene<T>
{
    /// <summary>A disc of this diameter on a plate that is 90 wider. Its slices are pale, and pink when chosen.</summary>
    protected SliceDisc SliceDisc(string name, float x, float y, int size, int slices) =>
        SliceDisc(name, x, y, size, slices, SliceArt.Face(Tint.Cream, size / 2f), SliceArt.Face(Tint.Pink, size / 2f), plate: 90);

    /// <summary>The same with the game's own round pictures, seen from above.</summary>
    /// <param name="plate">How much wider its plate is; 0 for none.</param>
    protected SliceDisc SliceDisc(string name, float x, float y, int size, int slices, Picture face, Picture chosenFace, int plate = 0)
    {
        const int thickness = 10;
        var disc = Part<SliceDisc>(name, x, y);
        (disc.radius, disc.face, disc.chosenFace, disc.touchSound) = (size / 2f, face, chosenFace, Resources.Sound("pop"));
        disc.Object.Add<CircleCollider>().Radius = (size + plate) / 2f;
        using (Inside(disc))
        {
            if (plate > 0)
                Sprite("plate", Look.Round(Tint.Blue).Up(size + plate + thickness, size + plate + thickness), 0, -thickness);
            using (Inside(disc.template = Part<DiscSlice>("slice").Hidden()))
            {
                disc.template.side = Sprite("side", null, 0, -thickness, size, size).Tinted(Tint.Navy.Lip.WithAlpha(0.55f)).Deep(1);
                disc.template.top = Sprite("top", null, 0, 0, size, size).Deep(2);
                disc.template.middle = Group("middle");
            }
        }
        disc.Cut(slices);
        return disc;
    }
}
