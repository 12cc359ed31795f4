namespace Tolvik.Games.Grade1.CheckIt;

/// <summary>The two answers, as records write them. They are compared as exact texts.</summary>
public static class Verdict
{
    public const string True = "TRUE", False = "FALSE";

    public const string Task = "True or false?";

    public static string Of(bool isTrue) => isTrue ? True : False;
}
