namespace Modules.General;

/// <summary>Components get the kit's services from the registry.</summary>
internal sealed class RegistrySource : ServiceSource
{
    public override object? Find(Type service) => Services.Container.GetService(service);
}
