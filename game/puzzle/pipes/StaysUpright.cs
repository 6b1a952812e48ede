namespace Quellan.Pipes;

/// <summary>However a thing is turned, this part of it stands upright: liquid in a glass lies flat.</summary>
public sealed class StaysUpright : Component
{
    protected override void Created() => Transform.Rotation = Quaternion.Identity;
}
