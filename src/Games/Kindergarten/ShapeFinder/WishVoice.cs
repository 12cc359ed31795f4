using Tolvik.Engine;
using Tolvik.Game.UiKit;

namespace Tolvik.Games.Kindergarten.ShapeFinder;

/// <summary>Speaks a wish, put together from its words. The first one of a game follows a greeting.</summary>
public sealed class WishVoice : Behaviour
{
    private const string Intro = "HelloWeHaveLostSomeItemsAroundTheHouse";
    private const string FindShape = "FindThe___", FindPlace = "FindThe___Object___The___";
    private const float AroundIntro = 0.5f, AfterWish = 0.1f, AfterLoneShape = 0.65f;

    /// <summary>The sentence around the words, in pieces, and the seconds from each piece's start to the word that follows.</summary>
    private static readonly Dictionary<string, float> Carrier = new()
    {
        [FindShape] = 0.85f, [FindPlace] = 0.85f, ["Object"] = 0.65f, ["The"] = 0.6f,
    };

    public GameManager_P287_TutorialPrototype game;
    public VoiceOverAssetBundleHandler gameVoiceOverHandler;

    private Routine? speech;

    /// <summary>The clips of everything that the house can be asked about.</summary>
    public static string[] Lines =>
    [
        Intro, .. Carrier.Keys, .. Enum.GetNames<Shape>(),
        .. Enum.GetValues<Relation>().SelectMany(FloorPlan.Words).Select(ClipOf),
        .. FloorPlan.Landmarks.Select(landmark => ClipOf(landmark.Name)),
    ];

    public bool isPlayingQuestionAudio => speech is { Running: true };

    [NotCopied] public bool HasGreeted { get; private set; }

    /// <summary>The greeting is being spoken.</summary>
    [NotCopied] public bool IsIntro { get; private set; }

    /// <summary>A word that has no clip is passed over.</summary>
    public static IEnumerable<string> ClipsOf(Wish wish)
    {
        string[] clips = wish is { Word: { } word, Landmark: { } landmark }
            ? [FindPlace, ClipOf(wish.ShapeName), "Object", ClipOf(word), "The", ClipOf(landmark)]
            : [FindShape, ClipOf(wish.ShapeName)];
        return clips.Intersect(Lines);
    }

    /// <summary>The shape and where it lies, without asking for it.</summary>
    public static IEnumerable<string> PlaceOf(Wish wish) => ClipsOf(wish).Except([FindShape, FindPlace, "Object"]);

    /// <summary>In place of what is being said.</summary>
    /// <param name="wish">Asked when its turn has come: the child may have gone on meanwhile.</param>
    public void Say(Func<Wish?> wish)
    {
        BreakOff();
        if (IsIntro)
            return;
        speech = game.StartReading(RunSaying(wish), () =>
        {
            IsIntro = false;
            Say(wish);
        });
    }

    /// <summary>Of the greeting only the sound ends: the wish still follows in its time.</summary>
    public void BreakOff()
    {
        if (!IsIntro)
            speech?.Stop();
        gameVoiceOverHandler.Object.Get<AudioSource>().Stop();
    }

    /// <summary>Says what was wished for, and where it lay, without asking for it.</summary>
    public void Tell(IEnumerable<Wish> wishes)
    {
        Hush();
        speech = StartRoutine(RunTelling([.. wishes]));
    }

    public void Hush()
    {
        IsIntro = false;
        BreakOff();
    }

    private IEnumerator<Wait> RunTelling(Wish[] wishes)
    {
        foreach (var wish in wishes)
        {
            foreach (var clip in PlaceOf(wish))
                yield return gameVoiceOverHandler.PlayVoiceOverByContext(clip);
            yield return AfterLoneShape;
        }
    }

    private static string ClipOf(string words) => words == "in front of" ? "InFront" : Narrator.ClipOf(words);

    private IEnumerator<Wait> RunSaying(Func<Wish?> asked)
    {
        if (!HasGreeted)
        {
            HasGreeted = IsIntro = true;
            yield return AroundIntro;
            yield return gameVoiceOverHandler.PlayVoiceOverByContext(Intro) + AroundIntro;
            IsIntro = false;
        }
        if (asked() is not { } wish)
            yield break;
        foreach (var clip in ClipsOf(wish))
            yield return Math.Max(gameVoiceOverHandler.PlayVoiceOverByContext(clip), Carrier.GetValueOrDefault(clip));
        yield return (wish.Word is null ? AfterLoneShape : 0) + AfterWish;
    }
}
