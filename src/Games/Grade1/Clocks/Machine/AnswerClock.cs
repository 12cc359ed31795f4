using Tolvik.Engine;
using Tolvik.Games.Shared;

namespace Tolvik.Games.Grade1.Clocks;

/// <summary>A clock on the panel after a mistake, and below it the same time in another way.</summary>
/// <param name="Figures">What a dial shows.</param>
/// <param name="Dial">What a digital clock shows: here "half past" can be seen.</param>
public sealed record AnswerClock(ObjectClock_TellingTime Clock, Label Figures, AnalogClock? Dial);
