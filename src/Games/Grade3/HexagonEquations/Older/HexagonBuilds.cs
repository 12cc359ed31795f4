namespace Tolvik.Games.Grade3.HexagonEquations;

public sealed class P08_GameManager_119 : PlainHexagonGame
{
    public override string StoryText => planetID == "109" ? HexagonStories.Omega : HexagonStories.Treasure;

    protected override ResponseQuestion_P119 TutorialQuestion =>
        (isVizirozadurX ? HexagonQuestion.Of("2 X 2 = 4", "m") : HexagonQuestion.Of("7 - 1 = 6", "n")).ToRecord();
}

public sealed class P08_GameManager_133 : PlainHexagonGame
{
    public override string StoryText => HexagonStories.Bees;

    protected override ResponseQuestion_P119 TutorialQuestion => HexagonQuestion.Of("1430 + 1170 = 2600", "n").ToRecord();
}
