/*
 * Shows fourteen animals, some with hats, on a terraced landscape, in rows that are shifted
 * against each other. Build pairs the list of creatures with computed places to make the heroes,
 * and three buttons pass one reaction to all of them at once.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Screens.DevTools.Gallery;

/// <summary>The animals and their hats. In a game a hero answers by himself; here the buttons tell him.</summary>
[Scene("Gallery.Heroes")]
sealed class HeroesScene : ScreenDesign
{
    /// <summary>
    /// The order here is the order on screen, row by row from the top left.
    /// </summary>
    private static readonly Cast.Creature[] Heroes =
    [
        Animals.Owl.Wearing(Hat.Wizard), Animals.Lion.Wearing(Hat.Crown), Animals.Elephant.Wearing(Hat.Party), Animals.Rabbit,
        Animals.Monkey.Wearing(Hat.Explorer), Animals.Penguin.Wearing(Hat.Bobble), Animals.Cat.Wearing(Hat.Pirate),
        Animals.Bear.Wearing(Hat.Builder), Animals.Panda, Animals.Dog.Wearing(Hat.Cap), Animals.Pig.Wearing(Hat.Straw),
        Animals.Fox.Wearing(Hat.Chef), Animals.Frog.Wearing(Hat.Captain), Animals.Mouse,
    ];

    protected override Daylight Daylight => Daylight.Morning;

    protected override void Build()
    {
        Backdrop(new Place("terraces", 1, land =>
        {
            land.OpenSky();
            // The hills step by 380, the same as the rows of heroes below, so both must change
            // together.
            for (var row = 0; row < 4; row++)
                land.Hills(370 + row * 380, 16, land.Soil(0xC4EC9C), land.Soil(0x6CC85A), 0.8f);
            land.Corners(land.Flowers, land.Bush);
        }));
        // Rows of four and three in turn.
        var places =
            from row in Enumerable.Range(0, 4)
            from column in Enumerable.Range(0, 4 - row % 2)
            select (X: column * 260 - 390 + row % 2 * 130, Y: 500 - row * 380);
        // Rows of 4, 3, 4 and 3 give 14 places, and Zip stops at the shorter list, so a fifteenth
        // creature would silently not appear. The array makes each hero once; a lazy query would
        // make them anew at every press.
        Hero[] heroes = [.. Heroes.Zip(places, (who, place) => Hero(who, place.X, place.Y, 350))];
        Button("right", -340, -820, Look.Go, "RIGHT", 310).Calls(() => Array.ForEach(heroes, hero => hero.Answer(isRight: true)));
        Button("think", 0, -820, Look.Blue, "HMM", 310).Calls(() => Array.ForEach(heroes, hero => hero.Think()));
        Button("wrong", 340, -820, Look.Blue, "OOPS", 310).Calls(() => Array.ForEach(heroes, hero => hero.Answer(isRight: false)));
    }
}
