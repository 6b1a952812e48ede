namespace Kvor.Services;

/// <summary>Components get the game's services from the hub.</summary>
internal sealed class HubSource : ServiceSource
{
    public override object? Find(Type service) => ServicesHub.Instance.Find(service);
}
