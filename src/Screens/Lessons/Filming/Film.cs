using System.Numerics;
using System.Text.RegularExpressions;
using Tolvik.Engine;
using Tolvik.Game.Framework;

namespace Tolvik.Screens.Lessons;

/// <summary>
/// What a lesson shows, written along its script: <see cref="Beat"/> and <see cref="On"/> go to a moment, and what follows
/// happens then. docs/lessons.md lists the words.
/// </summary>
public abstract partial class Film : ScreenDesign, ILessonFilm
{
    /// <summary>Where things may rest: above the caption, and clear of the edges.</summary>
    public static readonly Area Room = new(-1650, -620, 1650, 920);

    private Lesson lesson = null!;
    private Reel reel = null!;
    private int beat = -1;

    /// <summary>How far <see cref="On"/> has read in the beat.</summary>
    private (int Sentence, int Letter) read;

    public sealed override Vector2 StageSize => ILessonFilm.Landscape;

    protected override Daylight Daylight => Daylight.OfGrade(lesson.Grade);

    /// <summary>Places the backdrop, then goes through all beats of the script in their order.</summary>
    protected abstract void Shoot();

    protected sealed override void Build() => BuildAs(new LessonScene(LessonList.All.Single(each => each.SceneName == Attribute.Name)));

    (AnimatorState Film, AudioSource Narration) ILessonFilm.PlaceIn(SceneObject parent, string lesson, string state)
    {
        var placed = PlaceIn(parent, LessonList.All.First(each => each.Name == lesson));
        return (placed.Animate(state), placed.Narration);
    }

    internal Reel PlaceIn(SceneObject parent, Lesson filmed)
    {
        using var _ = Inside(parent);
        (lesson, reel) = (filmed, Part<Reel>("film"));
        reel.Beats = Script.Of(lesson);
        var narration = reel.Object.Add<AudioSource>();
        (narration.Clip, narration.KeepsInStep) = (Resources.Sound("VoiceOver/lessons/" + lesson.Name), true);
        using (Inside(reel))
        {
            Shoot();
            if (beat < reel.Beats.Count - 1)
                throw new InvalidOperationException($"{lesson.Name} shows nothing for the beat \"{reel.Beats[beat + 1].Name}\"");
            Captions();
        }
        reel.ShowAt(0);
        return reel;
    }

    /// <summary>Goes to the start of the script's next beat, half a second before its first word.</summary>
    protected void Beat(string name)
    {
        if (reel.Beats.ElementAtOrDefault(++beat) is not { } next || next.Name != name)
            throw new InvalidOperationException($"\"{name}\" is not the next beat in the script of {lesson.Name}");
        (reel.Now, read) = (next.Start, (0, 0));
    }

    /// <summary>
    /// Goes to where the beat next says these whole words, in capitals or not. That is exact at the start of a sentence, and
    /// reckoned from the letters inside it.
    /// </summary>
    protected void On(string words)
    {
        var sentences = reel.Beats[beat].Sentences;
        var wanted = new Regex($@"(?<!\w){Regex.Escape(words)}(?!\w)", RegexOptions.IgnoreCase);
        for (; read.Sentence < sentences.Count; read = (read.Sentence + 1, 0))
            if (sentences[read.Sentence] is var said && wanted.Match(said.Words, read.Letter) is { Success: true } found)
            {
                reel.Now = float.Lerp(said.Start, said.End, found.Index / (float)said.Words.Length);
                read.Letter = found.Index + found.Length;
                return;
            }
        throw new InvalidOperationException($"The beat \"{reel.Beats[beat].Name}\" of {lesson.Name} says no further \"{words}\"");
    }

    /// <summary>Goes on by so many seconds.</summary>
    protected void Later(float seconds) => reel.Now += seconds;

    /// <summary>The actors come one by one, each on its words: the terms of a sum, as it is read out.</summary>
    protected void Tell(Actor[] actors, params string[] words)
    {
        foreach (var (i, cue) in words.Index())
        {
            On(cue);
            actors[i].Come();
        }
    }

    /// <summary>On each of the words the next thing hops and gets its number. Returns the numbers.</summary>
    protected Actor[] Count(Actor[] things, string words) =>
    [
        .. words.Split(' ').Select((word, i) =>
        {
            On(word);
            var thing = things[i].Hop(40);
            var size = Math.Clamp(thing.Face.Height * 0.6f, 100, 200);
            return Sign($"{i + 1}", thing.Place.X, thing.Place.Y + thing.Face.Height / 2f + size * 0.7f, size).Come();
        }),
    ];

    /// <summary>All that is there goes, but for these.</summary>
    protected void Clear(params Actor[] but)
    {
        foreach (var actor in reel.Actors.Except(but).Where(actor => actor.Face.Object.Parent == reel.Object && actor.IsThere))
            actor.Go();
    }
}
