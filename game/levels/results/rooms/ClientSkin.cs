/// <summary>Skin and clothes of a client. All who look like her share them, so that she must be washed before each attempt.</summary>
internal sealed class ClientSkin(Character client)
{
    private static readonly int mainTexture = Shader.Property("_MainTex");

    private readonly Material? skin = client.GetBelow<Renderer>()?.SharedMaterial;
    private readonly CharacterExtraAssets? assets = client.GetBelow<CharacterExtraAssets>();

    public void Wash() => Wear(assets?.normalTexture);

    public void Soil() => Wear(assets?.burnedTexture);

    private void Wear(Texture? texture)
    {
        if (assets is not null)
            skin?.Properties.Set(mainTexture, texture);
    }
}
