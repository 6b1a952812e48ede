using Modules.General;

namespace Quellan.Data;

/// <summary>Leads from settings to a template. It is loaded when somebody asks <see cref="link"/> for it.</summary>
public sealed class AssetLinkWrapper : IContentForm<AssetLinkWrapper>
{
    public AssetLink link;

    /// <summary>Copies may come from a pool, which makes so many in advance.</summary>
    public bool shouldUsePool = true;

    public int preInstantiateCount = 1;

    public AssetLinkWrapper(AssetLink link) => this.link = link;

    public AssetLinkWrapper(AssetLink link, bool usePool, int preInstantiateCount)
        : this(link) => (shouldUsePool, this.preInstantiateCount) = (usePool, preInstantiateCount);

    /// <summary>In content files it is the template's path.</summary>
    public static AssetLinkWrapper Read(ContentValue value) => new(value.As<AssetLink>());
}
