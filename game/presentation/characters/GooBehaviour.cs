/// <summary>Goo runs over somebody, and then he is gone.</summary>
public sealed class GooBehaviour : Component
{
    private const float Speed = 0.75f;

    private static readonly int offsetMask = Shader.Property("_OffsetMask");

    private Renderer? gooRenderer;
    private SceneObject? characterUnderGoo;

    public void SetCharacterUnderGoo(SceneObject? character)
    {
        characterUnderGoo = character;
        gooRenderer = GetBelow<Renderer>();
        SetMask(0);
    }

    protected override void Started()
    {
        // Before the one whom it covers, and a little larger.
        Transform.Position += new Vector3(0, 0, -2);
        Transform.LocalScale = new Vector3(1.07f);
    }

    protected override void Update()
    {
        if (!gooRenderer.Exists() || gooRenderer.SharedMaterial is not { } material)
            return;
        float mask = material.Properties.GetFloat(offsetMask);
        if (mask < 1)
            SetMask(mask + Time.Frame * Speed);
        else if (characterUnderGoo.Exists() && characterUnderGoo.IsActiveInHierarchy)
            Swallow(characterUnderGoo);
    }

    private void Swallow(SceneObject character)
    {
        if (character.Get<Character>() is { } known)
            GetBelow<Heir>()?.TakeOver(known);
        character.IsActive = false;
    }

    private void SetMask(float value) => gooRenderer?.SharedMaterial?.Properties.Set(offsetMask, value);
}
