namespace Tolvik.Screens.Hub;

/// <summary>The steps of the guided tutorial, each named after what the guide shows in it.</summary>
public static class HubStep
{
    public const int TakeOff = 0, Welcome = 1, Moon = 2;
    public const int Plot = 3, Build = 4, HouseReady = 5, HouseDoor = 6;
    public const int PrizeButton = 7, Draw = 8, Gift = 9, Praise = 10;
    public const int Portal = 11, PickRoom = 12, Map = 13, CloseMap = 14;
}
