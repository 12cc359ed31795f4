namespace Tolvik.Games.Grade1.RescueLine;

sealed class FirstRescuePlayer : RescuePlayer<ResponseQuestionsP18>;
