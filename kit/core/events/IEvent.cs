namespace Modules.Corvex.Ioc;

/// <summary>Something that happened and that others may want to hear of. Events are records of their own, one class each.</summary>
public interface IEvent;

/// <summary>Hears events of one kind. Whoever hears a base class also hears the classes derived from it.</summary>
public interface IEventSubscriber<in T>
    where T : IEvent
{
    Task OnHandleEventAsync(T evt);
}

/// <summary>Proof of a subscription: give it back to end it.</summary>
public interface ISubscriptionToken;
