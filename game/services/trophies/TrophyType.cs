namespace Kvor.Services;

public enum TrophyType
{
    None = 0,
    Bonus_Kitchen = 1,
    Bonus_Pirates = 100,
    Boss_Phone = 200,
    Boss_Diamond = 300,
    Boss_Safe = 400,
}
