using Modules.Corvex.Ioc;

namespace Tests.Kit;

/// <summary>Registrations: what a container accepts, refuses and forgets.</summary>
public sealed class ContainerTest : IDisposable
{
    private readonly ServiceContainer container = new();

    public void Dispose() => container.Dispose();

    private interface ILamp;

    private interface IHeater;

    private sealed class Candle : ILamp, IHeater;

    private sealed class Bulb : ILamp;

    private sealed class Stove : IHeater;

    [Fact]
    public void A_container_finds_itself()
    {
        Assert.Equal(3, container.Count);
        container.GetRequiredService<IServiceContainer>().AddSingletonService<Bulb, ILamp>();
        Assert.Equal(4, container.Count);
        Assert.IsType<Bulb>(container.GetRequiredService<IServiceProvider>().GetService<ILamp>());
        using var scope = container.GetRequiredService<IServiceScopeFactory>().CreateScope();
        Assert.IsType<Bulb>(scope.GetService<ILamp>());
    }

    [Fact]
    public void One_implementation_is_registered_once()
    {
        container.AddSingletonService<Candle, ILamp>();
        var error = Assert.Throws<InvalidOperationException>(() => container.AddTransientService<Candle, IHeater>());
        Assert.Equal(
            "Unable to add a new service of type 'Tests.Kit.ContainerTest+Candle'. The service container already contains a service with the same type.",
            error.Message
        );
        Assert.Null(container.GetService<IHeater>());
        Assert.Throws<ArgumentNullException>(() => container.CreateService().SetImplementationFactory(_ => new Bulb()).BindTo<ILamp>().Apply());
    }

    [Fact]
    public void An_exclusive_binding_stands_alone()
    {
        container.AddSingletonService<Bulb, ILamp>();
        var late = Assert.Throws<InvalidOperationException>(() => container.AddSingletonService<Candle, ILamp>(ServiceBindingOptions.Exclusive));
        Assert.EndsWith("because the abstraction is already reserved by other services.", late.Message);

        var stove = new ServiceDescriptor<Stove>(
            ServiceLifetime.Singleton,
            [new ServiceBinding(typeof(IHeater), ServiceBindingOptions.Exclusive)]
        );
        container.AddService(stove);
        // The second of its bindings is refused, so the first must not hold either.
        var refused = Assert.Throws<InvalidOperationException>(() => container.CreateService<Candle>().BindTo<ILamp>().BindTo<IHeater>().Apply());
        Assert.EndsWith("is already reserved by another service and marked as exclusive.", refused.Message);
        Assert.IsType<Bulb>(container.GetService<ILamp>());

        Assert.True(container.RemoveService(stove));
        container.CreateService<Candle>().BindTo<ILamp>().BindTo<IHeater>().Apply();
        Assert.IsType<Candle>(container.GetService<IHeater>());
    }

    [Fact]
    public void Only_an_equal_descriptor_removes_a_registration()
    {
        ServiceBinding lamp = new(typeof(ILamp));
        ServiceBinding heater = new(typeof(IHeater));
        container.AddSingletonService<Bulb, ILamp>();
        container.AddService(new ServiceDescriptor(ServiceLifetime.Scoped, typeof(Candle), [lamp, heater]));
        Assert.IsType<Candle>(container.GetService<ILamp>());

        Assert.False(container.RemoveService(new ServiceDescriptor(ServiceLifetime.Singleton, typeof(Candle), [lamp, heater])));
        Assert.False(container.RemoveService(new ServiceDescriptor(ServiceLifetime.Scoped, typeof(Candle), [heater, lamp])));
        Assert.False(container.RemoveService(new ServiceDescriptor(ServiceLifetime.Scoped, typeof(Candle), [lamp, heater], _ => null)));
        Assert.False(container.RemoveService(new ServiceDescriptor(new Candle(), [lamp, heater])));
        Assert.True(container.RemoveService(new ServiceDescriptor(ServiceLifetime.Scoped, typeof(Candle), [lamp, heater])));

        Assert.IsType<Bulb>(container.GetService<ILamp>());
        Assert.Null(container.GetService<IHeater>());
    }

    [Fact]
    public void A_removed_singleton_comes_back_as_the_same_instance()
    {
        var descriptor = new ServiceDescriptor<Bulb>(ServiceLifetime.Singleton, [new ServiceBinding(typeof(ILamp))]);
        container.AddService(descriptor);
        var bulb = container.GetService<ILamp>();
        container.RemoveService(descriptor);
        Assert.Null(container.GetService<ILamp>());
        container.AddService(descriptor);
        Assert.Same(bulb, container.GetService<ILamp>());
    }

    [Fact]
    public void After_its_end_a_container_refuses_everything()
    {
        var descriptor = new ServiceDescriptor(new Bulb(), [new ServiceBinding(typeof(ILamp))]);
        container.AddService(descriptor);
        using var scope = container.CreateScope();
        container.Dispose();
        container.Dispose();
        foreach (
            var call in (Action[])
                [
                    () => container.AddService(descriptor),
                    () => container.RemoveService(descriptor),
                    () => container.GetService<ILamp>(),
                    () => container.CreateScope(),
                    () => scope.GetService<ILamp>(),
                ]
        )
            Assert.Equal("IServiceContainer", Assert.Throws<ObjectDisposedException>(call).ObjectName);
    }

    [Fact]
    public void A_registration_can_be_validated()
    {
        ServiceBinding[] lamp = [new(typeof(ILamp))];
        new ServiceEntity(ServiceLifetime.Singleton, typeof(Bulb), lamp).Validate();
        Assert.Throws<ArgumentNullException>(() => new ServiceEntity(ServiceLifetime.Singleton, null, lamp).Validate());
        Assert.Throws<ArgumentException>(() => new ServiceEntity(ServiceLifetime.Singleton, typeof(Bulb), null).Validate());
        Assert.Throws<ArgumentException>(() => new ServiceEntity(ServiceLifetime.Singleton, typeof(ILamp), lamp).Validate());
        Assert.Throws<InvalidCastException>(() => new ServiceEntity(ServiceLifetime.Singleton, typeof(Bulb), lamp, new Candle()).Validate());
        Assert.Throws<InvalidOperationException>(() => new ServiceEntity(ServiceLifetime.Scoped, typeof(Bulb), lamp, new Bulb()).Validate());
        var stove = Assert.Throws<InvalidCastException>(() => new ServiceEntity(ServiceLifetime.Singleton, typeof(Stove), lamp).Validate());
        Assert.StartsWith("A service of type 'Tests.Kit.ContainerTest+Stove' cannot be resolved by type 'Tests.Kit.ContainerTest+ILamp'.", stove.Message);
    }
}
