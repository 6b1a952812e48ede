/// <summary>The clients, the guard and the pig: who they are and what they wear.</summary>
public enum SpeciallRoomSkinType
{
    None = 0,
    Blondy = 1,
    Brunette = 2,
    OldWoman = 3,
    Retro = 4,
    Cheff = 5,
    Security = 6,
    Frau = 7,
    MulattoBath = 8,
    MulattoPark = 9,
    Redhead = 10,
    Assistant = 11,
    RetroGuy = 12,
    Strawberry = 13,
    Croft = 14,
    Catgirl = 15,
    Pig = 16,
    Farmer = 17,
    Scientist = 18,
}
