using System.Numerics;
using Tolvik.Engine;

namespace Tolvik.Game.Framework;

/// <summary>Makes a film the scene of the lesson of this name.</summary>
public sealed class LessonAttribute(string name) : SceneAttribute(Prefix + name)
{
    public const string Prefix = "AnimatedLesson_";
}

/// <summary>A lesson's film, for a game that shows it in a player of its own.</summary>
public interface ILessonFilm
{
    /// <summary>Lessons turn the stage.</summary>
    static readonly Vector2 Landscape = new(3413, 1920);

    /// <summary>Places the film at its first frame. Neither it nor its narration is started; both lie on one object.</summary>
    /// <param name="state">The animator's state that runs through the film.</param>
    static (AnimatorState Film, AudioSource Narration) Place(string lesson, SceneObject parent, string state) =>
        ((ILessonFilm)Activator.CreateInstance(Catalog.Scenes[LessonAttribute.Prefix + lesson].Type, nonPublic: true)!).PlaceIn(parent, lesson, state);

    protected (AnimatorState Film, AudioSource Narration) PlaceIn(SceneObject parent, string lesson, string state);
}
