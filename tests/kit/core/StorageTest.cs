using Modules.Corvex.Hosting;
using Modules.Corvex.Serialization;
using Modules.Corvex.Storage;

namespace Tests.Kit;

public sealed class StorageTest : EngineTest
{
    public sealed class Profile : DataModel
    {
        public int Coins { get; set; }
        public int Loads { get; set; }

        public override void OnAfterLoad() => Loads++;
    }

    public sealed class Other : DataModel;

    public sealed class Options : DataModelSingleton<Options>
    {
        public int Volume { get; set; }
    }

    private sealed class Failing(string identifier) : DataSource<Other>(identifier)
    {
        public override bool IsExists => false;

        public override void Delete() { }

        protected override object? LoadDataModel() => null;

        protected override bool SaveDataModel(Other model) => throw new IOException("the disk is full");
    }

    private sealed class NoSerializer : ISerializer;

    private FileSystemDataSource<Profile> Source(
        DataSourceBackupMode mode = DataSourceBackupMode.KeepPreviousCopy,
        ISerializer? serializer = null
    ) => new(Path.Combine(Folder, "deep", "A.dat"), new CommonFileSystemStorage(), serializer ?? new CommonBsonSerializer(), StorageScope.Local, mode);

    private string[] Files() => [.. Directory.GetFiles(Path.Combine(Folder, "deep")).Select(file => Path.GetFileName(file)).Order(StringComparer.Ordinal)];

    private void Save(int coins, DataSourceBackupMode mode = DataSourceBackupMode.KeepPreviousCopy)
    {
        var source = Source(mode);
        source.Load();
        source.DataModel!.Coins = coins;
        Assert.True(source.DataModel.Save());
    }

    private int? Read(string file) =>
        ((Profile?)new CommonBsonSerializer().Deserialize(File.OpenRead(Path.Combine(Folder, "deep", file)), typeof(Profile)))?.Coins;

    [Fact]
    public void A_save_keeps_the_previous_file()
    {
        var source = Source();
        Assert.Equal((StorageScope.Undefined, "Profile", false), (source.Scope, source.Identifier, source.IsExists));
        Assert.False(source.Save());
        source.Load();
        Assert.Equal(1, source.DataModel!.Loads);

        Save(1);
        Assert.Equal(["A.dat"], Files());
        Save(2);
        Assert.Equal(["A.dat", "A_bak.dat"], Files());
        Assert.Equal((2, 1), (Read("A.dat"), Read("A_bak.dat")));

        Assert.Equal(2, source.Peek(DataSourceFileKind.Actual)!.Coins);
        source.Delete();
        Assert.Empty(Files());
        Assert.True(source.IsLoaded);
    }

    [Theory]
    [InlineData("")]
    [InlineData("rubbish")]
    public void A_damaged_file_is_put_aside_and_the_backup_stays(string damage)
    {
        Save(1);
        Save(2);
        File.WriteAllText(Path.Combine(Folder, "deep", "A.dat"), damage);
        var source = Source();
        source.Load();
        Assert.Equal(1, source.DataModel!.Coins);
        source.DataModel.Coins = 3;
        source.Save();
        Assert.Equal(["A.dat", "A_bak.dat", "A_damaged.dat"], Files());
        Assert.Equal((3, 1), (Read("A.dat"), Read("A_bak.dat")));
        Assert.Equal(damage, File.ReadAllText(Path.Combine(Folder, "deep", "A_damaged.dat")));
        TakeErrors();

        // Without a backup the only file is worth keeping even more.
        File.WriteAllText(Path.Combine(Folder, "deep", "A.dat"), damage);
        Save(4, DataSourceBackupMode.Disabled);
        Assert.Equal(["A.dat", "A_bak.dat", "A_damaged.dat", "A_damaged2.dat"], Files());
        Assert.Equal(4, Read("A.dat"));
        TakeErrors();
    }

    [Fact]
    public void A_failed_save_costs_nothing()
    {
        Save(1, DataSourceBackupMode.Disabled);
        foreach (var mode in Enum.GetValues<DataSourceBackupMode>())
        {
            var source = Source(mode, new NoSerializer());
            source.Load();
            Assert.False(source.Save());
            Assert.All(TakeErrors(), line => Assert.Equal("Unsupported serializer type: " + typeof(NoSerializer).FullName, line));
        }
        File.Delete(Path.Combine(Folder, "deep", "A.dat"));
    }

    [Fact]
    public void Paths_depend_on_the_mode()
    {
        var source = Source(DataSourceBackupMode.Disabled);
        Assert.Equal(source.Path, source.GetAbsolutePath(DataSourceFileKind.Backup));
        Assert.Equal(Path.Combine(Folder, "deep", "A_tmp.dat"), Source().GetAbsolutePath(DataSourceFileKind.Temp));
        Assert.Throws<NotSupportedException>(() => Source().GetAbsolutePath((DataSourceFileKind)3));
        Assert.Throws<NotSupportedException>(() => Source((DataSourceBackupMode)2).IsExists);
        Assert.Equal("path", Assert.Throws<ArgumentNullException>(() => new FileSystemDataSource<Profile>(" ", null!, null!, default, default)).ParamName);
    }

    [Fact]
    public void A_key_holds_the_model_as_text()
    {
        var store = new InMemoryKeyValueStorage();
        var source = new KeyValueDataSource<Profile>("profile", store, new CommonJsonSerializer());
        source.Load();
        source.DataModel!.Coins = 5;
        Assert.True(source.Save());
        Assert.Equal("""{"Coins":5,"Loads":1}""", store["profile"]);
        source.Close(save: false);
        Assert.False(source.IsLoaded);
        source.Load();
        Assert.Equal((5, 2), (source.DataModel!.Coins, source.DataModel.Loads));

        store["profile"] = "{";
        Assert.Null(source.Peek());
        Assert.StartsWith("Failed to deserialize object from data by key 'profile'.", TakeErrors()[0]);
        source.Delete();
        Assert.False(source.IsExists);
    }

    [Fact]
    public void A_hub_holds_one_source_for_each_identifier()
    {
        var store = new InMemoryKeyValueStorage();
        KeyValueDataSource<Profile> Keyed(string identifier) => new(identifier, identifier, store, new CommonJsonSerializer());
        DataSourceHub hub = [Keyed("a"), new Failing("b"), Keyed("c")];
        Assert.Throws<ArgumentException>(() => hub.Add(Keyed("a")));
        Assert.False(hub.Remove(Keyed("a")));
        Assert.Equal("a", hub.GetDataSource<Profile>("a")?.Identifier);
        Assert.Throws<InvalidCastException>(() => hub.GetDataSource<Profile>("b"));
        Assert.Null(hub.GetDataSource<Profile>());

        foreach (var source in hub)
            source.Load();
        var error = Assert.Throws<AggregateException>(hub.SaveAll);
        Assert.StartsWith("One or more exceptions occurred in method 'SaveAll'.", error.Message);
        Assert.Single(error.InnerExceptions);
        Assert.Equal(["a", "c"], store.Keys.Order());
    }

    [Fact]
    public void An_application_keeps_its_models_between_runs()
    {
        for (int run = 0; run < 2; run++)
        {
            InGame(() => AppHost.CreateDefault().BuildAndRunAsync());
            Frames(2);
            Assert.Equal(run, Options.Instance.Volume);
            Options.Instance.Volume++;
            // The pause before the end saves it.
            World.Clear();
            Assert.Null(AppHost.Instance);
            Options.Instance.Close();
        }
    }
}
