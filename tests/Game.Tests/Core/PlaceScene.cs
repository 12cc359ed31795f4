/*
 * Builds one plain game screen with a backdrop, a name and a GO button, used under two scene
 * names.
 */
using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Game.Tests.Core;

[Scene("Test.Shore"), Scene("Test.Island")]
sealed class PlaceScene : GameDesign
{
    protected override void Build()
    {
        Backdrop(Backdrops.Meadow());
        Text("name", Attribute.Name, 0, 600, Letters.Title);
        Button("go", 0, 0, Look.Go, "GO!");
    }
}
