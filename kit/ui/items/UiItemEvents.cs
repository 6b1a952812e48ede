using Modules.Corvex.Ioc;

namespace Modules.UiKit;

/// <summary>A screen or popup begins to come.</summary>
public sealed record UiBaseItemShowStarted<T>(T Definition) : IEvent;

/// <summary>A screen or popup begins to go.</summary>
public sealed record UiBaseItemHideStarted<T>(T Definition) : IEvent;
