using Modules.Corvex.Ioc;

namespace Tests.Kit;

/// <summary>Registrations written as a sentence, and how types are named in messages.</summary>
public sealed class RegistrationTest : IDisposable
{
    private readonly ServiceContainer container = new();

    public void Dispose() => container.Dispose();

    private interface IPet;

    private class Dog : IPet;

    private sealed class Poodle : Dog;

    private sealed class Shelf<TKey, TValue>
    {
        public sealed class Board;
    }

    [Fact]
    public void A_sentence_registers_at_its_end()
    {
        var rex = new Poodle();
        var sentence = container.CreateService(typeof(Dog)).SetImplementationInstance(rex).BindTo<IPet>();
        Assert.Null(container.GetService<IPet>());
        sentence.AsSingleton();
        Assert.Same(rex, container.GetService<IPet>());
        Assert.Throws<InvalidOperationException>(sentence.Apply);
    }

    [Fact]
    public void The_type_comes_from_the_sentence_or_from_the_instance()
    {
        container.CreateService<Dog>(new Poodle()).BindTo<Dog>().Apply();
        container.CreateService((object)new Poodle()).Apply();
        Assert.Equal(5, container.Count);
        // Nothing was bound, so the poodle cannot be found.
        Assert.Null(container.GetService<Poodle>());
        Assert.Throws<InvalidOperationException>(() => container.CreateService<Dog>().Apply());
        Assert.Throws<InvalidOperationException>(() => container.CreateService<Poodle>().Apply());
    }

    [Fact]
    public void Lifetimes_end_the_sentence()
    {
        container.CreateService<Dog>().BindTo<Dog>().AsScoped();
        container.CreateService().SetImplementationType<Poodle>().BindTo(typeof(IPet)).AsTransient();
        using var scope = container.CreateScope();
        Assert.NotSame(container.GetService<Dog>(), scope.GetService<Dog>());
        Assert.NotSame(scope.GetService<IPet>(), scope.GetService<IPet>());
    }

    [Fact]
    public void Assets_are_loaded_and_copied_when_they_are_needed()
    {
        using var content = new ContentFixture();
        content.Write("Texts/hello.txt", "Hello");
        var sentence = container.CreateEngineService<TextAsset>().BindTo<TextAsset>().SetPathToResource("Texts/nowhere");
        sentence.AsTransient();
        Assert.Contains("'Texts/nowhere'", Assert.Throws<InvalidOperationException>(() => container.GetService<TextAsset>()).Message);

        sentence.SetPathToResource("Texts/hello").SetKeepReferenceToResource(true);
        var copy = container.GetRequiredService<TextAsset>();
        Assert.Equal("Hello", copy.Text);
        Assert.NotSame(copy, container.GetService<TextAsset>());

        sentence.SetInstantiateOnDemand(false).SetPathToResource("Texts/nowhere");
        var kept = container.GetRequiredService<TextAsset>();
        Assert.Same(kept, container.GetService<TextAsset>());
        // A reference to what was unloaded is none.
        Assets.Unload(kept);
        Assert.Throws<InvalidOperationException>(() => container.GetService<TextAsset>());

        using var other = new ServiceContainer();
        other.CreateEngineService<TextAsset>().SetImplementationInstance(copy).SetUseInstance().BindTo<TextAsset>().AsSingleton();
        Assert.Same(copy, other.GetService<TextAsset>());
    }

    [Theory]
    [InlineData(typeof(int[][,]), "int[][,]", "int[][,]")]
    [InlineData(typeof(Dog), "Tests.Kit.RegistrationTest+Dog", "Dog")]
    [InlineData(typeof(Dictionary<int, string[]>), "System.Collections.Generic.Dictionary<int, string[]>", "Dictionary<int, string[]>")]
    [InlineData(typeof(Dictionary<,>), "System.Collections.Generic.Dictionary<,>", "Dictionary<,>")]
    [InlineData(typeof(Shelf<int, Dog>.Board), "Tests.Kit.RegistrationTest+Shelf<int, Tests.Kit.RegistrationTest+Dog>+Board", "Board")]
    public void Types_are_named_as_they_are_written(Type type, string full, string brief)
    {
        Assert.Equal(full, TypeNameHelper.GetTypeDisplayName(type));
        Assert.Equal(brief, TypeNameHelper.GetTypeDisplayName(type, fullName: false));
    }

    [Fact]
    public void Type_parameters_are_named_on_request()
    {
        var parameter = typeof(Dictionary<,>).GetGenericArguments()[0];
        Assert.Equal("", TypeNameHelper.GetTypeDisplayName(parameter));
        Assert.Equal("TKey", TypeNameHelper.GetTypeDisplayName(parameter, includeGenericParameterNames: true));
        Assert.Equal("Dictionary<TKey, TValue>", TypeNameHelper.GetTypeDisplayName(typeof(Dictionary<,>), false, true));
        Assert.Null(TypeNameHelper.GetTypeDisplayName(item: null));
    }
}
