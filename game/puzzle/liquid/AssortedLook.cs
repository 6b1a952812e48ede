/// <summary>Coins and notes, large and small bubbles: of the things below it one stays, another one for each drop.</summary>
public sealed class AssortedLook : Component
{
    protected override void Created()
    {
        int chosen = Chance.Between(0, Transform.ChildCount);
        for (int i = 0; i < Transform.ChildCount; i++)
            Transform.Child(i).Owner.IsActive = i == chosen;
    }
}
