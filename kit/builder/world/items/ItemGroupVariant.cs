namespace Modules.Builder;

/// <summary>One look of what is built on a plot. In content files the name of its object is enough, where that is its identifier, too.</summary>
public sealed class ItemGroupVariant : IContentForm<ItemGroupVariant>
{
    public string VariantId { get; init; } = "";

    public SceneObject VariantObject { get; init; } = null!;

    static ItemGroupVariant IContentForm<ItemGroupVariant>.Read(ContentValue value) =>
        new()
        {
            VariantId = value.Text ?? value.Find("variantId")?.As<string>() ?? throw value.Fault("A look needs its variantId."),
            VariantObject = (value.Find("variantObject") ?? value).As<SceneObject>(),
        };
}
