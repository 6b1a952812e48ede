namespace Modules.Corvex.Ioc;

/// <summary>A registration of an authored thing: a template, or settings.</summary>
public interface IEngineFluentDescriptor<T> : IFluentGeneral<IEngineFluentDescriptor<T>>, IFluentImplementationInstance<IEngineFluentDescriptor<T>, T>
    where T : EngineObject
{
    /// <summary>Where the asset is loaded from, unless a reference is set.</summary>
    IEngineFluentDescriptor<T> SetPathToResource(string pathToResource);

    /// <summary>An asset that is loaded already.</summary>
    IEngineFluentDescriptor<T> SetReferenceToResource(T? referenceToResource);

    /// <summary>Holds what was loaded for later creations.</summary>
    IEngineFluentDescriptor<T> SetKeepReferenceToResource(bool keepReference);

    /// <summary>Whether the service is a copy of the asset, as usual, or the asset itself.</summary>
    IEngineFluentDescriptor<T> SetInstantiateOnDemand(bool instantiateOnBuild);

    /// <summary>The instance that was set is the service, as it is.</summary>
    IEngineFluentDescriptor<T> SetUseInstance();
}

/// <summary>
/// Loads and copies the asset when the service is first needed: <c>container.CreateEngineService&lt;Hud&gt;().SetPathToResource("Prefabs/Hud")</c>.
/// Where the asset comes from may still be changed after registration.
/// </summary>
public sealed class EngineFluentDescriptor<T> : FluentDescriptorBase<IEngineFluentDescriptor<T>>, IEngineFluentDescriptor<T>
    where T : EngineObject
{
    private string path = "";
    private T? reference;
    private bool shouldKeepReference;
    private bool shouldInstantiate = true;

    public EngineFluentDescriptor(IServiceContainer container)
        : base(container) => ImplementationFactory = CreateInstance;

    protected override IEngineFluentDescriptor<T> Fluent => this;

    public IEngineFluentDescriptor<T> SetPathToResource(string pathToResource)
    {
        path = pathToResource;
        return this;
    }

    public IEngineFluentDescriptor<T> SetReferenceToResource(T? referenceToResource)
    {
        reference = referenceToResource;
        return this;
    }

    public IEngineFluentDescriptor<T> SetKeepReferenceToResource(bool keepReference)
    {
        shouldKeepReference = keepReference;
        return this;
    }

    public IEngineFluentDescriptor<T> SetInstantiateOnDemand(bool instantiateOnBuild)
    {
        shouldInstantiate = instantiateOnBuild;
        return this;
    }

    public IEngineFluentDescriptor<T> SetUseInstance()
    {
        ImplementationFactory = null;
        return this;
    }

    public IEngineFluentDescriptor<T> SetImplementationInstance(T implementationInstance)
    {
        ImplementationInstance = implementationInstance;
        return this;
    }

    public override void Build() => ImplementationType ??= typeof(T);

    private T CreateInstance(IServiceProvider provider)
    {
        var asset = reference.OrNone() ?? Load();
        return shouldInstantiate ? Assets.Copy(asset) : asset;
    }

    private T Load()
    {
        var asset =
            Assets.Load<T>(path)
            ?? throw new InvalidOperationException(
                $"The service {typeof(T).Name} cannot be made: there is no such asset at '{path}'. Set its path or a reference to it."
            );
        if (shouldKeepReference)
            reference = asset;
        return asset;
    }
}

public static class EngineFluentDescriptorExtensions
{
    public static IEngineFluentDescriptor<T> CreateEngineService<T>(this IServiceContainer container)
        where T : EngineObject => new EngineFluentDescriptor<T>(container);
}
