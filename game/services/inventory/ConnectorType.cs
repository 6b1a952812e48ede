namespace Kvor.Services;

/// <summary>What a hose ends in. Names are stored and are part of paths; players never see them.</summary>
public enum ConnectorType
{
    None = 0,
    Default = 1,
    Box = 2,
    Chest = 3,
    Diamond = 4,
    Frog = 5,
    Burger = 6,
    Robot = 7,
    Tower = 8,
    Brain = 9,
    Cake = 10,
    Candy = 11,
    Cone = 12,
    Crown = 13,
    Ghost = 14,
    Helm = 15,
    Mario = 16,
    Octopus = 17,
    Watermelon = 18,
    Default2 = 19,
    Default3 = 20,
    Default4 = 21,
    Default5 = 22,
    Default6 = 23,
}
