using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade5.CrossingLasers;

/// <summary>The map with its two lasers, and what is written on it.</summary>
public sealed class StarChart : Behaviour
{
    public CellGrid grid;

    /// <summary>The one slides along the x axis and shines upwards, the other along the y axis.</summary>
    public GridMarker draggableXObject, draggableYObject;
    public SceneObject dragXSpritesParent, dragYSpritesParent;

    public SceneObject intersectParticleObject, originLabelObject, x10LabelObject, y10LabelObject;

    /// <summary>On a plate over each laser: the coordinate that it shines along.</summary>
    public Label xName, yName;
    public SceneObject[] planets = [];
    public Label[] planetLabels = [];

    /// <summary>From a planet to the middle of its name.</summary>
    public float nameAway;

    private StarMap map = null!;

    public Cell Crossing => new(draggableXObject.Cell.Column, draggableYObject.Cell.Row);

    public void SetUp(StarMap map, int level)
    {
        Aim(map.Start, atOnce: true);
        OnOff(draggableXObject, dragXSpritesParent, !map.IsXFixed);
        OnOff(draggableYObject, dragYSpritesParent, !map.IsYFixed);
        originLabelObject.Active = map.StartsAtZero;
        x10LabelObject.Active = y10LabelObject.Active = StarMap.NamesEnds(level);
        (this.map, xName.Object.Parent!.Active, yName.Object.Parent!.Active) = (map, false, false);
        foreach (var (i, planet) in planets.Index())
        {
            planet.Active = i < map.Planets.Count;
            if (!planet.Active)
                continue;
            var place = map.Planets[i].Place;
            planet.LocalPosition = new(grid.Layout.PlaceOf(place), 0);
            planetLabels[i].Text = map.Planets[i].Name;
            // It stays on the map.
            planetLabels[i].Object.LocalPosition = new(place.Column > StarMap.Steps / 2 ? -nameAway : nameAway, 0, 0);
        }
    }

    public void Aim(Cell point, bool atOnce = false)
    {
        draggableXObject.Send(point, atOnce);
        draggableYObject.Send(point, atOnce);
        Update();
    }

    public void ShowLasers(bool areOn)
    {
        foreach (var thing in new[] { draggableXObject.Object, draggableYObject.Object, intersectParticleObject })
            thing.Active = areOn;
    }

    public void NameX() => Write(xName, map.X.At(Crossing.Column));

    public void NameY() => Write(yName, map.Y.At(Crossing.Row));

    public void NameCrossing()
    {
        NameX();
        NameY();
    }

    protected override void Update() =>
        intersectParticleObject.LocalPosition = new(draggableXObject.Object.X, draggableYObject.Object.Y, 0);

    private static void Write(Label name, int value)
    {
        name.ShowSum(value);
        name.Object.Parent!.Show();
        name.Object.Parent.Pop();
    }

    /// <summary>A fixed laser has no handle, and takes no touch.</summary>
    private static void OnOff(GridMarker laser, SceneObject handle, bool isFree)
    {
        handle.Active = isFree;
        if (laser.Object.Find<BoxCollider>() is { } collider)
            collider.Enabled = isFree;
    }
}
