using Modules.Corvex.Ioc;

namespace Tests.Kit;

/// <summary>How a registration becomes a service.</summary>
public sealed class ResolutionTest : IDisposable
{
    private readonly ServiceContainer container = new();

    public void Dispose() => container.Dispose();

    private interface IPart;

    private class Part : IPart, IDisposable
    {
        public List<Part>? Ended { get; init; }

        public void Dispose() => Ended?.Add(this);
    }

    private sealed class OtherPart : Part;

    private sealed class Machine(IPart part, IEnumerable<IPart> all)
    {
        public IPart Part => part;
        public IPart[] All => [.. all];
    }

    private sealed class Choosy
    {
        public Choosy(IPart part) => Taken = part is not null ? "part" : "nothing";

        public Choosy(IPart part, Machine? machine) => Taken = machine is not null ? "part, machine" : "part, nothing";

        public string Taken { get; }
    }

    private sealed class Torn
    {
        public Torn(IPart part, Part also) { }

        public Torn(IPart part, OtherPart other) { }
    }

    private sealed class Hidden
    {
        private Hidden() { }
    }

    private sealed class Broken
    {
        public Broken() => throw new TimeoutException("its own");
    }

    private sealed class Hen(Egg egg)
    {
        public Egg Egg => egg;
    }

    private sealed class Egg(IReadOnlyList<Hen> hens)
    {
        public IReadOnlyList<Hen> Hens => hens;
    }

    private void Add<T>(ServiceLifetime lifetime, Func<IServiceProvider, object?>? factory = null, params Type[] abstractions) =>
        container.AddService(new ServiceDescriptor(lifetime, typeof(T), [.. abstractions.Append(typeof(T)).Select(type => new ServiceBinding(type))], factory));

    [Fact]
    public void Lifetimes_say_who_shares_an_instance()
    {
        Add<Part>(ServiceLifetime.Singleton);
        Add<OtherPart>(ServiceLifetime.Scoped);
        Add<Machine>(ServiceLifetime.Transient, _ => new Machine(null!, []));
        using var one = container.CreateScope();
        using var two = container.CreateScope();
        Assert.Same(one.GetService<Part>(), two.GetService<Part>());
        Assert.Same(one.GetService<OtherPart>(), one.GetService<OtherPart>());
        Assert.NotSame(one.GetService<OtherPart>(), two.GetService<OtherPart>());
        Assert.Same(container.GetService<OtherPart>(), container.GetService<OtherPart>());
        Assert.NotSame(one.GetService<Machine>(), one.GetService<Machine>());
    }

    [Fact]
    public void Missing_services_are_nothing_or_an_error()
    {
        Assert.Null(container.GetService<IPart>());
        Assert.Null(container.GetServices<IPart>());
        var part = typeof(IPart);
        const string message = "There is no service of type 'Tests.Kit.ResolutionTest+IPart'.";
        Assert.Equal(message, Assert.Throws<InvalidOperationException>(() => container.GetRequiredService<IPart>()).Message);
        Assert.Equal(message, Assert.Throws<InvalidOperationException>(() => container.GetRequiredServices(part)).Message);
        container.AddService(new ServiceDescriptor("a text", [new ServiceBinding(typeof(IPart))]));
        Assert.Null(container.GetService<IPart>());
        Assert.Throws<InvalidOperationException>(() => container.GetRequiredService<IPart>());
    }

    [Fact]
    public void The_newest_registration_answers_and_a_list_holds_all()
    {
        Add<Part>(ServiceLifetime.Singleton, null, typeof(IPart));
        Add<Machine>(ServiceLifetime.Transient);
        Assert.IsType<Part>(container.GetRequiredService<Machine>().Part);
        Add<OtherPart>(ServiceLifetime.Singleton, null, typeof(IPart));
        var machine = container.GetRequiredService<Machine>();
        Assert.IsType<OtherPart>(machine.Part);
        Assert.Equal([container.GetRequiredService<Part>(), container.GetRequiredService<OtherPart>()], machine.All);
        Assert.Equal(machine.All, container.GetRequiredServices<IPart>());
    }

    [Fact]
    public void A_busy_transient_stays_correct_when_it_is_compiled()
    {
        Add<Part>(ServiceLifetime.Scoped, null, typeof(IPart));
        Add<Machine>(ServiceLifetime.Transient);
        using var scope = container.CreateScope();
        for (int i = 0; i < 200; i++)
        {
            var machine = scope.GetRequiredService<Machine>();
            Assert.Same(scope.GetService<IPart>(), machine.Part);
            Assert.NotSame(machine, scope.GetService<Machine>());
            // Time for the compiler, which works beside.
            if (i == 100)
                Thread.Sleep(50);
        }
        Add<OtherPart>(ServiceLifetime.Scoped, null, typeof(IPart));
        Assert.IsType<OtherPart>(scope.GetRequiredService<Machine>().Part);
    }

    [Fact]
    public void The_constructor_with_most_services_is_taken()
    {
        Add<Part>(ServiceLifetime.Singleton, null, typeof(IPart));
        Add<Choosy>(ServiceLifetime.Transient);
        Assert.Equal("part", container.GetRequiredService<Choosy>().Taken);

        using var generous = new ServiceContainer(new ServiceContainerOptions { AllowToInjectDefaults = true });
        generous.AddSingletonService<Part, IPart>();
        generous.AddTransientService<Choosy, Choosy>();
        Assert.Equal("part, nothing", generous.GetRequiredService<Choosy>().Taken);
        generous.AddTransientService<Machine, Machine>();
        Assert.Equal("part, machine", generous.GetRequiredService<Choosy>().Taken);
    }

    [Fact]
    public void What_cannot_be_made_says_why()
    {
        string Fault<T>() => Assert.Throws<InvalidOperationException>(() => container.GetService<T>()).Message;

        Add<Choosy>(ServiceLifetime.Singleton);
        Assert.StartsWith("No constructor for type 'Tests.Kit.ResolutionTest+Choosy' can be instantiated", Fault<Choosy>());
        Add<Hidden>(ServiceLifetime.Singleton);
        Assert.StartsWith("A suitable constructor for type 'Tests.Kit.ResolutionTest+Hidden' could not be located.", Fault<Hidden>());

        Add<Part>(ServiceLifetime.Singleton, null, typeof(IPart));
        Add<OtherPart>(ServiceLifetime.Singleton);
        Add<Torn>(ServiceLifetime.Singleton);
        string[] lines = Fault<Torn>().Split(Environment.NewLine);
        Assert.Equal(3, lines.Length);
        Assert.Equal("Unable to activate type 'Tests.Kit.ResolutionTest+Torn'. The following constructors are ambiguous:", lines[0]);

        // What failed for want of a service works as soon as it is there.
        Assert.NotNull(container.GetService<Choosy>());
        Add<Broken>(ServiceLifetime.Singleton);
        Assert.Equal("its own", Assert.Throws<TimeoutException>(() => container.GetService<Broken>()).Message);
    }

    [Fact]
    public void Circles_are_reported_with_their_way()
    {
        Add<Hen>(ServiceLifetime.Transient);
        Add<Egg>(ServiceLifetime.Transient);
        var error = Assert.Throws<InvalidOperationException>(() => container.GetService<Hen>());
        Assert.Equal(
            """
            A circular dependency was detected for the service of type 'Tests.Kit.ResolutionTest+Hen'.
            Tests.Kit.ResolutionTest+Hen ->
            Tests.Kit.ResolutionTest+Egg ->
            Tests.Kit.ResolutionTest+Hen
            """,
            error.Message,
            ignoreLineEndingDifferences: true
        );
    }

    [Theory]
    [InlineData(ServiceLifetime.Singleton)]
    [InlineData(ServiceLifetime.Scoped)]
    [InlineData(ServiceLifetime.Transient)]
    public void Circles_through_factories_end_too(ServiceLifetime lifetime)
    {
        Add<Hen>(lifetime, provider => new Hen(provider.GetRequiredService<Egg>()));
        Add<Egg>(lifetime, provider => new Egg([provider.GetRequiredService<Hen>()]));
        string[] way = Assert.Throws<InvalidOperationException>(() => container.GetService<Hen>()).Message.Split(Environment.NewLine);
        Assert.Equal(4, way.Length);
        Assert.Equal($"A circular dependency was detected for the service of type '{way[3]}'.", way[0]);
        Assert.Equal(way[3] + " ->", way[1]);
        Assert.NotEqual(way[1], way[2]);
        // The failure leaves nothing behind.
        Assert.Throws<InvalidOperationException>(() => container.GetService<Egg>());
    }

    [Fact]
    public void A_factory_that_answers_nothing_is_asked_once()
    {
        int calls = 0;
        Add<Part>(
            ServiceLifetime.Singleton,
            _ =>
            {
                calls++;
                return null;
            }
        );
        Assert.Null(container.GetService<Part>());
        Assert.Null(container.GetService<Part>());
        Assert.Equal(1, calls);
    }

    [Fact]
    public void Scopes_dispose_what_they_made_newest_first()
    {
        List<Part> ended = [];
        Add<Part>(ServiceLifetime.Singleton, _ => new Part { Ended = ended });
        Add<OtherPart>(ServiceLifetime.Singleton, provider => new OtherPart { Ended = ended });
        var ready = new Part { Ended = ended };
        container.AddService(new ServiceDescriptor<object>(ready, [new ServiceBinding(typeof(IPart))]));
        var first = container.GetRequiredService<Part>();
        var second = container.GetRequiredService<OtherPart>();
        Assert.Same(ready, container.GetService<IPart>());
        container.Dispose();
        Assert.Equal([second, first], ended);
    }

    [Theory]
    [InlineData(false, 0)]
    [InlineData(true, 1)]
    public void Transients_are_disposed_only_where_asked(bool capture, int expected)
    {
        List<Part> ended = [];
        using var box = new ServiceContainer(new ServiceContainerOptions { CaptureDisposableTransientServices = capture });
        box.AddTransientService<Part, Part>(_ => new Part { Ended = ended });
        var scope = box.CreateScope();
        scope.GetService<Part>();
        scope.Dispose();
        Assert.Equal(expected, ended.Count);
        Assert.Equal("IServiceProvider", Assert.Throws<ObjectDisposedException>(() => scope.GetService<Part>()).ObjectName);
    }

    [Fact]
    public void Threads_share_one_singleton_while_others_register()
    {
        int made = 0;
        Add<Part>(
            ServiceLifetime.Singleton,
            _ =>
            {
                Interlocked.Increment(ref made);
                Thread.Sleep(5);
                return new Part();
            }
        );
        var seen = new Part?[8];
        Parallel.For(
            0,
            seen.Length,
            i =>
            {
                if (i == 0)
                    Add<OtherPart>(ServiceLifetime.Singleton);
                seen[i] = container.GetService<Part>();
            }
        );
        Assert.Equal(1, made);
        Assert.Single(seen.Distinct());
        Assert.NotNull(container.GetService<OtherPart>());
    }
}
