namespace Tolvik.Engine;

/// <summary>Small values that outlive the program.</summary>
public static class StoredSettings
{
    public static void Commit() { }
}
