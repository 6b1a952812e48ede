/// <summary>Puts on what somebody wore who is not to be seen any more: hat, hair and glasses.</summary>
public sealed class Heir : Component
{
    public void TakeOver(Character character)
    {
        foreach (var thing in character.Worn)
            thing.SetParent(Transform, keepWorldPlace: false);
    }
}
