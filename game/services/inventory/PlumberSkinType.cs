namespace Kvor.Services;

/// <summary>The plumber's costumes. Names are stored and are part of paths; players never see them.</summary>
public enum PlumberSkinType
{
    None = 0,
    Plumber = 1,
    Mario = 2,
    PlumberGirl = 3,
    Chemist = 5,
    Homeless = 6,
    Lumberjack = 7,
    Ninja = 8,
    Dorvel = 9,
    SuperPlumber = 10,
    Robber = 11,
    Fireman = 12,
    Security = 13,
    Clown = 18,
    Potter = 19,
    Harley = 20,
    Joker = 21,
    Buzz = 22,
    Aqua = 23,
    Fallout = 24,
    Croft = 25,
    Catgirl = 26,
}
