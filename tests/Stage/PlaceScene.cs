using Tolvik.Engine;

namespace Tolvik.Stage;

/// <summary>Two scenes with nothing but their names and a button, for tests that need a place to come from and one to go to.</summary>
[Scene("Test.Shore"), Scene("Test.Island")]
sealed class PlaceScene : SceneDesign
{
    protected override void Build()
    {
        Part<Label>("name", 0, 600).Text = Attribute.Name;
        Button("go", 0, 0, Look.Go, "GO!");
    }
}
