/*
 * Names the possible outcomes, so that callers can tell one failure from another; NONE is 0 and
 * therefore what an unset field holds.
 */
namespace Tolvik.Game.Lessons;

/// <summary>What came of asking for the animated lessons.</summary>
public static class AnimatedLessonMessage
{
    public enum Type
    {
        NONE,
        SUCCESS,
        TECHNICAL_ERROR,
        TIME_OUT,
        OFFLINE,
        FAILED,
        FAILED_TO_DOWNLOAD,
        FAILED_TO_LOAD_FROM_CACHE,
        FAILED_TO_GET_REFERENCE_SCENE,
        DATA_NOT_FOUND_IN_REFERENCE_SCENE,
        INSUFFICIENT_STORAGE,
    }
}
