/// <summary>Whom somebody plays in a segment. Robber, farmer and pig never meet and share a number.</summary>
public enum RoleInLevel
{
    Plumber = 0,
    Girl = 1,
    Goo = 2,
    Chef = 3,
    OldWoman = 4,
    GirlRefueling = 5,
    Security = 6,
    Thief = 7,
    Farmer = 7,
    Pig = 7,
}
