using Tolvik.Game.Framework;

namespace Tolvik.Games.Grade4.ToyFactory;

/// <summary>A question is a whole table. What is blank in it, and what lies on the tray, the game draws anew each time.</summary>
public abstract class ToyQuestions : QuestionMaker<ResponseQuestion_Toy>
{
    protected sealed override string Answer(ResponseQuestion_Toy question) => string.Join(", ", question.answer_options);

    protected sealed override IReadOnlyList<string> Choices(ResponseQuestion_Toy question, int level, Random random) => [];
}
