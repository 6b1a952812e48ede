/// <summary>What breaks: it sounds like that.</summary>
public enum ObjectType
{
    None = 0,
    Mud = 1,
    Bottle = 2,
    Chicken = 3,
    Duck = 4,
}
