namespace Kvor.Services;

/// <summary>Who flies along with the plumber. Names are stored and are part of paths; players never see them.</summary>
public enum PetType
{
    None = 0,
    Dove = 1,
    Parrot = 2,
    Fish = 3,
    Bat = 4,
    Drone = 5,
    Pony = 6,
    Angel = 7,
    Dragon = 8,
    Ghost = 9,
    Butterfly = 10,
    Crab = 11,
    Devil = 12,
    Genie = 13,
    Mermaid = 14,
    Owl = 15,
    SeaHorse = 16,
    Shark = 17,
    Yoda = 18,
}
